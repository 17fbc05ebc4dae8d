using Server;

namespace Walks;

/// <summary>An ordinary player becomes as good as a card can be: points, potential, upgrades, higher levels, and three times the next greater card.</summary>
public sealed class GrowthWalk : Walk
{
    const int Gold = 16;                        // where a season's records tell of a golden glove

    int id;

    TeamPlayer Card => GameContext.Instance.GetRoster().GetPlayer(id)!;

    protected override void Go()
    {
        Enter();
        Do("read the tables of cards", () => MetaInfoManager.GetOrCreateInstance().LoadMeta());
        Until("they are there", () => MetaInfoManager.Instance.GetMetaInfoAvailableAdvancePlayerFA() is not null);
        Do("sign a talent", Sign);
        OpenFromList();
        SpendPoints();
        WakePotential();
        TrainOn();
        KeepTwoSets();
        ChangeStrategy();
        Back();
        Back();

        Tap("btnPlayerPromotion");
        Advance(PlayerType.SPECIAL);
        Advance(PlayerType.MONSTER);
        Back();
        Coach();
        Honour();
        Back();
        Back();

        Tap("btnPlayerPromotion");
        RaiseLevel();
        Advance(PlayerType.ULTIMATE);
        Check("client and server agree on him", Here() == There());
        GoHome("home again");
        SayFarewell();
        GoHome("and home again");
    }

    (int, int, int, int, int) Here() => (Card.lv, Card.bonusMaxLv, Card.upgradeCnt, GameContext.getAp(), GameContext.getCash());
    (int, int, int, int, int) There() => Server.With(Club, club => (Own(club).Lv, Own(club).BonusMaxLv, Own(club).UpgradeCnt, club.Count(Good.Ap), club.Count(Good.Cash)));
    OwnCard Own(Club club) => club.Lineup.Find(id)!;

    // With all that years of play would have brought.
    void Sign()
    {
        id = Server.With(Club, club =>
        {
            var card = Server.World.Cards(CardKind.Normal).Where(c => !c.IsPitcher && c.Season.Has(CardKind.Special) && c.Season.Has(CardKind.Monster) && c.Season.Has(CardKind.Ultimate)
                && club.Lineup.Find(c.Id) is null && !club.Lineup.Cards.Exists(o => Server.World.Find(o.Id)!.Season.Person == c.Season.Person)).MaxBy(c => c.Overall)!;
            club.Receive(card);
            club.Lineup.Find(card.Id)!.Lv = 12;
            club.Pay([new(Good.Ap, 500_000), new(Good.Cash, 2000), new("EXTEND_POTENTIAL"), .. new[] { "BALL", "BAT", "GLOVE", "TROPHY", "ULTIMATE" }.Select(t => new Good($"ADV_{t}_TOKEN", 500))]);
            return card.Id;
        });
        ReadRoster();
    }

    void OpenFromList()
    {
        Do("open the list of players", () => UILobby.Instance.SetLayerType(LAYER_TYPE.PLAYER_LIST));
        Tap("btnOption");
        TapKey("ALL of the kinds", "listToggleType", "ALL");
        TapKey("normal cards", "listToggleType", "NORMAL");
        Tap("btnConfirm");
        Do("the best of them", () => Touch(Stage.Root.All<PlayerListRow>(false).First().Node));
        Check("it is he", Stage.Root.GetBelow<PlayerProfileLayer>()!.CurrentPlayer.playerId == id);
        Tap("btnNext");
        Tap("btnPrevious");
        Check("and again", Stage.Root.GetBelow<PlayerProfileLayer>()!.CurrentPlayer.playerId == id);
    }

    void SpendPoints()
    {
        TapKey("training", "radioTab", "1");
        int before = Card.GetOverall(StatType.STAT_TYPE_NATIVE);
        Do("put all points into his defence", () =>
        {
            for (int i = 0; i < 11; i++) Touch(Shown("btnPlus")!);
        });
        Tap("goAp");
        Until("the shop is open", () => IsShown(LAYER_TYPE.SHOP_TEAM));
        Back();
        Until("back from the shop", () => Shown("btnApply") != null);
        Tap("btnApply");
        Check("his first page tells of it", Shown("listBtnStrategy") != null);
        Check("he is a better player", Card.GetRemainBonusStat() == 0 && Card.GetOverall(StatType.STAT_TYPE_NATIVE) > before);
    }

    void WakePotential()
    {
        TapKey("potential", "radioTab", "2");
        Tap("btnPotentialOpen");
        Tap("btnYes");
        Until("the lamps are there", () => Card.potentialStats[0].power.max > 0 && !Popup.Instance.Contains("emptyPopup"));
        Check("no lamp is lit, and the ring says so", Stage.Root.All<PlayerProfilePotential>(false).First().Node.Find("spriteGauge")!.Get<Sprite>()!.Fill == 0);
        Do("choose a rating", () => Touch(Stage.Root.All<PlayerProfilePotentialStatInfoSlot>(false).First().Node));
        Tap("buttonPotentialUp");
        Tap("btnItem");
        Until("a lamp is lit", () => Card.potentialStats[0].contact.curr == 1 && !Popup.Instance.Contains("emptyPopup"));
    }

    // By itself, until a lamp more is lit.
    void TrainOn()
    {
        int best = Enumerable.Range(0, 5).MaxBy(i => PotentialUtils.GetPotentialStat(Card, i).max);
        Do("choose the rating with most lamps", () => Touch(Stage.Root.All<PlayerProfilePotentialStatInfoSlot>(false).ElementAt(best).Node));
        int lit = PotentialUtils.GetPotentialStat(Card, best).curr;
        Tap("buttonPotentialAutoUp");
        Tap("btnOk");
        Until("it rests", () => PotentialUtils.GetPotentialStat(Card, best).curr > lit && Shown("buttonPotentialAutoStop") != null && !Popup.Instance.Contains("emptyPopup"));
        Do("touch another rating", () => Touch(Stage.Root.All<PlayerProfilePotentialStatInfoSlot>(false).ElementAt((best + 1) % 5).Node));
        Check("it stays with the one it began with", Stage.Root.All<PlayerProfilePotentialStatInfoSlot>(false).ElementAt(best).Node.Get<KivToggleButton>()!.IsSelected);
        Until("the goal is reached", () => PotentialUtils.GetPotentialStat(Card, best).curr > lit && Shown("buttonPotentialAutoStop") == null);
        Back();
    }

    void KeepTwoSets()
    {
        Tap("toggleButtonStorageExtend");
        Tap("btnYes");
        Until("the second set sleeps", () => Card.potentialActiveSlotNo == 2 && Shown("btnPotentialOpen") != null);
        Tap("btnPotentialOpen");
        Tap("btnYes");
        Until("it wakes", () => PotentialUtils.GetMaxPotentialStatSum(Card, -1) > 0 && !Popup.Instance.Contains("emptyPopup"));
        Tap("toggleButtonsPotentialFirst");
        Tap("btnYes");
        Until("the first one counts again", () => Card.potentialActiveSlotNo == 1);
    }

    void ChangeStrategy()
    {
        TapKey("the first page", "radioTab", "0");
        Tap("listBtnStrategy");
        Do("swing harder", () => Touch(Stage.Root.All<PlayerProfileStrategySlot>(false).First().Node.All<KivToggleButton>(false).Last().Node));
        Tap("btnApply");
        Until("he plays that way", () => Card.strategy.getValue("bat") == 5 && Server.With(Club, club => Own(club).Strategy[0]) == 5);
    }

    // One leaves for points, and a great one, whose card has grown once more, for tickets.
    void SayFarewell()
    {
        var (plain, great) = Server.With(Club, club =>
        {
            Card Find(CardKind kind, Func<Card, bool> fits) => Server.World.Cards(kind).First(c => fits(c) && club.Lineup.Find(c.Id) is null);
            var (one, other) = (Find(CardKind.Normal, _ => true), Find(CardKind.Franchise, c => c.IsRetired && (c.Season.Records >> Gold & 15) > 0));
            club.Receive(one);
            club.Receive(other);
            club.Pay(new Good("PLAYER_UPGRADE_A"));
            return (one.Id, other.Id);
        });
        Tap("btnTeamInfo");
        Until("the club is open", () => Shown("btnRoster") != null);
        Tap("btnRoster");
        Until("the roster", () => Shown("btnAllPlayers") != null);
        Tap("btnAllPlayers");
        Until("all players", () => IsShown(LAYER_TYPE.PLAYER_LIST));
        Release(plain, "btnRelease");
        id = great;
        Open(great);
        TapKey("training", "radioTab", "1");
        Tap("btnUpgrade");
        TapTwice("btnYes");
        Until("he is better", () => Shown("btnOk") != null);
        Tap("btnOk");
        Check("by one step", Card.upgradeCnt == 1);
        TapKey("honours", "radioTab", "3");
        TapKey("awards", "subTabRadio", "award");
        Check("his golden glove is there", Stage.Root.All<TraitSlot>(false).Any(t => t.Trait.IsAward()));
        Tap("goAp");
        Until("the shop is open", () => IsShown(LAYER_TYPE.SHOP_TEAM));
        Back();
        Until("the glove is still chosen", () => Stage.Root.All<TraitSlot>(false).Any(t => t.Trait.IsAward()));
        TapKey("training again", "radioTab", "1");
        TapKey("honours again", "radioTab", "3");
        Check("they begin with his records", Stage.Root.All<TraitSlot>(false).All(t => !t.Trait.IsAward()));
        Release(great, "btnRetire");
    }

    void Open(int card) => Do("open him", () => LinkController.PlayerProfileMoveLayer(GameContext.Instance.GetRoster().GetPlayer(card)!, 0));

    void Release(int card, string button)
    {
        Open(card);
        Tap(button);
        Tap("btnYes");
        Until("he has gone", () => GameContext.Instance.GetRoster().GetPlayer(card) is null);
        Back();
    }

    void Advance(PlayerType kind)
    {
        Tap("btnGoToAdvance");
        Tap("btnFirst");
        Choose();
        Do("a reward is taken meanwhile", () => UILobby.Instance.RenewScreen());
        Tap("button_playerSelect");
        int tokens = Tokens();
        Tap("button_playerAdvance");
        Tap("btnYes");
        Until("he changes", () => Shown("buttonOK") != null);
        id = GameContext.Instance.GetRoster().players[^1].playerId;
        Tap("buttonOK");
        Check($"he is {kind}, and it has its price", Card.playerType == kind && Tokens() < tokens);
        Back();
    }

    int Tokens() => Server.With(Club, club => new[] { "BALL", "BAT", "GLOVE", "TROPHY", "ULTIMATE" }.Sum(t => club.Count($"ADV_{t}_TOKEN")));

    void Coach()
    {
        Do("open the list of players", () => UILobby.Instance.SetLayerType(LAYER_TYPE.PLAYER_LIST));
        Do("the best of them", () => Touch(Stage.Root.All<PlayerListRow>(false).First().Node));
        Tap("btnBoost");
        Tap("btnYes");
        Check("he learns faster", Card.expCnt > 0 && Here() == There());
        TapKey("training", "radioTab", "1");
        while (Card.upgradeCnt < 3)
        {
            int cash = GameContext.getCash();
            Tap("btnUpgrade");
            Tap(Shown("btnTryItem") != null ? "btnCash" : "btnYes");
            if (GameContext.getCash() == cash) Tap("btnYes");
            Until("the instructor is done", () =>
            {
                if (Shown("btnOk") is var ok && ok != null) ok.Send("OnClick");
                return !Popup.Instance.IsPopupActivating();
            });
            Check("paid once", GameContext.getCash() < cash && Here() == There());
        }
    }

    void Honour()
    {
        TapKey("honours", "radioTab", "3");
        string? First() => Stage.Root.All<TraitSlot>(false).First().GetTraitState();
        Check("he lacks the item for his first record", First() == "inactive");
        Do("a reward brings record items", () =>
        {
            Server.With(Club, club => club.Pay(MetaInfoItem.Loaded!.dictItem.Keys.Where(c => c.StartsWith("TRAIT_")).Select(c => new Good(c, 5))));
            UILobby.Instance.RenewScreen();
        });
        Until("it can be switched on", () => First() == "canactive");
        Tap("btnApply");
        Tap("btnYes");
        Until("his record counts", () => Card.traitActiveFlag != 0 && !Popup.Instance.IsPopupActivating());
    }

    void RaiseLevel()
    {
        for (int more = 1; more <= 5; more++)
        {
            Tap("btnGoToMaxLvUp");
            Choose();
            Tap("button_playerLevelUp");
            Tap("btnYes");
            Until("he has learned it", () =>
            {
                if (Shown("btnAccept") is var accept && accept != null) accept.Send("OnClick");
                return Card.bonusMaxLv == more && !Popup.Instance.IsPopupActivating();
            });
            Check("as the server has it", Here() == There());
            Back();
        }
    }

    void Choose() => Do("choose him", () => Touch(Stage.Root.All<PlayerAdvanceSlot>(false).First(s => s.Player.playerId == id).Node));

    void TapKey(string what, string group, string key) => Do(what, () =>
        Touch(Stage.Root.All<KivToggleButton>(false).Last(b => b.Key == key && (b.Node.IsCalled(group) || b.Node.Parent!.IsCalled(group))).Node));
}
