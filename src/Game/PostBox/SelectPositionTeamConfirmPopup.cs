namespace Game;

/// <summary>Asks for positions and a club.</summary>
public sealed class SelectPositionTeamConfirmPopup : UIConfirmPopup
{
    public delegate void TeamCallBack(string type, string teamCode);

    TeamCallBack _callback = null!;

    public static void Create(TeamCallBack callback, string initSelectTeamCode, ItemPositionType type, Callback? selector, Callback? cancelSelector, bool bAutoClose, bool isAccumulate)
    {
        var popup = Open<SelectPositionTeamConfirmPopup>("selectPositionTeamConfirmPopup", isAccumulate);
        popup.SetInfo(selector, cancelSelector, bAutoClose);
        popup._callback = callback;
        popup.Node.Get<PositionChoice>()!.SetInfo(type);
        popup.Node.Get<TeamChoice>()!.SetInfo(initSelectTeamCode);
    }

    public void ShowSample(JsonNode data)
    {
        Node.Get<PositionChoice>()!.SetInfo(ItemPositionType.SELECT_POSITION_FIELDER);
        Node.Get<TeamChoice>()!.SetInfo(JsonUtils.GetString(data, "teamCode"));
    }

    void OnClickOK()
    {
        _callback(Node.Get<PositionChoice>()!.Key, Node.Get<TeamChoice>()!.Code);
        Hide();
    }
}
