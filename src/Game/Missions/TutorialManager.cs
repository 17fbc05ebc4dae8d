namespace Game;

/// <summary>Guides a new player.</summary>
public sealed class TutorialManager : SingletonBehaviour<TutorialManager>
{
    public bool IsTutorial { get; set; }
}
