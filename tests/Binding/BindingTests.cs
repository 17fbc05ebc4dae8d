/*
 * Checks how values in a UIDataDictionary reach widgets, members, actions and copied slots. Most
 * tests build a small scene from XML with Screen, put values in under a key, and then look at what
 * the bound targets show or hold. Bind ties a key to a member of Desk, a component with one member
 * for each kind of target. Bindings are listed in the dictionary's Observer, which some tests read
 * to see that targets are registered or forgotten.
 */
namespace Tests;

public class BindingTests : SceneTest
{
    public sealed class Desk : Component
    {
        public List<string> Notes = [];
        public string Calls = "";
        public int Whole;
        public float Share;
        public Handlers Pressed { get; } = new();
        /// <summary>
        /// Starts as null, unlike Pressed, so a binding has to assign it and not just add to it.
        /// </summary>
        public Action? Held;
        public List<Action>? Later;
        /// <summary>
        /// The two overloads leave different words in Calls, which shows which of them was called,
        /// how often and in what order.
        /// </summary>
        public void Choose() => Calls += "none ";
        public void Choose(int number) => Calls += number + " ";
    }

    UIDataDictionary Screen(string xml) => Make($"<stack is='UIDataDictionary'>{xml}</stack>").Get<UIDataDictionary>()!;

    /// <summary>
    /// Ties the key to the first Desk below the dictionary's node, so the screen must contain one.
    /// The fields are set before Bind is called.
    /// </summary>
    ValueBinding Bind(UIDataDictionary data, string key, string member, int index = 0)
    {
        var binding = new ValueBinding(data) { key = key, assignTarget = data.Node.GetBelow<Desk>(), assignTargetMember = member, index = index };
        binding.Bind();
        return binding;
    }

    // ---- the dictionary

    [Fact]
    public void The_first_entry_of_a_key_counts_and_former_names_lead_to_it()
    {
        // The doubled key is accepted with a message in the log, and 'TRUE' is read as a bool.
        var data = Screen("<UIDataDictionary><keyValuePairs key='a' displayValue='TRUE'/><keyValuePairs key='a' displayValue='2'/><keyValuePairs key='b'/></UIDataDictionary>");
        Assert.Contains(log, l => l.Contains("only the first counts: a"));
        Assert.Equal(true, data.Get("a"));
        data.keyValuePairs[0].keyHistory.Add("old");
        log.Clear();
        // The tuple is evaluated from left to right, so the count is read after the search: the
        // present name logs nothing, a former one logs a line.
        Assert.Equal((true, 0), (data.Search("a"), log.Count));
        Assert.Equal((true, 1), (data.Search("old"), log.Count));
        Assert.Null(data.Search("NULL"));

        // Add refuses a key that exists, and Set leaves the keys as they were when its key is
        // missing.
        Assert.Throws<ArgumentException>(() => data.Add("b", 1));
        data.Set("missing", 1);
        Assert.Equal(["a", "a", "b"], data.Keys);
        // One Remove takes out both entries of 'a', so the second finds nothing. The indexer,
        // unlike Set, then adds the key again, which makes two with 'b'.
        Assert.True(data.Remove("a"));
        Assert.False(data.Remove("a"));
        data["a"] = 5;
        Assert.Equal((2, 5), (data.Count, data["a"]));
    }

    /// <summary>
    /// 4000000000 is above the largest int, 2147483647, and so becomes a long.
    /// </summary>
    [Theory, InlineData("TRUE", true), InlineData("42", 42), InlineData("4000000000", 4000000000L), InlineData("1.5", 1.5f), InlineData("abc", "abc")]
    public void Written_values_take_the_first_type_that_fits(string text, object value) => Assert.Equal(value, BindingKeyValuePair.ParseValue(text));

    // ---- what follows it

    [Fact]
    public void Widgets_follow_the_keys_they_are_bound_to()
    {
        var data = Screen("""
            <boundText name='name' key='name' text='?'/><boundFormat name='count' key='count' text='{0}/{1}'/>
            <boundSwitch name='state' key='state'><stack name='open' case='1'/><stack name='shut' case='2'/></boundSwitch>
            <boundActive key='isNew'><stack name='new'/></boundActive>
            """);
        string Text(string node) => data.Node.Find(node)!.GetBelow<Label>()!.Text;
        // No value has been set for the key yet, so the text from the XML stands.
        Assert.Equal("?", Text("name"));
        data["name"] = 1500;
        data["count"] = new List<string> { "3", "5" };
        data["state"] = 2;
        data["isNew"] = false;
        // A list fills the places of the format in order, and state 2 opens the case '2' alone.
        // The key isNew sits on the parent of 'new', hence the question whether it is active in
        // the tree.
        Assert.Equal(("1500", "3/5", false, true, false), (Text("name"), Text("count"), data.Node.Find("open")!.Active, data.Node.Find("shut")!.Active, data.Node.Find("new")!.ActiveInTree));
        data["isNew"] = true;
        Assert.True(data.Node.Find("new")!.ActiveInTree);

        var formatter = data.Node.GetBelow<StringFormatter>()!;
        // Replaces the text without losing the format, which the next SetText uses again.
        formatter.SetTextNotUseFormat("-");
        Assert.Equal("-", Text("count"));
        formatter.SetText(4, 5);
        Assert.Equal("4/5", Text("count"));

        data.Node.Find("name")!.DestroyNow();
        Assert.Empty(data.Observer.keyTargetDictionary["name"]);
    }

    /// <summary>
    /// Halves go to the even number: 2.5 becomes 2, but 3.5 becomes 4.
    /// </summary>
    [Theory]
    [InlineData("Whole", 2.5f, 2), InlineData("Whole", 3.5f, 4), InlineData("Whole", "7", 7), InlineData("Share", 2, 2f), InlineData("Calls", true, "True")]
    public void Values_are_converted_to_the_type_of_the_member(string member, object value, object expected)
    {
        var data = Screen("<stack is='Desk'/>");
        // Set before binding, so Bind itself has to hand over the value already there.
        data["key"] = value;
        Bind(data, "key", member);
        Assert.Equal(expected, ReflectionUtil.GetValueByPath(data.Node.GetBelow<Desk>(), member));
    }

    [Fact]
    public void A_list_shows_one_entry_and_a_bound_list_gains_each_value_once()
    {
        var data = Screen("<stack is='Desk'/>");
        var desk = data.Node.GetBelow<Desk>()!;
        data["list"] = new List<string> { "a", "b", "c" };
        Bind(data, "list", "Calls", index: 1);
        // An empty list has no entry at index 1; the member then keeps its last value, "b".
        data["list"] = new List<string>();
        Assert.Equal("b", desk.Calls);
        data["note"] = "hello";
        Bind(data, "note", "Notes");
        data["note"] = "hello";
        Assert.Equal(["hello"], desk.Notes);
        // The member name "NULL" registers nothing: the count stays at two, for Calls and Notes.
        Bind(data, "note", "NULL");
        Assert.Equal(2, data.Observer.targetBindingDictionary[desk].Count);
    }

    [Fact]
    public void A_binding_that_fails_is_told_after_the_others_have_followed()
    {
        var data = Screen("<stack is='Desk'/>");
        data["key"] = 1;
        // "word" fits neither the int nor the float. Calls is bound between them, so it gets the
        // value only if the first failure doesn't stop the round; the two failures leave two lines
        // in the log.
        foreach (var member in (string[])["Whole", "Calls", "Share"]) Bind(data, "key", member);
        Assert.Throws<FormatException>(() => data["key"] = "word");
        Assert.Equal("word", data.Node.GetBelow<Desk>()!.Calls);
        Assert.Equal(2, log.Count(l => l.Contains("// key //")));
    }

    [Fact]
    public void An_action_calls_a_method_with_the_latest_value()
    {
        var data = Screen("<stack is='Desk'/>");
        var desk = data.Node.GetBelow<Desk>()!;
        data["key"] = 7;
        foreach (var member in (string[])["Pressed", "Held", "Later"])            // a list that isn't there yet stays away
            new ActionBinding(data) { key = "key", assignTarget = desk, assignTargetMember = member, invokeTargetInstance = desk, methodName = "Choose" }.Bind();
        desk.Pressed.Run();
        // The new value must replace the old argument without adding a second handler: the next
        // run notes 8 once, not 7 and 8.
        data["key"] = 8;
        desk.Pressed.Run();
        desk.Held!();
        data["key"] = "";
        desk.Pressed.Run();
        Assert.Equal("7 8 8 none ", desk.Calls);
    }

    // ---- slots

    [Fact]
    public void A_slot_is_copied_for_each_entry_of_the_shortest_list()
    {
        var data = Screen("<slots name='slots'><row><boundText name='name' key='names'/><boundText key='prices'/><boundText name='shop' key='shop'/><stack active='false'><boundText name='hidden' key='names'/></stack></row></slots>");
        var slots = data.Node.GetBelow<SlotGenerator>()!;
        string Shown(string name) => string.Join(" ", slots.Node.Children.Select(c => c.Find(name)!.Get<Label>()!.Text));
        Assert.Empty(slots.CloneSlots());
        data["names"] = new List<string> { "a", "b", "c" };
        data["prices"] = new List<int> { 10, 20, 30, 40 };
        data["shop"] = "S";
        // Three names and four prices make three copies. The shop is a single value, not a list,
        // so it doesn't limit the number and is repeated in each.
        Assert.Equal(3, slots.CloneSlots().Count);
        Assert.Equal("a b c", Shown("hidden"));                                        // of a case that isn't chosen yet
        Assert.Equal(("a b c", "S S S", false), (Shown("name"), Shown("shop"), slots.originalSlot!.Active));
        // Copies follow a changed list without being cloned again.
        data["names"] = new List<string> { "d", "e", "f" };
        Assert.Equal("d e f", Shown("name"));

        // The first rule leads 'names' to 'Anames', whose two entries make two copies. The second,
        // its spaces ignored, leads 'shop' to 'names' itself and not on to 'Anames', so it shows
        // "d e".
        data["Anames"] = new List<string> { "x", "y" };
        slots.AddCustomBindingRules("A", "names");
        slots.CustomBindingRule = " shop , names";
        slots.CloneSlots();
        Assert.Equal(("x y", "d e"), (Shown("name"), Shown("shop")));
        // Time passes before each of the two counts, so that both are taken after the former
        // copies have gone.
        Run(.1f);
        int listeners = data.Observer.keyTargetDictionary["names"].Count;
        slots.CloneSlots();
        Run(.1f);
        Assert.Equal(listeners, data.Observer.keyTargetDictionary["names"].Count);      // destroyed copies are forgotten
        // Caps the copies below the two that the lists would give.
        slots.maxSlot = 1;
        Assert.Single(slots.CloneSlots());
    }
}
