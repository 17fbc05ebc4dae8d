namespace Game;

/// <summary>A key player to choose, with his tactic.</summary>
public sealed class KeyPlayerSlot : Component
{
    public delegate void Callback(int tacticNo);

    public int TacticsNo;
    [Node] Label m_lbTitle = null!, m_lbDesc = null!;
    [Node] Node m_spriteSelect = null!;
    [Node] KivRefPrefab m_refCard = null!;
    Callback? m_callback;
    PlayerCardSmall? m_playerCard;
    KeyPlayerLayer.MATCH_TYPE m_matchType;
    int m_no;

    protected override void OnCreate()
    {
        m_refCard.OnCreate += OnCreatePlayerCard;
        m_spriteSelect.Active = false;
    }

    public void OnCreatePlayerCard(Node card) => m_playerCard = card.Get<PlayerCardSmall>();

    public void SetInfo(int no, Player player, string place, Tactic tactic, Callback callback, KeyPlayerLayer.MATCH_TYPE matchType)
    {
        (m_no, m_callback, m_matchType) = (no, callback, matchType);
        if (m_playerCard != null) m_playerCard.SetInfo(new(player, PlayerCardSmall.SMALL_PLAYER_CARD_MODE_ALL, place));
        m_lbTitle.Text = tactic.title;
        m_lbDesc.Text = string.Join("\n", KivUtils.getLines(tactic.descr));
    }

    public void SetCallBack(Callback callback) => m_callback = callback;

    public void Deselect() => m_spriteSelect.Active = false;

    public void OnClickSlot()
    {
        m_spriteSelect.Active = true;
        m_callback?.Invoke(m_matchType > KeyPlayerLayer.MATCH_TYPE.FRIEND ? TacticsNo : m_no);
    }
}
