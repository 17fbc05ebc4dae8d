using Game.AssetBundles;
using Server;

namespace Walks;

/// <summary>From nothing to the lobby with a club of one's own: intro, patch, a guest's login, the founding, and the first lessons.</summary>
public sealed class FirstStartWalk : TaughtWalk
{
    const string Friend = "7-A1B2C3";

    protected override bool IsBuiltInOnly => true;

    protected override void Go()
    {
        Do("a friend's link opens the game", () => GameActivity.Open(Stage.Device, GameActivity.LinkWith(Friend) + "&coupon=playball"));
        Arrive();
        ComeAsGuest("the doors are open");
        Until("the clubs are there", () => IsShown(LAYER_TYPE.TEAM_SELECT));
        for (int i = 0; i < 3; i++) Welcome();
        Tap("btnRightArrow");
        Tap("btnSelect");
        Check("the founding will tell who has invited him", DeepLinkManager.Instance.GetUAToken() == Friend);
        Choose("the fielders", LAYER_TYPE.COREPLAYER_SELECT_FIELDER, 2);
        Choose("the pitchers", LAYER_TYPE.COREPLAYER_SELECT_PITCHER, 1);
        Until("the first line-up", () => IsShown(LAYER_TYPE.REGISTER_FIELDER));
        Welcome();
        Tap("btnOk");
        Until("the pitching staff", () => IsShown(LAYER_TYPE.REGISTER_PITCHER));
        Pass(1);
        Tap("btnOk");
        Welcome();
        Until("the lobby", () => IsShown(LAYER_TYPE.MAIN));
        Check("the club has its core players", GameContext.Instance.GetRoster().corePlayerIds.Count == 2);
        Check("the club stands above", StatusBar.Instance != null);
        Do("everything lies in the bundles", OpenAll);
        Until("the coach is there", () => TutorialManager.IsRunning);
        Learn();
        GoHome("the first day's gifts are taken");
        Check("the friend's coupon was one of them", Server.With(Club, club => club.Part<CouponBook>().Used.Count) == 1);
        Tap("btnTeamInfo");
        Until("the club explains itself at the first visit", () => Popup.Instance.Contains("UnitTutorialPopup001_teaminfo"));
        Back();
        Tap("btnRoster");
        Until("so does its roster, also after the lessons", () => Popup.Instance.Contains("UnitTutorialPopup001_roster"));
        Back();
        GoHome("home with what was learned");
        int club = Club;
        Do("sign out", () => NexoManager.Instance.logout());
        Until("the doors are open again", () => IsShown(LAYER_TYPE.LOGIN));
        Tap("btnGuest");
        Until("the lobby again, with one press", () => IsShown(LAYER_TYPE.MAIN));
        Check("it is the same club", Club == club);
        Until("its energy time is known again", () => StatusBar.GetPeriodItems is not null);
        LoseSettings();
        Begin();
        ComeAsGuest("the doors are open for a stranger");
        Until("the club is offered", () => Popup.Instance.IsPopupActivating());
        Agree();
        Until("the lobby, without a second founding", () => IsShown(LAYER_TYPE.MAIN));
        Check("it is still the same club", Club == club);
    }

    void ComeAsGuest(string what)
    {
        Until(what, () => IsShown(LAYER_TYPE.LOGIN));
        Tap("btnGuest");
        Until("the guest is asked", () => Popup.Instance.IsPopupActivating());
        Agree();
    }

    void Choose(string what, LAYER_TYPE screen, int welcomes)
    {
        Until(what, () => IsShown(screen));
        for (int i = 0; i < welcomes; i++) Welcome();
        Tap("goCorePlayerSlot");
        Tap("OKBtn");
        Agree();
        Until("he signs", () => Shown("btnAccept") != null);
        Tap("btnAccept");
    }

    // What a bundle lacks is only seen where the content folder doesn't stand in for it.
    void OpenAll()
    {
        var templates = Stage.Content.Templates;
        foreach (var name in AssetBundleManager.m_AssetBundleManifest!.Names) if (Stage.Content.FindElsewhere(name) is { } bundle) templates.Open(bundle);
        var faults = templates.Names.ToList().SelectMany(n => templates.Prototype(n).All<Sprite>().Where(s => s.IsUnknown).Select(s => $"{n} has no picture \"{s.SpriteName}\"")).ToList();
        faults.AddRange(Stage.Content.Errors);
        if (faults.Count > 0) throw new WalkFailedException("missing", string.Join("\n", faults));
    }

    void Welcome()
    {
        Until("a word of welcome", () => Popup.Instance.IsPopupActivating());
        Do("go on", () => Popup.Instance.GetTopMost()!.GetBelow<UIAlertPopup>()!.onOkBtnClick());
    }
}
