using System.Globalization;
using Server;

namespace Walks;

/// <summary>A whole run through the arena: build a team, enter, break off in the middle of a game and go on, until the lives are gone or every round is won.</summary>
public sealed class ArenaWalk : Walk
{
    protected override void Go()
    {
        Enter();
        Tap("btnBanner");
        Until("the live events", () => Popup.Instance.Contains("liveContentsPopup"));
        Check("the club is too weak for the arena", Shown("lbStatus") != null);
        Back();
        Do("the club has grown", Grow);
        Do("back home", () => StatusBar.Instance.GoToMain());
        Until("the main screen", () => Shown("btnBanner") != null);
        Tap("btnBanner");
        Tap("btnArena");
        Until("the posters", () => Shown("goArenaLobbyMatchSlot") != null);
        Tap("goArenaLobbyMatchSlot");
        Until("the arena", () => Shown("btnMakeRoster") != null);
        Tap("btnRule");
        Check("the rules", Popup.Instance.Contains("ArenaRulePopup"));
        Back();
        Tap("btnMakeRoster");
        Until("the team is complete", () => Shown("btnChange") != null && ArenaManager.Instance.MyRoster is { HasEmptyPlace: false });
        Tap("one of them", () => Stage.Root.All<RosterLayerPlayersSlot>(false).First().Node);
        Until("his profile", () => Shown("toggleLock") != null);
        int id = UILobby.Instance.PlayerProfileLayer!.CurrentPlayer.playerId;
        Tap("toggleLock");
        Until("his card is locked", () => GameContext.Instance.GetRoster().GetPlayer(id)!.isLock);
        Back();
        Until("the team once more", () => Shown("btnProtection") != null);
        Check("it shows what was changed", ArenaManager.Instance.MyRoster!.GetPlayer(id)!.isLock && !ArenaManager.Instance.MyRoster.HasEmptyPlace);
        Tap("btnChange");
        Until("players can be changed", () => Shown("btnRule") == null);
        Do("the cards come", () => Pass(.3f));
        var roster = GameContext.Instance.GetRoster();
        int overall = roster.GetOverall();
        foreach (int place in new[] { 0, 0, 1 }) Do($"press number {place + 1}", () => Touch(Stage.Root.All<PlayerChangeFirstStringSlot>(false).ElementAt(place).GetSlot().Node));
        Check("another order makes nobody better or worse", Shown("lbOrder") != null);
        Tap("btnChange");
        Back();
        Until("the team again", () => Shown("btnProtection") != null);
        Check("the club's own line-up stays as it is", GameContext.Instance.GetRoster() == roster && roster.GetOverall() == overall);
        Tap("btnProtection");
        Check("these cards are held", Popup.Instance.Contains("ArenaProtectRosterPopup"));
        Back();
        Back();
        Until("the arena again", () => Shown("btnEnter") != null);
        Tap("btnEnter");
        Until("the first opponent", () => Shown("btnPlayerCheck") != null);
        Check("its cards can't be given away", ArenaManager.Instance.MyRoster!.GetFirstPlayers().FindAll(p => !roster.IsFirstPlayer(p.playerId)) is { Count: > 0 } held && !held.Exists(roster.MayLeave));
        Do("he flies in", () => Pass(1));
        Tap("btnRoster");
        Until("the own team with its rules", () => Shown("btnPlayerCheck") == null && Shown("btnRule") != null);
        CheckOverall();
        Back();
        Until("the round waits", () => Shown("btnPlayerCheck") != null);

        bool isFirst = true;
        while (!ArenaUtils.IsGameEnd(Arena))
        {
            Play(isFirst);
            isFirst = false;
        }
        Do("how it ended", () => Pass(2));
        Check("the run is over", Shown("btnPlayerCheck") == null && (Arena.currLifeCnt == 0 || ArenaUtils.IsClear(Arena)));
        Check("each round has paid", Arena.listRoundRewards.Count(r => r.received) == Arena.listArenaGames.Count(g => g.win));
        Tap("btnRoster");
        Until("the own team", () => Shown("tabPitcher") != null);
        Tap("tabPitcher");
        Check("nobody starts next", Shown("labelChangerParserSchedule") == null);
        Back();
        Until("the arena that is over", () => Shown("btnRoster") != null);
        Back();
        Until("the posters again", () => Shown("goArenaLobbyMatchSlot") != null);
        Back();
        Check("the main screen", IsShown(LAYER_TYPE.MAIN));

        // The next arena wants another team.
        Leave(TimeSpan.FromMilliseconds(ArenaUtils.GetPeriodEndTime(ARENA_PERIOD_TYPE.FINISH, Arena.arenaMatchData) - GameData.Instance.ServerTime) + TimeSpan.FromHours(7));
        GoHome("the next arena is open");
        Tap("btnBanner");
        Tap("btnArena");
        Tap("goArenaLobbyMatchSlot");
        Until("nobody has been chosen", () => Shown("btnEnter") != null && ArenaManager.Instance.MyRoster is not { HasEmptyPlace: false });
        Tap("btnEnter");
        Do("nobody enters without a team", () => Pass(1));
        Check("the arena still waits", Shown("btnEnter") != null);
        Tap("btnMakeRoster");
        Until("a team", () => Shown("btnChange") != null && ArenaManager.Instance.MyRoster is { HasEmptyPlace: false });
        Back();
        Until("the arena with it", () => Shown("btnEnter") != null);
        Tap("btnEnter");
        Until("the club is in", () => Shown("btnWait") != null && Arena.IsJoined());
        int Overall(int place) => ArenaManager.Instance.MyRoster!.GetPlayer(ArenaManager.Instance.MyRoster.startings[place - 1].playerId)!.GetOverall(StatType.STAT_TYPE_ARENA);
        Check("the best bat in the middle", Overall(3) + Overall(4) + Overall(5) > Overall(7) + Overall(8) + Overall(9));
        Back();
        Until("the posters at last", () => Shown("goArenaLobbyMatchSlot") != null);
        Leave(TimeSpan.FromMilliseconds(ArenaUtils.GetPeriodEndTime(ARENA_PERIOD_TYPE.FINISH, Arena.arenaMatchData) - GameData.Instance.ServerTime) + TimeSpan.FromHours(1));
        Until("the next poster hangs", () => Shown("goArenaLobbyMatchSlot") != null && Shown("timerNextArena") == null);
        Leave(TimeSpan.FromHours(6));
        FindPlayers();
        Leave(TimeSpan.FromHours(78));
        Until("too late to join: the next one is announced", () => Shown("goArenaLobbyMatchSlot") == null && Shown("timerNextArena") != null);
    }

    void CheckOverall()
    {
        int Number(string label) => int.Parse(Shown(label)!.Get<Label>()!.Text, NumberStyles.AllowThousands, CultureInfo.InvariantCulture);
        int fielders = Number("lbOverall");
        Tap("tabPitcher");
        Check("fielders and pitchers make up the club's overall", fielders + Number("lbOverall") == Number("lbTeamOverall"));
    }

    // Some places stay empty by this arena's rule. New players of all positions take them.
    void FindPlayers()
    {
        Tap("goArenaLobbyMatchSlot");
        Tap("btnMakeRoster");
        Until("too few players", () => Shown("btnChange") != null);
        int gaps = Gaps.Count();
        Tap("an empty place", () => Gaps.First().Node);
        Do("look for more", () => Popup.Instance.GetTopMost()!.Get<NotEnoughPositionPlayerPopup>()!.callbackOk!());
        Until("the scouts", () => Stage.Root.GetBelow<ScoutMainLayer>() != null);
        Server.With(Club, club => club.World.Cards(CardKind.Normal).DistinctBy(c => c.Season.Position).ToList().ConvertAll(club.Receive));
        Back();
        Until("they are in the team", () => Shown("btnChange") != null && Gaps.Count() < gaps);
        Back();
        Back();
        Until("the posters with him", () => Shown("goArenaLobbyMatchSlot") != null);
    }

    IEnumerable<RosterLayerPlayersSlot> Gaps => Stage.Root.All<RosterLayerPlayersSlot>(false).Where(s => !s.Node.GetBelow<PlayerCardLarge>()!.Node.ActiveInTree);

    static ArenaMainLayerData Arena => ArenaManager.Instance.ArenaMainLayerData!;

    void Play(bool isFirst)
    {
        if (!ArenaUtils.CanPlayGame(Arena))
        {
            Leave(TimeSpan.FromHours(8));
            Ready("the next round opens");
        }
        Tap("btnPlayerCheck");
        Until("the match", () => Shown("btnGameStart") != null);
        if (isFirst)
        {
            var first = Stage.Root.All<TacticCardSlot>(false)[0];
            Do("play a tactic card", () => Touch(first.Node));
            Until("its club is the better for it", () => Shown("goOverallUp") != null);
            Do("keep it", () => Touch(first.Node));
            Check("it is as before", Shown("goOverallUp") == null);
            Do("play it after all", () => Touch(first.Node));
            Tap("toggleButtonPayType");
            Tap("the opponent's club", () => Stage.Root.All<ArenaPlayerInfoSlot>(false).First().Node);
            Until("his team", () => Shown("btnGameStart") == null && Shown("tabPitcher") != null);
            CheckOverall();
            Back();
            Until("the match as it was left", () => Shown("btnGameStart") != null);
            Check("with the card and the ticket", Shown("goOverallUp") != null && Shown("toggleButtonPayType")!.Get<KivToggleButton>()!.GetState());
        }
        Tap("btnGameStart");
        if (isFirst)
        {
            Until("the broadcast", () => IsShown(LAYER_TYPE.LIVE_TOTAL));
            Crash();
            Enter();
            Tap("btnBanner");
            Tap("btnArena");
            Until("the posters after the restart", () => Shown("goArenaLobbyMatchSlot") != null);
            Tap("goArenaLobbyMatchSlot");
        }
        WatchGame();
        Ready("what it has brought");
    }

    // Rewards and opponents are shown first; then the buttons work.
    void Ready(string what) => TakeRewards(what, () => Stage.Root.GetBelow<ArenaMainLayer>() is var screen && screen != null && screen.CanClickButtons());
}
