namespace Game;

/// <summary>A row of a plain list of the ladder's groups: with its places in the lowest class, else with why it is closed.</summary>
public sealed class LadderGroupSlot : Component
{
    public enum SLOT_TYPE { DEFAULT, NCLASS, LOCK }

    [Node] KivSwitch m_switchMode = null!;
    [Node] Label m_lbClassName = null!, m_lbCount = null!;
    [Node] Node m_goSelect = null!, m_goBlackCover = null!;
    /// <summary>One for each state of a group above 0.</summary>
    [Node] List<Node> stateLists = [];
    Action<LadderGroupSlot>? m_callback;

    public LadderGroup Group { get; private set; } = new(null);
    /// <summary>The season's rewards, and the row's place in its list.</summary>
    public int Version { get; private set; }
    public int Index { get; private set; }
    public SLOT_TYPE SlotType => !Group.joinable ? SLOT_TYPE.LOCK : Group.isNClass() ? SLOT_TYPE.NCLASS : SLOT_TYPE.DEFAULT;

    public void SetInfo(LadderGroup group, int version, int idx, Action<LadderGroupSlot> callback)
    {
        (Group, Version, Index, m_callback) = (group, version, idx, callback);
        var words = group.name.Split(' ');
        m_lbClassName.Fill(words[0], words.ElementAtOrDefault(1) ?? "");
        m_switchMode.SetCase(group.isNClass() ? "nClass" : "Default");
        m_lbCount.Fill(group.joinableCnt);
        for (int i = 0; i < stateLists.Count; i++) stateLists[i].Active = !group.isNClass() && i == group.groupState - 1;
        m_goBlackCover.Active = !group.joinable;
        setSelected(false);
    }

    public void setSelected(bool isSelected) => m_goSelect.Active = isSelected;
    public bool isSelected() => m_goSelect.Active;

    void OnClickSlot() => m_callback?.Invoke(this);

    /// <summary>Only sounds.</summary>
    void OnClickReward() { }
}
