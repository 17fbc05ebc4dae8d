namespace Game;

// The badges of a card's records, as cards seen up close show them.
public static partial class TraitUtils
{
    /// <summary>All-star records and titles go to the one grid, awards to the other. An ordinary card has none.</summary>
    public static void SetRecordInfo(Player player, Node recordGrid, Node recordGridAward, Table recordTable, Node itemSlot, RecordActiveType activeType, bool isNew)
    {
        itemSlot.SetParent(recordGrid.Parent);
        if (player.playerType != PlayerType.NORMAL)
            foreach (var trait in RecordsOf(player).OrderBy(t => t.type != MetaTrait.TYPE_ALLSTAR))
                GenerateTrait(player, trait.type == MetaTrait.TYPE_AWARD ? recordGridAward : recordGrid, itemSlot, activeType, isNew, trait);
        itemSlot.Active = false;
        foreach (var grid in new[] { recordGrid, recordGridAward }) grid.Active = grid.Children.Count > 0;      // an empty one takes a gap
        recordTable.Reposition();
    }

    public static void GenerateTrait(Player player, Node grid, Node itemSlot, RecordActiveType activeType, bool isNew, MetaTrait trait)
    {
        // An album shows a card as it was printed: what is switched on, the club's own one tells.
        var own = GameContext.Instance.GetRoster()?.GetPlayer(player.playerId);
        bool isInAlbum = activeType == RecordActiveType.ShowAll, isActive = (isInAlbum && own is not null ? own : player).IsTraitActive(trait.flagIdx);
        bool isOn = isInAlbum || activeType == RecordActiveType.OwnedOnly && isActive;
        Rows.Add<TraitSlotItemSlot>(itemSlot, grid).SetInfo(trait, (isOn, isNew) switch
        {
            (true, true) => TraitSlotItemSlot.SlotShowType.showAniOn,
            (false, true) => TraitSlotItemSlot.SlotShowType.showAniOff,
            (true, false) => TraitSlotItemSlot.SlotShowType.noAniOn,
            (false, false) => TraitSlotItemSlot.SlotShowType.noAniOff,
        }, isInAlbum ? !isActive : !isOn && own is null, player.playerType == PlayerType.CLASSIC && !isActive);
    }
}
