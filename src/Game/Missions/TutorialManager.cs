namespace Game;

/// <summary>Guides a new player.</summary>
public sealed class TutorialManager : SingletonBehaviour<TutorialManager>
{
    public bool IsTutorial { get; set; }
    /// <summary>How far the server says the player is.</summary>
    public int CurrentServerStep { get; set; }

    public void CheckTutorialStep() => LegacyLog.Log("tutorial: which step?");
    public void OnCreatePrevPopupByServerError() => LegacyLog.Log("tutorial: show the popup again");
    public void ClearPrevTutorialPopupData() => LegacyLog.Log("tutorial: forget the popup");
}
