namespace Game;

/// <summary>Reveals a new card. It ends with its clip, or at once where there is none.</summary>
public sealed class PlayerGetPopup_Appear : UIPopup
{
    public delegate void FinishedCall();

    /// <summary>For a card that the club had already, which comes out of the light alone.</summary>
    public const string NoPack = "";

    [Node] KivRefPrefab m_refCard = null!;
    [Node(Optional = true)] CardShow? m_show;
    [Node("pack", Optional = true)] SealedPack? sealedPack;
    PlayerCardBig? m_playerCardBig;
    bool isFinished;

    public event FinishedCall? OnFinished;

    /// <summary>The pack that the card came out of, if there was one: its code, or its picture.</summary>
    public static void create(string resourceName, Player player, FinishedCall finishedCall, bool isAccumulate, string? pack = null)
    {
        var popup = Open<PlayerGetPopup_Appear>(resourceName, isAccumulate);
        popup.OnFinished += finishedCall;
        popup.SetInfo(player);
        popup.ShowPack(pack ?? (player is { playerType: PlayerType.CLASSIC, playerCategory: PlayerCategory.PLAYER_CATEGORY_PITCHER } ? ScoutCardPackUtils.ClassicPitchers : null));
    }

    // Without one it is the usual pack of the card's kind.
    void ShowPack(string? pack)
    {
        if (pack is null || sealedPack == null) return;
        if (pack == NoPack) sealedPack.Node.Active = false;
        else sealedPack.Show(pack);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        m_refCard.OnCreate += OnCreateBigPlayerCard;
    }

    public void OnCreateBigPlayerCard(Node card) => m_playerCardBig = card.Get<PlayerCardBig>();

    public void SetInfo(Player player)
    {
        if (m_show != null) m_show.SetInfo(player);
        m_playerCardBig!.SetInfo(new(player, PlayerCardBig.BIG_PLAYER_CARD_MODE_ALL, 0, false, false));
    }

    public void ShowSample(JsonNode data) => SetInfo(new Player(data));

    // The first frame draws all pictures and takes longer; the clip waits for it.
    protected override async Task OnStartAsync()
    {
        var clips = Node.Get<ClipPlayer>();
        if (clips == null) return;
        clips.Speed = 0;
        await NextFrame();
        clips.Speed = 1;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (!isFinished)
        {
            if (Node.Get<ClipPlayer>() is var clips && (clips == null || !clips.IsPlaying)) OnAnimationFinished();
        }
        else if (OnFinished is not null && Popup.Instance.GetTopMost() == Node) Hide();         // nothing has taken its place
    }

    [FromClip] public void OnAnimationFinished()
    {
        if (isFinished) return;
        isFinished = true;
        OnFinished?.Invoke();
    }

    public override void onBackBtnClick() { }
}
