/*
 * Shows a record badge with its shadow, lit or not. ShowAll rebuilds the row of badges from the
 * roster's counts.
 */
namespace Game;

/// <summary>A badge for what the line-up's records add together.</summary>
public sealed class RosterLayerRecordSlot : Component
{
    [Node] KivSwitch kivSwitch = null!;
    [Node] KivLogoChanger logoRecord = null!, logoRecordShadow = null!;

    public void SetInfo(string code, bool isActive)
    {
        logoRecord.SetInfo(code);
        logoRecordShadow.SetInfo(code);
        kivSwitch.SetCase(isActive ? "active" : "none");
    }

    /// <summary>Makes the three badges: all-star, gold and silver records.</summary>
    internal static void ShowAll(Node template, Table table, TeamRoster roster)
    {
        // The template stays, as the new rows are made from it. ToArray takes a copy first,
        // because destroying changes the children being walked through.
        foreach (var old in table.Node.Children.Where(c => c != template).ToArray()) old.DestroyNow();
        int stars = roster.GetCountAllStarRecordUpgraded();
        // A count of 0 still makes a badge, but an unlit one.
        foreach (var (code, count) in new[] { (TraitUtils.GetTraitNameFromAllStarCount(stars), stars), ("TRAIT_AD_GG_1", roster.GetCountGoldRecord()), ("TRAIT_AD_SS_1", roster.GetCountSilverRecord()) }) Rows.Add<RosterLayerRecordSlot>(template, table.Node).SetInfo(code, count > 0);
    }
}
