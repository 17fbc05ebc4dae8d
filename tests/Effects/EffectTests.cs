namespace Tests;

public class EffectTests : SceneTest
{
    EffectAnimation Animate(string curve, string more = "", string also = "") => Make(
        $"<sprite look='icon/star' size='20' is='EffectAnimation {also}' DurationTime='1' {more}><EffectAnimation><CurveInfoList {curve}/></EffectAnimation></sprite>").Get<EffectAnimation>()!;

    sealed class Hearer : Component
    {
        public int Ends;
        public void OnEnd() => Ends++;
    }

    // ---- scrolling

    [Fact]
    public void One_pass_ends_at_its_edge_and_tells_once()
    {
        var scroll = Make("<sprite look='icon/star' size='20' is='EffectUVAnimation Hearer' Repeat='false' TilingX='1.5' EndMessage='OnEnd'/>").Get<EffectUVAnimation>()!;
        scroll.EndTarget = scroll.Node;
        scroll.OnUpdateEffectSpeed(2, true);
        Run(.2f);
        Assert.Equal(.4f, scroll.myRenderer!.Material!.MainTextureOffset.X, .05f);
        Assert.Equal(1, scroll.GetAnimationState());
        Run(.3f);
        Assert.Equal((.5f, false, 0, 1), (scroll.myRenderer.Material.MainTextureOffset.X, scroll.Enabled, scroll.GetAnimationState(), scroll.Node.Get<Hearer>()!.Ends));
        scroll.ResetAnimation();
        Assert.Equal(1, scroll.GetAnimationState());
    }

    [Theory, InlineData(1, .5f), InlineData(-1, -2.5f)]
    public void Endless_scrolling_jumps_back_only_forwards(float speed, float offset)
    {
        var scroll = Make($"<sprite look='icon/star' size='20' is='EffectUVAnimation' ScrollSpeedX='{speed}'/>").Get<EffectUVAnimation>()!;
        Run(2.5f);
        Assert.Equal(offset, scroll.OffsetX, .1f);
        Assert.Equal(-1, scroll.GetAnimationState());
    }

    [Fact]
    public void What_has_no_picture_doesn_t_scroll()
    {
        var scroll = Make("<stack is='TextureWidget EffectUVAnimation' size='20' Repeat='false'/>").Get<EffectUVAnimation>()!;
        Run(.1f);
        Assert.Equal((false, 0), (scroll.Enabled, scroll.GetAnimationState()));
    }

    // ---- curves

    [Fact]
    public void A_curve_moves_only_its_own_share()
    {
        var effect = Animate("ApplyType='POSITION' AniCurve='0 0 1, 1 1 1' ValueScale='100'");
        effect.Node.LocalPosition = new(5, 0, 0);
        Run(.5f);
        Assert.InRange(effect.Node.Position.Y, 40, 60);
        effect.Node.LocalPosition += new Vector3(0, 1000, 0);
        Run(1);
        Assert.Equal(new Vector3(5, 1100, 0), effect.Node.Position);        // past its end it stays
        effect.OnResetReplayStage(true);
        Assert.Equal(new Vector3(5, 1000, 0), effect.Node.Position);
    }

    [Fact]
    public void Scale_doubles_at_1_and_turns_count_in_degrees()
    {
        var effect = Animate("ApplyType='SCALE' AniCurve='0 1' ApplyOption='true false false false'/><CurveInfoList ApplyType='ROTATION' AniCurve='0 0 1, 1 1 1, loop' ValueScale='360' ApplyOption='false false true false'", "scale='3'");
        Run(1.25f);
        Assert.Equal(new Vector3(6, 3, 1), effect.Node.LocalScale);
        Assert.InRange(effect.Node.LocalAngle, 70, 100);
    }

    [Fact]
    public void A_delay_hides_the_picture_and_can_be_halved()
    {
        var effect = Animate("ApplyType='POSITION' AniCurve='0 1'", "DelayTime='1'");
        effect.OnUpdateEffectSpeed(2, true);
        Run(.4f);
        Assert.Equal((false, 0f), (effect.Node.Get<Sprite>()!.Enabled, effect.Node.Position.Y));
        Run(.2f);
        Assert.Equal((true, 1f), (effect.Node.Get<Sprite>()!.Enabled, effect.Node.Position.Y));
    }

    [Fact]
    public void Colours_go_from_the_material_s_own_to_the_curve_s_and_back_at_a_replay()
    {
        var effect = Animate("ApplyType='MATERIAL_COLOR' ToColor='#FF0000' AniCurve='0 0 1, 1 1 1' ApplyOption='true true true true'");
        var material = new Material("Kiv/ExtSprite");
        material.SetColour("_Color", new(0, 1, 0, .05f));
        effect.Node.Get<Sprite>()!.Material = material;
        Run(1.1f);
        Assert.Equal(new Vector4(1, 0, 0, .55f), material.GetVector("_Color"), (a, b) => (a - b).Length() < .01f);
        effect.ResetAnimation();
        Assert.Equal(new Vector4(0, 1, 0, .5f), material.GetVector("_Color"), (a, b) => (a - b).Length() < .01f);
    }

    [Fact]
    public void A_curve_drives_the_scrolling_and_the_alpha_below_it()
    {
        var effect = Animate("ApplyType='TEXTUREUV' AniCurve='0 0 1, 1 1 1' ValueScale='10' ApplyOption='true false false false'/><CurveInfoList ApplyType='CTRL_ALPHA' AniCurve='0 .25' ApplyOption='true false false false'", "ScrollSpeedX='3' ScrollSpeedY='4'", "EffectUVAnimation");
        Run(1.1f);
        var scroll = effect.Node.Get<EffectUVAnimation>()!;
        Assert.Equal((10f, 4f, .25f), (MathF.Round(scroll.ScrollSpeedX, 3), scroll.ScrollSpeedY, scroll.myRenderer!.Material!.GetFloat("_CtrlAlpha")));
    }

    [Fact]
    public void A_shape_and_all_below_it_are_coloured_by_their_own_curves()
    {
        var effect = Make("""
            <stack size='2' is='Mesh EffectAnimation' DurationTime='1'>
              <EffectAnimation>
                <CurveInfoList ApplyType='MESH_COLOR' Recursively='true' ToColor='#FF0000' AniCurve='0 0 1, 1 1 1'/>
                <CurveInfoList ApplyType='MESH_COLOR' ToColor='#0000FF' AniCurve='0 0 1, 1 1 1'/>
              </EffectAnimation>
              <stack size='2' is='Mesh'/>
            </stack>
            """);
        foreach (var (mesh, x) in effect.All<Mesh>().Zip([-50, 50])) mesh.SetTriangles([new(x - 20, -20, 0), new(x, 20, 0), new(x + 20, -20, 0)], [0, 1, 2]);
        Run(1.1f);
        Assert.Equal((new(0, 0, 255), new(255, 0, 0)), (PixelAt(stage.Width / 2 - 50, 325), PixelAt(stage.Width / 2 + 50, 325)));
    }

    [Fact]
    public void Curves_are_sorted_by_where_they_start_then_by_where_they_end()
    {
        var effect = new Node("effect").Add<EffectAnimation>();
        foreach (var (name, keys) in ((string, string)[])[("up", "0 .5, 1 .5"), ("low end", "0 0, 1 0"), ("down", "0 -.5, 1 1"), ("high end", "0 0, 1 1")])
            effect.AddCurveInfo(new CurveInfo { CurveName = name, AniCurve = new(keys) });
        effect.SortCurveInfo();
        Assert.Equal([("down", 1), ("high end", 2), ("low end", 2), ("up", 3)], effect.CurveInfoList.Select(c => (c.CurveName, c.SortGroup)));
    }

    // ---- copies

    CloneMaker MakeCopies(string more) => Make($"<stack size='100'><stack name='Spark' is='CloneMaker' {more}><sprite look='icon/star' size='10'/></stack></stack>").GetBelow<CloneMaker>()!;

    static string[] Names(CloneMaker maker) => [.. maker.Node.Parent!.Children.Where(n => n != maker.Node).Select(n => n.Name)];

    [Fact]
    public void Copies_come_one_after_the_other_and_go_with_their_maker()
    {
        var maker = MakeCopies("");
        stage.Step(.01f);
        Assert.Empty(Names(maker));
        for (int i = 0; i < 12; i++) stage.Step(.01f);
        Assert.Equal(["Spark 0"], Names(maker));
        Run(1);
        Assert.Equal(["Spark 0", "Spark 1", "Spark 2"], Names(maker));
        Assert.Equal(0, maker.GetAnimationState());
        Assert.False(maker.Node.Children[0].Active);
        maker.Enabled = false;
        stage.Step(.01f);
        Assert.Empty(Names(maker));
        maker.Enabled = true;
        stage.Step(.01f);
        Assert.Equal(["Spark 0"], Names(maker));
    }

    [Fact]
    public void Copies_whose_time_is_over_are_used_again_as_they_were()
    {
        var maker = MakeCopies("DuplicateTime='.2' DuplicateLifeTime='.5' DuplicateCount='0' AddStartScale='1 1 1' AddStartPos='7 0 0'");
        Run(5);
        var copies = maker.Node.Parent!.Children.Where(n => n != maker.Node).ToList();
        Assert.InRange(copies.Count, 3, 4);
        Assert.All(copies, c => Assert.Equal((2f, 7f), (c.LocalScale.X, c.Position.X)));
    }

    [Fact]
    public void A_burst_counts_and_scales_stay_above_nothing()
    {
        var maker = MakeCopies("UsePrewarm='true' PreWarmCount='5' DuplicateCount='5' minRandomScaleF='-2' maxRandomScaleF='-2' RandomRange='1 1 1'");
        for (int i = 0; i < 30; i++) stage.Step(.02f);
        var copies = maker.Node.Parent!.Children.Where(n => n != maker.Node).ToList();
        Assert.Equal(5, copies.Count);
        Assert.All(copies, c => Assert.True(c.LocalScale.X == .001f && c.LocalPosition is { X: >= -1 and <= 1, Z: >= 0 and <= 1 }));
    }

    [Fact]
    public void Calls_at_fixed_times_begin_at_once_and_end_with_the_count()
    {
        var maker = MakeCopies("invoke='true' DuplicateTime='.5'");
        stage.Step(.01f);
        Assert.Single(Names(maker));
        Run(3);
        Assert.Equal(3, Names(maker).Length);
    }

    // ---- backgrounds

    [Fact]
    public void A_background_is_blurred_more_and_more()
    {
        var screen = Make("<stack around='0'><sprite look='bg/main' is='BGController' around='0'/><label text='above'/></stack>");
        var background = screen.GetBelow<BGController>()!;
        background.CreateBlurEffect();
        background.CreateBlurEffect();
        stage.Step(.01f);
        Assert.Equal(["sprite", "KivBlur", "label"], screen.Children.Select(c => c.Name));
        var overlay = screen.Children[1].Get<Sprite>()!;
        Assert.Equal((screen.Width, "bg/main", 0f), (overlay.Width, overlay.SpriteName, overlay.Material!.GetFloat("_Radius")));
        background.NextFrame(() => background.ChangeBlurSize().Forget());
        Run(2);
        Assert.InRange(overlay.Material.GetFloat("_Radius"), 2.8f, 3.1f);
        Run(6);
        Assert.InRange(background.blurSize, 10, 10.1f);
    }

    [Theory, InlineData("true", .5f), InlineData("false", 0)]
    public void A_picture_learns_the_window_of_its_panel(string clips, float share)
    {
        var picture = Make($"<panel w='{stage.Width / 2}' h='320' clips='{clips}' soft='0 32'><stack is='TextureWidget ClipModel' Material='Kiv/Clip' size='50'/></panel>").GetBelow<TextureWidget>()!;
        Run(.1f);
        Assert.Equal(share, picture.Material!.GetFloat("_PanelSizeX"));
        Assert.Equal(share > 0 ? new(.25f, .25f, 1000, 10) : default, picture.Material.GetVector("_PanelOffsetAndSharpness"));
    }

    [Fact]
    public void A_strip_is_widened_with_the_screen_before_it_calls_back()
    {
        var strip = Make("<sprite look='paper' size='1000 20' is='AutoSizeScreenRatio'/>").Get<AutoSizeScreenRatio>()!;
        int width = 0;
        strip.SetCallback(() => width = strip._sprite!.Width);
        Run(.1f);
        Assert.Equal((int)(stage.Width / 640 * (1000 / 1.7777778f * 1.2f)), width);
    }

    [Fact]
    public void A_picture_takes_a_colour_of_its_own()
    {
        var picture = Make("<stack is='TextureWidget KivExtSprite' size='40' color='#FF0000'/>").Get<TextureWidget>()!;
        picture.Texture = new(4, 4);
        picture.Texture.Fill(0, 0, 4, 4, new(255, 255, 255));
        Run(.1f);
        Assert.Equal(new(255, 0, 0), PixelAt(stage.Width / 2, 320));
    }
}
