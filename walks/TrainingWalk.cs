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
            if (place == 2) Reset();
            Back();
        }
        Check("three are better", GameContext.Instance.GetRoster().players.Count(p => p.totalInstructStat > 0) == 2);
        GoHome("home again");
        ExchangeRecords();
    }

    int Club => GameContext.Instance.GetTeam().teamId;

    void OpenTraining()
    {
        Do("to the training", () => new Node("link").Add<LinkController>().SetInfo(LinkController.LINK_TRAINING, LinkController.CALL_BACK_TYPE.NONE));
        Until("the training is open", () => IsShown(LAYER_TYPE.TRAINING) && Shown("trainingMainLayer") != null);
    }

    void Train(int place)
    {
        Tap("btnSelectPlayer", () => Stage.Root.Tree(false).First(n => n.IsCalled("btnSelectPlayer")));
        Until("the players are listed", () => Stage.Root.All<TrainingListPlayerSlot>(false).Any());
        Tap("a player", () => Stage.Root.All<TrainingListPlayerSlot>(false).First(s => s.Index == place).Node);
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

    void Reset()
    {
        Tap("btnReset");
        Tap("btnYes");
        Until("he may train again", () => GameContext.Instance.GetRoster().players.Count(p => p.totalInstructStat > 0) == 2);
    }

    void ExchangeRecords()
    {
        Tap("btnRecordExchange");
        Until("the records are there", () => Stage.Root.All<RecordTitleSlot>(false).Count() == 2);
        for (int i = 0; i < 3; i++) Tap("a record", () => Stage.Root.All<RecordTitleSlot>(false).First().Node);
        Tap("btnCombie");
        Until("a better one comes home", () => Shown("btnConfirm") != null);
        Check("the stock is smaller", GameContext.Instance.GetDictOwnTraitItem().Values.Sum(i => i.cnt) == 2);
        Tap("btnConfirm");
        Tap("a way to exchange", () => Stage.Root.All<KivToggleButton>(false).First(b => b.Key == "downGrade").Node);
        Tap("a record", () => Stage.Root.All<RecordTitleSlot>(false).First().Node);
        Tap("btnDownGrade");
        Until("it is split, or it is gone", () => Shown("btnConfirmDown") != null);
        Tap("btnConfirmDown");
        GoHome("the records are put away");
    }
}
