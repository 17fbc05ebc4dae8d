namespace Game;

/// <summary>The instructor whistles, the player works, and either grows or not.</summary>
public sealed class UpgradeByInstructorResultPopup : UIPopup
{
    [Node] UpgradeByInstructor_Progress m_progressPopup = null!;
    [Node] UpgradeByInstructor_Success m_successPopup = null!;
    [Node] UpgradeByInstructor_Failed m_failedPopup = null!;
    Action? allFinished;

    public static void create(bool isSuccess, TeamPlayer oldPlayer, TeamPlayer newPlayer, Action onAllFinished, bool isAccumulate)
    {
        var popup = Open<UpgradeByInstructorResultPopup>("upgradeByInstructorResultPopup", isAccumulate);
        popup.allFinished = onAllFinished;
        popup.SetInfo(isSuccess, oldPlayer, newPlayer);
    }

    public void ShowSample(JsonNode data)
    {
        var player = GameContext.Instance.GetRoster().players.First(p => JsonUtils.GetBool(data, "isUltimate") ? p.playerType == PlayerType.ULTIMATE : p.upgradeCnt > 0).Clone();
        player.upgradeCnt = 3;
        SetInfo(JsonUtils.GetBool(data, "success"), player, player);
        if (JsonUtils.GetBool(data, "isOver")) m_progressPopup.OnAnimationFinished();
    }

    void SetInfo(bool isSuccess, TeamPlayer oldPlayer, TeamPlayer newPlayer)
    {
        IsSkipMode = true;
        m_successPopup.Node.Active = m_failedPopup.Node.Active = false;
        m_progressPopup.SetInfo(oldPlayer, () =>
        {
            NextFrame(() => m_progressPopup.Node.Active = false);           // the next card needs a frame to appear
            if (isSuccess) m_successPopup.SetInfo(newPlayer, End);
            else m_failedPopup.SetInfo(newPlayer, End);
        });
    }

    void End()
    {
        Popup.Instance.HideAll();
        allFinished?.Invoke();
    }

    public override void onBackBtnClick()
    {
        if (m_successPopup.IsAvailableConfirm()) m_successPopup.OnClickOk();
    }
}
