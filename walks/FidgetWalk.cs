using Server;

namespace Walks;

/// <summary>
/// Taps, drags, goes back and waits at random on whatever the real server's screens show, as a child would. Nothing may fail, and
/// there is always a way home, where the client knows of the club what the server knows.
/// </summary>
public sealed class FidgetWalk : Walk
{
    const int Length = 1000, Stretch = 50;
    const float Pause = .3f, LongPause = 3;
    const int Far = 300;                        // how far a drag goes at most
    const int PlentyOfEnergy = 1000, CrashEvery = 500;

    Random dice = null!;

    protected override void Go()
    {
        Enter();
        Server.With(Club, club => club.Purse.Energy.Count = PlentyOfEnergy);
        Do("begin a season", () => KivNetAPI.ProceedLeague(null, _ => { }));
        dice = new(Options.Seed);
        int length = Options.Steps > 0 ? Options.Steps : Length;
        for (int done = 0; done < length; done += Stretch)
        {
            int until = Math.Min(done + Stretch, length);
            Do($"fidget to {until}", () =>
            {
                for (int i = done; i < until; i++) Fidget();
            });
            if (until % MemoryEvery == 0) TellMemory();
            if (until % CrashEvery > 0 || until == length) continue;
            Crash();
            Enter();
        }
        if (UILobby.Instance == null) Enter();
        GoHome("the way home");
        var roster = GameContext.Instance.GetRoster();
        Check("client and server agree", Server.With(Club, club => (club.Count(Good.Ap), club.Count(Good.Cash), club.Overall) == (GameContext.getAp(), GameContext.getCash(), roster.GetOverall())
            && club.Lineup.Cards.Select(c => (c.Id, c.Lv, c.UpgradeCnt)).Order().SequenceEqual(roster.players.Select(p => (p.playerId, p.lv, p.upgradeCnt)).Order())));
    }

    void Fidget()
    {
        int what = dice.Next(20);
        var targets = Stage.Root.All<BoxCollider>(false).ToList();
        var at = targets.Count > 0 ? Middle(targets[dice.Next(targets.Count)].Node) : Vector2.Zero;
        switch (what)
        {
            case < 15:
                Stage.Touch.Down(at.X, at.Y);
                Engine.Stage.Log($"* tap {Stage.Touch.Pressed}");
                Stage.Touch.Up();
                break;
            case < 17:
                Engine.Stage.Log($"* drag {at}");
                Stage.Touch.Down(at.X, at.Y);
                Pass(.05f);
                Stage.Touch.Move(at.X + dice.Next(-Far, Far), at.Y + dice.Next(-Far, Far));
                Pass(.05f);
                Stage.Touch.Up();
                break;
            case < 19:
                Engine.Stage.Log("* back");
                Stage.Keyboard.Press(Key.Escape);
                break;
            default:
                // also to screens that are hard to reach by chance
                var screen = (LAYER_TYPE)dice.Next((int)LAYER_TYPE.MAIN, (int)LAYER_TYPE.CLASSIC_WISH + 1);
                Engine.Stage.Log($"* go to {screen}");
                if (UILobby.Instance != null) UILobby.Instance.moveBackScene(screen, null);
                Pass(LongPause);
                break;
        }
        Pass(Pause);
    }
}
