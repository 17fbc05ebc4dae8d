namespace Game;

/// <summary>Asks before an instructor is paid in cash.</summary>
public sealed class PlayerUpgradeConfirmPaid : UIConfirmPopup
{
    [Node] Label _lbBeforeSalePrice = null!, _lbAfterSalePrice = null!, m_lbCash = null!, m_lbAsk = null!;
    [Node] KivSwitch m_switchType = null!;
    Action? odds;

    public static void create(int cash, int chance, Callback onOk, Callback onCancel, Action onOdds, bool isAccumulate)
    {
        var popup = Open<PlayerUpgradeConfirmPaid>("playerUpgradeConfirmPaid", isAccumulate);
        popup.SetInfo(onOk, onCancel, true);
        popup.SetInfo(cash, chance);
        popup.odds = onOdds;
    }

    public void ShowSample(JsonNode data) => SetInfo(JsonUtils.GetInt(data, "cash"), JsonUtils.GetInt(data, "chance"));

    void SetInfo(int cash, int chance)
    {
        m_lbAsk.Fill(chance);
        var sale = UpgradeByInstructorPopup.Sale;
        m_switchType.SetCase(sale is null ? "CASH" : "CashSale");
        m_lbCash.Text = _lbBeforeSalePrice.Text = KivUtils.ConvertComma(cash);
        _lbAfterSalePrice.Text = KivUtils.ConvertComma(KivUtils.CalcRatioApplied(cash, sale?.ratio ?? 0));
        if (sale is not null) CloseAtMidnight();
    }

    void showSkillProbClick() => odds?.Invoke();
}
