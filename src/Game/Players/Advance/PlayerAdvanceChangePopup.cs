namespace Game;

/// <summary>A card turns into a greater one.</summary>
public sealed class PlayerAdvanceChangePopup : UIPopup
{
    [Node] KivRefPrefab m_refPlayerCardBig = null!;
    [Node] CardShow m_show = null!;
    [Node] Node m_buttonOK = null!;
    PlayerCardBig card = null!;
    PlayerGet result = null!;
    Action? finished;

    public static void create(PlayerGet result, Action? finished) => Open<PlayerAdvanceChangePopup>("PlayerAdvanceChangePopup", false).SetInfo(result, finished);

    protected override void OnCreate()
    {
        base.OnCreate();
        m_refPlayerCardBig.OnCreate += made => card = made.Get<PlayerCardBig>()!;
    }

    void SetInfo(PlayerGet result, Action? finished)
    {
        (this.result, this.finished) = (result, finished);
        Show(result.oldPlayer!);
        var (clip, sound) = result.oldPlayer!.playerType switch
        {
            PlayerType.NORMAL => ("Change_Spe", SoundPlayer.SOUND_UPGRADE),
            PlayerType.SPECIAL => ("Change_Mon", SoundPlayer.SOUND_UPGRADE_4),
            _ => ("Change_Ult", SoundPlayer.SOUND_EF_ULTIMATE_ADVANCE),
        };
        Node.Get<ClipPlayer>()!.Play(clip);
        SoundPlayer.Instance.Play(sound);
    }

    void Show(TeamPlayer player)
    {
        card.SetInfo(new(player, PlayerCardBig.BIG_PLAYER_CARD_MODE_ALL, -128, true, false));
        m_show.SetInfo(player);
    }

    [FromClip] void OnCardChangePoint() => Show(result.newPlayer!);
    [FromClip] void OnAnimationFinished() => m_buttonOK.Active = true;

    void OnClickConfirm()
    {
        Hide();
        finished?.Invoke();
    }

    public override void onBackBtnClick()
    {
        if (m_buttonOK.Active) OnClickConfirm();
    }

    /// <summary>For previews: two cards of the sample club.</summary>
    public void ShowSample(JsonNode data)
    {
        var players = GameContext.Instance.GetRoster().players;
        SetInfo(new PlayerGet { oldPlayer = players[JsonUtils.GetInt(data, "from")], newPlayer = players[JsonUtils.GetInt(data, "to")] }, null);
    }
}
