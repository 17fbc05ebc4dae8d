namespace Game;

/// <summary>Logs developers in as clubs that the server has.</summary>
public sealed class EditorLoginLayer : UIPopup
{
    const string ByName = "0";

    [Node] KivRadio _radioOption = null!;
    [Node] Label _lbServer = null!;
    [Node] EditorLoginSlot _goSlot = null!;
    [Node] ScrollView _scrollView = null!;
    readonly List<EditorLoginSlot> _slots = [];
    EditorLoginData _editorLoginData = null!;

    public static void create() => Open<EditorLoginLayer>("EditorLoginLayer", true).SetInfo();

    void SetInfo()
    {
        _editorLoginData = EditorLoginData.Load();
        _radioOption.SetToggle(ByName);
        OnPressOptionTeamInfo();
    }

    string Asked => _radioOption.PressedButtonKey == ByName ? "Club's name" : "Club's number";

    void OnPressOptionTeamInfo()
    {
        _lbServer.Text = $"{Asked} at {new Uri(KivNet.API_SERVER).Authority}";
        MakeSlotList();                         // which asks for the same
    }

    void MakeSlotList() => Rows.Fill(_slots, _goSlot, _editorLoginData._lists, (slot, entry) => slot.SetInfo(entry, Asked, this));

    void OnClickAddTeam()
    {
        _editorLoginData.AddLoginData();
        MakeSlotList();
        ScrollTo(_slots.Count);
    }

    void ScrollTo(int idx) => NextFrame(() => _scrollView.SetDragAmount(0, Math.Min(1, (float)idx / Math.Max(1, _slots.Count - 1)), false));

    void OnClickDeleteAllTeam() => CommonYesNoPopup.create("Delete all clubs of this list?", () =>
    {
        _editorLoginData._lists.Clear();
        _editorLoginData.AddLoginData();
        Keep();
    }, null, true, true);

    internal void OnDelete(EditorLoginData.LoginData entry) => CommonYesNoPopup.create($"Delete \"{(entry.teamName == "" ? Asked : entry.teamName)}\" from this list?", () =>
    {
        int idx = _editorLoginData._lists.IndexOf(entry);
        _editorLoginData._lists.Remove(entry);
        Keep();
        ScrollTo(idx);
    }, null, true, true);

    internal void OnJoin(EditorLoginData.LoginData entry)
    {
        _editorLoginData.Save();
        Popup.Instance.HideAll();
        if (_radioOption.PressedButtonKey == ByName) NexoManager.Instance.authTeamNameTest(entry.teamName);
        else NexoManager.Instance.authTest(entry.teamName);
    }

    void Keep()
    {
        _editorLoginData.Save();
        MakeSlotList();
    }
}
