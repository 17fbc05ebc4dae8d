namespace Game;

/// <summary>The open popups.</summary>
public sealed class Popup : SingletonBehaviour<Popup>
{
    public static new Popup Instance => GetOrCreateInstance();

    /// <summary>The popup shown last, or none.</summary>
    public Node? GetTopMost() => Stage.Current.Root.All<UIPopup>(false).Select(p => p.Node).LastOrDefault();

    public int GetCntPopupList() => Stage.Current.Root.All<UIPopup>(false).Count();
}
