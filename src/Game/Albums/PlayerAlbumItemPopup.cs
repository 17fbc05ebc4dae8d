namespace Game;

/// <summary>A card of an album up close: sign it with a ticket, bring it back, or wish for it.</summary>
public sealed class PlayerAlbumItemPopup : UIPopup
{
    const int MostMarks = 3;

    [Node("KivRefPrefab_bigPlayerCard")] KivRefPrefab m_cardPlace = null!;
    [Node("playerMarkPopular")] KivRefPrefab m_markPlace = null!;
    [Node] Label m_lbLv = null!, m_lbDete = null!, m_lbThema = null!;
    [Node] KivButton m_objScoutBtn = null!, m_btnRescout = null!;
    [Node] Node m_btnCareer = null!;
    [Node] KivSwitch m_switchOkType = null!;
    [Node] KivToggleButton m_toggleWishBtn = null!;
    [Node] Node record_Grid = null!, record_ItemSlot = null!, record_Grid_Award = null!;
    [Node] Table table_record = null!;
    PlayerCardBig m_playerCard = null!;
    PlayerMarkPopular m_playerMarkPopular = null!;
    AlbumLayer layer = null!;
    PlayerAlbum album = null!;
    PlayerAlbumItem m_pPlayer = null!;

    public static void create(AlbumLayer layer, PlayerAlbumItem player) => Open<PlayerAlbumItemPopup>("playerAlbum_playerPopup", false).SetInfo(layer, player);

    protected override void OnCreate()
    {
        base.OnCreate();
        m_cardPlace.OnCreate += card => m_playerCard = card.Get<PlayerCardBig>()!;
        m_markPlace.OnCreate += marks => m_playerMarkPopular = marks.Get<PlayerMarkPopular>()!;
    }

    /// <summary>For previews: a page with one card.</summary>
    public void ShowSample(JsonNode data)
    {
        album = new(data);
        Show(album.players.FirstOrDefault() ?? new(null), true);
    }

    void SetInfo(AlbumLayer layer, PlayerAlbumItem player)
    {
        (this.layer, album) = (layer, layer.Album);
        Show(player, layer.CanWish);
    }

    void Show(PlayerAlbumItem player, bool canWish)
    {
        m_pPlayer = player;
        m_playerCard.SetInfo(new(player, PlayerCardBig.BIG_PLAYER_CARD_MODE_NATIVE, 0, true, true));
        m_playerMarkPopular.SetInfo(player, MostMarks);
        TraitUtils.SetRecordInfo(player, record_Grid, record_Grid_Award, table_record, record_ItemSlot, TraitUtils.RecordActiveType.ShowAll, false);
        int maxLv = OwnCard is { } own ? own.maxLv + own.bonusMaxLv : player.maxLv;        // his own card may have been raised
        (m_lbLv.Text, m_lbDete.Text) = ($"{maxLv}", player.isActivated ? player.firstOwnDate : "-");
        m_lbThema.Text = player.seasonDescr;
        m_lbThema.Node.Active = player.seasonDescr != "";
        m_objScoutBtn.Node.Active = Tickets > 0;
        m_objScoutBtn.Node.GetBelow<Label>()!.Id = ScoutText;
        foreach (var button in new[] { m_objScoutBtn, m_btnRescout }) button.SetEnable(WhyNot == "", WhyNot);
        m_switchOkType.SetCase(!player.isOwned && player.isActivated && ReturnTickets > 0 ? "rescout" : null);
        m_toggleWishBtn.Node.Active = canWish && !player.isOwned;
        m_toggleWishBtn.SetState(player.isWish);
        m_btnCareer.Active = player.playerType == PlayerType.CLASSIC;
    }

    TeamPlayer? OwnCard => GameContext.Instance.GetRoster()?.GetPlayer(m_pPlayer.playerId);
    int Tickets => album.getTicketCnt(m_pPlayer.playerType);
    int ReturnTickets => album.getRescoutTicketCnt(m_pPlayer.playerType);

    // ---- signing

    // Another copy of an own card makes it better.
    string ScoutText => m_pPlayer.isOwned ? "Profile_Upgrade" : "Album_Scout";

    // After the last upgrade it raises his highest level.
    string ScoutQuestion => !m_pPlayer.isOwned ? "Pop_Album_Scout_001" : OwnCard is { } own && own.upgradeCnt >= GameConstant.maxUpgradeCnt ? "Album_ScoutUpgraded" : "Album_ScoutOwned";

    // Nobody signs a player with a ticket whose career is over, nor one more copy of a card that can't get better.
    string WhyNot => RetirePlayerControllerPlayerProfileLayer.IsRetiredPlayer(m_pPlayer) ? "Pop_Album_Rescout_001"
        : OwnCard is { } own && own.upgradeCnt >= GameConstant.maxUpgradeCnt && own.isBonusMaxLevel() ? "playerAlbum_playerScoutConfirm_008" : "";

    void onScoutBtnClick() => Ask(ScoutText, ScoutQuestion, m_pPlayer.playerType switch
    {
        PlayerType.SPECIAL => "Pop_Album_Scout_003", PlayerType.MONSTER => "Pop_Album_Scout_004", PlayerType.PREVIEW => "Pop_Album_Scout_006",
        PlayerType.FRANCHISE => "Pop_Album_Scout_007", PlayerType.CLASSIC => "Pop_Album_Scout_008", PlayerType.ULTIMATE => "Pop_Album_Rescout_008", _ => "Pop_Album_Scout_002",
    }, Tickets, () => layer.Scout(m_pPlayer.playerId, m_toggleWishBtn.IsSelected, ProcessScout, OnRefused));

    void onRescoutBtnClick() => Ask("Album_Rescout", "Pop_Album_Rescout_002", m_pPlayer.playerType switch
    {
        PlayerType.SPECIAL => "Pop_Album_Rescout_004", PlayerType.MONSTER => "Pop_Album_Rescout_005", PlayerType.FRANCHISE => "Pop_Album_Rescout_007",
        PlayerType.ULTIMATE => "Pop_Album_Rescout_009", _ => "Pop_Album_Rescout_003",
    }, ReturnTickets, () => KivNetAPI.RescoutPlayer(null, m_pPlayer.playerId, m_toggleWishBtn.IsSelected, ProcessScout, OnRefused));

    static void Ask(string deed, string question, string stock, int tickets, UIConfirmPopup.Callback yes) =>
        CommonYesNoPopup.create($"{Texts.Of(question)}\n{Texts.Of(stock, tickets)}", yes, null, true, true, deed);

    void ProcessScout(JsonNode data)
    {
        var shown = layer;
        ScoutShow.Present([new(data)], () =>
        {
            if (shown != null) shown.Renew();
        }, pack: PlayerGetPopup_Appear.NoPack, updateMode: PlayerGetUpdateMode.PLAYER_GET_UPDATE_MODE_NORMAL);
    }

    // ---- wishing

    // The other albums share theirs.
    string WishLimit => m_pPlayer.playerType == PlayerType.CLASSIC ? "Album_WishLimit" : "Album_WishLimitShared";

    void OnPressWish()
    {
        if (!m_toggleWishBtn.IsSelected || m_pPlayer.isWish || album.wishLimit == 0 || album.wishCnt < album.wishLimit)
        {
            SaveWish(() => { });
            return;
        }
        m_toggleWishBtn.SetState(false);
        CommonOKPopup.create(Texts.Of(WishLimit, album.wishLimit), null, true);
    }

    void onOkBtnClick() => SaveWish(Hide);

    /// <summary>Tells the server of a changed wish.</summary>
    void SaveWish(Action then)
    {
        var (shown, of, player, isWish) = (layer, album, m_pPlayer, m_toggleWishBtn.IsSelected);
        if (!m_toggleWishBtn.Node.Active || isWish == player.isWish)
        {
            then();
            return;
        }
        shown.SetWish(player.playerId, isWish, _ =>
        {
            player.isWish = isWish;
            of.wishCnt += isWish ? 1 : -1;
            then();
            if (shown != null) shown.OnPlayerStatusChanged();
        }, (code, values) =>
        {
            if (m_toggleWishBtn != null) m_toggleWishBtn.SetState(player.isWish);
            return processError(code, values);
        });
    }

    public override void onBackBtnClick() => onOkBtnClick();

    // The notice may take the card's place; a wish that was changed on it stays.
    bool OnRefused(string code, JsonNode? values)
    {
        SaveWish(() => { });
        return processError(code, values);
    }

    bool processError(string code, JsonNode? values)
    {
        switch (code)
        {
            case "EXCEED_WISH_PLAYER_LIMIT": CommonOKPopup.create(Texts.Of(WishLimit, JsonUtils.GetInt(values, "limit")), null, false); return true;
            case "CANNOT_RESCOUT_PLAYER": CommonOKPopup.create(Texts.Of("Pop_Album_Rescout_001"), null, false); return true;
            case "EXCEED_UPGRADE_LIMIT": CommonOKPopup.create(Texts.Of("playerAlbum_playerScoutConfirm_008"), null, false); return true;
            default: return false;
        }
    }

    void OnCareerBtnClick() => ClassicPlayerCareerPopup.create(m_pPlayer, album.GetRecord(m_pPlayer.playerId), true);
}
