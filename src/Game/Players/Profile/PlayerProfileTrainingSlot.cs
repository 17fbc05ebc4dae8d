namespace Game;

/// <summary>A rating: what the card was born with, and what the club has added. Where his form counts, it may also take some.</summary>
public sealed class PlayerProfileTrainingSlot : Component
{
    const float Full = .965f;                               // the bar turns to another colour there

    [Node] KivLabelChangerParser m_labelChangerStatType = null!;
    [Node] Sprite m_spriteGrowth01 = null!, m_spriteGrowth02 = null!, m_spriteGrowth03 = null!;
    [Node] Label m_lbStat = null!, m_lbStatPlus = null!;
    [Node(Optional = true)] KivButton? m_btnPlus;
    int index;

    /// <summary>A point is to go into the rating of that place.</summary>
    public event Action<int>? Plus;

    protected override void OnDestroy() => Plus = null;

    public void SetInfo(int index, TeamPlayer player, StatType type = StatType.STAT_TYPE_NATIVE)
    {
        this.index = index;
        m_labelChangerStatType.SetLabel(player.playerCategory == PlayerCategory.PLAYER_CATEGORY_PITCHER ? 1 : 0);
        var (total, born) = PlayerRatings.Of(player, index, type);
        (m_lbStat.Text, m_lbStatPlus.Text) = ($"{total}", total > born ? $"(+{total - born})" : $"({total - born})");
        if (m_lbStat.Node.Get<KivColorChanger>() is var band && band != null) band.SetColor(PlayerRatings.BandOf(total));
        if (m_lbStatPlus.Node.Get<KivColorChanger>() is var change && change != null) change.SetColor(total < born ? 1 : 0);
        m_lbStatPlus.Alpha = total == born ? .3f : 1;
        float share = Share(total);
        m_spriteGrowth01.Fill = Math.Min(share, Full);
        m_spriteGrowth03.Fill = share >= Full ? Math.Min(share, 1) : 0;
        m_spriteGrowth02.Fill = Math.Min(Share(Math.Min(born, total)), 1);
        if (m_btnPlus != null) m_btnPlus.SetEnable(player.GetRemainBonusStat() > 0, "Profile_NoPoints");
    }

    static float Share(int rating)
    {
        int span = GameConstant.maxStat - GameConstant.minStat;
        return span < 1 ? 0 : Math.Max(0, (float)(rating - GameConstant.minStat) / span);
    }

    void OnClickPlus() => Plus?.Invoke(index);
}
