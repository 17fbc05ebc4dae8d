namespace Game;

/// <summary>Tells of a gift that the club's skill mileage has brought.</summary>
public sealed class MileageRewardPopup : UIPopup
{
    [Node] Label mileagePointFormatter = null!, _msgLabel = null!;
    [Node] KivSwitch m_switchGift = null!;
    Action? callbackOK;

    public static void create(int mileage, string msg, Action? callbackOK, bool isAccumulate) =>
        Open<MileageRewardPopup>("MileageRewardPopup", isAccumulate).setInfo(mileage, msg, callbackOK);

    public void setInfo(int mileage, string msg, Action? callbackOK)
    {
        mileagePointFormatter.Fill(mileage);
        m_switchGift.SetCase(mileage < GameConstant.skillChangeRewardMileages.Max() ? "small" : "large");       // as on the mileage's bar
        (_msgLabel.Text, this.callbackOK) = (msg, callbackOK);
    }

    public void onClickedOK()
    {
        callbackOK?.Invoke();
        Hide();
    }

    public override void onCloseClick() => onClickedOK();
    public override void onBackBtnClick() => onClickedOK();

    public void ShowSample(JsonNode data) => setInfo(JsonUtils.GetInt(data, "mileage"), JsonUtils.GetString(data, "msg"), null);
}
