namespace Game;

/// <summary>Asks before a skill is changed for AP or cash.</summary>
public sealed class SkillChangeConfirmPaid : UIConfirmPopup
{
    [Node] KivSwitch _switchPlayerType = null!, _switchPriceType = null!;
    [Node] Label _lbLimitLvFranchise = null!, _lbBeforeSaleCashPrice = null!, _lbAfterSaleCashPrice = null!, _lbBeforeSaleAPPrice = null!, _lbAfterSaleAPPrice = null!, m_lb_cash = null!, m_lb_ap = null!;
    [Node] Node m_goProbability = null!;
    List<DrawOdds> odds = [];

    public static void create(string name, PlayerSkillController target, SkillPrice price, Callback selector, Callback? cancelSelector, bool bAutoClose, bool isAccumulate)
    {
        var popup = Open<SkillChangeConfirmPaid>(name, isAccumulate);
        popup.SetInfo(selector, cancelSelector, bAutoClose);
        popup.SetPrice(price, target.Sale);
        ShowTeamLimit(target, popup._switchPlayerType, popup._lbLimitLvFranchise);
    }

    public void ShowSample(JsonNode data)
    {
        SetPrice(new(data), null);
        _switchPlayerType.SetCase(null);
    }

    /// <summary>How far the skill of a franchise player's club can go.</summary>
    internal static void ShowTeamLimit(PlayerSkillController target, KivSwitch kind, Label limit)
    {
        kind.SetCase(target.IsSelectTeamSkill() ? "franchise" : null);
        if (target.IsSelectTeamSkill()) limit.Node.Get<KivLabelParser>()!.SetString($"{SkillChangeUtils.GetTeamSkillLimit(target.GetTeamPlayer())}");
    }

    void SetPrice(SkillPrice price, SaleEvent? sale)
    {
        odds = price.odds;
        m_goProbability.Active = odds.Count > 0;
        _switchPriceType.SetCase((price.cash == 0, sale is null) switch { (true, true) => "AP", (true, false) => "APSale", (false, true) => "CASH", _ => "CashSale" });
        m_lb_ap.Text = _lbBeforeSaleAPPrice.Text = KivUtils.ConvertComma(price.ap);
        m_lb_cash.Text = _lbBeforeSaleCashPrice.Text = KivUtils.ConvertComma(price.cash);
        _lbAfterSaleAPPrice.Text = KivUtils.ConvertComma(KivUtils.CalcRatioApplied(price.ap, sale?.ratio ?? 0));
        _lbAfterSaleCashPrice.Text = KivUtils.ConvertComma(KivUtils.CalcRatioApplied(price.cash, sale?.ratio ?? 0));
        if (sale is not null) CloseAtMidnight();
    }

    void showSkillProbClick() => OddsPopup.create("Skill_Change", "Odds_Skill", "Odds_Level", odds);
}
