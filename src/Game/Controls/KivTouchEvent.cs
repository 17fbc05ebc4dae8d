namespace Game;

/// <summary>Hands the touches of its node to three callbacks, which code replaces or adds to.</summary>
public sealed class KivTouchEvent : Component
{
    public Action? m_eventOnClick;
    public Action<bool>? m_eventOnPress;
    public Action<Vector2>? m_eventOnDrag;

    public void SetOnClick(Action? callback) => m_eventOnClick = callback;
    public void SetOnPress(Action<bool>? callback) => m_eventOnPress = callback;
    public void SetOnDrag(Action<Vector2>? callback) => m_eventOnDrag = callback;

    public void OnClick() => m_eventOnClick?.Invoke();
    public void OnPress(bool isDown) => m_eventOnPress?.Invoke(isDown);
    public void OnDrag(Vector2 delta) => m_eventOnDrag?.Invoke(delta);
}
