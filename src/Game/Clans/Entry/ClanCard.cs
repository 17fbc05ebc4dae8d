namespace Game;

/// <summary>What a clan shows to those who look for one.</summary>
public abstract class ClanCard : Component
{
    [Node] TextureWidget m_texStadium = null!;
    [Node] Label m_lbName = null!, m_lbIntro = null!, m_lbCurrent = null!, m_lbMax = null!;

    protected Clan Clan { get; private set; } = new(null);

    protected void Show(Clan clan)
    {
        Clan = clan;
        KivUtils.SetTexture(clan.stadiumImgPath, m_texStadium);
        m_lbName.Text = clan.clanName;
        m_lbIntro.HasMarks = false;
        m_lbIntro.Text = clan.GetGreeting();
        m_lbCurrent.Text = clan.teamCnt.ToString();
        m_lbMax.Text = clan.maxTeamCnt.ToString();
    }

    protected virtual void OnClickOtherClan() => UILobby.Instance.VisitClan(Clan.clanId);
}
