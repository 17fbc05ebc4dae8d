namespace Game;

/// <summary>Exchanges record items: three may become a better one, one may become two of the level below.</summary>
public sealed class RecordExchangeMainLayer : CommonLayer
{
    const string ModeKey = "mode";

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
        SetStrTabTypeForParam(() => Stock.Page);
        KeepPlace(Stock.List);
    }

    public override bool CommonUpdateJob()
    {
        SetObjForParam(ModeKey, Field.Mode);
        return base.CommonUpdateJob();
    }

    /// <summary>The club's record items after an exchange.</summary>
    public static void Take(JsonNode data) => GameContext.Instance.UpdateTraitItem(JsonUtils.GetNode(data, "traitItems"));

    /// <summary>Not while an exchange is shown.</summary>
    public override void OnClickBack()
    {
        if (!Field.IsPlaying) base.OnClickBack();
    }
}
