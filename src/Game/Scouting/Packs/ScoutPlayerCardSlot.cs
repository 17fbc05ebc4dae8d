namespace Game;

/// <summary>A player who may be in a pack.</summary>
public sealed class ScoutPlayerCardSlot : Component
{
    [Node] PlayerCardLarge playerCard = null!;
    TeamPlayer player = null!;

    public void SetInfo(TeamPlayer player)
    {
        this.player = player;
        playerCard.SetInfo(new(player, CardMode.Native));
    }

    void OnClickCard()
    {
        SoundPlayer.Instance.Play("EF_009");
        BigPlayerCardPopup.create(new(player, CardMode.Native, 128, true, true), null, null, false, false);
    }
}
