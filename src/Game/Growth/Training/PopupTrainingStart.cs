namespace Game;

/// <summary>Asks before a training begins, with a pass or for AP.</summary>
public sealed class PopupTrainingStart : UIConfirmPopup
{
    public enum PRICE_TYPE { TICKET, AP }

    [Node] Label _lbPrice = null!, m_lbTime = null!, m_lbItem = null!;
    [Node] KivSwitch _switchPriceType = null!;
    [Node] KivLabelChangerParser m_lbChangerParserMessage = null!;
    [Node] Node btnProb = null!, btnNo = null!;
    List<DrawOdds> odds = [];

    public static void create(int trainingTime, int ticketCnt, string price, List<DrawOdds> odds, Callback ok, Callback? cancel, bool bAutoClose)
    {
        var popup = Open<PopupTrainingStart>("Popup_TrainingStart", false);
        popup.SetInfo(ok, cancel, bAutoClose);
        popup.SetInfo(trainingTime, ticketCnt, price, odds);
    }

    void SetInfo(int hours, int ticketCnt, string price, List<DrawOdds> odds)
    {
        this.odds = odds;
        btnProb.Active = odds.Count > 0;
        m_lbTime.Fill(hours);
        m_lbItem.Fill(ticketCnt);
        _lbPrice.Text = price;
        m_lbChangerParserMessage.SetLabel(ticketCnt < 1 ? 1 : 0);
        // Whoever wants to keep his passes is asked for points next.
        var no = btnNo.GetBelow<Label>()!;
        no.Id = ticketCnt < 1 ? "Popup_Cancel" : "Training_PayPoints";
        no.Fill(price);
        _switchPriceType.SetCase((ticketCnt < 1 ? PRICE_TYPE.AP : PRICE_TYPE.TICKET).ToString());
    }

    // Whoever leaves isn't asked for points.
    public override void onCloseClick() => Popup.Instance.Hide();

    void OnClickNo() => base.onCloseClick();

    void ShowProbPopup() => ShowOdds(odds);

    internal static void ShowOdds(List<DrawOdds> odds) => OddsPopup.create("Training_Title", "Odds_Training", "Odds_Points", odds);

    public void ShowSample(JsonNode data) => SetInfo(JsonUtils.GetInt(data, "hours"), JsonUtils.GetInt(data, "ticketCnt"), JsonUtils.GetString(data, "price"), DrawOdds.ListOf(data));
}
