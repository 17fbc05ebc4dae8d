namespace Game;

/// <summary>The thirty crests, one of which is chosen.</summary>
public sealed class TeamChoice : Component
{
    static readonly string[] TeamCodes = ["BAL", "BOS", "NYY", "TB", "TOR", "CHW", "CLE", "DET", "KC", "MIN", "HOU", "LAA", "OAK", "SEA", "TEX",
        "ATL", "MIA", "NYM", "PHI", "WSH", "CHC", "CIN", "MIL", "PIT", "STL", "ARI", "COL", "LAD", "SD", "SF"];
    [Node] Node _logoGrid = null!, _logoGameObj = null!;
    readonly List<LogoSlot> slots = [];

    public string Code { get; private set; } = "";

    public void SetInfo(string initSelectTeamCode)
    {
        _logoGameObj.Active = false;
        foreach (var code in TeamCodes)
        {
            var slot = Rows.Add<LogoSlot>(_logoGameObj, _logoGrid);
            slot.SetInfo(code, SelectedLogo, false);
            slots.Add(slot);
        }
        SelectedLogo(initSelectTeamCode);
    }

    void SelectedLogo(string code)
    {
        Code = code;
        foreach (var slot in slots) if (slot.GetTeamCode() == code) slot.SelectLogo(); else slot.UnSelectLogo();
    }
}
