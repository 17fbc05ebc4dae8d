namespace Tests;

public class BackKeyTests : SceneTest
{
    sealed class Screen : CommonLayer
    {
        public int backs;
        public override void SetInfo(JsonNode data) { }
        public override void OnClickBack() => backs++;
    }

    sealed class Question : UIPopup
    {
        public int backs;
        public override void onBackBtnClick() => backs++;
    }

    readonly Screen screen;

    public BackKeyTests()
    {
        screen = new Node("screen").Add<Screen>();
        screen.SetCurrLayerType(LAYER_TYPE.TEAM_SELECT);
    }

    void Press()
    {
        stage.Keyboard.Press(Key.Escape);
        Run(.02f);
    }

    [Fact]
    public void The_back_key_belongs_to_the_top_popup_then_to_the_screen_and_to_nobody_while_the_game_is_busy()
    {
        Assert.Equal((LAYER_TYPE.NONE, false), (KivUtils.GetCurrLayerType(), KivUtils.HasCurrLayer()));
        KivUtils.SetCurrLayer(screen);
        Assert.Equal(LAYER_TYPE.TEAM_SELECT, KivUtils.GetCurrLayerType());
        Press();
        Assert.Equal(1, screen.backs);

        Write(("question", "<stack is='Question'><clip><event at='0' call='PopupAnimationFinished'/></clip></stack>"));
        Question Ask() => Popup.Instance.Show(Templates.Current.Prototype("question"), "question", true, true).Get<Question>()!;
        var (below, top) = (Ask(), Ask());
        Press();
        Indicator.Instance.show();
        Press();
        Indicator.Instance.hide();
        Assert.Equal((1, 0, 1), (screen.backs, below.backs, top.backs));

        var tutorial = TutorialManager.GetOrCreateInstance();
        tutorial.IsTutorial = true;
        Press();
        Assert.Equal(2, top.backs);
        Popup.Instance.HideAll();
        Run(.02f);
        Press();
        Assert.Equal(1, screen.backs);
        tutorial.IsTutorial = false;
        screen.Node.DestroyNow();
        Press();
        Assert.False(KivUtils.HasCurrLayer());
    }

    [Fact]
    public void Screens_explain_themselves_again_on_request()
    {
        KivUtils.ResetUnitTutorial(false);
        Assert.True(KivUserDefault.Instance.GetBoolForKey("unitTutorialTrade"));
        KivUtils.ResetUnitTutorial(true);
        Assert.False(KivUserDefault.Instance.GetBoolForKey("unitTutorialTrade"));
    }
}
