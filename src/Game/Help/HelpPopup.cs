namespace Game;

/// <summary>The coach explains the game, topic by topic. Screens open it on their own.</summary>
public sealed class HelpPopup : UIPopup
{
    [Node] KivRadio _radioTab = null!;
    [Node] HelpSlot _helpSlot = null!;
    [Node] HelpMainPopupSlot btnPicture = null!;
    [Node] ScrollView _tabScroll = null!, _descScroll = null!;
    readonly List<HelpSlot> _slots = [];
    KivToggleButton? shown;

    /// <summary>An unknown or empty key opens the first topic.</summary>
    public static void create(string key, bool isAccumulate) => Open<HelpPopup>("helpPopup", isAccumulate).InitTab(key);

    public void ShowSample(JsonNode data) => InitTab(JsonUtils.GetString(data, "key"));

    public void InitTab(string key)
    {
        if (_radioTab.Contains(key)) _radioTab.SetToggle(key);
        else _radioTab.SetToggle(0);
        var tab = _radioTab.GetCurrentToggle();
        if (tab == null) return;
        MakeSlot(tab);
        MoveTabScroll(tab);
    }

    void OnClickTap()
    {
        if (_radioTab.GetCurrentToggle() is var tab && tab != null && tab != shown) MakeSlot(tab);
    }

    void MakeSlot(KivToggleButton tab)
    {
        shown = tab;
        var topic = tab.Node.Get<HelpTab>()!;
        Rows.Fill(_slots, _helpSlot, topic.Entries.Chunk(2), (slot, entry) => slot.SetInfo(entry[0], entry[1]));
        btnPicture.SetInfo(topic.Picture);
        _descScroll.ResetPosition();
    }

    void MoveTabScroll(KivToggleButton current)
    {
        var tabs = _radioTab.GetToggles();
        _tabScroll.SetDragAmount(tabs.Count < 2 ? 0 : tabs.IndexOf(current) / (tabs.Count - 1f), 0, false);
    }
}

/// <summary>A topic of the help.</summary>
public sealed class HelpTab : Component
{
    /// <summary>Label ids, in turns of a title and of its text.</summary>
    public List<string> Entries = [];
    /// <summary>A file of the help's pictures, or none.</summary>
    public string Picture = "";
}

/// <summary>An entry of the help.</summary>
public sealed class HelpSlot : Component
{
    [Node] Label _titleId = null!, _subId = null!;

    public void SetInfo(string title, string sub)
    {
        Show(_titleId, title);
        Show(_subId, sub);
    }

    static void Show(Label label, string id)
    {
        if (Texts.Find(id) is null) label.Text = $"{id} is Null !!";
        else label.Id = id;
    }
}
