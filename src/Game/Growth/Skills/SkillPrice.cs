namespace Game;

/// <summary>What it costs to change the skill at a place.</summary>
public sealed class SkillPrice(JsonNode? data)
{
    public readonly List<SkillPriceItem> items = JsonUtils.GetList(data, "items", i => new SkillPriceItem(i));
    /// <summary>In AP where the price in cash is 0.</summary>
    public readonly int cash = JsonUtils.GetInt(data, "cash"), ap = JsonUtils.GetInt(data, "ap");
    /// <summary>The club has a ticket for a skill of its choice.</summary>
    public readonly bool ownSelectTicket = JsonUtils.GetBool(data, "ownSelectTicket");
    /// <summary>Of one more place on the bench.</summary>
    public readonly ItemSlotPrice? slotPrice = JsonUtils.GetNode(data, "slotPrice") is { } price ? new(price) : null;

    /// <summary>Of the new skill's level.</summary>
    public readonly List<DrawOdds> odds = DrawOdds.ListOf(data);

    /// <summary>Nothing else fits the place; a server that doesn't tell odds doesn't tell this either.</summary>
    public readonly bool hasNoOther = JsonUtils.GetArray(data, "odds") is { Count: 0 };

    public bool hasTickets() => items.Exists(i => i.count > 0);
}
