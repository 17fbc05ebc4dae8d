namespace Game;

/// <summary>The draft and its packs, before one is looked at.</summary>
public sealed class PremiumDraft
{
    public readonly Draft draft;
    public readonly TeamDraft? teamDraft;
    public readonly List<DraftPack> listDraftPack;
    public readonly DraftItemInfo itemInfo;

    public PremiumDraft(JsonNode? data)
    {
        draft = new(JsonUtils.GetNode(data, "draft"));
        teamDraft = JsonUtils.GetNode(data, "teamDraft") is { } own ? new(own) : null;
        listDraftPack = [.. JsonUtils.GetList(data, "draftPacks", p => new DraftPack(p)).OrderByDescending(p => p.priority)];
        itemInfo = new(JsonUtils.GetNode(data, "draftItemCnt"));
        if (JsonUtils.IsNotNull(data, "availableTargetPlayer")) GameContext.Instance.availablePremiumFirstPickPlayer = JsonUtils.GetBool(data, "availableTargetPlayer");
        PremiumDraftManager.SetWishPlayerIdsAndTeamPlayerIds(data);
    }
}
