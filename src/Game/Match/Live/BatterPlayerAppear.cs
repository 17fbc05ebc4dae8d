namespace Game;

/// <summary>The batter's panel: his card, his season and his last results in this game.</summary>
public sealed class BatterPlayerAppear : Component
{
    const int MostRecords = 3;
    const float PaddingX = 5;

    [Node] Label m_lbName = null!, m_lbAvg = null!, m_lbHr = null!, m_lbSb = null!;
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

    public void SetInfo(Player player, float batAvg, int batHr, int batSb, List<string> records)
    {
        SoundPlayer.Instance.Play("EF_011");
        if (m_playerCardBatter != null) m_playerCardBatter.SetInfo(new(player, PlayerCardSmall.SMALL_PLAYER_CARD_MODE_LIVE));
        m_lbName.Text = PlayerUtils.getLastName(player.name);
        m_lbAvg.Text = KivUtils.GetStringRecordDeleteZero(batAvg);
        (m_lbHr.Text, m_lbSb.Text) = ($"{batHr}", $"{batSb}");
        m_goInfo.Active = true;
        m_bigEffect.Active = false;
        resetHistory();
        float x = 0;
        for (int i = Math.Max(records.Count - MostRecords, 0); i < records.Count; i++)
        {
            var (text, colour) = LiveCodes.Of(records[i]);
            var result = Add(m_goLabelBatterRecord, ref x, text);
            result.Get<KivColorChanger>()!.SetColor(colour);
            if (i < records.Count - 1) Add(m_goLabelSeparator, ref x);
        }
    }

    Node Add(Node template, ref float x, string? text = null)
    {
        var made = template.Copy(m_tableTarget);
        (made.LocalPosition, made.LocalScale) = (new(x, 0, 0), Vector3.One);
        var label = made.Get<Label>()!;
        if (text is not null) label.Text = text;
        x += GetStartPosX(label);
        return made;
    }

    public float GetStartPosX(Label label) => label.Width + PaddingX;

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
