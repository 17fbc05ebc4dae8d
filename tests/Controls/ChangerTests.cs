namespace Tests;

public class ChangerTests : SceneTest
{
    [Fact]
    public void A_sprite_changer_hides_for_none_and_falls_back()
    {
        var changer = Make("<sprite is='KivSpriteChanger' Prefix='icon/' size='20'/>").Get<KivSpriteChanger>()!;
        changer.SetSprite("star");
        Assert.Equal("icon/star", changer.GetSprite()!.SpriteName);
        changer.SetDefaultSprite("nobody", "ball");
        Assert.Equal("icon/ball", changer.GetSprite()!.SpriteName);
        changer.SetDefaultSprite("nobody", null);
        Assert.False(changer.Node.Active);
        changer.SetSprite("");
        Assert.Equal((true, "icon/"), (changer.Node.Active, changer.GetSprite()!.SpriteName));
    }

    [Theory]
    [InlineData(0, false, false)]
    [InlineData(9, true, false)]
    [InlineData(30, true, true)]
    [InlineData(299, true, false)]
    [InlineData(300, true, true)]
    [InlineData(1000, true, true)]
    public void High_tiers_have_an_effect(int tier, bool hasBadge, bool hasEffect)
    {
        var node = Make("""
            <stack is="KivTierChanger"><sprite name="sprChangerTier" is="KivSpriteChanger" Prefix="tier_"/><sprite name="sprChangerTierEff" is="KivSpriteChanger" Prefix="glow_"/></stack>
            """);
        node.Get<KivTierChanger>()!.SetInfo(tier);
        Assert.Equal([hasBadge, hasEffect], node.Children.Select(n => n.Active));
    }

    [Fact]
    public void A_club_without_a_downloaded_logo_shows_its_crest()
    {
        var logo = Make("<stack is='TextureWidget KivLogoChanger' _logoType='Admin_Team' size='20'/>").Get<KivLogoChanger>()!;
        var texture = logo.Node.Get<TextureWidget>()!;
        logo.TeamCode = "BAL";
        Assert.NotNull(texture.Texture);
        logo.SetInfo("");
        Assert.Null(texture.Texture);
        logo._logoType = LogoType.AssetBundle_Dark;
        logo.SetInfo("BAL");
        Assert.NotNull(texture.Texture);
        log.Clear();
    }

    [Fact]
    public void A_colour_holder_gives_back_what_clips_have_changed()
    {
        var sprite = Make("<sprite look='icon/star' size='20' is='KivColorWrapper' color='lamp'/>").Get<Sprite>()!;
        var holder = sprite.Node.Get<KivColorWrapper>()!;
        var lamp = sprite.Colour;
        holder.color = new(1, 0, 0, .5f);
        stage.Step(.02f);
        Assert.Equal(new Colour(1, 0, 0, .5f), sprite.Colour);
        sprite.Node.Active = false;
        sprite.Node.Active = true;
        Assert.Equal(lamp, sprite.Colour);
        holder.IsOnlyAlpha = true;
        holder.color = new(1, 0, 0, .5f);
        stage.Step(.02f);
        Assert.Equal(lamp.WithAlpha(.5f), sprite.Colour);
    }

    [Fact]
    public void Colours_are_chosen_without_their_alpha()
    {
        var changer = Make("<sprite look='icon/star' is='KivColorChanger' ColorList='#FF000080 #00FF00'/>").Get<KivColorChanger>()!;
        changer.SetColor(0);
        changer.SetColor(2);
        Assert.Equal(new Colour(1, 0, 0), changer.Node.Get<Sprite>()!.Colour);
        Assert.Equal((.5f, new Colour(1, 1, 1)), (MathF.Round(changer.GetColor(0).Alpha, 1), changer.GetColor(2)));
    }

    [Fact]
    public void Clip_events_change_texts_and_pictures()
    {
        var node = Make("""
            <stack is="KivComponentChanger" ListLabel="lbOne" ListLbValue="first second" ListSprite="sprOne" ListWidget="all">
              <label name="lbOne"/><sprite name="sprOne" look="icon/star" size="9"/>
              <stack name="all" is="Widget"><sprite name="a" look="icon/star" size="9"/><sprite name="b" look="icon/star" size="9"/></stack>
              <clip name="play"><event at=".1" call="ChangeLabelToSetValue"/><event at=".3" call="ChangeLabelToSetValue"/><event at=".3" call="ChagneSprite" text="icon/ball"/>
                <event at=".3" call="ChangeSubTexture" text="b"/><event at=".5" call="ChangeLabel" text="last"/><event at=".5" call="ChangeLabel" int="7" text="nowhere"/></clip>
            </stack>
            """);
        var shown = new List<string>();
        node.Get<ClipPlayer>()!.Play("play");
        for (int i = 0; i < 12; i++)
        {
            stage.Step(.05f);
            string now = $"{node.Find("lbOne")!.Get<Label>()!.Text} {node.Find("sprOne")!.Get<Sprite>()!.SpriteName[5..]} {string.Concat(node.Find("all")!.Children.Where(n => n.Shift == default).Select(n => n.Name))}";
            if (now != shown.LastOrDefault()) shown.Add(now);
        }
        Assert.Equal([" star ", "first star ", "second ball b", "last ball b"], shown);
    }
}
