namespace Game;

/// <summary>The open popups.</summary>
public sealed class Popup : SingletonBehaviour<Popup>
{
    public static new Popup Instance => GetOrCreateInstance();

    public int GetCntPopupList() => Stage.Current.Root.All<UIPopup>(false).Count();
}
