namespace Tests;

public class PopupStackTests : SceneTest
{
    sealed class Plain : UIPopup
    {
        public int closed;
        protected override void OnCreate() => popupCloseCallback = () => closed++;
    }

    sealed class Asker : Component
    {
        public int yes;
        public void Yes() => yes++;
    }

    const string Dimmed = "<panel around='0' layer='40' is='Plain'><dim/><panel name='inner' depth='7'/><clip><event at='0' call='PopupAnimationFinished'/></clip></panel>";

    public PopupStackTests() => Write(("a", Dimmed), ("b", Dimmed), ("marked", Dimmed.Replace("'Plain'", "'Plain DontChangeDepth'")));

    static Node Open(string name, bool isAccumulated = true) => Popup.Instance.Show(Templates.Current.Prototype(name), name, isAccumulated, true);
    static bool Dims(Node popup) => popup.Find("Sprite_Bg")!.LocalPosition.Z > -1;
    static int[] Depths(Node popup) => [popup.Get<Panel>()!.Depth, popup.Find("inner")!.Get<Panel>()!.Depth];

    [Fact]
    public void Each_popup_has_its_own_depths_and_only_the_top_one_dims()
    {
        var marked = Open("marked");
        var (a, b) = (Open("a"), Open("b"));
        Run(.02f);
        Assert.Equal([0, 7, 1000, 1007], [.. Depths(a), .. Depths(b)]);
        Assert.Equal((false, false, true), (Dims(marked), Dims(a), Dims(b)));
        Assert.True(Popup.Instance.Hide());
        Assert.True(Dims(a));
        Run(.02f);
        Assert.Equal((true, a), (b == null, Popup.Instance.GetTopMost()));
        Assert.False(Popup.Instance.Hide(b));                       // it has gone; no other closes for it
        Assert.Equal(2, Popup.Instance.GetCntPopupList());
    }

    [Fact]
    public void A_double_click_neither_presses_what_it_opens_nor_what_lay_below_what_it_closes()
    {
        int pressed = 0;
        Make("<stack around='0' touch='true'/>").GetOrAdd<EventTrigger>().Click.Add(() =>
        {
            pressed++;
            Open("question");
        });
        Write(("question", "<panel around='0' layer='40' is='Plain'><stack around='0' touch='true' click='OnClickYes'/><clip><event at='0' call='PopupAnimationFinished'/></clip></panel>"));
        void DoubleClick()
        {
            for (int i = 0; i < 2; i++)
            {
                stage.Touch.Tap(300, 300);
                Run(.1f);
            }
            Run(.4f);
        }
        DoubleClick();
        Assert.Equal((1, 1), (pressed, Popup.Instance.GetCntPopupList()));
        DoubleClick();
        Assert.Equal((1, 0), (pressed, Popup.Instance.GetCntPopupList()));
    }

    [Fact]
    public void Under_words_that_dim_nothing_the_popup_below_still_keeps_the_screen_from_being_pressed()
    {
        Write(("words", "<panel around='0' layer='40' is='Plain'><clip><event at='0' call='PopupAnimationFinished'/></clip></panel>"));
        var (a, b, _) = (Open("a"), Open("b"), Open("words"));
        Run(.02f);
        Assert.Equal((false, true), (Dims(a), Dims(b)));
    }

    [Fact]
    public void A_popup_that_closes_is_still_seen_for_a_moment_and_leaves_nothing()
    {
        Write(("board", "<panel around='0' layer='40' is='Plain'><sprite look='choice_white' size='300'/><clip><event at='0' call='PopupAnimationFinished'/></clip></panel>"));
        byte Brightness() => PixelAt(568, 320).Green;
        Open("board");
        Run(.02f);
        Assert.Equal(255, Brightness());
        Popup.Instance.Hide();
        Run(.1f);
        Assert.InRange(Brightness(), 1, 254);
        Run(.1f);
        Assert.Equal((0, 0), (Brightness(), Popup.Instance.Node.Children.Count));
    }

    [Fact]
    public void A_popup_in_place_of_all_spares_those_that_prevent_it_and_these_can_still_close()
    {
        var (a, b) = (Open("a").Get<Plain>()!, Open("b"));
        a.SetOption(UIPopup.POPUP_OPTION_PREVENT_HIDE_ALL);
        Open("marked", isAccumulated: false);
        Run(.02f);
        Assert.Equal((false, true, 1), (a == null, b == null, Popup.Instance.GetCntPopupList()));
        a!.onCancelClick();
        Run(.02f);
        Assert.True(a == null);
    }

    [Fact]
    public void One_of_the_same_name_gives_way_and_what_does_not_exist_changes_nothing()
    {
        CommonOKPopup.create("first", null, true);
        CommonOKPopup.create("second", null, true);
        Run(.02f);
        Assert.Equal("second", Assert.Single(stage.Root.All<CommonOKPopup>()).Node.Find("msgLabel")!.Get<Label>()!.Text);
        Popup.Instance.Create("commonOKPopup", true, true, null, true);
        Assert.Equal(2, Popup.Instance.GetCntPopupList());
        Assert.True(Popup.Instance.Create("nowhere", false, true) == null);
        Assert.Equal((2, true, false), (Popup.Instance.GetCntPopupList(), Popup.Instance.Contains("commonOKPopup"), Popup.Instance.IsCreatedPopup("commonOK")));
        Popup.Instance.HideSelectAll("commonOKPopup");
        Assert.Equal((0, false), (Popup.Instance.GetCntPopupList(), Popup.Instance.Hide()));
    }

    [Fact]
    public void The_one_below_the_top_closes_a_frame_later()
    {
        var (a, b) = (Open("a"), Open("b"));
        Popup.Instance.HideSecondTopMost();
        Assert.Equal(2, Popup.Instance.GetCntPopupList());
        Run(.02f);
        Popup.Instance.HideSecondTopMost();
        Run(.02f);
        Assert.Equal((true, false), (a == null, b == null));
    }

    [Fact]
    public void Each_way_out_knows_whether_the_close_callback_runs()
    {
        foreach (var (way, calls) in new[] { ("onBackBtnClick", 0), ("onCancelClick", 0), ("onCloseClick", 1), ("OnClickYes", 1) })
        {
            var popup = Open("a").Get<Plain>()!;
            popup.Call(way);
            Run(.02f);
            Assert.Equal((way, calls, true), (way, popup!.closed, popup == null));
        }
    }

    [Fact]
    public void Holding_the_screen_hurries_a_popup_that_allows_it()
    {
        var popup = Open("a").Get<Plain>()!;
        popup.IsSkipMode = true;
        stage.Touch.Down(5, 5);
        Run(.02f);
        Assert.Equal(4, stage.TimeScale);
        Popup.Instance.Hide();
        Run(.02f);
        Assert.Equal(1, stage.TimeScale);
    }

    [Fact]
    public void A_question_closes_first_and_never_calls_the_dead()
    {
        int no = 0;
        var asker = new Node("asker").Add<Asker>();
        CommonYesNoPopup Ask(bool autoClose)
        {
            CommonYesNoPopup.create("Sure?", asker.Yes, () => CommonOKPopup.create($"{++no}", null, true), autoClose, true);
            return stage.Root.All<CommonYesNoPopup>()[^1];
        }

        Ask(false).onClickedYes();
        Assert.Equal((1, 1), (asker.yes, Popup.Instance.GetCntPopupList()));
        Ask(true).onClickedNo();
        Assert.Equal(("commonOKPopup", 1), (Popup.Instance.GetTopMost()!.Name, no));
        var last = Ask(true);
        asker.Node.DestroyNow();
        last.onClickedYes();
        Assert.Equal(1, asker.yes);
    }
}
