namespace Game;

/// <summary>Tells who presses a disabled button why it is.</summary>
public sealed class WhyNot : Component
{
    /// <summary>The text's ID.</summary>
    public string Reason = "";

    void OnClick() => ToastPopupManager.Instance.create(Texts.Of(Reason));
}
