namespace Game;

/// <summary>A message whose text stands in the popup's template.</summary>
public sealed class UIAlertPopup : UIPopup
{
    public delegate void Callback();

    Callback? selector;

    public static void create(string name, Callback? selector, bool isAccumulate)
    {
        var popup = Open<UIAlertPopup>(name, isAccumulate);
        popup.Node.Name = name;
        popup.selector = selector;
    }
}
