namespace Game;

/// <summary>A ballpark, its champion and its clans.</summary>
public abstract class StadiumRankingLayer : CommonLayer
{
    [Node] TextureWidget m_texStadium = null!;
    [Node] Label m_lbStadiumName = null!, m_lbChampClanName = null!;
    [Node] KivLabelParser m_labelParserChampCnt = null!, m_labelParserSeasonInfo = null!;
    [Node] ScrollView m_scrollView = null!;
    [Node] Node m_grid = null!, m_goSlot = null!, m_goFxChamp = null!;
    [Node] ClanStadiumLeaderboardSlot m_myClanSlot = null!;
    readonly List<ClanStadiumLeaderboardSlot> slots = [];
    CvCLeaderboardInfo m_info = new(null);

    protected abstract string[] SeasonOf(CvCLeaderboardInfo info);
    protected abstract void Ask(int stadiumId);

    public override void SetInfo(JsonNode data)
    {
        m_info = new(data);
        bool hasChampion = m_info.champCnt != 0;
        KivUtils.SetTexture(m_info.stadiumImgPath, m_texStadium);
        m_lbStadiumName.Text = m_info.stadiumName;
        m_lbChampClanName.Text = hasChampion ? m_info.topChampClanName : "-";
        m_labelParserChampCnt.SetString(hasChampion ? $"{m_info.champCnt}" : "-");
        m_goFxChamp.Active = hasChampion;
        m_labelParserSeasonInfo.SetString(SeasonOf(m_info));
        int own = m_info.myRank?.clanId ?? 0;
        Rows.Fill(slots, m_goSlot, m_grid, m_info.ranks, (slot, rank) => slot.SetInfo(rank, own));
        m_myClanSlot.SetInfo(m_info.isMyStadium ? m_info.myRank : null, own);
        m_scrollView.ResetPosition();
        KeepPlace(m_scrollView);
        AskAfter(KivUtils.Tomorrow, () => Ask(Shown));          // the clans have played on
        OffManager.Instance.AddFun(_ => Popup.Instance.HideAll());
    }

    int Shown => m_info.stadiumId > 0 ? m_info.stadiumId : KivUserDefault.Instance.GetIntForKey(PopupClanLeaderboardFilter.ChosenKey);

    void OnClickFilter() => PopupClanLeaderboardFilter.create(m_info.stadiums, Shown, Ask, hasAll: this is ClanStadiumLeaderboardLayer);
}
