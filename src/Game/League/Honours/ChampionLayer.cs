namespace Game;

/// <summary>The champion of the season and his most valuable player.</summary>
public sealed class ChampionLayer : CommonLayer
{
    [Node] KivRefPrefab m_refCard = null!;
    [Node] KivLogoChanger m_logoChangerTeamLogo = null!;
    [Node] Label m_lbTeamName = null!;
    [Node] List<Label> m_lbTitle = [], m_lbRecord = [];
    PlayerCardBig? m_playerCardBig;

    protected override void OnCreate()
    {
        base.OnCreate();
        m_refCard.OnCreate += OnCreateBigPlayerCard;
    }

    void OnCreateBigPlayerCard(Node card) => m_playerCardBig = card.Get<PlayerCardBig>();

    public override void SetInfo(JsonNode data)
    {
        SoundPlayer.Instance.Play(SoundPlayer.SOUND_VICTORY);
        var champion = new LeagueChampInfo(data);
        m_logoChangerTeamLogo.SetInfo(champion.team.badgeCode);
        m_lbTeamName.Text = champion.team.teamName!;
        if (m_playerCardBig != null) m_playerCardBig.SetInfo(new(champion.mvp.player, CardMode.All, 0, false, false));
        TitleHolderMvp.ShowRecords(champion.mvp.records, m_lbTitle, m_lbRecord);
        CompleteAchvPopup.Announce(champion.completeAchvs, null);
    }

    void OnClickConfirm() => KivNetAPI.ProceedLeague(this, processLeague, processError);

    void processLeague(JsonNode data) => UILobby.Instance.LeagueControllerProcessLeague(data);

    bool processError(string errorCode, JsonNode? errorParams) => UILobby.Instance.changeLeagueView(errorCode, errorParams, false);
}
