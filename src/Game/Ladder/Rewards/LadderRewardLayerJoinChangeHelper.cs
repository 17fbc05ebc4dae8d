namespace Game;

/// <summary>Opens the rewards of a group, named by "strGroupCode".</summary>
public sealed class LadderRewardLayerJoinChangeHelper : LayerChangeHelper
{
    public override void ChangeLayer(DataContext? data)
    {
        Init("LadderRewardLayer_Join", true, data);
        KivNetAPI.GetRecvLadderPointReward(null, ProcessSuccess, (string)_data!["strGroupCode"]!);
    }
}
