namespace Game;

/// <summary>The club's record items on three pages. Where one is placed already, only those that go with it are left.</summary>
public sealed class RecordExchangeMainLayerLeftPanel : Component
{
    const int LowestToSplit = 2, AllStarBound = 4;

    [Node] KivRadio _radioTap = null!;
    [Node] ScrollView _scrollView = null!;
    [Node] Node _grid = null!;
    [Node] KivSwitch emptylabelObject = null!;
    [Node] RecordExchangeLvSlot _lvSlot = null!;
    readonly List<Node> groups = [];
    string page = "";
    (string Page, RecordExchangeType Mode) shown;
    float? place;                                           // of the whole list, while a record that was chosen from it leaves only some
    RecordExchangeMainLayer _recordExchangeMainLayer = null!;

    /// <summary>The kind of records on this page.</summary>
    public string Type => _radioTap.PressedButtonKey switch { "RX_ALLSTAR" => MetaTrait.TYPE_ALLSTAR, "RX_AWARD" => MetaTrait.TYPE_AWARD, _ => MetaTrait.TYPE_TITLEHOLDER };
    public bool IsOnAwards => Type == MetaTrait.TYPE_AWARD;

    internal string Page => page;
    internal ScrollView List => _scrollView;

    public void SetInfo(RecordExchangeMainLayer mainLayer, string? opened)
    {
        _recordExchangeMainLayer = mainLayer;
        _lvSlot.Node.Active = false;
        (page, shown) = ("", default);
        _radioTap.Init(Math.Max(0, _radioTap.GetToggles().FindIndex(t => t.Key == opened)));
    }

    void OnPressKindTap()
    {
        if (_radioTap.PressedButtonKey == page) return;
        page = _radioTap.PressedButtonKey;
        _recordExchangeMainLayer.Field.SetPage(IsOnAwards);
        UpdateLeftPage();
    }

    /// <summary>Lists what there is now. The same page stands where it stood.</summary>
    public void UpdateLeftPage()
    {
        var field = _recordExchangeMainLayer.Field;
        float? before = shown == (page, field.Mode) ? place ?? _scrollView.panel.ClipOffset.Y : null;
        (shown, place) = ((page, field.Mode), field.Placed.Count > 0 ? before : null);
        foreach (var tab in _radioTap.GetToggles()) tab.SetEnable(field.Placed.Count == 0 || tab.Key == _radioTap.PressedButtonKey);
        var all = GameContext.Instance.GetDictOwnTraitItem().Values.Where(i => i.FindTrait() && IsOffered(i.metaTrait!, field))
            .Select(i => (Item: i, Count: i.cnt - field.Placed.Count(p => p.itemAttrCode == i.itemAttrCode))).Where(i => i.Count > 0)
            .OrderBy(i => i.Item.metaTrait!.lv).ThenBy(i => i.Item.metaTrait!.playerCategory).ThenBy(i => i.Item.metaTrait!.flagIdx).ToList();
        foreach (var group in groups) group.DestroyNow();
        groups.Clear();
        // only titles are told apart by their level
        foreach (var group in all.GroupBy(i => Type == MetaTrait.TYPE_TITLEHOLDER ? i.Item.metaTrait!.lv : 0))
        {
            var slot = Rows.Add<RecordExchangeLvSlot>(_lvSlot.Node, _grid);
            slot.SetInfo(group.Key, group, OnSelectSlot);
            groups.Add(slot.Node);
        }
        emptylabelObject.SetCase(all.Count > 0 ? null : WhyEmpty(field));
        _scrollView.ResetPosition();
        if (field.Placed.Count > 0 || before is not { } stood) return;
        _scrollView.MoveTo(_scrollView.panel.ClipOffset with { Y = stood });
        _scrollView.RestrictWithinBounds(true);
    }

    // No box has awards, and what the club has may be of too low a level to be split or of too high a one to be combined.
    string WhyEmpty(RecordExchangeMainLayerRightPanel field) =>
        field.IsFull ? "ready"
        : IsOnAwards ? "awards"
        : field.Placed.Count > 0 ? field.Placed[0].metaTrait!.lv > MetaTrait.HighestInBoxes ? "combined" : "level"
        : !GameContext.Instance.GetDictOwnTraitItem().Values.Any(i => i.cnt > 0 && i.FindTrait() && i.metaTrait!.type == Type) ? "records"
        : field.Mode == RecordExchangeType.downGrade ? "low" : "high";

    bool IsOffered(MetaTrait trait, RecordExchangeMainLayerRightPanel field)
    {
        if (trait.type != Type || field.Placed.Count > 0 && field.Placed[0].metaTrait!.lv != trait.lv) return false;
        if (field.Mode == RecordExchangeType.combine) return trait.type != MetaTrait.TYPE_ALLSTAR || trait.lv <= AllStarBound;
        return trait.lv >= (trait.type == MetaTrait.TYPE_ALLSTAR ? AllStarBound : LowestToSplit);
    }

    void OnSelectSlot(TraitItem item)
    {
        if (!_recordExchangeMainLayer.Field.AddTraitItem(item)) return;
        Stage.Current.Touch.Renew(item.itemAttrCode);               // a double click takes another one of these, but not what lies there now
        NextFrame(UpdateLeftPage);                                  // the tapped cell goes with it
    }
}
