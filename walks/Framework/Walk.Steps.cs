namespace Walks;

// What a walk can do.
public abstract partial class Walk
{
    protected const float Rest = .4f;
    const float Usual = 10, Patience = 60;           // seconds of the game
    protected const int MemoryEvery = 1000;     // steps of those that go at random

    /// <summary>Lets a time go by for client and server. While a request is under way, it stands still.</summary>
    protected void Pass(float seconds)
    {
        for (float t = 0; t < seconds; t += Frame)
        {
            while (Transport.Waiting + Stage.Working > 0) Stage.Step(0);
            clock.Now += TimeSpan.FromSeconds(Frame);
            serverClock.Set(clock.Now);
            StepTimed(Frame);
            FollowRestart();
            if (Options is { Films: true, Folder: not null }) Film();
        }
    }

    /// <summary>The milliseconds of the longest frame since it was set; none is measured while it isn't.</summary>
    protected double? Longest { get; set; }

    void StepTimed(float seconds)
    {
        double before = Longest is null ? 0 : Worked();
        Stage.Step(seconds);
        if (Longest is { } longest) Longest = Math.Max(longest, Worked() - before);
    }

    // On Linux only what this thread has worked, as other programs disturb the clock.
    static double Worked() => OperatingSystem.IsLinux() ? long.Parse(File.ReadAllText("/proc/thread-self/schedstat").Split(' ')[0]) / 1e6 : System.Diagnostics.Stopwatch.GetElapsedTime(0).TotalMilliseconds;

    /// <summary>Lets the game sleep, as if the player had gone.</summary>
    protected void Leave(TimeSpan time) => Step($"leave for {time}", () =>
    {
        clock.Now += time;
        GameData.Instance.ServerTime += (long)time.TotalMilliseconds;
        Settle();
    });

    /// <summary>Moves all clocks on at once, while the player looks on.</summary>
    protected void Skip(TimeSpan time)
    {
        clock.Now += time;
        serverClock.Set(clock.Now);
        GameData.Instance?.ServerTime += (long)time.TotalMilliseconds;
    }

    // Achievements are announced above all else, and leave by themselves.
    void Settle()
    {
        do Pass(Rest);
        while (Stage.Root.GetBelow<CompleteAchvPopup>() != null || IsFilming);
    }

    /// <summary>Starts the program from its first scene.</summary>
    protected void Begin() => Step("start", () =>
    {
        Stage.LoadScene("FirstScene").Forget();
        Settle();
    });

    /// <summary>Signs in a guest with a new club and enters the lobby.</summary>
    protected void Enter(string teamCode = "BAL", bool untilHome = true) => Step("enter the lobby", () =>
    {
        Game.AppContext.Instance.setUrlStorage(Server.Address);
        KivUtils.ResetUnitTutorial(false);                      // he knows the screens
        GuestEntry.Enter(teamCode).Forget();
        Wait("the main screen", () => IsShown(LAYER_TYPE.MAIN));
        if (untilHome) Wait("the start of the day", IsHome);
    });

    /// <summary>Takes what is offered, closes what is open and goes back, until only the main screen is there.</summary>
    protected void GoHome(string what) => Until(what, IsHome);

    bool IsHome()
    {
        Settle();
        if (Indicator.Instance.isVisible()) return false;
        if (!Popup.Instance.IsPopupActivating() && IsShown(LAYER_TYPE.MAIN)) return true;
        Decline();
        return false;
    }

    /// <summary>Taps the topmost node of that name, which must be seen and not lie under another.</summary>
    protected void Tap(string name) => Tap(name, () => Shown(name));

    /// <summary>Taps one of several nodes that are called alike.</summary>
    protected void Tap(string name, Func<Node?> find) => Step("tap " + name, () =>
    {
        var node = find() ?? throw new WalkFailedException(name, "isn't shown");
        var at = Middle(node);
        Stage.Touch.Down(at.X, at.Y);
        var hit = Stage.Touch.Pressed;
        bool isIts = hit != null && (node.Tree().Contains(hit) || hit.Tree().Contains(node));       // what it does may end it
        var there = hit == null ? "nothing" : $"{hit}";
        Stage.Touch.Up();
        if (!isIts) throw new WalkFailedException(name, $"can't be touched, {there} is there");
        Settle();
    });

    /// <summary>Closes what the game offers by itself on the way.</summary>
    protected void CloseOffers() => Until("nothing is offered", () =>
    {
        Pass(1);
        if (!Popup.Instance.IsPopupActivating()) return true;
        Decline();
        return false;
    });

    // Takes what can only be taken, and refuses the rest.
    protected void Decline()
    {
        if (Shown("goConfirmBtn") is var take && take != null) take.Send("OnClick");
        else Stage.Keyboard.Press(Key.Escape);
    }

    /// <summary>What the process takes now. In tests others share it.</summary>
    protected void TellMemory() => Options.Tell($"   {Environment.WorkingSet >> 20} MB resident, {GC.GetTotalMemory(true) >> 20} MB managed");

    /// <summary>The back key.</summary>
    protected void Back() => Step("back", () =>
    {
        Stage.Keyboard.Press(Key.Escape);
        Settle();
    });

    /// <summary>Looks for points in the shop, and comes back.</summary>
    protected void LookForPoints()
    {
        var screen = KivUtils.GetCurrLayerType();
        Tap("goAp");
        Until("the shop is open", () => IsShown(LAYER_TYPE.SHOP_TEAM));
        Back();
        Until("back from the shop", () => IsShown(screen));
    }

    /// <summary>Types into what has the focus.</summary>
    protected void Type(string text) => Step($"type {text}", () =>
    {
        Stage.Keyboard.Type(text);
        Settle();
    });

    /// <summary>The answer to a request of the client, where no screen matters.</summary>
    protected JsonNode Ask(Action<KivNetAPI.SuccessCallback> request)
    {
        JsonNode? data = null;
        request(answer => data = answer);
        for (int frames = 0; data is null; frames++)
        {
            if (frames > 100) throw new WalkFailedException("a request", "the server refused");
            Pass(.01f);
        }
        return data;
    }

    /// <summary>The answer to a request that may be refused: then it is none, and nothing tells the player.</summary>
    protected JsonNode? Try(Action<KivNetAPI.SuccessCallback, KivNetAPI.ErrorCallback> request)
    {
        JsonNode? data = null;
        bool isOver = false;
        request(answer => (data, isOver) = (answer ?? new JsonObject(), true), (code, _) =>
        {
            Refused(code);
            return isOver = true;
        });
        for (int idle = 0; !isOver; idle = Transport.Waiting > 0 ? 0 : idle + 1)
        {
            if (idle > 10_000) throw new WalkFailedException("a request", "gets no answer");        // the game asks the player what to do
            Thread.Yield();
            Stage.Step(0);
        }
        return data;
    }

    protected JsonNode? Try(Func<KivNetAPI.SuccessCallback, KivNetAPI.ErrorCallback, Task> request) => Try((ok, no) => { request(ok, no).Forget(); });

    /// <summary>Hears of every refusal that was tried.</summary>
    protected virtual void Refused(string code) { }

    protected void Until(string what, Func<bool> condition) => Step(what, () =>
    {
        Wait(what, condition);
        Settle();
    });

    protected void Check(string what, bool holds) => Step(what, () =>
    {
        if (!holds) throw new WalkFailedException(what, "isn't so");
    });

    /// <summary>Anything else.</summary>
    protected void Do(string what, Action act) => Step(what, () =>
    {
        act();
        Settle();
    });

    /// <summary>The topmost node of that name that can be seen.</summary>
    protected Node? Shown(string name) => Stage.Root.Tree(false).LastOrDefault(n => n.IsCalled(name));

    /// <summary>The choice or tab of that key that is shown, whatever its group.</summary>
    protected Node Choice(string key) => Stage.Root.All<KivToggleButton>(false).First(b => b.Key == key).Node;

    /// <summary>A choice of the group that is shown.</summary>
    protected Node? Button(string radio, string key) => Shown(radio)!.Get<KivRadio>()!.toggleButtons.Find(b => b.Key == key)?.Node;

    /// <summary>The track that plays.</summary>
    protected static string Music => BGMPlayer.Instance.m_lastMusicName;

    protected bool IsShown(LAYER_TYPE type) => KivUtils.GetCurrLayerType() == type;

    protected Vector2 Middle(Node node)
    {
        var pivot = node.Box.Pivot;
        var at = Stage.CameraOf(node).ToScreen(node.ToWorld(new((.5f - pivot.X) * node.Width, (pivot.Y - .5f) * node.Height, 0)));
        return new(at.X, Engine.Stage.Height - at.Y);
    }

    void Wait(string what, Func<bool> condition)
    {
        for (float t = 0; !condition(); t += Frame)
        {
            if (t > Patience) throw new WalkFailedException(what, "doesn't come");
            Pass(Frame);
            if (t > Usual) SpinWait.SpinUntil(static () => false, 1);           // other threads may be busy with files
        }
    }

    /// <summary>A strong computer club lends the player its cards, with all the energy and tickets he needs.</summary>
    protected void Grow()
    {
        var strong = Server.With(600, club => club.Lineup.Standing());
        Server.With(Club, club =>
        {
            (club.Lineup.Cards, club.Lineup.Startings, club.Lineup.Starters, club.Lineup.Relievers, club.Lineup.Closers, club.Lineup.Backups, club.Lineup.Core) =
                (strong.Cards, strong.Startings, strong.Starters, strong.Relievers, strong.Closers, strong.Backups, strong.Core);
            (club.Purse.Energy.Count, club.Purse.Ticket.Count) = (1000, 1000);
            return club.Overall;
        });
        ReadRoster();
    }

    /// <summary>The client hears of cards that came or went on the server alone.</summary>
    protected static void ReadRoster() => KivNetAPI.GetRoster(null, data => GameContext.Instance.SetRoster(new(data), true));
}
