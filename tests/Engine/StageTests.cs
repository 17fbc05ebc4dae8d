namespace Tests;

public class StageTests : SceneTest
{
    sealed class Part : Component
    {
        void Say(string s) => Stage.Log($"{Node.Name} {s}");
        protected override void OnStart() => Say("start");
        protected override void OnDestroy() => Say("destroy");
        protected override void OnPause(bool paused) => Say(paused ? "pause" : "resume");
        protected override void OnFocus(bool focused) => Say(focused ? "focus" : "blur");
        protected override void OnQuit() => Say("quit");
    }

    void Heard(params string[] what)
    {
        Assert.Equal(what, log);
        log.Clear();
    }

    [Fact]
    public void A_new_scene_replaces_all_but_what_is_kept()
    {
        Write(("first", "<stack><stack name='old' is='Part'><stack name='music' is='Part' w='10' h='10' x='30'/></stack></stack>"), ("second", "<stack is='Part'/>"));
        void Load(string name)
        {
            var loaded = stage.LoadScene(name);
            while (!loaded.IsCompleted) stage.Step(.01f);
        }
        Load("first");
        Heard("old start", "music start");
        var music = stage.Root.Find("music")!;
        music.IsKept = true;
        Load("second");
        Heard("old destroy", "second start");
        Assert.Equal((stage.Root, new Vector3(30, 0, 0)), (music.Parent, music.Position));
        Assert.Null(stage.Root.Find("old"));
    }

    [Fact]
    public async Task A_scene_that_does_not_exist_leaves_the_old_one()
    {
        new Node("old");
        await Assert.ThrowsAsync<FileNotFoundException>(() => stage.LoadScene("nowhere"));
        Assert.NotNull(stage.Root.Find("old"));
    }

    [Fact]
    public void Nodes_are_found_by_name_tag_and_class_also_when_they_are_off()
    {
        var screen = Make("<stack is='Part'><stack name='off' active='false'><stack name='deep' tag='mark' is='Part'/></stack><stack name='last' tag='mark' is='Part'/></stack>");
        Node deep = screen.Find("deep")!, last = screen.Find("last")!;
        Assert.Equal([deep, last], stage.Root.FindTagged("mark"));
        Assert.Equal([last], stage.Root.FindTagged("mark", inactive: false));
        Assert.Equal([screen, deep, last], stage.Root.All<Part>().Select(p => p.Node));
        Assert.Equal([screen, last], stage.Root.All<Part>(inactive: false).Select(p => p.Node));
        Assert.Equal((deep, screen), (deep.GetAbove<Part>()!.Node, deep.GetAbove<Part>(inactive: false)!.Node));
    }

    [Fact]
    public void What_happens_to_the_window_reaches_what_is_on()
    {
        Make("<stack is='Part'><stack active='false' is='Part'/></stack>");
        stage.Pause(true);
        stage.Pause(false);
        stage.Focus(false);
        stage.Quit();
        Heard("test pause", "test resume", "test blur", "test quit");
    }

    sealed class Worker : Component
    {
        public int Fixed, Ticks;
        public Routine? Ticking;
        protected override void OnFixedUpdate() => Fixed++;
        public void Tick() => Ticking = Repeat(.1f, .2f, () =>
        {
            Ticks++;
            throw new InvalidDataException("each time");
        });

        public async Task Wait(string name)
        {
            try
            {
                await Seconds(1);
                Stage.Log(name + " done");
            }
            finally
            {
                Stage.Log(name + " over");
            }
        }
    }

    [Fact]
    public void Fixed_updates_and_repeated_calls_keep_their_own_pace()
    {
        var worker = new Node("worker").Add<Worker>();
        worker.Tick();
        for (int i = 0; i < 5; i++) stage.Step(.101f);
        Assert.Equal((25, 3), (worker.Fixed, worker.Ticks));
        worker.Ticking!.Stop();
        stage.Step(1);
        Assert.Equal((3, false), (worker.Ticks, worker.Ticking.IsRunning));
        Assert.Equal(3, log.RemoveAll(l => l.Contains("each time")));
    }

    sealed class Starter : Component
    {
        protected override async Task OnCreateAsync()
        {
            await Seconds(.5f);
            Stage.Log("created");
        }
    }

    [Fact]
    public void One_routine_can_be_stopped_without_the_others_and_what_it_made()
    {
        var worker = new Node("worker").Add<Worker>();
        var first = worker.Begin(async () =>
        {
            new Node("made").Add<Starter>();
            await worker.Wait("first");
        });
        worker.Begin(() => worker.Wait("second"));
        stage.Step(.1f);
        first.Stop();
        for (int i = 0; i < 12; i++) stage.Step(.1f);
        Heard("first over", "created", "second done", "second over");
        worker.Wait("third").Forget();
        worker.StopRoutines();
        stage.Step(.1f);
        Heard("third over");
    }

    sealed class EndWatcher : Component
    {
        protected override void OnUpdate()
        {
            if (Stage.Current.Frame > 1) return;
            new Node("doomed", Node).Destroy();
            Watch().Forget();
        }

        async Task Watch()
        {
            NextFrame(() => Stage.Log("next frame"));
            await EndOfFrame();
            Stage.Log("end of frame, " + (Node.Find("doomed") == null ? "gone" : "there"));
        }
    }

    [Fact]
    public void A_frame_ends_after_what_it_destroys()
    {
        new Node("watcher").Add<EndWatcher>();
        stage.Step(.1f);
        Heard("end of frame, gone");
        stage.Step(.1f);
        Heard("next frame");
    }

    sealed class Idle : Component
    {
        int count;
        protected override void OnUpdate() => count++;
        protected override async Task OnStartAsync() => await Seconds(1000);
    }

    [Fact]
    public void An_idle_frame_allocates_nothing()
    {
        GameContent.Show("LeagueScheduleLayer");
        for (int i = 0; i < 100; i++) new Node("idle").Add<Idle>();
        void Frames(int count)
        {
            for (int i = 0; i < count; i++)
            {
                stage.Step(1 / 60f);
                stage.HasChanged();
            }
        }
        Frames(120);
        long before = GC.GetAllocatedBytesForCurrentThread();
        Frames(60);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
