namespace Walks;

/// <summary>Changes players by tapping and by dragging, chooses a deck, stores the line-up, breaks it, takes it back and plays a game in which the deck counts.</summary>
public sealed class RosterWalk : Walk
{
    protected override void Go()
    {
        Enter();
        Do("better players come", () => Server.With(Club, club => Strengthen(club, Server.World)));
        BeginSeason();
        OpenRoster();
        int weakest = Roster.GetOverall();

        Tap("deck");
        Until("the decks", () => Popup.Instance.Contains("deckPopup"));
        Tap("btnOK");
        Until("the deck counts", () => !Popup.Instance.IsPopupActivating() && Roster.deck.exist());
        int withDeck = Roster.GetOverall();
        Check("everybody plays better with it", withDeck > weakest + 100);

        int first = WinCard();
        Tap("rosterLayerChangeInfo");
        Until("changing players", () => Shown("btnFilter") != null);
        Do("the cards come", () => Pass(.3f));
        Check("who came with a reward sits on the bench", IsListed(first));
        var (starter, reserve) = Pair();
        Do("pick a starter", () => TapCard(starter));
        Do("hold him", () => TapCard(starter));
        Do("pick who comes for him", () => TapCard(reserve));
        LookForPoints();
        Check("what the change does is told", Shown("lbOverallChange") != null);
        Tap("btnChange");
        Check("he plays", Roster.IsFirstPlayer(reserve.playerId) && !Roster.IsFirstPlayer(starter.playerId));
        int second = WinCard();
        Check("with another reward he still does", IsListed(second) && Roster.IsFirstPlayer(reserve.playerId) && !Roster.IsFirstPlayer(starter.playerId));
        (starter, reserve) = (Roster.GetPlayer(starter.playerId)!, Roster.GetPlayer(reserve.playerId)!);
        Do("the cards come", () => Pass(.3f));
        var bench = CardOf(starter).GetAbove<KivFastScrollView>()!;
        float before = bench.Node.LocalPosition.X;
        Do("turn the bench", () => Drag(Middle(CardOf(starter)), Middle(CardOf(starter)) - new Vector2(300, 20)));
        Check("it shows more, and nobody is picked", bench.Node.LocalPosition.X < before && Shown("goPlayerChangeInfoBox") is null);
        Do("drag the other one back", () => Drag(starter, reserve));
        WinCard();
        Tap("btnChange");
        Check("he plays again", Roster.IsFirstPlayer(starter.playerId) && !Roster.IsFirstPlayer(reserve.playerId));
        Leave();

        Tap("btnAuto");
        Until("a proposal", () => Popup.Instance.Contains("autosetpopup"));
        Tap("btnConfirm");
        Until("the proposal plays", () => !Popup.Instance.IsPopupActivating() && Roster.GetOverall() > withDeck);
        Do("the cards come", () => Pass(.3f));
        int best = Roster.GetOverall();

        Tap("btnLineups");
        Until("the lockers", () => Popup.Instance.Contains("rosterStoragePopup"));
        Tap("btnSave");
        Tap("inputName");
        Type("For the finals");
        Tap("btnConfirm");
        Until("it is stored", () => Popup.Instance.Contains("saveRosterStorageResultPopup"));
        Back();
        Back();

        Tap("deck");
        Until("the decks again", () => Popup.Instance.Contains("deckPopup"));
        Do("no deck at all", () => Popup.Instance.GetTopMost()!.GetBelow<DeckPopup>()!.Node.All<DeckSlot>(false).First(s => !s.DeckInfo.deck.exist()).Node.Send("OnClickSlot"));
        Tap("btnOK");
        Until("the line-up is broken", () => !Popup.Instance.IsPopupActivating() && Roster.GetOverall() < best);

        Tap("btnLineups");
        Until("the lockers again", () => Popup.Instance.Contains("rosterStoragePopup"));
        Tap("btnLoad");
        Tap("btnYes");
        Until("the stored line-up is back", () => Roster.GetOverall() == best);
        Back();

        Tap("rosterLayerChangeInfo");
        Until("changing players again", () => Shown("btnFilter") != null);
        Do("the cards come", () => Pass(.3f));
        (starter, reserve) = Pair();
        Do("drag one onto another", () => Drag(reserve, starter));
        Tap("btnCompare");
        Check("both side by side", Shown("playerCard01") != null);
        Check("neither has played this season", Shown("listLbRecord01")!.Get<Label>()!.Text == "0" && Shown("listLbRecord02")!.Get<Label>()!.Text == "0");
        Back();
        Tap("btnChange");
        Do("the card goes meanwhile", () => Server.With(Club, club =>
        {
            club.Release(reserve.playerId);
            return 0;
        }));
        Back();
        Until("the server refuses", () => Popup.Instance.IsPopupActivating() && !Indicator.Instance.isVisible());
        Back();
        Check("its line-up stands again", Roster.IsFirstPlayer(starter.playerId) && Roster.GetPlayer(reserve.playerId) is null && Roster.GetOverall() == best);
        Back();
        Until("the roster", () => Shown("rosterLayerChangeInfo") != null && !Indicator.Instance.isVisible());
        Tap("btnAllPlayers");
        Do("the pitchers", () => Touch(Choice("PITCHER")));
        Back();
        Until("their line-up", () => Stage.Root.GetBelow<DefaultRosterLayer>() is var lineup && lineup != null && lineup.GenerateMenuDataContext()["PlayerCategory"] is PlayerCategory.PLAYER_CATEGORY_PITCHER);
        Back();
        Until("the season again", () => IsShown(LAYER_TYPE.LEAGUE_MAIN));
        Tap("KivButton_gameStart");
        Until("the broadcast", () => IsShown(LAYER_TYPE.LIVE_TOTAL));
        var game = GameData.Instance.GetGameResultHeader()!;
        var own = game.homeTeam.teamId == Club ? game.home : game.away;
        Check("all play with the deck's bonus", own.players.Values.All(p => p.deckOverall > p.nativeOverall));
    }

    static TeamRoster Roster => GameContext.Instance.GetRoster();

    // Cards of the club that are worth more than those who play.
    static int Strengthen(global::Server.Club club, global::Server.World world) =>
        world.Cards(global::Server.CardKind.Special).Where(c => c.Season.Club.Today == club.Profile.Team).DistinctBy(c => c.Season.Person).Take(12).Count(c => club.Receive(c).FirstTime);

    // As a mission's reward brings it, over whatever screen is shown.
    int WinCard()
    {
        int id = 0;
        Do("a reward brings a fielder", () =>
        {
            id = Server.With(Club, club =>
            {
                var card = Server.World.Cards(global::Server.CardKind.Special).First(c => !c.IsPitcher && club.Lineup.Find(c.Id) is null && !club.Lineup.Cards.Exists(o => Server.World.Find(o.Id)!.Season.Person == c.Season.Person));
                club.Receive(card);
                return card.Id;
            });
            ReadRoster();
        });
        return id;
    }

    bool IsListed(int id) => Stage.Root.GetBelow<PlayerChangeSubString>()!.Node.GetBelow<KivFastGrid>()!.m_listData.Exists(d => ((PlayerChangeSlotItem)d).Player.playerId == id);

    void OpenRoster()
    {
        Tap("btnRoster");
        Until("the club's own line-up", () => Shown("rosterLayerChangeInfo") != null && !Indicator.Instance.isVisible());
        Do("the cards come", () => Pass(.3f));
    }

    void Leave()
    {
        Back();
        Until("the line-up is saved", () => Shown("rosterLayerChangeInfo") != null && !Indicator.Instance.isVisible());
        Do("the deck is looked at", () => Pass(.6f));
    }

    static (TeamPlayer Starter, TeamPlayer Reserve) Pair() =>
        Roster.GetStartingFielders().SelectMany(_ => Roster.GetSecondFielders().OrderByDescending(p => p.GetOverall(StatType.STAT_TYPE_NORMAL)), (starter, reserve) => (starter, reserve)).First(p => Roster.IsSubstitutableFielder(p.starter.playerId, p.reserve.playerId, true));

    Node CardOf(TeamPlayer player) => Stage.Root.All<PlayerChangeSlot>(false).First(s => s.GetTeamPlayer() == player).Node;

    void TapCard(TeamPlayer player) => Touch(CardOf(player));

    void Drag(TeamPlayer player, TeamPlayer onto) => Drag(Middle(CardOf(player)), Middle(CardOf(onto)));

    void Drag(Vector2 from, Vector2 to)
    {
        Stage.Touch.Down(from.X, from.Y);
        for (int i = 1; i <= 10; i++)
        {
            var at = Vector2.Lerp(from, to, i / 10f);
            Stage.Touch.Move(at.X, at.Y);
            Pass(.02f);
        }
        Stage.Touch.Up();
    }
}
