using Server;

namespace Walks;

/// <summary>Fills all places of the training, is away for a day, comes back to the results, and goes on with records.</summary>
public sealed class TrainingWalk : Walk
{
    protected override void Go()
    {
        Enter();
        Do("read the tables", () => MetaInfoManager.GetOrCreateInstance().LoadMeta());
        Server.With(Club, club => club.Pay(new Good(Good.Ap, 500_000), new(Good.Cash, 5000), new("TRAIT_TH_HR_1", 3), new("TRAIT_TH_K_2", 1)));
        OpenTraining();
        Tap("btnExtendSlot");
        Tap("btnYes");
        Until("the third place is open", () => GameContext.getCash() < 5000 && Shown("btnExtendSlot") == null);
        for (int place = 0; place < 3; place++) Train(place);
        Check("nobody is at home", Shown("btnSelectPlayer") == null);

        Leave(TimeSpan.FromDays(1));
        GoHome("back at the main screen");
        OpenTraining();
        for (int place = 0; place < 3; place++)
        {
            Tap("btnResult");
            Until("the points are counted", () => Shown("btnConfirm") != null);
            if (place == 0) TryAgain();
            Tap("btnConfirm");
            Until("the player is back", () => Shown("btnReset") != null && Popup.Instance.GetCntPopupList() == 0);
            Check("it is he who is shown, and why he can't go on", Shown("goWhy") != null);
            if (place == 1) KeepPoints();
            if (place == 2) Reset();
            Back();
        }
        Check("three are better", GameContext.Instance.GetRoster().players.Count(p => p.totalInstructStat > 0) == 2);
        GoHome("home again");
        ExchangeRecords();
        int star = Server.With(Club, NewStar);
        OpenProfile();
        ChangeSkills();
        SwitchOnRecord();
        Upgrade();
        GoHome("the profile is closed");
        WearEquipment();
        Check("the server knows what he has learned", Server.With(Club, club => club.Lineup.Find(star) is { Skills: [not null, not null, ..], RecordsOn: > 0, UpgradeCnt: 1 }));
    }

    void OpenTraining()
    {
        Tap("btnTeamInfo");
        Until("the club is open", () => Shown("btnTraning") != null);
        Tap("btnTraning");
        Until("the training is open", () => IsShown(LAYER_TYPE.TRAINING) && Shown("trainingMainLayer") != null);
    }

    void Welcome()
    {
        int id = 0;
        Do("a reward brings a player", () =>
        {
            id = Server.With(Club, club =>
            {
                var card = Server.World.Cards(CardKind.Normal).Where(c => club.Lineup.Find(c.Id) is null).MinBy(c => c.Overall)!;
                club.Receive(card);
                return card.Id;
            });
            UILobby.Instance.RenewScreen();
        });
        Until("he may train, too", () => Stage.Root.GetBelow<TrainingListPlayerList>()!.Node.GetBelow<KivFastGrid>()!.m_listData.Exists(d => ((TrainingListItem)d).m_player.playerId == id));
    }

    void Train(int place)
    {
        TapFirst("btnSelectPlayer");
        Until("the players are listed", () => Stage.Root.All<TrainingListPlayerSlot>(false).Any());
        if (place == 0) Welcome();
        Tap("a player", () => Stage.Root.All<TrainingListPlayerSlot>(false).First(s => s.Index == place).Node);
        if (place == 1) LookForPoints();
        Tap("btnTraining");
        Tap("btnYes");
        Until("somebody trains", () => Shown("trainingMainLayer") != null);
    }

    void TryAgain()
    {
        int cash = GameContext.getCash();
        Tap("btnRetry");
        Tap("btnYes");
        Until("the second try is over", () => GameContext.getCash() < cash && Shown("btnConfirm") != null);
    }

    // He keeps what he has learned and may train for more.
    void KeepPoints()
    {
        Tap("tgBtnSpecialReset");
        Tap("btnReset");
        Tap("btnYes");
        Until("he may train for more", () => GameContext.Instance.GetRoster().players.Exists(p => p.instructState == InstructInfo.STATE.SPECIAL_RESET));
    }

    void Reset()
    {
        Tap("btnReset");
        Tap("btnYes");
        Until("he may train again", () => GameContext.Instance.GetRoster().players.Count(p => p.totalInstructStat > 0) == 2);
    }

    // A fielder with records, grown enough for two skills, whom the club builds upon.
    int NewStar(Club club)
    {
        var card = Server.World.Cards(CardKind.Monster).First(c => !c.IsPitcher && c.Season.Records != 0 && club.Lineup.Find(c.Id) is null);
        club.Receive(card);
        club.Lineup.Find(card.Id)!.Lv = 20;
        club.Lineup.Core[0] = card.Id;
        foreach (var record in new[] { "TH_AVG", "TH_HR", "TH_RBI", "TH_SB", "TH_OBP" }) for (int lv = 1; lv <= 5; lv++) club.Pay(new Good($"TRAIT_{record}_{lv}"));
        for (int lv = 2; lv <= 6; lv++) club.Pay(new Good($"TRAIT_AS_{lv}"));
        return card.Id;
    }

    void OpenProfile()
    {
        Do("to the core fielder", () => LinkController.Instance.SetInfo(LinkController.LINK_SKILL_FIELDER, LinkController.CALL_BACK_TYPE.NONE));
        Until("his profile is open", () => IsShown(LAYER_TYPE.PLAYER_PROFILE) && Shown("goSkillLeft") != null);
    }

    void ChangeSkills()
    {
        foreach (var place in new[] { "goSkillLeft", "goSkillRight" })
        {
            if (Popup.Instance.GetCntPopupList() == 0) Tap(place);
            else Tap("the second place", () => Stage.Root.All<PlayerSkillSlot>(false).First(s => s.Location == PlayerSkillSlot.SKILL_LOCATION.RIGHT).Node);
            Tap("btnOpenSkill");
            Tap("btnYes");
            Until("the skill is learned", () => Shown("btnChangeSkill") != null);
        }
        int cash = GameContext.getCash();
        Tap("btnChangeSkill");
        Tap("btnYes");
        Until("another skill has come", () => GameContext.getCash() < cash && Shown("btnChangeSkill") != null);
        Tap("btnSkillBook");
        Until("the skill book is open", () => IsShown(LAYER_TYPE.SKILLALBUM));
        Tap("a tab", () => Choice("2"));
        Back();
        Until("the skills are open again", () => Shown("btnChangeSkill") != null);
        Back();
    }

    void SwitchOnRecord()
    {
        Tap("the tab of records", () => Choice("3"));
        Tap("btnApply");
        Tap("btnYes");
        Until("it counts", () => Popup.Instance.GetCntPopupList() == 0 && GameContext.Instance.GetRoster().GetCoreFielder()!.traitActiveFlag != 0);
    }

    void Upgrade()
    {
        Tap("the tab of training", () => Choice("1"));
        Tap("btnUpgrade");
        if (Shown("btnCash") != null) Tap("btnCash");           // the calendar has brought a ticket, which this upgrade doesn't need
        Tap("btnYes");
        Until("he is stronger", () => Shown("btnOk") != null);
        Tap("btnOk");
    }

    void WearEquipment()
    {
        int before = GameContext.Instance.GetRoster().GetOverall();
        OpenEquipment();
        int spare = Spare().Count();
        PutOn();
        Check("a piece is tried on", Spare().Count() < spare);
        Tap("btnShop");
        Tap("btnHome");
        GoHome("he has gone home from the shop");
        OpenEquipment();
        Check("it isn't worn", Spare().Count() == spare);
        for (int i = 0; i < 3; i++) PutOn();
        TapTwice("btnConfirm");
        Until("it is worn", () => Popup.Instance.GetCntPopupList() == 0);
        Check("the club is better by what the server says", GameContext.Instance.GetRoster().GetOverall() > before
            && GameContext.Instance.GetRoster().itemBufStats.contact == Server.With(Club, club => club.Lineup.Equipment[0]));
        GoHome("all is done");

        void OpenEquipment()
        {
            Do("to the equipment", () => LinkController.Instance.SetInfo(LinkController.LINK_EQUIPMENT, LinkController.CALL_BACK_TYPE.NONE));
            Until("the equipment is there", () => Stage.Root.All<InventorySlotDummy>(false).Any());
        }

        IEnumerable<InventorySlotDummy> Spare() => Stage.Root.All<EquipHasItemSlots>(false).First().Node.All<InventorySlotDummy>(false);
        void PutOn() => Tap("a piece", () => Spare().First().Node);
    }

    void ExchangeRecords()
    {
        Tap("btnTeamInfo");
        Until("the club is open", () => Shown("tabTrait") != null);
        Tap("tabTrait");
        Until("its records are there", () => Shown("lbTraitName") != null);
        Back();
        Tap("btnRecordExchange");
        Until("the records are there", () => Stage.Root.All<RecordTitleSlot>(false).Count() == 2);
        for (int i = 0; i < 3; i++) Tap("a record", () => Stage.Root.All<RecordTitleSlot>(false).First().Node);
        Tap("the way that is open already", () => Choice("combine"));
        Tap("btnCombie");
        Until("a better one comes home", () => Shown("btnConfirm") != null);
        Check("the stock is smaller", GameContext.Instance.GetDictOwnTraitItem().Values.Sum(i => i.cnt) == 2);
        Tap("btnConfirm");
        Tap("a way to exchange", () => Choice("downGrade"));
        Tap("a record", () => Stage.Root.All<RecordTitleSlot>(false).First().Node);
        Tap("btnDownGrade");
        Until("it is split, or it is gone", () => Shown("btnConfirmDown") != null);
        Tap("btnAward");                            // instead of saying yes to it
        Tap("btnTitleHolder");
        Tap("a way to exchange", () => Choice("downGrade"));
        Check("the next one can be split", Stage.Root.GetBelow<RecordExchangeMainLayerRightPanel>()!.Mode == RecordExchangeType.downGrade);
        GoHome("the records are put away");
    }
}
