using Server;

namespace Walks;

/// <summary>A season whose games are played by request, and all that ends it: titles, the post season, the champion, the result with its reward, and the next draw.</summary>
public sealed class LeagueSeasonWalk : Walk
{
    const int Rounds = 27, PlentyOfEnergy = 1000;

    protected override void Go()
    {
        Enter();
        Server.With(Club, c => c.Purse.Energy.Count = PlentyOfEnergy);
        Do("begin a season", () => Ask(answer => KivNetAPI.ProceedLeague(null, answer)));
        Tap("btnLeague");
        Until("the season", () => IsShown(LAYER_TYPE.LEAGUE_MAIN));
        Tap("btnSchedule");
        Until("its games", () => IsShown(LAYER_TYPE.LEAGUE_SCHEDULE));
        Tap("goBtnGiveUp");
        Tap("btnYes");
        Until("it is given up, and another league drawn", () => IsShown(LAYER_TYPE.LEAGUE_START));
        GoHome("home at once");
        Do("begin the season", () => Ask(answer => KivNetAPI.ProceedLeague(null, answer)));
        Do("all rounds but the last", () => PlayWhile(league => league.nextRoundNo < Rounds));
        Server.With(Club, c =>
        {
            var own = c.Part<LeagueSeason>().Find(Club);
            return (own.Wins, own.Draws, own.Losses) = (20, 0, 6);
        });
        Do("the last round", () => PlayWhile(league => league.status != GameData.LEAGUE_STATUS_TITLE_HOLDER));

        Tap("btnLeague");
        Until("the titles", () => IsShown(LAYER_TYPE.TITLE_HOLDER));
        for (int page = 0; page < 4; page++) Tap("goBtnConfirm");
        int ap = GameContext.getAp();
        bool hasReward = Shown("goBtnGetReward") != null;
        if (!hasReward) Tap("goBtnConfirm");
        else
        {
            TapTwice("goBtnGetReward");
            Until("the reward for the titles", () => Popup.Instance.Contains("titleHolderRewardPopup"));
            Tap("btnOk");
            Check("the club is richer", GameContext.getAp() > ap);
        }

        foreach (var series in new[] { "first", "second", "last" })
        {
            Until($"the bracket before the {series} series", () => IsShown(LAYER_TYPE.POSTSEASON));
            Tap("goBtnConfirm");
        }
        Until("the club's own series", () => IsShown(LAYER_TYPE.LEAGUE_MAIN_POSTSEASON));
        Tap("btnSchedule");
        Until("the bracket meanwhile", () => IsShown(LAYER_TYPE.POSTSEASON_SCHEDULE));
        Check("nobody goes on from there", Shown("goBtnConfirm") == null);
        Back();
        Until("back at the series", () => IsShown(LAYER_TYPE.LEAGUE_MAIN_POSTSEASON));
        Tap("btnRecord");
        Until("the leaders", () => IsShown(LAYER_TYPE.PLAYER_RANK));
        Tap("btnLeader");
        Check("a leader up close", Popup.Instance.IsPopupActivating());
        Back();
        Back();
        Until("back once more", () => IsShown(LAYER_TYPE.LEAGUE_MAIN_POSTSEASON));
        Do("two games", () => PlayWhile(league => league.nextRoundNo < 3));
        GoHome("home for a moment");
        Tap("btnLeague");
        Until("the series stands", () => IsShown(LAYER_TYPE.LEAGUE_MAIN_POSTSEASON));
        Do("the other games", () => PlayWhile(league => league.status != GameData.LEAGUE_STATUS_POST_SEASON_END));
        GoHome("home");
        Tap("btnLeague");
        Until("the bracket is complete", () => IsShown(LAYER_TYPE.POSTSEASON));
        Do("confetti", () => Pass(1));
        Tap("goBtnConfirm");
        Until("the champion", () => IsShown(LAYER_TYPE.CHAMPION));
        Do("more confetti", () => Pass(1));
        Until("an own title's achievement was told", () => !Popup.Instance.IsPopupActivating());
        Tap("btnConfirm");

        Until("the result", () => IsShown(LAYER_TYPE.LEAGUE_RESULT));
        Do("the final standings", () => Pass(2));
        TapTwice("goBtnGetReward");
        Until("the reward of the season", () => Shown("goConfirmBtn") != null);
        Tap("goConfirmBtn");
        Until("the next league is drawn", () => IsShown(LAYER_TYPE.LEAGUE_START));
        Check("the season is remembered", GameData.Instance.CurrentLeagueData!["records"]!.AsArray().Count == 1);
        Back();
        Check("the main screen", IsShown(LAYER_TYPE.MAIN));
    }

    // Games without their broadcast.
    void PlayWhile(Func<League, bool> isWanted)
    {
        for (var league = Current(); isWanted(league); league = Current())
            if (league.status == GameData.LEAGUE_STATUS_READY) Ask(answer => KivNetAPI.PlayLeague(null, true, answer));
    }

    League Current()
    {
        var league = new League();
        league.SetData(Ask(answer => KivNetAPI.GetCurrentLeague(null, answer))["league"]);
        return league;
    }
}
