namespace Walks;

/// <summary>A new club begins its first season, plays a game and comes back to standings that have moved.</summary>
public sealed class LeagueGameWalk : Walk
{
    protected override void Go()
    {
        Enter();
        BeginSeason();
        Do("the next game", () => Pass(.5f));
        Check("nobody has played", Played() == 0);
        Tap("btnFeed");
        Until("the news", () => IsShown(LAYER_TYPE.NEWS));
        Tap("btnSchedule");
        Until("the schedule", () => IsShown(LAYER_TYPE.LEAGUE_SCHEDULE));
        Tap("btnCurrentSchedule");
        Until("where the next game begins", () => IsShown(LAYER_TYPE.LEAGUE_MAIN));
        Do("the next game", () => Pass(.5f));
        Tap("btnRoster");
        Until("the club's own line-up", () => Shown("LF") != null);
        Back();
        Until("the season again", () => IsShown(LAYER_TYPE.LEAGUE_MAIN));
        Do("the next game once more", () => Pass(.5f));
        Tap("cardAway");
        Check("their pitcher up close", Popup.Instance.IsPopupActivating());
        Back();
        Server.With(Club, club => club.Lineup.Find(club.Lineup.Starters[1])!.Injury = 1);
        Tap("KivButton_gameStart");
        Until("asked whether the injured man plays", () => Shown("btnYes") != null);
        TapTwice("btnYes");
        Until("the line-ups load", () => IsShown(LAYER_TYPE.GAME_LOADING));
        Until("the broadcast", () => IsShown(LAYER_TYPE.LIVE_TOTAL));
        Until("play ball", () => Shown("lbMent") != null);
        Do("the first batters", () => Pass(5));
        Tap("btnSkip");
        Until("the result", () => IsShown(LAYER_TYPE.RESULT));
        Tap("btnOk");
        Until("what the players have learned", () => IsShown(LAYER_TYPE.LEAGUE_PLAYER_EXP_LIST));
        Do("their bars grow, and stay", () => Pass(8));
        Tap("btnGoOn");
        Until("back in the season, or at news that ask something", () => IsShown(LAYER_TYPE.LEAGUE_MAIN) || IsShown(LAYER_TYPE.NEWS));
        if (IsShown(LAYER_TYPE.NEWS)) Tap("btnStart");
        Until("the season", () => IsShown(LAYER_TYPE.LEAGUE_MAIN));
        Do("the clubs change places", () => Pass(.6f));
        Do("the new standings", () => Pass(3));
        Check("everybody has played once", Played() == 10);
        Server.With(Club, club => club.Purse.Energy.Count = 0);
        Tap("KivButton_gameStart");
        Until("energy is offered", () => Popup.Instance.Contains("EnergyPopup"));
        Back();
        Check("the next game waits", IsShown(LAYER_TYPE.LEAGUE_MAIN));
        Back();
        Check("the main screen", IsShown(LAYER_TYPE.MAIN));
    }

    static int Played() => new LeagueTeamList(GameData.Instance.CurrentLeagueData!["teams"]).teams.Sum(t => t.getGameCnt());
}
