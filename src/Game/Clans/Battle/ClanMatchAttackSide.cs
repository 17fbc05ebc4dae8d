namespace Game;

/// <summary>Whose pitchers stand beside it; the ballpark leads to the line-up.</summary>
public abstract class ClanMatchAttackSide : Component
{
    const float Faded = .3f;

    [Node] TextureWidget m_texStadiumImage = null!;
    [Node] KivLogoChanger m_logoChangerTeamBadge = null!;
    [Node] Label m_lbTeamName = null!, m_lbTeamOverall = null!;
    [Node] KivSpriteChanger m_sprChangerTeamGrade = null!;

    protected void ShowTeam(CvCMatchAttackTeamInfo team)
    {
        KivUtils.SetTexture(team.stadiumImgPath, m_texStadiumImage);
        m_logoChangerTeamBadge.SetInfo(team.badgeCode);
        m_lbTeamName.Text = team.teamName;
        m_lbTeamOverall.Text = KivUtils.ConvertComma(team.overall);
        m_sprChangerTeamGrade.SetSprite(GameConstant.GetOverallGrade(team.overall));
    }

    /// <summary>A pitcher's card where the template has its place; whoever is out fades.</summary>
    public static void ShowCard(KivRefPrefab place, CvCMatchAttackSpInfo info)
    {
        var card = place.m_goCreated;
        if (card == null) return;
        card.Get<PlayerCardLarge>()!.SetInfo(new(info.player, PlayerCardLarge.LARGE_PLAYER_CARD_MODE_ALL));
        card.Get<Flat>()!.Alpha = info.IsOut ? Faded : 1;
    }
}
