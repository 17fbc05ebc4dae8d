namespace Game;

/// <summary>A player in the list of those who may train.</summary>
public sealed class TrainingListItem(TeamPlayer player, TrainingListPlayerList list) : IReuseCellData
{
    public readonly TeamPlayer m_player = player;
    public readonly TrainingListPlayerList m_trainingListPlayerList = list;

    public int Index { get; set; }
}
