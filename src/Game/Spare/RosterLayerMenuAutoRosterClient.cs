namespace Game;

/// <summary>A menu for a line-up that the client would propose itself; so far it only tells of it.</summary>
public sealed class RosterLayerMenuAutoRosterClient : CommonRosterLayerMenu
{
    public override void OnClick() => CommonOKPopup.create("Run the automatic lineup", null, false);
}
