namespace Game;

/// <summary>Leagues to join, and the way to one's own.</summary>
public sealed class FriendLeagueListLayer : CommonLayer
{
    [Node] KivSwitch m_switchExistLeagues = null!;
    [Node] ScrollView m_scrollView = null!;
    [Node] Node m_goSlotList = null!, m_goFriendLeagueListSlot = null!;
    readonly List<FriendLeagueListSlot> slots = [];

    public override void SetInfo(JsonNode data)
    {
        var leagues = JsonUtils.GetList(data, "leagues", l => new FriendLeague(l));
        m_switchExistLeagues.SetCase(leagues.Count > 0 ? "exist" : "empty");
        Rows.Fill(slots, m_goFriendLeagueListSlot, m_goSlotList, leagues, (slot, league) => slot.SetInfo(league));
        m_scrollView.ResetPosition();
        KeepPlace(m_scrollView);
        FollowOthers(() => FriendLeagueWay.Follow(this, "LIST", news => Leaving(SetInfo)(news)));
        if (JsonUtils.GetNode(data, "leaveResult") is { } result) FriendLeagueRefund.Tell(JsonUtils.GetInt(result, "sponsorAp") > 0 ? "FriendLeague_SponsorLeftOut" : "FriendLeague_LeftOut", result, () => { });
    }

    void OnClickOpenLeague() => KivNetAPI.GetFriendLeagueCreateInfo(this, UILobby.Instance.processFriendLeagueCreateInfo);

    void OnClickHelp() => FriendLeagueHelp.Show();
}

/// <summary>A league in the list.</summary>
public sealed class FriendLeagueListSlot : Component
{
    [Node] FriendLeagueHead m_head = null!;
    [Node] Label m_lbTeamCnt = null!, m_lbTypeName = null!;
    [Node] KivSwitch m_switchState = null!;
    FriendLeague league = new(null);

    public void SetInfo(FriendLeague league)
    {
        this.league = league;
        m_head.SetInfo(league);
        (m_lbTeamCnt.Text, m_lbTypeName.Text) = ($"{league.teamCnt}", league.typeName);
        m_switchState.SetCase(league.isStarted ? "ongoing" : league.hasPassword ? "true" : "false");
    }

    void OnClickLockLeagueJoin() => EnterPasswordPopup.create(Visit);

    void OnClickUnlockLeagueJoin() => Visit("");

    void Visit(string password) => new FriendLeagueVisit(league.friendLeagueId, password).Begin(this,
        (errorCode, errorParams) => FriendLeagueWay.OnRefused(Node.GetAbove<FriendLeagueListLayer>()!, errorCode, errorParams));
}

/// <summary>A look into the room of a league that the club isn't in. It is kept for who comes back from a member's page.</summary>
sealed record FriendLeagueVisit(int League, string Password)
{
    const LAYER_TYPE Room = LAYER_TYPE.FRIEND_LEAGUE_WAIT;

    public static FriendLeagueVisit? Last => StackContext2.Instance.FindParam(Room, typeof(FriendLeagueVisit)) as FriendLeagueVisit;
    public static void Forget() => StackContext2.Instance.DelParam(Room, typeof(FriendLeagueVisit));

    // Whoever joins must know the password too.
    public void Begin(Component asker, KivNetAPI.ErrorCallback refused) => KivNetAPI.GetFriendLeagueJoinInfo(asker, League, Password, data =>
    {
        UILobby.Instance.SetLayerType(Room, data);
        if (UILobby.Instance.currentLayer is FriendLeagueReadyLayer room) room.SetPassword(Password);
        Forget();
        StackContext2.Instance.PushParam(Room, this);
    }, refused);
}

/// <summary>Points that came back, with the club as it is then.</summary>
static class FriendLeagueRefund
{
    public static void Tell(string label, JsonNode result, CommonOKPopup.Callback then)
    {
        GameContext.Instance.TakeTeam(result);
        CommonOKPopup.create(Texts.Of(label, KivUtils.ConvertComma(JsonUtils.GetInt(result, "returnAp")), KivUtils.ConvertComma(JsonUtils.GetInt(result, "sponsorAp"))), then, false);
    }
}

/// <summary>How friend leagues work.</summary>
static class FriendLeagueHelp
{
    public static void Show() => UIAlertPopup.create("friendLeagueHelpPopup", null, false);

    /// <summary>With a picture, for those who take part.</summary>
    public static void ShowMode() => UIAlertPopup.create("friendLeagueModeHelpPopup", "helpImage/tutorial_content_friendleaguemode.png", true, null, false);
}
