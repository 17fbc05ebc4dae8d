namespace Game;

/// <summary>One club to log in as; both texts are edited in place.</summary>
public sealed class EditorLoginSlot : Component
{
    [Node] Label _lbTeamName = null!, _lbTeamInfo = null!;
    EditorLoginData.LoginData entry = null!;
    EditorLoginLayer list = null!;

    public void SetInfo(EditorLoginData.LoginData entry, EditorLoginLayer list)
    {
        (this.entry, this.list) = (entry, list);
        (_lbTeamName.Text, _lbTeamInfo.Text) = (entry.teamName, entry.teamInfo);
    }

    void OnChange() => (entry.teamName, entry.teamInfo) = (_lbTeamName.Text, _lbTeamInfo.Text);
    void OnClickJoin() => list.OnJoin(entry);
    void OnClickDelete() => list.OnDelete(entry);
}
