/*
 * Fills a big card with a new player and holds it until the confirm click, which hands that same
 * player to the listeners and then destroys the panel.
 */
namespace Game;

/// <summary>A panel that shows one new card until it is confirmed.</summary>
public sealed class PlayerGetResultNew : Component
{
    public enum EType { CONFIRM, CANCEL }

    public delegate void ConfirmHandler(TeamPlayer teamPlayer);

    [Node] KivRefPrefab m_refCard = null!;
    TeamPlayer m_teamPlayer = null!;
    PlayerCardBig? m_playerCardBig;

    public event ConfirmHandler? Confirm;

    protected override void OnCreate() => m_refCard.OnCreate += OnCreateBigPlayerCard;

    public void OnCreateBigPlayerCard(Node card) => m_playerCardBig = card.Get<PlayerCardBig>();

    public void SetInfo(TeamPlayer teamPlayer)
    {
        m_teamPlayer = teamPlayer;
        // The card's creation must come first, since OnCreateBigPlayerCard sets the field that
        // this line relies on.
        m_playerCardBig!.SetInfo(new(teamPlayer, PlayerCardBig.BIG_PLAYER_CARD_MODE_NATIVE, 0, false, true));
    }

    public void OnClickConfirm()
    {
        Confirm?.Invoke(m_teamPlayer);
        Node.Destroy();
    }
}
