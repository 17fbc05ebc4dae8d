using Server;

namespace Walks;

/// <summary>
/// Two weeks of a club: league days with the news they bring, answers, gifts that ask for a choice, visits to other clubs, and a new
/// strategy, badge, greeting, name and language.
/// </summary>
public sealed class ClubLifeWalk : Walk
{
    const int Days = 14, GamesADay = 2, Visits = 3;

    static int Club => GameContext.Instance.GetTeam().teamId;

    protected override void Go()
    {
        Enter();
        TakeGifts();
        Tap("btnLeague");
        Until("the clubs of the league", () => IsShown(LAYER_TYPE.LEAGUE_START));
        Tap("btnConfirm");
        Tap("btnYes");
        Until("the season begins", () => IsShown(LAYER_TYPE.LEAGUE_MAIN));
        for (int i = 0; i < Visits; i++) Visit(i);
        GoHome("home before the games");
        Do("two weeks", () =>
        {
            for (int day = 0; day < Days; day++)
            {
                Server.With(Club, club => club.Purse.Energy.Count = 20);
                for (int game = 0; game < GamesADay && Season() is { status: GameData.LEAGUE_STATUS_READY, nextRoundNo: < 27 }; game++) Ask(answer => KivNetAPI.PlayLeague(null, true, answer));
                Leave(TimeSpan.FromDays(1));
            }
        });
        GoHome("home after two weeks");
        Answer();
        ChangeStrategy();
        ChangeClub();
        ChangeLanguage();
    }

    League Season()
    {
        var league = new League();
        do league.SetData(Ask(answer => KivNetAPI.GetCurrentLeague(null, answer))["league"]); while (league.status == GameData.LEAGUE_STATUS_FEED);
        return league;
    }

    void TakeGifts()
    {
        Tap("btnPostBox");
        Until("the post box is open", () => Popup.Instance.Contains("postBoxPopup"));
        Tap("tabGift");
        Tap("btnRecvAll");
        Do("what can be taken at once", () => Pass(2));
        GoHome("taken");
        Tap("btnPostBox");
        Tap("tabGift");
        Tap("btnRecv");
        Until("a club is asked for", () => Popup.Instance.Contains("selectTeamConfirmPopup"));
        Tap("btnOK");
        GoHome("the star has come");
        Check("nothing is left, and nothing came twice", Server.With(Club, club => (club.Part<Post>().Gifts.Count, club.Lineup.Cards.Select(c => c.Id).Distinct().Count() - club.Lineup.Cards.Count)) == (0, 0));
    }

    void Visit(int no)
    {
        Do($"visit {no + 1}", () =>
        {
            var row = Stage.Root.All<LeagueMainListslot>().Where(r => r.getTeamId() > 0 && !GameContext.Instance.IsMyTeam(r.getTeamId())).ElementAt(no);
            row.Node.Send("OnClick");
        });
        Until("their page", () => IsShown(LAYER_TYPE.OTHER_TEAMINFO_LEAGUE));
        Back();
        Until("back in the season", () => IsShown(LAYER_TYPE.LEAGUE_MAIN));
    }

    void Answer()
    {
        Tap("btnFeed");
        Until("the news", () => IsShown(LAYER_TYPE.NEWS));
        var news = UILobby.Instance.NewsLayer!;
        var own = Server.With(Club, club => club.Part<LeagueSeason>().Find(club.Id));
        if (news.TeamFeedList.feeds[0].data is CompareFeedData compared)
        {
            var side = compared.home!.teamName == GameContext.Instance.GetTeam().teamName ? compared.home : compared.away!;
            Check("the figures are those of the table", (side.winCnt, side.loseCnt, side.rank) == (own.Wins, own.Losses, own.Rank));
        }
        int Open() => news.FeedNodesList.Count(n => n.m_feed.data is SelectFeedData);
        for (int left = Open(); left > 0; left = Open())
        {
            int before = left;
            Do("an answer", () => news.FeedNodesList.First(n => n.m_feed.data is SelectFeedData).OnClickBtn(1));
            if (Popup.Instance.IsPopupActivating()) Back();
            Check("it was heard", Open() < before);
        }
        GoHome("nobody waits for a word");
    }

    void ChangeStrategy()
    {
        Do("open the strategy", () => UILobby.Instance.SetLayerType(LAYER_TYPE.TEAM_STRATEGY));
        Do("everybody swings for the fence", () => Stage.Root.Find("radioOperationAll")!.Get<KivRadio>()!.toggleButtons[^1].OnClick());
        Back();
        Tap("btnNo");
        Tap("btnApply");
        Check("they know it", Server.With(Club, club => club.Lineup.Startings.TrueForAll(s => club.Lineup.Find(s.Card)!.Strategy[0] == 5)));
        GoHome("home");
    }

    void ChangeClub()
    {
        Tap("btnTeamInfo");
        Until("the club's page", () => IsShown(LAYER_TYPE.TEAMINFO));
        foreach (var tab in new[] { "tabItem", "tabTrait", "tabBadge", "tabTeam" }) Tap(tab);
        Tap("btnChangeGreeting");
        Do("a new greeting", () => Shown("lbGreeting")!.Get<Label>()!.Text = "Bring your own chair.");
        Tap("btnOK");
        Check("it is kept", Server.With(Club, club => club.Profile.Greeting) == "Bring your own chair.");
        Server.With(Club, club => club.Pay(new Good(Good.Cash, 500)));
        Tap("btnChangeName");
        Do("a name of one letter", () => Shown("lbName")!.Get<Label>()!.Text = "A");
        Tap("btnOK");
        Check("that is too short", Shown("lbWarning") != null);
        Do("a better one", () => Shown("lbName")!.Get<Label>()!.Text = "Owls");
        Tap("btnOK");
        Check("the club has its name", GameContext.Instance.GetTeam().teamName == "Owls");
        GoHome("home with a new name");
    }

    void ChangeLanguage()
    {
        if (Shown("btnSideSetting") == null) Tap("btnSideOpenClose");
        Tap("btnSideSetting");
        Until("the settings are there", () => Popup.Instance.Contains("PopupSetting_2"));
        Tap("btnLanguage");
        Do("Korean", () => Shown("radioLanguage")!.Get<KivRadio>()!.toggleButtons[1].OnClick());
        Tap("btnOk");
        Until("the main screen speaks Korean", () => IsShown(LAYER_TYPE.MAIN) && !Indicator.Instance.isVisible() && GameContext.Instance.GetRoster().players[0].name.Any(c => c is >= '가' and <= '힣'));
        Check("the settings are still there", Popup.Instance.Contains("PopupSetting_2"));
        GoHome("in Korean");
    }
}
