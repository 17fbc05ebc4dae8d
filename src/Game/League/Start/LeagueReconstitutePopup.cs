namespace Game;

/// <summary>Asks before a league is drawn anew, and names the price.</summary>
public sealed class LeagueReconstitutePopup : UIConfirmPopup
{
    [Node] Label m_lbCnt = null!, m_lbPrice = null!;
    [Node] KivSwitch m_switchIsFree = null!;

    public static void create(bool isReconstituteFree, int cnt, int price, Callback selector, Callback? cancelSelector, bool bAutoClose, bool isAccumulate)
    {
        var popup = Open<LeagueReconstitutePopup>("leagueReconstitutePopup", isAccumulate);
        popup.SetInfo(selector, cancelSelector, bAutoClose);
        popup.SetInfo(isReconstituteFree, cnt, price);
    }

    public void ShowSample(JsonNode data) => SetInfo(JsonUtils.GetBool(data, "isFree"), JsonUtils.GetInt(data, "cnt"), JsonUtils.GetInt(data, "price"));

    public void SetInfo(bool isReconstituteFree, int cnt, int price)
    {
        m_lbCnt.Fill(cnt);
        m_lbPrice.Text = KivUtils.ConvertComma(price);
        m_switchIsFree.SetCase(isReconstituteFree ? "true" : "false");
    }
}
