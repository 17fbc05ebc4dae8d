namespace Game;

/// <summary>The batter's panel: his card, his season and his last results in this game.</summary>
public sealed class BatterPlayerAppear : Component
{
    const int MostRecords = 3;
    const float PaddingX = 5;

    [Node] Label m_lbName = null!, m_lbTurn = null!, m_lbAvg = null!, m_lbHr = null!, m_lbSb = null!;
    [Node] Node m_tableTarget = null!, m_goInfo = null!, m_bigEffect = null!, m_goLabelBatterRecord = null!, m_goLabelSeparator = null!;
    [Node] KivRefPrefab m_refCard = null!;
    PlayerCardSmall? m_playerCardBatter;
    ClipPlayer? aniPlayer;

    ClipPlayer Player => aniPlayer == null ? aniPlayer = Node.Get<ClipPlayer>()! : aniPlayer;

    protected override void OnCreate()
    {
        m_refCard.OnCreate += onCreateSmallPlayerCard;
        m_goLabelBatterRecord.LocalScale = m_goLabelSeparator.LocalScale = default;
    }

    void onCreateSmallPlayerCard(Node card) => m_playerCardBatter = card.Get<PlayerCardSmall>();

    public void SetInfo(Player player, float batAvg, int batHr, int batSb, List<string> records, int turn)
    {
        SoundPlayer.Instance.Play(SoundPlayer.SOUND_BATTER);
        if (m_playerCardBatter != null) m_playerCardBatter.SetInfo(new(player, PlayerCardSmall.SMALL_PLAYER_CARD_MODE_LIVE));
        m_lbName.Text = PlayerUtils.getLastName(player.name);
        m_lbTurn.Fill(LanguageManager.Instance.CurrentLangType == DeviceLanguage.English ? KivUtils.MakeNumUnit(turn) : $"{turn}");
        m_lbAvg.Text = KivUtils.GetStringRecordDeleteZero(batAvg);
        (m_lbHr.Text, m_lbSb.Text) = ($"{batHr}", $"{batSb}");
        m_goInfo.Active = true;
        m_bigEffect.Active = false;
        resetHistory();
        float x = 0;
        for (int i = Math.Max(records.Count - MostRecords, 0); i < records.Count; i++)
        {
            var (text, colour) = LiveCodes.Of(records[i]);
            var result = Add(m_goLabelBatterRecord, x);
            result.Get<BatterRecord>()!.SetInfo(text, colour);
            x += GetStartPosX(result);
            if (i < records.Count - 1) x += GetStartPosX(Add(m_goLabelSeparator, x));
        }
    }

    Node Add(Node template, float x)
    {
        var made = template.Copy(m_tableTarget);
        (made.LocalPosition, made.LocalScale) = (new(x, 0, 0), Vector3.One);
        return made;
    }

    public static float GetStartPosX(Node label) => label.Width + PaddingX;

    public void playAnimation() => playAnimation("batterPlayer_x1");

    public void playAnimation(string name)
    {
        Player.Stop();
        KivUtils.setAnimationSpeed(Player);
        Player.Play(name);
    }

    public void showBatterEffect()
    {
        m_bigEffect.Active = true;
        var effect = m_bigEffect.Get<ClipPlayer>()!;
        KivUtils.setAnimationSpeed(effect);
        effect.Play("batterEffect");
    }

    public void resetHistory()
    {
        foreach (var record in m_tableTarget.Children.ToArray()) record.DestroyNow();
    }
}
