namespace Game;

/// <summary>For a club without a clan: found one, or look for one to join.</summary>
public sealed class ClanInitialLayer : CommonLayer
{
    [Node] KivSwitch m_switchState = null!;
    ClanNewLobbyInfo m_clanLobbyInfo = new(null);

    public override void SetInfo(JsonNode data)
    {
        m_clanLobbyInfo = new(data);
        m_switchState.SetCase(m_clanLobbyInfo is { joined: false, isFirstJoinRewardAvailable: true } ? "present" : "normal");
    }

    void OnClickCreate()
    {
        if (!CheckRestricted()) KivNetAPI.GetClanCreateInfo(this, UILobby.Instance.processClanCreateInfo);
    }

    void OnClickJoin()
    {
        if (!CheckRestricted()) KivNetAPI.GetRecommendClans(this, UILobby.Instance.processClanJoin);
    }

    // Whoever left a clan waits before the next one.
    bool CheckRestricted()
    {
        if (m_clanLobbyInfo.restrictionResetDate - GameData.Instance.ServerTime < 1) return false;
        RejoinImpossiblePopup.create(m_clanLobbyInfo.restrictedHours, m_clanLobbyInfo.restrictionResetDate, false);
        return true;
    }
}
