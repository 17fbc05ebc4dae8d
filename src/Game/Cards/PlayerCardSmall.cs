namespace Game;

/// <summary>A small card, as on the field of play.</summary>
public sealed class PlayerCardSmall : Component
{
    public const string SMALL_PLAYER_CARD_MODE_ALL = "ALL", SMALL_PLAYER_CARD_MODE_LIVE = "LIVE";

    [Node] Label m_lbName = null!, m_lbOverall = null!;

    public void SetInfo(PlayerCardInfo info)
    {
        m_lbName.Text = PlayerUtils.getLastName(info.player!.name);
        m_lbOverall.Text = $"{info.player.GetOverall(StatType.STAT_TYPE_NORMAL)}";
    }
}
