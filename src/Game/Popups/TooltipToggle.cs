namespace Game;

/// <summary>Shows a tooltip while its node is held.</summary>
public sealed class TooltipToggle : Component
{
    EventTrigger? _eventTrigger;
    TooltipData _tooltipData = null!;
    Node _parent = null!;
    bool isShown;

    /// <summary>The tooltip stands beside the parent.</summary>
    public void SetInfo(TooltipData tooltipData, Node parent)
    {
        (_tooltipData, _parent) = (tooltipData, parent);
        if (_eventTrigger != null) return;
        _eventTrigger = Node.GetOrAdd<EventTrigger>();
        _eventTrigger.Press.Add(ShowTooltip);
        _eventTrigger.Release.Add(HideTooltip);
    }

    // Nobody hears of the release when the screen goes while the node is held.
    protected override void OnDisable()
    {
        if (isShown) HideTooltip();
    }

    public void ShowTooltip()
    {
        isShown = true;
        SoundPlayer.Instance.Play(SoundPlayer.SOUND_TAP);
        TooltipManager.Instance.ShowTooltip(_parent, _tooltipData);
    }

    public void HideTooltip()
    {
        isShown = false;
        TooltipManager.Instance.HideTooltip();
    }
}
