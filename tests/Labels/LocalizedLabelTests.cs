namespace Tests;

public sealed class LocalizedLabelTests : SceneTest
{
    public LocalizedLabelTests() => Content.Labels.Set(["EN", "KO"], [["Test_A", "Alpha", "알파"], ["Test_B", "{0} of {1}", "{1} 중 {0}"], ["Test_C", "{", "{"]]);

    T Add<T>(string attributes) where T : Component => Make($"<stack w='300'><label is='{typeof(T).Name}' {attributes}/></stack>").GetBelow<T>()!;

    [Fact]
    public void A_parser_shows_and_fills_its_text()
    {
        var parser = Add<KivLabelParser>("text='@Test_B'");
        parser.SetString("3", "9");
        Assert.Equal(("3 of 9", "Test_B", "{0} of {1}"), (parser.GetLabel().text, parser.Id, parser.GetLabelFormat()));
        Content.Labels.Language = "KO";
        parser.SetString("3", "9");
        Assert.Equal("9 중 3", parser.GetLabel().text);
        Content.Labels.Language = "EN";
        parser.SetString("3", "9");
        parser.Id = "Test_Missing";
        Assert.Equal(("3 of 9", "{0} of {1}"), (parser.GetLabel().text, parser.GetLabelFormat()));
        parser.SetLabelFormat();
        Assert.Equal("Test_Missing", parser.GetLabel().text);
        parser.Id = "Test_C";
        parser.SetString("no place for it");
        Assert.Equal("{", parser.GetLabel().text);
        parser.SetString("1", "2", "3", "4", "5");
        Assert.Equal("Test_C", parser.GetLabel().text);
    }

    [Fact]
    public void A_parser_without_an_id_fills_the_text_of_its_label()
    {
        var parser = Add<KivLabelParser>("text='×{0}'");
        parser.SetString("3");
        Assert.Equal("×3", parser.GetLabel().text);
    }

    [Fact]
    public void A_changer_switches_between_ids()
    {
        var changer = Add<KivLabelChangerParser>("ListId='Test_A Test_B 0 Test_Missing'");
        string Shown() => changer.Node.Get<Label>()!.Text;
        changer.SetLabel(1, "1", "2");
        changer.SetLabel(4, "beyond");
        changer.SetLabel(3);
        Assert.Equal(("1 of 2", 3), (Shown(), changer.LabelIdx));
        changer.Node.Send("SetLabel", 0);
        changer.AddLabel("!");
        Assert.Equal("Alpha!", Shown());
        changer.SetLabel(-1);
        Assert.Equal("", Shown());
        Assert.Equal(["Alpha", "{0} of {1}", "", "Test_Missing", ""], Enumerable.Range(0, 5).Select(changer.GetLabelFormat));
        changer.LabelNum = 2;
        changer.LabelNum = 3;
        Assert.Equal(["Test_A", "Test_B", ""], changer.ListId);
    }

    [Fact]
    public void Texts_of_several_ids_stand_behind_each_other() =>
        Assert.Equal("Alpha / Test_Missing / Alpha", Add<KivMultiLabelParser>("_labelIds='Test_A Test_Missing Test_A' seperator=' / '").GetLabel()!.Text);

    [Theory]
    [InlineData("A name that is far too long for its place", 100, Overflow.Clamp)]
    [InlineData("Short", 0, Overflow.Shrink)]
    public void Only_a_label_above_the_limit_is_held_to_it(string text, int width, Overflow overflow)
    {
        var label = Add<KivLabelLengthLimiter>($"text='{text}' _limitLengthSize='100.7' _limitOverflow='Clamp'").Node.Get<Label>()!;
        Assert.Equal((width > 0 ? width : (int)label.NaturalSize.X, overflow), (label.Width, label.Overflow));
    }

    [Fact]
    public void Fixed_texts_are_found_by_name_and_language()
    {
        Assert.Equal((295, 294), (Enum.GetValues<LOCALIZINGID>().Length, (int)LOCALIZINGID.ScoutCardPackPlayerListErrorPopup_001));
        Content.Labels.Set(["EN", "KO"], [["Pop_Alert_Item_001", "Item", "아이템"]]);
        Assert.Equal(("Item", "아이템", "Nowhere"), (KivCommonLocalizingId.GetLocalizeMsg(LOCALIZINGID.Pop_Alert_Item_001),
            KivCommonLocalizingId.GetLocalizeMsgForceLanguage(LOCALIZINGID.Pop_Alert_Item_001, DeviceLanguage.Korean), KivCommonLocalizingId.GetLocalizeMsg("Nowhere")));
    }

    sealed class UnwrittenScreen : Component
    {
        [Node] public InputField m_inputName = null!;
        [Node] public KivRemainTimer _timer = null!;
        [Node] public KivLabelParser m_parserTitle = null!;
        [Node] public KivExtNumberLabel numAp = null!;
    }

    [Fact]
    public void A_screen_without_a_template_gets_text_widgets_that_work()
    {
        var screen = Templates.Current.Create(nameof(UnwrittenScreen)).Get<UnwrittenScreen>()!;
        Faults.None(Content.Errors);
        screen.numAp.value = 1200;
        screen.m_parserTitle.Id = "Test_A";
        Assert.Equal(("1,200", "Alpha"), (screen.numAp.Node.Get<Label>()!.Text, screen.m_parserTitle.GetLabel().text));
    }
}
