namespace Game;

/// <summary>Opens the rewards of the club's own season.</summary>
public sealed class LadderRewardLayerMainChangeHelper : LayerChangeHelper
{
    public override void ChangeLayer(DataContext? data)
    {
        Init("LadderRewardLayer", true, data);
        ProcessSuccess(GameData.Instance.CurrentLadderData);
    }
}
