namespace Game;

/// <summary>How the club plays in the tournament.</summary>
public sealed class FeedTmStrategyPopup : UIPopup
{
    const string PopupName = "feed_tm_strategyPopup", HelpKey = "CL_HelpOperationTap_001";

    [Node] TeamStrategyBoard m_strategyBoard = null!;
    [Node] KivButton m_btnReset = null!;

    public static void create(TeamRoster roster, bool isAccumulate) => Open<FeedTmStrategyPopup>(PopupName, isAccumulate).SetInfo(roster);

    public void ShowSample(JsonNode data) => SetInfo(GameContext.Instance.GetRoster());

    void SetInfo(TeamRoster roster)
    {
        m_strategyBoard.Changed = () => m_btnReset.SetEnable(!m_strategyBoard.IsUsual);
        m_strategyBoard.Load(roster);
    }

    void OnClickReset() => m_strategyBoard.Reset();

    void OnClickHelp() => HelpPopup.create(HelpKey, true);

    void OnClickApply()
    {
        if (!m_strategyBoard.IsModified())
        {
            Hide();
            return;
        }
        KivNetAPI.ChangeTournamentStrategy(null, ProcessChange, null, m_strategyBoard.GetTournamentStrategy());
    }

    static void ProcessChange(JsonNode data)
    {
        Popup.Instance.HideSelect(PopupName);
        if (UILobby.Instance.currentLayer is NewsLayer news) news.Refresh(data);            // they ask for it no longer
        KivUtils.CreateCommonOkPopup(LOCALIZINGID.Pop_Player_Tactic_001);
    }

    void OnClickCancel() => onCancelClick();
}
