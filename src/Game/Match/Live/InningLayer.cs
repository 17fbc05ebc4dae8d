namespace Game;

/// <summary>Announces a half inning and the club that bats.</summary>
public sealed class InningLayer : Component
{
    [Node] KivSwitch m_switchInning = null!;
    [Node] Label m_lbTeamName = null!;
    [Node] KivLogoChanger m_logoChangerTeamBadge = null!;
    int m_inning;
    InningType m_inningType;
    string m_teamName = "", m_badgeCode = "";
    KivAnimationSpeed m_pAni = null!;

    protected override void OnAuthor() => m_pAni = Node.Get<KivAnimationSpeed>()!;

    public void SetInfo(string badgeCode, string teamName, InningType inningType, int inning)
    {
        (m_badgeCode, m_teamName, m_inningType, m_inning) = (badgeCode, teamName, inningType, inning);
        KivUtils.SetInningUpAndDown(m_switchInning, m_inning, m_inningType == InningType.UP, true);
        m_lbTeamName.Text = m_teamName;
        m_logoChangerTeamBadge.SetInfo(m_badgeCode);
    }

    public void playAnimation()
    {
        SoundPlayer.Instance.Play(SoundPlayer.SOUND_INNING);
        KivUtils.setKivAnimationMaxSpeed(m_pAni);
        m_pAni.Play(m_inningType == InningType.UP ? "inning_U" : "inning_D");
    }

    [FromClip] public void OnAnimationFinished() => Node.Active = false;
}
