using Game.QmxNexo2Plugin;

namespace Game;

// The buttons that lead to the account, to pages and to the languages.
public sealed partial class PopupSetting
{
    bool IsFree()
    {
        if (m_clickGuard > 0) return false;
        m_clickGuard = ClickGuard;
        return true;
    }

    void onClickLogin()
    {
        if (!IsFree() || Context.getAuthType() != AuthType.AUTH_TYPE_GUEST) return;
        Keep();
        NexoManager.Instance.acquireNexoUid();
    }

    void OnClickLogout()
    {
        if (!IsFree()) return;
        Keep();
        NexoManager.Instance.logout();
    }

    void OnClickTerms()
    {
        if (IsFree()) ActiveUser.Instance.showReturnPolicyTermsUI(KivUtils.GetProbUrl(PROB_URL_TYPE.POLICY));
    }

    void OnClickZund() => NexoManager.Instance.showDialog("user", Node.Name, nameof(processClosedDialog));

    void OnClickQnA()
    {
        if (Context.ZundEmergencyEnable) return;
        Indicator.Instance.show();
        NexoManager.Instance.onNexoInQuiryBtnClick();
    }

    void processClosedDialog(string text)
    {
        if (JsonUtils.GetInt(JsonUtils.Parse(text), "error_code") != ErrorCode.DIALOG_CLOSE) return;
        Indicator.Instance.show();
        NexoManager.Instance.requestUserMe(Node.Name, nameof(processUserMe));
    }

    void processUserMe(string text)
    {
        Node.GetOrAdd<FacebookManager>().setFacebookId(text);
        if (JsonUtils.GetText(JsonUtils.Parse(text), "country") is { Length: > 0 } country) Context.country = country;
        Indicator.Instance.hide();
    }

    void OnClickHelp() => HelpPopup.create("", true);

    static string CommunityUrl => GameConstant._communityUrlDic.GetValueOrDefault(LanguageManager.Instance.getCurrentLangType(), "");

    void OnClickSns() => KivUtils.openURL(CommunityUrl);

    async Task OnClickCustomBoard()
    {
        if (m_bCustomBoardOpened) return;
        m_bCustomBoardOpened = true;
        Indicator.Instance.show();
        try
        {
            QuillonManager.Instance.showCustomBoard();
            await RealSeconds(BoardPause);
        }
        finally
        {
            m_bCustomBoardOpened = false;
            Indicator.Instance.hide();
        }
    }

    void onClickChangeLanguage() => PopupChangeLanguage.create(true);

    void OnClickVersionLabel()
    {
        if (++m_versionTouchCount >= MAX_VERSION_TOUCH_COUNT) m_lbBuild.Node.Active = true;
    }
}
