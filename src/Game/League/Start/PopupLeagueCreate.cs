namespace Game;

/// <summary>Waits while the server makes a league, or prepares a live event, and then asks for it.</summary>
public sealed class PopupLeagueCreate : UIPopup
{
    const string PopupName = "Popup_leagueCreate";

    [Node] KivLabelChangerParser labelChangerParser = null!;
    float m_checkDelay;
    LiveEventCurrent? liveEventCurrent;

    /// <summary>The delay is in seconds.</summary>
    public static void create(int checkDelay, bool isAccumulate) => Open<PopupLeagueCreate>(PopupName, isAccumulate).SetInfo(checkDelay);

    public static void create(LiveEventCurrent liveEvent)
    {
        var popup = Open<PopupLeagueCreate>(PopupName, false);
        popup.liveEventCurrent = liveEvent;
        popup.SetInfo(liveEvent.checkDelay);
    }

    public void SetInfo(int checkDelay)
    {
        labelChangerParser.SetLabel(liveEventCurrent is null ? 0 : 1);
        m_checkDelay = checkDelay;
        Apply().Forget(this);
    }

    async Task Apply()
    {
        await Seconds(m_checkDelay);
        if (liveEventCurrent is null)
        {
            KivNetAPI.Repeat(UILobby.Instance, Ask);
            return;
        }
        var events = LiveEventManager.Instance;
        events.clicked = true;
        events.RequestSpecialChallengeCurrent(liveEventCurrent.ChallengeId);
    }

    // Who tells of a lost answer has closed the popup.
    void Ask()
    {
        if (this == null) create(0, false); else KivNetAPI.GetCurrentLeague(this, process, processError);
    }

    void process(JsonNode data)
    {
        Hide();
        UILobby.Instance.LeagueControllerProcessLeague(data);
    }

    bool processError(string errorCode, JsonNode? errorParams)
    {
        Hide();
        return UILobby.Instance.leagueControllerProcessError(errorCode, errorParams);
    }
}
