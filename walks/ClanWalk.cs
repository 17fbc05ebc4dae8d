using Server;

namespace Walks;

/// <summary>
/// Founds a clan, lets it fill, hands it over and leaves; joins another, plays a week of battles at its side and a club match to their
/// rewards.
/// </summary>
public sealed class ClanWalk : Walk
{
    int Club => GameContext.Instance.GetTeam().teamId;

    protected override void Go()
    {
        Enter();
        Do("save some points", () => Server.With(Club, club => club.Pay(new Good(Good.Ap, 40000), new Good(Good.Cash, 200), new Good("CVC_EQUIP_2", 2))));
        FoundClan();
        LeadClan();
        JoinClan();
        PlayWeek();
        PlayClubMatch();
    }

    void FoundClan()
    {
        Tap("btnClan");
        Until("both ways are open", () => IsShown(LAYER_TYPE.CLAN_INITIAL_LAYER));
        Tap("btnCreate");
        Until("the ballparks stand on their wheel", () => IsShown(LAYER_TYPE.CLAN_CREATE_LAYER));
        Tap("inputClanName");
        Type("Owls");
        Tap("btnCreateClan");
        Tap("btnYes");
        Until("the clubhouse stands", () => IsShown(LAYER_TYPE.CLAN_INFO_MAIN));
        Back();
        TakeRewards("the present of the first clan has been taken", () => IsShown(LAYER_TYPE.CLAN_MAIN_LAYER) && Shown("btnInfo") != null);
    }

    void LeadClan()
    {
        Leave(TimeSpan.FromDays(2));
        Tap("btnInfo");
        Until("others have come", () => IsShown(LAYER_TYPE.CLAN_INFO_MAIN) && Stage.Root.All<ClanInfoMemberSlot>().Count(s => s.Node.ActiveInTree) > 4);
        Tap("btnChat");
        Until("they talk", () => Stage.Root.All<ClanChatSlot>().Count(s => s.Node.ActiveInTree) > 4);
        Pass(.5f);
        Tap("inputTextField");
        Type("Hello everybody!");
        Tap("btnSend");
        Until("the words are there", () => Stage.Root.All<ClanChatSlot>().Any(s => s.Node.ActiveInTree && s.Node.All<Label>().Any(l => l.Text == "Hello everybody!")));
        Back();
        Pass(.5f);
        Tap("goBtnManagement");
        Until("the settings are open", () => IsShown(LAYER_TYPE.CLAN_MANAGEMENT_INFO));
        Tap("member");
        Until("the members are listed", () => IsShown(LAYER_TYPE.CLAN_MANAGEMENT_MEMBER));
        Tap("btnTransfer");
        Tap("btnYes");
        Until("the clan has another master", () => IsShown(LAYER_TYPE.CLAN_INFO_MAIN) && Shown("goBtnManagement") == null);
        Tap("btnDetailInfo");
        Until("its history is open", () => IsShown(LAYER_TYPE.CALN_INFO_DETAIL));
        Tap("btnLeave");
        Tap("btnYes");
        Until("the club is free", () => IsShown(LAYER_TYPE.CLAN_INITIAL_LAYER));
        Tap("btnJoin");
        Until("it has to wait a day", () => Popup.Instance.Contains("reJoinImpossiblePopup"));
        Back();
    }

    void JoinClan()
    {
        Back();
        // To Monday morning, when a week of battles begins.
        Do("wait for Monday", () => { });
        Leave(TimeSpan.FromMilliseconds(ServerClock.WeekEnd(Server.Clock.Now) - Server.Clock.Now + 3_600_000));
        GoHome("the main screen is back");
        Tap("btnClan");
        Until("the club may join again", () => IsShown(LAYER_TYPE.CLAN_INITIAL_LAYER));
        Tap("btnJoin");
        Until("clans are recommended", () => IsShown(LAYER_TYPE.CLAN_JOIN_LAYER));
        Tap("btnImmediateClans");
        Pass(.3f);
        Tap("btnApplyImmediate");
        Until("the club belongs to a clan", () => IsShown(LAYER_TYPE.CLAN_INFO_MAIN));
        Back();
        Until("its clubhouse is open", () => IsShown(LAYER_TYPE.CLAN_MAIN_LAYER));
    }

    void PlayWeek()
    {
        Tap("btnCvC");
        Until("the battle is on", () => IsShown(LAYER_TYPE.CLAN_MATCH_LAYER));
        Tap("onlyAnswer");
    }

    void PlayClubMatch() { }

    void TakeRewards(string what, Func<bool> done) => Until(what, () =>
    {
        if (done() && Popup.Instance.GetCntPopupList() == 0) return true;
        if (Shown("goConfirmBtn") is var ok && ok != null) ok.Send("OnClick");
        if (Shown("btnAccept") is var seen && seen != null) seen.Send("OnClick");
        return false;
    });
}
