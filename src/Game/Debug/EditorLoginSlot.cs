namespace Game;

/// <summary>One club to log in as; both texts are edited in place.</summary>
public sealed class EditorLoginSlot : Component
{
    [Node] Label _lbTeamName = null!, _lbTeamInfo = null!;
    [Node] InputField inputTeam = null!;
    EditorLoginData.LoginData entry = null!;
    EditorLoginLayer list = null!;

    /// <summary>While the entry is empty it says what is asked for.</summary>
    public void SetInfo(EditorLoginData.LoginData entry, string asked, EditorLoginLayer list)
    {
        inputTeam.Placeholder = asked;
        (this.entry, this.list) = (entry, list);
        (_lbTeamName.Text, _lbTeamInfo.Text) = (entry.teamName, entry.teamInfo);
    }

    void OnChange() => (entry.teamName, entry.teamInfo) = (_lbTeamName.Text, _lbTeamInfo.Text);
    void OnClickJoin() => list.OnJoin(entry);
    void OnClickDelete() => list.OnDelete(entry);
}
