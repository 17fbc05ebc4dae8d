namespace Game;

/// <summary>Chooses another group to look at.</summary>
public sealed class LadderSelectGroupPopup : UIPopup
{
    [Node] PopupLadderSelectGroupSlot m_goSlot = null!;
    readonly List<PopupLadderSelectGroupSlot> slots = [];
    Action<LadderGroup>? m_callback;
    string m_initGroupCode = "";
    LadderGroup? m_pSelectedGroup;

    public static void create(List<LadderGroup> groups, string currGroupCode, Action<LadderGroup> callback, bool isAccumulate) =>
        Open<LadderSelectGroupPopup>("ladderSelectGroupPopup", isAccumulate).SetInfo(groups, currGroupCode, callback);

    void SetInfo(List<LadderGroup> groups, string currGroupCode, Action<LadderGroup> callback)
    {
        (m_initGroupCode, m_callback) = (currGroupCode, callback);
        m_pSelectedGroup = groups.Find(g => g.ladderGroupCode == currGroupCode);
        Rows.Fill(slots, m_goSlot, groups, (slot, group) => slot.SetInfo(group, group == m_pSelectedGroup, onSlotClick));
    }

    public void ShowSample(JsonNode data) => SetInfo(LadderGroup.getList(data, "groups"), JsonUtils.GetString(data, "code"), static _ => { });

    void onSlotClick(LadderGroup group)
    {
        m_pSelectedGroup = group;
        foreach (var slot in slots) slot.SetSelected(slot.Group == group);
    }

    void OnClickOk()
    {
        Hide();
        if (m_pSelectedGroup is { } group && group.ladderGroupCode != m_initGroupCode) m_callback?.Invoke(group);
    }
}

/// <summary>A group in the list to choose from.</summary>
public sealed class PopupLadderSelectGroupSlot : Component
{
    [Node] KivLabelParser m_lbName = null!;
    [Node] Label m_lbCondition = null!;
    [Node] Node m_goSelect = null!;
    Action<LadderGroup>? clicked;

    public LadderGroup Group { get; private set; } = new(null);

    public void SetInfo(LadderGroup group, bool isSelected, Action<LadderGroup> clicked)
    {
        (Group, this.clicked) = (group, clicked);
        m_lbName.SetString(group.GetStrClass(), group.GetStrGroup());
        m_lbCondition.Fill(group.condDescr);
        SetSelected(isSelected);
    }

    public void SetSelected(bool isSelected) => m_goSelect.Active = isSelected;

    void OnClickSlot() => clicked?.Invoke(Group);
}
