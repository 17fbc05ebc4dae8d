using Game.QmxNexo2Plugin;

namespace Game;

// A guest links an account. If both have a club, the player chooses the one to keep.
public sealed partial class NexoManager
{
    const int FramesAtRest = 10;

    int linkCash;                               // what the club receives for its account

    bool isForFriends;

    /// <summary>Who links his account because his friends need one is led there afterwards.</summary>
    public void acquireNexoUid(bool forFriends = false)
    {
        isForFriends = forFriends;
        Indicator.Instance.show();
        Plugin.GuestAcquireUid(Node.Name, nameof(processAcquireNexoUid));
    }

    public void processAcquireNexoUid(string text)
    {
        Indicator.Instance.hide();
        var answer = JsonUtils.Parse(text);
        if (!IsAnswer(answer) || CodeOf(answer) == ErrorCode.DIALOG_CLOSE) return;
        if (HasFailed(answer))
        {
            nexoErrorProcess(answer);
            return;
        }
        (m_nexoUid, m_did) = (JsonUtils.GetText(answer, "uid"), JsonUtils.GetText(answer, "did"));
        requestTransit(0);
    }

    public void requestTransit(int teamNo) => KivNetAPI.TransitAuth(this, Context.getGuestUdid() ?? "", m_did, m_nexoUid, teamNo, processAuthTransit, processAuthTransitError);

    public void processAuthTransit(JsonNode data)
    {
        linkCash = JsonUtils.GetInt(data, "userAuthCash");
        KivUserDefault.Instance.SetStringForKey(CsConfig.NEXO_UID, m_nexoUid);
        bindGuest(Context.getGuestUdid() ?? "", m_nexoUid);
    }

    public bool processAuthTransitError(string errorCode, JsonNode? errorParams)
    {
        if (errorCode != "NEXO_TRANSITION") return false;
        Team one = new(JsonUtils.GetNode(errorParams, "team1")), two = new(JsonUtils.GetNode(errorParams, "team2"));
        NexoTeamChoicePopup.create(one.teamName ?? "", one.badgeCode ?? "", one.overall, two.teamName ?? "", two.badgeCode ?? "", two.overall, false);
        return true;
    }

    public void onChoiceBtnClick(int teamNo, string teamName)
    {
        choiceTeamNo = teamNo;
        NexoTeamChoiceConfirmPopup.create("nexoTeamChoiceConfirmPopup", teamName, onChoiceConfirmClick, null, false, true);      // above the choice
    }

    public void onChoiceConfirmClick()
    {
        requestTransit(choiceTeamNo);
        Popup.Instance.Hide();
    }

    public void bindGuest(string guestUid, string nexoUid)
    {
        Indicator.Instance.show();
        Plugin.GuestBind(guestUid, nexoUid, Node.Name, nameof(processGuestBind));
    }

    public void processGuestBind(string text)
    {
        Indicator.Instance.hide();
        var answer = JsonUtils.Parse(text);
        if (HasFailed(answer)) nexoErrorProcess(answer);
        else if (IsAnswer(answer))
        {
            KivUserDefault.Instance.Clear(CsConfig.GUEST_UID);
            KivUserDefault.Instance.Clear(CsConfig.NEXO_UID);
            Popup.Instance.HideAll();           // the settings would still speak of a guest
            ToastPopupManager.Instance.create(linkCash == 0 ? Texts.Of("Set_Linked") : Texts.Of("Set_LinkedCash", linkCash));
            processNexoAuth(text);
        }
    }

    // What waits for every visit comes first.
    async Task EnterLobby()
    {
        bool leadsToFriends = isForFriends && Context.getAuthType() != AuthType.AUTH_TYPE_GUEST;
        isForFriends = false;
        await UILobby.Instance.StartLobby();
        if (!leadsToFriends) return;
        int free = 0;
        await Until(() => KivUtils.GetCurrLayerType() != LAYER_TYPE.MAIN || (free = Popup.Instance.IsPopupActivating() || Indicator.Instance.isVisible() ? 0 : free + 1) > FramesAtRest);
        if (KivUtils.GetCurrLayerType() == LAYER_TYPE.MAIN) LinkController.Instance.SetInfo(LinkController.LINK_FRIENDS, LinkController.CALL_BACK_TYPE.NONE);
    }
}
