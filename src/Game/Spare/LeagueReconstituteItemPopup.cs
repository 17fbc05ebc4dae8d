namespace Game;

/// <summary>Asks before an item is used to draw a league anew. Its actions close it.</summary>
public sealed class LeagueReconstituteItemPopup : UIConfirmPopup
{
    [Node] Label m_lbCnt = null!;

    public static void create(int cnt, Callback selector, Callback cancelSelector, bool bAutoClose, bool isAccumulate) =>
        Open<LeagueReconstituteItemPopup>("leagueReconstituteItemPopup", isAccumulate).SetInfo(cnt, selector, cancelSelector);

    public void ShowSample(JsonNode data) => SetInfo(JsonUtils.GetInt(data, "cnt"), null, null);

    public void SetInfo(int cnt, Callback? ok, Callback? cancel)
    {
        (m_okSelector, m_cancelSelector) = (ok, cancel);
        m_lbCnt.Fill(cnt);
    }

    void OnClickConfirm() => m_okSelector?.Invoke();
    void OnClickCancel() => m_cancelSelector?.Invoke();
}
