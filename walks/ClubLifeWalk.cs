using System.Text.RegularExpressions;
using Server;

namespace Walks;

/// <summary>
/// Two weeks of a club: gifts with every kind of choice, visits from everywhere, league days with the news they bring and the answers
/// to them, and a new strategy, badge, greeting, name and language.
/// </summary>
public sealed partial class ClubLifeWalk : Walk
{
    const int Days = 14, GamesADay = 2;

    protected override void Go()
    {
        Enter();
        TakeGifts();
        MeetLeague();
        VisitClubs();
        for (int day = 1; day <= Days; day++)
        {
            Do($"day {day}", PlayDay);
            GoHome("home in the evening");
            if (day is 1 or 5 or 9 or Days) ReadNews(day);
        }
        ChangeStrategy();
        ChangeClub();
        ChangeLanguage();
    }

    // ---- the post box

    void TakeGifts()
    {
        OpenGifts();
        Tap("btnRecvAll");
        GoHome("what can be taken at once");
        Choose("E_PLAYER_TEAM_S_G", "selectTeamConfirmPopup", card => card.Season.Club.Today == "BOS", () => Crest("BOS"));
        Choose("E_PLAYER_TEAM_M_G", "selectTeamConfirmPopup", card => card.Season.Club.Today == "SEA", () => Crest("SEA"));
        Choose("E_PLAYER_DIV_M_G", "SelectDistrictConfirmPopup", card => card.Season.Club.Division == "NL_W", () => Button("radioDivision", "NL_W"));
        Choose("E_PLAYER_TEAM_F_M_G", "selectPositionTeamConfirmPopup", card => card.Season.Club.Today == "BOS" && $"{card.Season.Position}" == "OF", () => Button("radioFielder", "OF"), () => Crest("BOS"));
        Choose("E_PLAYER_DIV_P_S_G", "selectPositionDistrictConfirmPopup", card => card.Season.Club.Division == "AL_C" && $"{card.Season.Position}" != "SP", () => Button("radioPitcher", "RP"), () => Button("radioDivision", "AL_C"));
        Choose("E_PLAYER_POS_S_G", "selectPositionClassicConfirmPopup", card => card.Season.Position < Position.OF, () => Button("radioPosition", "IF"));
        Check("nothing is left, and nothing came twice", Server.With(Club, club => (club.Part<Post>().Gifts.Count, club.Lineup.Cards.Select(c => c.Id).Distinct().Count() - club.Lineup.Cards.Count)) == (0, 0));

        Server.With(Club, club => Send(club, new(Good.Ap, 700)));
        OpenGifts();
        Do("it ends while the player looks on", () => Server.With(Club, club => club.Part<Post>().Gifts[0].Expires = 1));
        int points = GameContext.getAp();
        Tap("btnRecv");
        Until("that is told", () => Popup.Instance.GetTopMost()?.GetBelow<CommonOKPopup>() != null);
        GoHome("the list is right again");
        Check("nothing was paid", GameContext.getAp() == points);
    }

    static int Send(Club club, Good good)
    {
        PostBox.Send(club, new Gift { Title = club.Tables.Item.TryGetValue(good.Code, out var item) ? item.Name : LocalText.Same(good.Code), Content = LocalText.Same(""), Goods = [good] });
        return 0;
    }

    void OpenGifts()
    {
        Tap("btnPostBox");
        Until("the post box is open", () => Popup.Instance.Contains("postBoxPopup"));
        Tap("tabGift");
    }

    void Choose(string code, string chooser, Func<Card, bool> fits, params Func<Node?>[] choices)
    {
        if (!Server.With(Club, club => club.Part<Post>().Gifts.Exists(g => g.Goods[0].Code == code))) Server.With(Club, club => Send(club, new(code)));
        var before = Server.With(Club, club => club.Lineup.Cards.Select(c => c.Id).ToHashSet());
        OpenGifts();
        Tap("btnRecv");
        Until(chooser, () => Popup.Instance.Contains(chooser));
        foreach (var choice in choices) Tap("a choice", choice);
        Tap("btnOK");
        GoHome("the player has come");
        Check("he is one of those who were asked for", Server.With(Club, club => club.Lineup.Cards.FindAll(c => !before.Contains(c.Id)).ConvertAll(c => club.World.Find(c.Id)!)) is [var card] && fits(card));
    }

    Node? Crest(string team) => Stage.Root.All<LogoSlot>(false).Find(s => s.GetTeamCode() == team)?.Node;

    // ---- other clubs

    void MeetLeague()
    {
        Tap("btnLeague");
        Until("the clubs of the league", () => IsShown(LAYER_TYPE.LEAGUE_START));
        Visit<LeagueStartSlot>("before the season", LAYER_TYPE.OTHER_TEAMINFO_LEAGUE, LAYER_TYPE.LEAGUE_START);
        GoHome("home for a moment");
        BeginSeason();
    }

    // Friends, their leagues, the tournament and the rankings have walks of their own, from which clubs are visited as well.
    void VisitClubs()
    {
        Visit<LeagueMainListslot>("in the table", LAYER_TYPE.OTHER_TEAMINFO_LEAGUE, LAYER_TYPE.LEAGUE_MAIN, isWhole: true);
        GoHome("home");
        Tap("btnLadder");
        Until("the groups", () => IsShown(LAYER_TYPE.LADDER_JOIN));
        Tap("btnJoin");
        Tap("btnYes");
        Until("the ladder", () => IsShown(LAYER_TYPE.LADDER_MAIN));
        Visit<LadderMainTop10Slot>("on the ladder", LAYER_TYPE.OTHER_TEAMINFO_LADDER, LAYER_TYPE.LADDER_MAIN);
        GoHome("home");
        Tap("btnClan");
        Tap("btnJoin");
        Until("clans are recommended", () => IsShown(LAYER_TYPE.CLAN_JOIN_LAYER));
        Tap("a clan", () => Stage.Root.All<ClanListSlot>(false)[0].Node);
        Until("its members", () => IsShown(LAYER_TYPE.CLAN_INFO_OTHER));
        Visit<OtherClanInfoSlot>("in a clan", LAYER_TYPE.OTHER_TEAMINFO, LAYER_TYPE.CLAN_INFO_OTHER);
        GoHome("home before the games");
    }

    void Visit<T>(string where, LAYER_TYPE page, LAYER_TYPE from, bool isWhole = false) where T : Component
    {
        var own = GameContext.Instance.GetTeam().teamName;
        Tap("a club " + where, () => Stage.Root.All<T>(false).Find(r => r.Node.All<Label>(false).TrueForAll(l => l.Text != own))?.Node);
        Until("their page", () => IsShown(page));
        Check("they say hello", Shown("lbGreeting")!.Get<Label>()!.Text.Length > 1);
        if (isWhole)
        {
            Tap("btnRoster");
            Until("their line-up", () => UILobby.Instance._otherTeamRosterLayer != null);
            Back();
            Until("their page again", () => IsShown(page));
            Tap("btnSchedule");
            Until("their games", () => IsShown(LAYER_TYPE.LEAGUE_SCHEDULE_OTHER));
            Back();
            Until("their page once more", () => IsShown(page));
        }
        Back();
        Until("back", () => IsShown(from));
    }

    // ---- the own club

    void ChangeStrategy()
    {
        Tap("btnTeamInfo");
        Until("the club's page", () => IsShown(LAYER_TYPE.TEAMINFO));
        Tap("btnRoster");
        Until("the line-up", () => Shown("btnStrategy") != null);
        Tap("btnStrategy");
        Until("the strategy", () => IsShown(LAYER_TYPE.TEAM_STRATEGY));
        Tap("everybody swings for the fence", () => Button("radioOperationAll", "4"));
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
        Write("inputGreeting", "Bring your own chair.");
        Tap("btnOK");
        Check("it is kept", Server.With(Club, club => club.Profile.Greeting) == "Bring your own chair.");
        Server.With(Club, club => club.Pay(new Good(Good.Ap, 50000), new Good(Good.Cash, 500)));
        Tap("btnChangeName");
        Write("inputName", "A");
        Tap("btnOK");
        Check("one letter is no name, and that is told", Shown("lbWarning") != null && Server.With(Club, club => club.Profile.Name) != "A");
        foreach (var nothing in new[] { "   ", "🦉🦉🦉" })
        {
            Write("inputName", nothing);
            Tap("btnOK");
            Check($"\"{nothing}\" leaves the name as it is", !Popup.Instance.IsPopupActivating() && Server.With(Club, club => club.Profile.Name).Length > 1);
            Tap("btnChangeName");
        }
        Write("inputName", "Owls");
        Tap("btnOK");
        Check("the club has its name", GameContext.Instance.GetTeam().teamName == "Owls");
        GoHome("home with a new name");
    }

    void Write(string input, string text)
    {
        Tap(input);
        Do("empty it", () =>
        {
            Stage.Keyboard.Press(Key.End);
            for (int i = 0; i < 80; i++) Stage.Keyboard.Press(Key.Backspace);
        });
        Type(text);
    }

    void ChangeLanguage()
    {
        if (Shown("btnSideSetting") == null) Tap("btnSideOpenClose");
        Tap("btnSideSetting");
        Until("the settings are there", () => Popup.Instance.Contains("PopupSetting_2"));
        Tap("btnLanguage");
        Tap("Korean", () => Shown("radioLanguage")!.Get<KivRadio>()!.toggleButtons[1].Node);
        Tap("btnOk");
        Until("the players have Korean names", () => !Indicator.Instance.isVisible() && GameContext.Instance.GetRoster().players[0].name.Any(IsKorean));
        Check("the settings are still there", Popup.Instance.Contains("PopupSetting_2"));
        Check("all speak Korean", Latin() == "");
        GoHome("the main screen speaks Korean");
        Check("here too", Latin() == "");
        Tap("btnFeed");
        Until("the news", () => IsShown(LAYER_TYPE.NEWS));
        Check("the news as well", Latin() == "");
        GoHome("home");
    }

    static bool IsKorean(char letter) => letter is >= '가' and <= '힣';

    // Words, but for the names that the club has had.
    string Latin() => string.Join(", ", Stage.Root.All<Label>(false).Select(l => l.Text).Where(t => Regex.IsMatch(Regex.Replace(t, @"Owls|Lanterns|\[\w+]", ""), "[A-Za-z]{4,}")));
}
