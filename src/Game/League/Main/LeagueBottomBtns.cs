namespace Game;

/// <summary>The ways from a league's main screen.</summary>
public sealed class LeagueBottomBtns : Component
{
    [Node] KivSwitch m_switchOS = null!;

    protected override void OnEnable() => m_switchOS.SetCase("0");
}
