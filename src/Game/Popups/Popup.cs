namespace Game;

/// <summary>The open popups.</summary>
public sealed class Popup : SingletonBehaviour<Popup>
{
    public static new Popup Instance => GetOrCreateInstance();

    /// <summary>The popup shown last, or none.</summary>
    public Node? GetTopMost() => Stage.Current.Root.All<UIPopup>(false).Select(p => p.Node).LastOrDefault();

    public int GetCntPopupList() => Stage.Current.Root.All<UIPopup>(false).Count();

    /// <summary>Closes that popup, or the top one.</summary>
    public bool Hide(Node? popup)
    {
        if (popup == null) popup = GetTopMost();
        if (popup == null) return false;
        popup.Destroy();
        return true;
    }

    public void HideAll() => UIPopup.HideAll();
}
