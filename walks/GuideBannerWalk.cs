using Server;

namespace Walks;

/// <summary>The next mission in sight: on the main screen with the first look, above other screens, and there also its reward.</summary>
public sealed class GuideBannerWalk : Walk
{
    protected override void Go()
    {
        Enter();
        Do("read the tables", () => MetaInfoManager.GetOrCreateInstance().LoadMeta());
        Do("come home", MainLayer.goToMain);
        Until("the first mission has slid in", () => Shown("btnGo") is var go && go != null && Middle(go).X < Stage.Width);
        Tap("btnShop");
        Until("the shop", () => IsShown(LAYER_TYPE.SHOP_MAIN));
        var mission = BannerMissionManager.Instance.GetCurrentMission()!;
        Finish();
        Check("its reward was taken above the shop", Server.With(Club, club => club.Part<GuideProgress>().Received.Count) == 1 && IsShown(LAYER_TYPE.SHOP_MAIN));
        Check("the next one is there", BannerMissionManager.Instance.GetCurrentMission() is { } next && next.GetTitleString() != mission.GetTitleString());
        Tap("btnTake");                     // the same games count for a rookie's mission
        CloseOffers();
        Tap("btnGo");
        Until("its way leads on", () => !IsShown(LAYER_TYPE.SHOP_MAIN));
        GoHome("home");
        Check("it stands on the main screen too", Shown("btnGo") is var there && there != null && Middle(there).X < Stage.Width);

        Tap("btnArrow");
        Tap("btnTeamInfo");
        Until("the club is open", () => Shown("btnTraning") != null);
        Check("who has put it away isn't shown it here", !IsInSight());
        Tap("btnArrow");
        Check("it is back", IsInSight());
        Tap("btnTraning");
        Until("the training is open", () => IsShown(LAYER_TYPE.TRAINING));
        Server.With(Club, club => club.Pay(new Good("PLAYER_TRAINING")));
        Finish();
        Check("what came with a reward counts at once", Stage.Root.GetBelow<TrainingLayer>()!.Info.HasItem("PLAYER_TRAINING"));

        Do("look into the album", () => KivUtils.RequestPlayerAlbum(UILobby.Instance.processPlayerAlbum));
        Until("the album is open", () => IsShown(LAYER_TYPE.PLAYERALBUM));
        Server.With(Club, club => club.Pay(new Good("ALBUM_SCOUT_N")));
        Finish();
        Until("so does a ticket for one of its cards", () => Stage.Root.GetBelow<AlbumLayer>()!.Album.getTicketCnt(PlayerType.NORMAL) == 1);

        Do("think of a trade", () => KivNetAPI.GetTradeInfo(null, UILobby.Instance.processTrade));
        Until("the trades are open", () => IsShown(LAYER_TYPE.SCOUT_REPORT_TRADE));
        int cards = Server.With(Club, club =>
        {
            club.Receive(Server.World.Cards(CardKind.Normal).First(c => club.Lineup.Find(c.Id) is null));
            return club.Lineup.Cards.Count;
        });
        Finish();
        Until("and a card that may go", () => GameContext.Instance.GetRoster().players.Count == cards && Stage.Root.GetBelow<TradePlayerCount>()!.Node.All<Label>().Any(l => l.Text.Contains($"{cards}")));
    }

    bool IsInSight() => Stage.Root.All<MainLayerGuideMissionBanner>(false).Any(b => b.Node.Find("btnGo") is var go && go != null && Middle(go) is var at && at.X < Stage.Width && at.Y > 0);

    void Finish()
    {
        var mission = GuideMissionManager.Instance.GetCurrentMission()!;
        Do("the mission is done", () =>
        {
            Server.With(Club, club => club.Part<Deeds>().Counts[mission.actionCode] = mission.goalCnt);
            GuideMissionManager.Instance.RefreshMissionInfo().Forget();
        });
        Tap("btnTake");
        CloseOffers();
    }
}
