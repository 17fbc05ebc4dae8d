namespace Game;

/// <summary>How the battle ended.</summary>
public sealed class ClanMatchResultPopup : UIPopup
{
    [Node] KivSpriteChanger m_sprChangerResult = null!;
    [Node] TextureWidget m_texStadiumImageMy = null!, m_texStadiumImageOther = null!;
    [Node] Label m_lbMatch = null!, m_lbNameMy = null!, m_lbPointMy = null!, m_lbNameOther = null!, m_lbPointOther = null!, m_lbPerValueAttack = null!, m_lbPerValueDef = null!, m_lbWinCnt = null!, m_lbTeamName = null!;
    [Node] KivLogoChanger m_logoChangerBadge = null!;
    [Node] KivSwitch m_switchVerdict = null!;
    [Node] Node m_rays = null!;

    public static void create(JsonNode data, CvCHeaderInfo battle) => Open<ClanMatchResultPopup>("clanMatchResultPopup", isAccumulate: false).SetInfo(new(data), battle);

    /// <summary>For the sample.</summary>
    public void SetInfo(JsonNode data) => SetInfo(new(data), new(JsonUtils.GetNode(data, "header")));

    void SetInfo(CvCHistoryInfo info, CvCHeaderInfo battle)
    {
        m_lbMatch.Fill(battle.seasonNo, battle.weekNo, battle.matchNo);
        m_sprChangerResult.SetSprite(info.Result);
        m_switchVerdict.SetCase(info.Result);
        m_rays.Active = info.Result == "win";
        m_lbNameMy.Text = info.clanName;
        m_lbNameOther.Text = info.otherClanName;
        m_lbPointMy.Text = info.starCnt.ToString();
        m_lbPointOther.Text = info.otherStarCnt.ToString();
        KivUtils.SetTexture(info.stadiumImgPath, m_texStadiumImageMy);
        KivUtils.SetTexture(info.otherStadiumImgPath, m_texStadiumImageOther);
        var games = info.gameHistory;
        static void ShowShare(Label label, int won, int all) => label.Fill(won, all, all == 0 ? "-" : CvCGameHistoryInfo.Share(won, all) + "%");
        ShowShare(m_lbPerValueAttack, games.atkWinCnt, games.totalAtkCnt);
        ShowShare(m_lbPerValueDef, games.defWinCnt, games.totalDefCnt);
        m_lbWinCnt.Text = games.mostDefCnt == 0 ? "-" : games.mostDefCnt.ToString();
        m_lbTeamName.Text = games.mostDefTeamName;
        m_logoChangerBadge.SetInfo(games.mostDefTeamBadgeCode);
        m_logoChangerBadge.Node.Active = m_lbTeamName.Node.Active = games.mostDefCnt > 0;
    }
}
