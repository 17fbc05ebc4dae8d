using System.Runtime.CompilerServices;

namespace Tests;

/// <summary>One screen at a time, each out of its bundle.</summary>
public sealed class SwitchTests : SceneTest
{
    // Named like screens that the game no longer opens, so that their types lead here.
    sealed class ClassicModeSelectLayer : CommonLayer
    {
        public JsonNode? data;
        public int updates;
        public override void SetInfo(JsonNode? data)
        {
            this.data = data;
            if (data is JsonValue) throw new InvalidOperationException("no such news");
        }
        protected override void OnUpdate() => updates++;
    }

    sealed class ClassicSeriesSelectLayer : CommonLayer;

    sealed class Helper : LayerChangeHelper
    {
        public CommonLayer? shownMeanwhile;
        public override void ChangeLayer(DataContext? data)
        {
            Init("ClassicSeriesSelectLayer", true, data);
            ProcessSuccess(null);
        }
        public override void SetInfo(Node gameObject, JsonNode? data)
        {
            shownMeanwhile = UILobby.Instance.GetCurrentLayer();
            gameObject.Get<ClassicSeriesSelectLayer>()!.SetInfo(data!);
        }
    }

    readonly UILobby lobby;

    public SwitchTests() => lobby = UILobby.Instance;

    [Fact]
    public void A_switch_fills_the_new_screen_at_once_and_ends_the_old_one_in_the_next_frame()
    {
        lobby.SetLayerType(LAYER_TYPE.CLASSIC_MODE_SELECT, new JsonObject());
        var first = (ClassicModeSelectLayer)lobby.currentLayer!;
        Assert.Equal((LAYER_TYPE.CLASSIC_MODE_SELECT, LAYER_TYPE.CLASSIC_MODE_SELECT, "ClassicModeSelectLayer"), (first.GetCurrLayerType(), KivUtils.GetCurrLayerType(), first.Node.Name));
        Assert.NotNull(first.data);
        Assert.False(CommonLayer._androidHardwareBackKeyEnable);                        // until it has started
        Run(.1f);
        Assert.True(CommonLayer._androidHardwareBackKeyEnable);

        lobby.SetLayerType(LAYER_TYPE.CLASSIC_MODE_SELECT);
        var second = lobby.currentLayer;
        lobby.SetLayerType(LAYER_TYPE.CLASSIC_SERIES_SELECT);
        Assert.Equal((3, LAYER_TYPE.CLASSIC_MODE_SELECT), (lobby.Node.Children.Count, lobby.LastLayerType));
        int updates = first.updates;
        Run(.01f);
        Assert.Equal((true, true, 1), (first == null, second == null, lobby.Node.Children.Count));
        Assert.Equal(updates + 1, first!.updates);
        Assert.False(Indicator.Instance.isVisible());
    }

    [Fact]
    public void The_screen_of_a_helper_is_filled_by_it()
    {
        lobby.SetLayerType(LAYER_TYPE.CLASSIC_MODE_SELECT);
        var helper = new Helper();
        helper.ChangeLayer(new() { ["year"] = 2015 });
        Assert.True(lobby.currentLayer == null);
        Assert.IsType<ClassicSeriesSelectLayer>(helper.shownMeanwhile);                 // cards leave out badges by the screen they are on
        Assert.IsType<ClassicSeriesSelectLayer>(lobby.GetCurrentLayer());
        Assert.True(KivUtils.HasCurrLayer());
        Assert.Equal(2015, lobby.currentLayerChangeHelper!.GetDataContext()!["year"]);
    }

    [Fact]
    public void What_cannot_be_opened_leaves_everything_as_it_was()
    {
        lobby.SetLayerType(LAYER_TYPE.CLASSIC_MODE_SELECT);
        Run(.1f);
        var shown = lobby.currentLayer;
        lobby.SetLayerType(LAYER_TYPE.CLAN_TEASING_LAYER);                                       // isn't there
        Assert.Contains("closed: ClanTeasingLayer (CLAN_TEASING_LAYER)", log);
        lobby.SetLayerType(LAYER_TYPE.CLASSIC_MODE_SELECT, JsonValue.Create(1));            // fails while it is filled
        Assert.Contains("no such news", log[^1]);
        log.Clear();
        Run(.1f);
        Assert.Equal((shown, 1, true), (lobby.currentLayer, lobby.Node.Children.Count, CommonLayer._androidHardwareBackKeyEnable));
        Assert.Equal((LAYER_TYPE.CLASSIC_MODE_SELECT, LAYER_TYPE.NONE), (LayerBackHelper.Instance.GetFromLayer(), LayerBackHelper.Instance.GetToLayer()));
        Assert.Equal(LAYER_TYPE.CLASSIC_MODE_SELECT, KivUtils.GetCurrLayerType());
    }

    [Fact]
    public void A_screen_that_was_left_takes_no_memory()
    {
        GameContent.SignIn();
        KivNet.Transport = new TestTransport();
        var screens = Enum.GetValues<LAYER_TYPE>().Where(t => Content.Templates.Has(UILobby.GetUIPrefabName(t)) && Content.Templates.Sample(UILobby.GetUIPrefabName(t)) is not null).ToList();
        var left = screens.ConvertAll(Visit);
        Assert.NotEmpty(left);
        lobby.SetLayerType(LAYER_TYPE.CLASSIC_MODE_SELECT);
        Run(.5f);
        PixelAt(100, 100);
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect();
        Assert.True(left.All(l => l.Target is not CommonLayer), string.Join("\n", left.Select(l => l.Target).OfType<CommonLayer>().Select(screen => $"{screen.GetType().Name} is kept by {Heap.Path(stage, screen)}")));
    }

    [MethodImpl(MethodImplOptions.NoInlining)]                                          // no local variable may keep it
    WeakReference Visit(LAYER_TYPE screen)
    {
        lobby.SetLayerType(screen, JsonNode.Parse(Content.Templates.Sample(UILobby.GetUIPrefabName(screen))!));
        Run(.5f);
        PixelAt(100, 100);
        return new(lobby.currentLayer);
    }
}
