namespace Game;

/// <summary>How the club plays in the tournament.</summary>
public sealed class FeedTmStrategyPopup : UIPopup
{
    const string HelpKey = "CL_HelpOperationTap_001";

    [Node] TeamStrategyBoard m_strategyBoard = null!;

    public static void create(TeamRoster roster, bool isAccumulate) => Open<FeedTmStrategyPopup>("feed_tm_strategyPopup", isAccumulate).m_strategyBoard.Load(roster);

    public void ShowSample(JsonNode data) => m_strategyBoard.Load(GameContext.Instance.GetRoster());

    void OnClickReset() => m_strategyBoard.Reset();

    void OnClickHelp() => HelpPopup.create(HelpKey, true);

    void OnClickApply()
    {
        if (m_strategyBoard.IsModified()) KivNetAPI.ChangeTournamentStrategy(this, ProcessChange, null, m_strategyBoard.GetTournamentStrategy());
        else Hide();
    }

    void ProcessChange(JsonNode data)
    {
        Hide();
        KivUtils.CreateCommonOkPopup(LOCALIZINGID.Pop_Player_Tactic_001);
    }

    void OnClickCancel() => onCancelClick();
}
