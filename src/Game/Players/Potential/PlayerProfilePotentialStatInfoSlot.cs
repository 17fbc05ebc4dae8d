namespace Game;

/// <summary>A rating with the lamps of its stages.</summary>
public sealed class PlayerProfilePotentialStatInfoSlot : Component
{
    public const int MAX_STAGE_COUNT = 5, MAX_STAGE_COUNT_ULTIMATE = 7;

    [Node] KivLabelChangerParser m_labelChangerParserStatName = null!;
    [Node] Node m_gridGauge = null!, m_goGauge = null!;
    readonly List<PlayerProfilePotentialStatInfoSlotGauge> lamps = [];

    public void SetInfo(int index, TeamPlayer player)
    {
        Node.Get<KivToggleButton>()!.Key = $"{index}";
        m_labelChangerParserStatName.SetLabel(2 * index + (player.playerCategory == PlayerCategory.PLAYER_CATEGORY_PITCHER ? 1 : 0));
        int count = PotentialUtils.IsUltimate(player.playerType) ? MAX_STAGE_COUNT_ULTIMATE : MAX_STAGE_COUNT;
        for (int i = 0; i < count; i++) lamps.Add(Rows.Add<PlayerProfilePotentialStatInfoSlotGauge>(m_goGauge, m_gridGauge));
    }

    public void Show(PotentialStat stat)
    {
        for (int i = 0; i < lamps.Count; i++) lamps[i].SetInfo(i + 1, stat);
    }

    /// <summary>The stages of a new set open one after the other.</summary>
    public async Task ShowOpening(PotentialStat stat)
    {
        for (int i = 0; i < stat.max; i++) await lamps[i].PlayOpen();
    }

    /// <summary>One more lamp is lit, or all of them go out.</summary>
    public async Task ShowStep(PotentialStat before, PotentialStat after, bool success)
    {
        await Play("ef_potential_progress");
        if (success)
        {
            if (after.curr > 0) await lamps[after.curr - 1].PlayLight();
            return;
        }
        await Play("ef_potential_fail");
        await Task.WhenAll(lamps.Take(before.curr).Select(lamp => lamp.PlayDim()));
    }

    async Task Play(string clip)
    {
        var clips = Node.Get<ClipPlayer>()!;
        clips.Play(clip);
        await Until(() => !clips.IsPlaying);
    }
}
