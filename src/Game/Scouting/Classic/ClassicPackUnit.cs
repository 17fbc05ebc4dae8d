namespace Game;

/// <summary>So many cards of a classic pack, at their price.</summary>
public sealed class ClassicPackUnit : Component
{
    [Node] Label m_lbCount = null!;
    [Node] List<Label> m_lbPrice = [];
    [Node] KivSwitch m_switchPrice = null!;
    Action? ask;

    public void SetInfo(JsonNode? unit, string packCode, string packName, Action<int>? buy)
    {
        int count = JsonUtils.GetInt(unit, "playerCount"), price = JsonUtils.GetInt(unit, "price");
        bool isFree = JsonUtils.GetBool(unit, "freeAvailable"), isFull = JsonUtils.GetBool(unit, "mileageFull"), isCash = JsonUtils.GetString(unit, "paymentType") == "CASH";
        m_lbCount.Text = $"× {count}";
        foreach (var label in m_lbPrice) label.Text = KivUtils.ConvertComma(price);
        m_switchPrice.SetCase(isFree ? "FREE" : isCash ? "CASH" : "AP");
        void Ask() => CardPackBuyConfirmPopup.create(ScoutCardPackUtils.Classic + packCode, packName, count, isFree, isCash, price, price, () => buy?.Invoke(count));
        ask = () =>
        {
            if (!ScoutShow.HasRoom(count)) return;
            if (isFull && !isFree) KivUtils.CreateCommonYesNoPopup(LOCALIZINGID.CL_scoutMileageWarnPopup_001, Ask, null, true, true, "Popup_Buy"); else Ask();
        };
    }

    void OnClickBuy() => ask?.Invoke();
}
