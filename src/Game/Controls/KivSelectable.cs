namespace Game;

/// <summary>Takes every touch and key of its node and does nothing with them, so that nobody above gets them.</summary>
public sealed class KivSelectable : Component
{
    void OnClick() { }
    void OnDoubleClick() { }
    void OnHover(bool isOver) { }
    void OnPress(bool isDown) { }
    void OnSelect(bool isSelected) { }
    void OnScroll(float amount) { }
    void OnDrag(Vector2 delta) { }
    void OnDragStart() { }
    void OnDragOver(Node pressed) { }
    void OnDragOut(Node pressed) { }
    void OnDragEnd() { }
    void OnDrop(Node pressed) { }
    void OnKey(KeyPress key) { }
    void OnTooltip(bool isShown) { }
}
