namespace Game;

/// <summary>Guides a new player.</summary>
public sealed class TutorialManager : SingletonBehaviour<TutorialManager>
{
    public static new TutorialManager Instance => GetOrCreateInstance();
    public static bool IsRunning => Instance.IsTutorial;

    public bool IsTutorial { get; set; }
    /// <summary>How far the server says the player is.</summary>
    public int CurrentServerStep { get; set; }

    public void SetTutorialPopup(string popupName, Action callback, bool isDestroyOnTouch, bool isDelayTouch, Node? goFocus, bool isAccumulate, int overallPrev, int overallNew)
    {
        LegacyLog.Log("tutorial: " + popupName);
        callback();
    }

    public void OnTutorial010Handler() => LegacyLog.Log("tutorial: the report has been seen");
    public void CheckTutorialStep() => LegacyLog.Log("tutorial: which step?");
    public void OnCreatePrevPopupByServerError() => LegacyLog.Log("tutorial: show the popup again");
    public void ClearPrevTutorialPopupData() => LegacyLog.Log("tutorial: forget the popup");
}
