using Server;

namespace Walks;

// The league days, and what the news make of them.
public sealed partial class ClubLifeWalk
{
    NewsLayer News => UILobby.Instance.NewsLayer!;

    void PlayDay()
    {
        Server.With(Club, club => club.Purse.Energy.Count = 20);
        for (int game = 0; game < GamesADay && Season() is { status: GameData.LEAGUE_STATUS_READY, nextRoundNo: < 27 }; game++) Ask(answer => KivNetAPI.PlayLeague(null, true, answer));
        Leave(TimeSpan.FromDays(1));
    }

    League Season()
    {
        var league = new League();
        do league.SetData(Ask(answer => KivNetAPI.GetCurrentLeague(null, answer))["league"]); while (league.status == GameData.LEAGUE_STATUS_FEED);
        return league;
    }

    void ReadNews(int day)
    {
        Tap("btnFeed");
        Until($"the news of day {day}", () => IsShown(LAYER_TYPE.NEWS));
        if (News.TeamFeedList.feeds[0].data is CompareFeedData compared)
        {
            var own = Server.With(Club, club => club.Part<LeagueSeason>().Find(club.Id));
            var side = compared.home!.teamName == GameContext.Instance.GetTeam().teamName ? compared.home : compared.away!;
            Check("the figures are those of the table", (side.winCnt, side.loseCnt, side.rank) == (own.Wins, own.Losses, own.Rank));
        }
        int answered = 0;
        while (answered < 40 && News.FeedNodesList.FirstOrDefault(IsOpen) is { } entry)
        {
            Answer(entry);
            answered++;
        }
        Check("nobody waits for a word", !News.FeedNodesList.Any(IsOpen));
        FollowLink();
        GoHome("home from the news");
    }

    // What can be answered without buying anything but one free agent a visit.
    bool IsOpen(FeedNode entry) => entry.m_feed.data switch
    {
        SelectFeedData select => select.FreeReplies.Any(),
        KeyPlayerFeedData => true,
        MissionFeedData missions => missions.missions.Exists(m => m.isClear && !m.isReceive) || missions.isAllClear && !missions.isReceiveClearReward,
        FaFeedData { type: "YEAR_FA" } => true,
        FaFeedData agents => !agents.players.Exists(p => p.isScouted) && agents.players.Exists(p => p.ap <= GameContext.getAp()),
        _ => false,
    };

    void Answer(FeedNode entry)
    {
        var kind = entry.m_feed.feedDataType!;
        var cards = Server.With(Club, club => club.Lineup.Cards.Count);
        Press(kind, entry.m_feed.data switch
        {
            SelectFeedData select => entry.Node.GetBelow<FeedSelect>()!.Node.Children[select.FreeReplies.First() - 1],
            KeyPlayerFeedData => entry.Node.GetBelow<FeedKeyPlayerSlot>()!.Node,
            MissionFeedData missions => missions.missions.FindIndex(m => m.isClear && !m.isReceive) is >= 0 and var no ? entry.Node.All<FeedMissionNewSlot>()[no].Node.Find("btnReward")! : entry.Node.Find("btnAllClear")!,
            FaFeedData { type: "YEAR_FA" } => entry.Node.GetBelow<FeedYearFA>()!.Node.Children[2],
            FaFeedData agents => entry.Node.All<FeedFASlot>()[agents.players.FindIndex(p => p.ap <= GameContext.getAp())].Node.Find("btnScout")!,
            _ => throw new WalkFailedException(kind, "has no answer"),
        });
        if (kind != "FA") CloseOffers();
        else
        {
            Tap("btnYes");
            Check("he comes out of the light, not out of a pack", Stage.Root.GetBelow<PlayerGetPopup_Appear>() != null && Shown("packBody") == null);
            CloseOffers();
            Check("he has signed", Server.With(Club, club => club.Lineup.Cards.Count) == cards + 1);
        }
    }

    // Leads elsewhere and back to the same place.
    void FollowLink()
    {
        if (News.FeedNodesList.FirstOrDefault(n => n.m_feed.data is LinkFeedData) is not { } entry) return;
        Press("a link", entry.Node.Find("btnLink")!);
        Until("it leads somewhere", () => !IsShown(LAYER_TYPE.NEWS));
        CloseOffers();
        float left = place;
        Back();
        Until("the news again", () => IsShown(LAYER_TYPE.NEWS));
        Check("at the same place", Math.Abs(News.FeedScrollView.Node.LocalPosition.Y - left) < 2);
    }

    float place;

    // Scrolls to it first. The wheel runs on for a moment.
    void Press(string what, Node node)
    {
        bool IsSeen() => Middle(node).Y is > 110 and < 590;
        for (int i = 0; i < 300 && !IsSeen(); i++)
        {
            Stage.Touch.Scroll(Stage.Width / 2, Engine.Stage.Height / 2, Middle(node).Y > 300 ? -2 : 2);
            Pass(.05f);
            if (IsSeen()) Pass(.5f);
        }
        place = News.FeedScrollView.Node.LocalPosition.Y;
        Tap(what, () => node);
    }
}
