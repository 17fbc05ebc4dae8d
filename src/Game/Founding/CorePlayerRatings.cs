namespace Game;

/// <summary>What a candidate can do, in five numbers, so that nobody has to choose by the face.</summary>
public sealed class CorePlayerRatings : Component
{
    [Node] List<Label> m_lbRating = [];
    [Node] List<KivLabelChangerParser> m_lbRatingName = [];

    public void SetInfo(Player player)
    {
        Node.Active = true;
        foreach (var name in m_lbRatingName) name.SetLabel((int)player.playerCategory);
        foreach (var (label, rating) in m_lbRating.Zip(PlayerRatings.All(player, StatType.STAT_TYPE_NATIVE))) label.Text = $"{rating}";
    }
}
