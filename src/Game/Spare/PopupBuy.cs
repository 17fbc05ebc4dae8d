/*
 * Shows a purchase question with its price and reports the answer. SetInfo fills the labels; both
 * the yes and the no then come through Confirm, so a listener must look at the EType. The
 * SkillProb button has an event of its own and ends nothing here.
 */
namespace Game;

/// <summary>Asks before something is bought, and names its price.</summary>
public sealed class PopupBuy : UIPopup
{
    public enum EType { CONFIRM, CANCEL, SKILLPROB }

    [Node] Label m_lbMessage = null!, m_lbCash = null!, m_lbAP = null!;
    [Node] KivSwitch m_switchMoneyType = null!;
    [Node] Node m_goSkillProb = null!;
    /// <summary>It lies in another popup and ends with its answer.</summary>
    public bool bSubPopup;

    public event Action<EType>? Confirm, SkillProb;

    public void SetInfo(string msg, bool isCash, int price, bool bShowSkillProb)
    {
        m_goSkillProb.Active = bShowSkillProb;
        m_lbMessage.Text = msg;
        // Each fill clears this, so whoever nests the popup sets it after SetInfo.
        bSubPopup = false;
        m_switchMoneyType.SetCase(isCash ? "CASH" : "AP");
        (isCash ? m_lbCash : m_lbAP).Text = KivUtils.ConvertComma(price);
    }

    public void OnClickConfirm() => Answer(EType.CONFIRM);
    public void OnClickCancel() => Answer(EType.CANCEL);
    public void OnClickSkillProb() => SkillProb?.Invoke(EType.SKILLPROB);

    void Answer(EType answer)
    {
        // Only a nested popup destroys its own node here.
        if (bSubPopup) Node.Destroy();
        Confirm?.Invoke(answer);
    }

    public override void onBackBtnClick() => OnClickCancel();

    public void ShowSample(JsonNode data) => SetInfo(JsonUtils.GetString(data, "msg"), JsonUtils.GetBool(data, "isCash"), JsonUtils.GetInt(data, "price"), JsonUtils.GetBool(data, "showSkillProb"));
}
