namespace Game;

/// <summary>The club's record items, on a page of the club's screen.</summary>
public sealed class TeamInfoTrait : Component
{
    [Node] TeamInfoTraitItemList _teamInfoTraitItemList = null!;

    public void SetInfo()
    {
        if (Node.ActiveInTree) _teamInfoTraitItemList.SetInfo();
    }

    void OnClickHelp() => HelpPopup.create("HelpPopup_RecordTab_001", true);
}
