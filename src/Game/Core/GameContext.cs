namespace Game;

/// <summary>What the client knows about the player between two answers.</summary>
public sealed partial class GameContext : SingletonBehaviour<GameContext>
{
    Team? m_pTeam, m_pNextUpdateTeam, m_pTeamWithoutReward;
    TeamRoster? m_pRoster;
    MainInfo? m_pMainInfo;
    NEOKAZ.Reward? m_pReturnReward;
    public string? m_gameTip;
    readonly int[] m_tickets = new int[2];

    public static new GameContext Instance => GetOrCreateInstance();

    protected override void OnUpdate()
    {
        Array.Clear(m_tickets);
        if (m_pTeam is null) return;
        refill(m_pTeam.energy);
        refill(m_pTeam.ticket);
    }

    // ---- club and roster

    /// <summary>None before the login, like the roster and the main info.</summary>
    public Team GetTeam() => m_pTeam!;
    public TeamRoster GetRoster() => m_pRoster!;

    /// <summary>The club of a login, which the bar shows with the lobby. What a game before would still have brought is part of it.</summary>
    public void BeginSession(Team team)
    {
        if (team.teamId != m_pTeam?.teamId) ForgetClub();
        (m_pTeam, m_pNextUpdateTeam) = (team, null);
    }

    // Another club hasn't seen the shop's news, has an arena of its own, and gets its own offers.
    void ForgetClub()
    {
        m_storeStatus = "";
        ArenaManager.Instance.Init();
        ArenaManager.Instance.ArenaMainLayerData = null;
        FloatingManager.ForgetMissed();
    }

    public void SetTeam(Team team)
    {
        m_pTeam = team;
        SetRefreshType(StatusBar.REFRESH_TYPE.ALL);
        RefreshStatusBar();
    }

    /// <summary>Takes over the club of an answer; with a delay it waits for updateTeamDelay, so that a game can be shown first.</summary>
    public void updateTeam(Team pTeam, bool bDelay)
    {
        SetRefreshType(StatusBar.REFRESH_TYPE.ALL);
        if (bDelay) m_pNextUpdateTeam = pTeam; else m_pTeam = pTeam;
        RefreshStatusBar();
    }

    /// <summary>Takes over the club of an answer that has one.</summary>
    public void TakeTeam(JsonNode? answer, bool isDelayed = false)
    {
        if (JsonUtils.GetNode(answer, "team") is { } team) updateTeam(new(team), isDelayed);
    }

    public void updateTeamByAccount(Account account, bool bDelay)
    {
        var team = GetTeam();
        (team.ap, team.cash, m_pTeamWithoutReward) = (account.ap, account.cash, null);
        updateTeam(team, bDelay);
    }

    public void updateTeamDelay(int refreshType)
    {
        SetRefreshType((StatusBar.REFRESH_TYPE)refreshType);
        if (m_pNextUpdateTeam is not { } next) return;
        (m_pTeam, m_pNextUpdateTeam) = (next, null);
        RefreshStatusBar();
    }

    public void SetRoster(TeamRoster teamRoster, bool bRefreshNow)
    {
        m_pRoster = teamRoster;
        GuideMissionManager.Instance.AddCountMission(new MissionCounterPlayerMaxLevel(teamRoster));
        if (bRefreshNow) RefreshStatusBar();
    }

    /// <summary>A card of the club has changed. The highest overall is one that the club has had, so what a reserve gains doesn't raise it.</summary>
    public void UpdatePlayer(TeamPlayer player)
    {
        var roster = GetRoster();
        int highest = roster.highOverall;
        roster.UpdatePlayer(player);
        roster.highOverall = Math.Max(highest, roster.GetOverall());
        SetRoster(roster, true);
    }

    /// <summary>Takes over the roster of an answer that has one.</summary>
    public void TakeRoster(JsonNode? answer)
    {
        if (JsonUtils.GetNode(answer, "roster") is { } roster) SetRoster(new(roster), true);
    }

    public bool IsMyTeam(int teamId) => GetTeam().teamId == teamId;

    public static int getAp() => Instance.GetTeam().ap;
    public static int getCash() => Instance.GetTeam().cash;
    public static void getEnergy(out int energy, out int maxEnergy) => (energy, maxEnergy) = Counts(Instance.GetTeam().energy);
    public static void getTicketCnt(out int tickets, out int maxTickets) => (tickets, maxTickets) = Counts(Instance.GetTeam().ticket);
    static (int, int) Counts(Refillable counter) => (counter.currCnt, counter.maxCnt);

    static void SetRefreshType(StatusBar.REFRESH_TYPE type)
    {
        if (StatusBar.Instance != null) StatusBar.Instance.SetRefreshType(type);
    }

    static void RefreshStatusBar()
    {
        if (StatusBar.Instance != null) StatusBar.Instance.refresh(StatusBar.REFRESH_TYPE.ALL);
    }

    // ---- lobby

    public MainInfo getMainInfo() => m_pMainInfo!;

    public void setMainInfo(MainInfo pMainInfo)
    {
        m_pMainInfo = pMainInfo;
        m_isFriendLeagueAvailable = pMainInfo.isFriendLeagueAvailable;
        if (PushManager.Instance != null) PushManager.Instance.setTournamentPushEnabled(PushManager.Instance.isTournamentPushEnabled());
    }
}
