namespace Game;

/// <summary>One scene of an upgrade, with the player's card on stage.</summary>
public abstract class UpgradeByInstructorStage : Component
{
    PlayerCardBig m_playerCard = null!;
    Action finished = null!;

    protected abstract KivRefPrefab Holder { get; }

    protected virtual Node? Stamp => null;

    protected override void OnCreate() => Holder.OnCreate += card =>
    {
        m_playerCard = card.Get<PlayerCardBig>()!;
        if (Stamp != null) m_playerCard.StampFront(Stamp);
    };

    protected void Begin(TeamPlayer player, string sound, bool isTouchable, Action finished)
    {
        this.finished = finished;
        Node.Active = true;
        SoundPlayer.Instance.Play(sound);
        m_playerCard.SetInfo(new(player, PlayerCardBig.BIG_PLAYER_CARD_MODE_NATIVE, isTouchable));
    }

    protected void End() => finished();
}

public sealed class UpgradeByInstructor_Progress : UpgradeByInstructorStage
{
    [Node] KivRefPrefab refCard = null!;

    protected override KivRefPrefab Holder => refCard;

    public void SetInfo(TeamPlayer oldPlayer, Action finished) => Begin(oldPlayer, SoundPlayer.SOUND_UPGRADING, false, finished);
    [FromClip] internal void OnAnimationFinished() => End();
}

public sealed class UpgradeByInstructor_Failed : UpgradeByInstructorStage
{
    [Node] KivRefPrefab refCard01 = null!;

    protected override KivRefPrefab Holder => refCard01;

    public void SetInfo(TeamPlayer player, Action finished) => Begin(player, SoundPlayer.SOUND_UPGRADE_FAILED, false, finished);
    [FromClip] void OnAnimationFinished() => End();
}

public sealed class UpgradeByInstructor_Success : UpgradeByInstructorStage
{
    [Node] KivRefPrefab refCard03 = null!;
    [Node] Label lbPlusStat = null!;
    [Node] KivSpriteChanger listspriteChangerUpgradeNum = null!;
    [Node] Node goUltimate = null!, btnOk = null!;

    protected override KivRefPrefab Holder => refCard03;
    protected override Node Stamp => listspriteChangerUpgradeNum.Node;

    public void SetInfo(TeamPlayer newPlayer, Action finished)
    {
        goUltimate.Active = newPlayer.playerType is PlayerType.ULTIMATE or PlayerType.ULTIMATE_FA;
        Begin(newPlayer, PlayerGetPopup_Result_Merged.BlowOf(newPlayer.upgradeCnt), true, finished);
        lbPlusStat.Text = $"+{GameConstant.GetUpgradeStat(newPlayer.playerType)}";
        listspriteChangerUpgradeNum.SetSprite($"{newPlayer.upgradeCnt}");
    }

    /// <summary>Once all has been shown.</summary>
    public bool IsAvailableConfirm() => Node.Active && btnOk.Active;

    internal void OnClickOk() => End();
}
