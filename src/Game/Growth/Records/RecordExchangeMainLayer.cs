namespace Game;

/// <summary>Exchanges record items: three may become a better one, one may become two of the level below.</summary>
public sealed class RecordExchangeMainLayer : CommonLayer
{
    const string ModeKey = "mode", PlacedKey = "placed";

    [Node] RecordExchangeMainLayerLeftPanel _recordExchangeMainLayerLeftPanel = null!;
    [Node] RecordExchangeMainLayerRightPanel _recordExchangeMainLayerRightPanel = null!;

    public RecordExchangeMainLayerLeftPanel Stock => _recordExchangeMainLayerLeftPanel;
    public RecordExchangeMainLayerRightPanel Field => _recordExchangeMainLayerRightPanel;

    public override void SetInfo(JsonNode data)
    {
        GuideMissionManager.Instance.AddCountMission(new MissionCounterCommon(ActionCode.TRAIT_EXCHANGE_VISIT));
        Take(data);
        Field.SetInfo(this, GetPreObj(ModeKey, false) as RecordExchangeType? ?? RecordExchangeType.combine);
        Stock.SetInfo(this, GetPreStrTabType(false));
        if (GetPreObj(PlacedKey, false) is List<TraitItem> { Count: > 0 } placed) PlaceAgain(placed);
        SetStrTabTypeForParam(() => Stock.Page);
        KeepPlace(Stock.List);
    }

    public override bool CommonUpdateJob()
    {
        SetObjForParam(ModeKey, Field.Mode);
        SetObjForParam(PlacedKey, Field.Placed);
        return base.CommonUpdateJob();
    }

    // Back from the shop, which sells what is missing beside them. After an exchange whose answer was lost there are fewer.
    void PlaceAgain(List<TraitItem> placed)
    {
        var own = GameContext.Instance.GetDictOwnTraitItem();
        if (placed.Exists(p => !own.TryGetValue(p.itemAttrCode, out var item) || item.cnt < p.cnt)) return;
        foreach (var before in placed) Field.AddTraitItem(own[before.itemAttrCode]);
        Stock.UpdateLeftPage();
    }

    /// <summary>The club's record items after an exchange.</summary>
    public static void Take(JsonNode data) => GameContext.Instance.UpdateTraitItem(JsonUtils.GetNode(data, "traitItems"));

    /// <summary>Not while an exchange is shown.</summary>
    public override void OnClickBack()
    {
        if (!Field.IsPlaying) base.OnClickBack();
    }
}
