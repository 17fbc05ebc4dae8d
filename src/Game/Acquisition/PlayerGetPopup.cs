namespace Game;

/// <summary>
/// Presents new cards one after the other: a reveal, then what the card did for the club. The server has given them before, so what
/// fails here only shortens the show, and who asked hears of its end in any case.
/// </summary>
public sealed partial class PlayerGetPopup : UIPopup
{
    public delegate void Selector();
    public delegate void PlayerLockChanged(int playerId, bool isLock);

    [Node] Node purse = null!;
    [Node] KivExtNumberLabel lbPurse = null!;
    Selector? m_selector;
    PlayerLockChanged? m_pDelegate;
    PlayerGetAppear m_appear;
    readonly List<PlayerGet> m_playerGets = [];
    PlayerGetUpdateMode m_updateMode;
    int m_index, m_lastAp, m_inPurse;
    bool m_bOriLock, m_bLock;
    /// <summary>The pack that all cards came out of: its code, or its picture. Without one each card tells its own.</summary>
    public object? _packagePlayer;
    Team? m_team;                               // a newer one has all refunds already
    Action? whenOnTop;                          // follows whatever lies over this popup, however that ends
    bool isOver;

    PlayerGet Current => m_playerGets[m_index];
    bool IsAdjusting => m_updateMode == PlayerGetUpdateMode.PLAYER_GET_UPDATE_MODE_ADJUST;

    public static void create(PlayerGetAppear appear, PlayerGet playerGet, Selector? selector, PlayerGetUpdateMode updateMode,
        PlayerLockChanged? popupDelegate, bool isAccumulate, object? packagePlayer) =>
        create(appear, [playerGet], selector, updateMode, popupDelegate, isAccumulate, packagePlayer);

    public static void create(PlayerGetAppear appear, List<PlayerGet> playerGets, Selector? selector, PlayerGetUpdateMode updateMode,
        PlayerLockChanged? popupDelegate, bool isAccumulate, object? packagePlayer) =>
        Open<PlayerGetPopup>("PlayerGetPopup", isAccumulate).SetInfo(appear, playerGets, selector, updateMode, popupDelegate, packagePlayer);

    public void SetInfo(PlayerGetAppear appear, List<PlayerGet> playerGets, Selector? selector, PlayerGetUpdateMode updateMode,
        PlayerLockChanged? popupDelegate, object? packagePlayer)
    {
        IsSkipMode = true;
        m_playerGets.AddRange(playerGets);
        (m_appear, m_selector, m_pDelegate, m_updateMode, _packagePlayer) = (appear, selector, popupDelegate, updateMode, packagePlayer);
        if (IsAdjusting) TakeRefundsOff();
        m_team = GameContext.Instance.GetTeam();
        // The status bar lies in the dark below, so refunds arrive here.
        purse.Active = m_updateMode != PlayerGetUpdateMode.PLAYER_GET_UPDATE_MODE_NONE && RefundsFrom(0) > 0;
        lbPurse.value = m_inPurse = GameContext.getAp();
        m_index = -1;
        Proceed();
    }

    public override void onBackBtnClick() { }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (m_inPurse != GameContext.getAp()) lbPurse.SetNewNumber(m_inPurse = GameContext.getAp());
        if (whenOnTop is not { } next || Popup.Instance.GetTopMost() != Node) return;
        whenOnTop = null;
        next();
    }

    // Also when something else has closed all popups.
    protected override void OnDestroy()
    {
        base.OnDestroy();
        ReadAhead(null);
        if (isOver) return;
        isOver = true;
        if (IsAdjusting) ShowAp(m_lastAp);
        else if (m_updateMode == PlayerGetUpdateMode.PLAYER_GET_UPDATE_MODE_NORMAL && m_team == GameContext.Instance.GetTeam() && RefundsFrom(m_index) is > 0 and var rest) ShowAp(GameContext.getAp() + rest);
        if (m_selector is { } end) OffManager.Instance.AddFun(_ =>
        {
            if (!Handlers.IsOrphan(end)) end();
        });
    }

    // ---- one card

    /// <summary>Ends the reveal.</summary>
    public void ShowResult()
    {
        whenOnTop = Proceed;
        LegacyLog.LogWarning("ShowResult : " + Current.type);
        switch (Current.type)
        {
            case PlayerGet.PLAYER_GET_TYPE_NEW: InitForResultNew(Current); break;
            case PlayerGet.PLAYER_GET_TYPE_UPGRADE: InitForResultUpgrade(Current); break;
            case PlayerGet.PLAYER_GET_TYPE_REFUND: InitForResultRefund(Current); break;
            case PlayerGet.PLAYER_GET_TYPE_MIGRATION: InitForResultMigration(Current); break;
            case PlayerGet.PLAYER_GET_TYPE_FA_MIGRATION: InitForResultFaMigration(Current); break;
            case PlayerGet.PLAYER_GET_TYPE_MAXLEVELUP: InitForResultMaxLevelUp(Current); break;
            default:
                LegacyLog.LogWarning("New Type Added ? : " + Current.type);
                CloseAbove();
                break;
        }
    }

    public void OnLockBtnClick(Node toggle)
    {
        if (toggle.Get<KivToggleButton>() is var button && button != null) m_bLock = button.IsSelected;
    }

    public void OnOkBtnHandler()
    {
        CloseAbove();
        whenOnTop = null;
        if (m_bLock == m_bOriLock)
        {
            Proceed();
            return;
        }
        KivNetAPI.Watch(isRefused => whenOnTop = isRefused ? Proceed : null, () => KivNetAPI.LockPlayer(this, GetLockPlayerId(Current), m_bLock, ProcessLock));
    }

    /// <summary>The server has locked or released the card.</summary>
    public void ProcessLock(JsonNode data)
    {
        int playerId = GetLockPlayerId(Current);
        GameContext.Instance.GetRoster().LockPlayer(playerId, m_bLock);
        // further copies were sent before that
        foreach (var copy in m_playerGets.Skip(m_index + 1).Select(p => p.newPlayer).OfType<TeamPlayer>().Where(p => p.playerId == playerId)) copy.isLock = m_bLock;
        m_pDelegate?.Invoke(playerId, m_bLock);
        if (!isOver) Proceed();
    }

    public void OnRefundFinished()
    {
        if (IsAdjusting || m_updateMode == PlayerGetUpdateMode.PLAYER_GET_UPDATE_MODE_NORMAL && m_team == GameContext.Instance.GetTeam())
        {
            int ap = GameContext.getAp() + Current.refundAp;
            ShowAp(IsAdjusting ? Math.Min(ap, m_lastAp) : ap);
        }
        OnOkBtnHandler();
    }

    public static int GetLockPlayerId(PlayerGet playerGet) =>
        (playerGet.type == PlayerGet.PLAYER_GET_TYPE_FA_MIGRATION ? playerGet.newPlayer : playerGet.player)!.playerId;

    public void Proceed()
    {
        if (++m_index < m_playerGets.Count)
        {
            ShowAppear();
            return;
        }
        isOver = true;
        Hide();
        if (IsAdjusting) GameContext.Instance.GetTeam().ap = m_lastAp;
        m_selector?.Invoke();
    }

    void CloseAbove()
    {
        while (Popup.Instance.GetTopMost() is var top && top != null && top != Node && Popup.Instance.Hide(top)) { }
    }

    // ---- the status bar

    void TakeRefundsOff()
    {
        m_lastAp = GameContext.getAp();
        int totalRefundAp = RefundsFrom(0);
        LegacyLog.Log("totalRefundAp " + totalRefundAp);
        ShowAp(Math.Max(0, m_lastAp - totalRefundAp));
    }

    int RefundsFrom(int index) => m_playerGets.Skip(index).Where(p => p.type == PlayerGet.PLAYER_GET_TYPE_REFUND).Sum(p => p.refundAp);

    /// <summary>The club has this much for now: refunds arrive with their cards.</summary>
    internal static void ShowAp(int ap)
    {
        var team = GameContext.Instance.GetTeam();
        team.ap = ap;
        GameContext.Instance.updateTeam(team, false);
    }
}
