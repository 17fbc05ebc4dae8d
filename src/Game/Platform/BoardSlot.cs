namespace Game;

/// <summary>The title of a notice.</summary>
public sealed class BoardSlot : Component
{
    [Node] KivSpriteChanger m_sprIcon = null!;
    [Node] Label m_lbName = null!, m_lbHint = null!;
    [Node] Node m_goSelect = null!;
    Action<BoardSlot>? m_choose;

    public JsonNode? Entry { get; private set; }
    public bool IsSelected { get; private set; }

    public void SetInfo(JsonNode? entry, Action<BoardSlot> choose)
    {
        (Entry, m_choose) = (entry, choose);
        m_sprIcon.SetSprite(JsonUtils.GetString(entry, "picture"));
        (m_lbName.Text, m_lbHint.Text) = (JsonUtils.GetString(entry, "title"), JsonUtils.GetString(entry, "tag"));
    }

    public void SetSelect(bool isSelected) => m_goSelect.Active = IsSelected = isSelected;

    void OnClickSlot() => m_choose?.Invoke(this);
}
