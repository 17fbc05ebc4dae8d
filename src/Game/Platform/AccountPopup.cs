namespace Game;

/// <summary>The account platform's own page: who plays on this machine.</summary>
public sealed class AccountPopup : ModulePopup
{
    [Node] Label m_lbName = null!, m_lbSecond = null!;
    [Node] KivSwitch m_switchKind = null!;

    public static void Create(string name, bool isGuest, Action closed) => Open<AccountPopup>(nameof(AccountPopup), _ => closed()).Show(name, isGuest);

    public void ShowSample(JsonNode data) => Show(JsonUtils.GetString(data, "name"), JsonUtils.GetBool(data, "guest"));

    void Show(string name, bool isGuest)
    {
        bool isNobody = LayerTypeUtils.IsTitleScene(KivUtils.GetCurrLayerType());           // before a login
        m_lbName.Text = isNobody ? Texts.Of("Account_Nobody") : name;
        m_lbSecond.Fill(Texts.Of(NexoManager.HasGuestClub ? "Login_Account" : "Login_Guest"));         // the button that will lead there
        bool isFounding = GameData.Instance.CurrentFoundData is not null;
        m_switchKind.SetCase(isNobody ? "nobody" : !isGuest ? isFounding ? "new" : "account" : NexoManager.HasAccountClub ? "second" : isFounding ? "founding" : Popup.Instance.Contains("PopupSetting_2") ? "settings" : "guest");
    }
}
