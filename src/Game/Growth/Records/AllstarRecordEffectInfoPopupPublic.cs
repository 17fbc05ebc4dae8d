namespace Game;

/// <summary>The tiers of one synergy; the one that the team has reached is lit.</summary>
public abstract class AllstarRecordEffectInfoPopupPublic : Component
{
    const int Tiers = 5;

    [Node] Node slotGrid = null!;
    [Node] SynergyTierSlot slot = null!;

    protected abstract int TierOf(TeamRoster roster);

    public void UISetting(TeamRoster roster)
    {
        int own = TierOf(roster);
        for (int tier = 0; tier < Tiers; tier++)
        {
            var row = Rows.Add<SynergyTierSlot>(slot.Node, slotGrid);
            row.SetInfo(tier, tier == own);
        }
        slot.Node.Active = false;
    }

    public void SlotDestroy()
    {
        foreach (var row in slotGrid.Children.Where(c => c != slot.Node).ToArray()) row.DestroyNow();
    }
}

public sealed class AllstarRecordEffectInfoPopupAllstar : AllstarRecordEffectInfoPopupPublic
{
    protected override int TierOf(TeamRoster roster) => TraitUtils.GetRecordSlotTypeFormAllStarCount(roster.GetCountAllStarRecordUpgraded());
}

public sealed class AllstarRecordEffectInfoPopupGold : AllstarRecordEffectInfoPopupPublic
{
    protected override int TierOf(TeamRoster roster) => TraitUtils.GetRecordSlotTypeFormGoldCount(roster.GetCountGoldRecord());
}

public sealed class AllstarRecordEffectInfoPopupSilver : AllstarRecordEffectInfoPopupPublic
{
    protected override int TierOf(TeamRoster roster) => TraitUtils.GetRecordSlotTypeFormSilverCount(roster.GetCountSilverRecord());
}
