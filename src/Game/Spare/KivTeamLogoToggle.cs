namespace Game;

/// <summary>A toggle button that shows the crest of the club whose code is its key.</summary>
public sealed class KivTeamLogoToggle : Component
{
    public List<KivLogoChanger> logoChangers = [];
    public KivToggleButton? toggleButton;

    protected override void OnAuthor()
    {
        toggleButton = Node.Get<KivToggleButton>();
        logoChangers = Node.All<KivLogoChanger>();
        if (toggleButton != null) foreach (var logo in logoChangers) logo.SetInfo(toggleButton.Key);
    }
}
