namespace Game;

/// <summary>The ranking of all clans.</summary>
public sealed class ClanMatchLeaderboardLayer : CommonLayer
{
    [Node] KivLabelParser m_labelParserInfo = null!;
    [Node] ScrollView m_scrollView = null!;
    [Node] Node m_grid = null!, m_goSlot = null!, emptyLabelObject = null!;
    [Node] ClanMatchLeaderboardSlot m_slotMine = null!;
    readonly List<ClanMatchLeaderboardSlot> slots = [];
    CvCLeaderboardInfo m_info = new(null);

    public override void SetInfo(JsonNode data)
    {
        m_info = new(data);
        KivUserDefault.Instance.SetIntForKey(PopupClanLeaderboardFilter.ChosenKey, PopupClanLeaderboardFilter.TOTAL_STADIUM_ID);
        m_labelParserInfo.SetString($"{m_info.header.year}", $"{m_info.header.seasonNo}", $"{m_info.header.weekNo}");
        emptyLabelObject.Active = m_info.ranks.Count == 0;
        int own = m_info.myRank?.clanId ?? 0;
        Rows.Fill(slots, m_goSlot, m_grid, m_info.ranks, (slot, rank) => slot.SetInfo(rank, own));
        m_slotMine.SetInfo(m_info.myRank, own);
        m_scrollView.ResetPosition();
        KeepPlace(m_scrollView);
        AskAfter(KivUtils.Tomorrow, () => UILobby.Instance.Reopen());           // another week may have begun
        OffManager.Instance.AddFun(_ => Popup.Instance.HideAll());
    }

    void OnClickSearch()
    {
        PopupClanLeaderboardFilter.create(m_info.stadiums, PopupClanLeaderboardFilter.TOTAL_STADIUM_ID, id =>
        {
            StackContext2.Instance.PushParam(LAYER_TYPE.CLAN_STADIUM_LEADERBOARD, id);
            KivNetAPI.GetClanLeaderboard(this, id, UILobby.Instance.processClanStadiumLeaderboard);
        });
    }
}
