namespace Game;

/// <summary>Shows a card up close, with its records and how popular its player is.</summary>
public class BigPlayerCardPopup : UIAlertPopup
{
    const int MostMarks = 3;

    [Node("KivRefPrefab_bigPlayerCard")] KivRefPrefab m_cardPlace = null!;
    [Node("KivRefPrefab_topPlayerMark", Optional = true)] KivRefPrefab? m_markPlace;
    [Node] Node record_Grid = null!, record_ItemSlot = null!, record_Grid_Award = null!, m_goTurnHint = null!;
    [Node] Table table_record = null!;
    PlayerMarkPopular? m_playerMarkPopular;
    PlayerCardBig m_playerCard = null!;

    public static void create(PlayerCardInfo info, Callback? okSelector, Callback? cancelSelector, bool isAutoClose, bool isAccumulate)
    {
        var popup = Open<BigPlayerCardPopup>("bigPlayerCardPopup", isAccumulate);
        popup.SetInfo(okSelector, "DEFAULT");
        popup.SetInfo(info);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        m_cardPlace.OnCreate += OnCreateBigPlayerCard;
        if (m_markPlace != null) m_markPlace.OnCreate += OnCreatePlayerMarkPopular;
    }

    public void OnCreateBigPlayerCard(Node card) => m_playerCard = card.Get<PlayerCardBig>()!;
    public void OnCreatePlayerMarkPopular(Node marks) => m_playerMarkPopular = marks.Get<PlayerMarkPopular>()!;

    public void SetInfo(PlayerCardInfo info)
    {
        m_playerCard.SetInfo(info);
        m_goTurnHint.Active = info.IsTouchable;
        if (m_playerMarkPopular != null) m_playerMarkPopular.SetInfo(info.MyPlayer, MostMarks);
        TraitUtils.SetRecordInfo(info.MyPlayer, record_Grid, record_Grid_Award, table_record, record_ItemSlot, TraitUtils.RecordActiveType.OwnedOnly, false);
    }

    /// <summary>A card of the club, by its place in the roster.</summary>
    public void SetInfo(JsonNode data) => SetInfo(new PlayerCardInfo(GameContext.Instance.GetRoster()!.players[JsonUtils.GetInt(data, "no")]));
}
