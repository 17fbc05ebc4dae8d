namespace Game;

/// <summary>One pack of live cards.</summary>
public sealed class ScoutPlayerPackageLive : Component
{
    [Node] Node _goMore = null!;
    [Node] List<Node> _textureBg = [], _goSale = [];
    [Node] Label _lbName = null!, _lbCnt = null!, _lbAp = null!, _lbCash = null!;
    [Node] List<Label> _lbBefore = [];
    [Node] KivSwitch _switchPrice = null!;
    LivePackInfo _livePackInfo = null!;
    ScoutLiveMainLayer _scoutLiveMainLayer = null!;

    public void SetInfo(LivePackInfo pack, ScoutLiveMainLayer layer)
    {
        (_livePackInfo, _scoutLiveMainLayer) = (pack, layer);
        (_lbName.Text, _lbCnt.Text) = (pack.name, $"{pack.amount}");
        _lbAp.Text = _lbCash.Text = KivUtils.ConvertComma(pack.price);
        foreach (var sale in _goSale) sale.Active = pack.before > 0;
        foreach (var before in _lbBefore) before.Text = KivUtils.ConvertComma(pack.before);
        _switchPrice.SetCase(pack.existFreeTicket ? "FREE" : pack.isCash ? "CASH" : "AP");
        _goMore.Active = pack.amount > 1;       // packs behind the first
        foreach (var picture in _textureBg) RewardPicture.Show(picture, pack.imgPath);
    }

    void OnClick()
    {
        var pack = _livePackInfo;
        if (!ScoutShow.HasRoom(pack.amount)) return;
        CardPackBuyConfirmPopup.create(ScoutCardPackUtils.Live, pack.name, pack.amount, pack.existFreeTicket, pack.isCash, Math.Max(pack.before, pack.price), pack.price, () => _scoutLiveMainLayer.Buy(pack));
    }
}
