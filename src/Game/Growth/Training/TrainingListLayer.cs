namespace Game;

/// <summary>Who trains next: the list, and the chosen player beside it.</summary>
public sealed class TrainingListLayer : Component
{
    [Node] TrainingListPlayerList m_trainingListPlayerList = null!;
    [Node] TrainingListRightPanel m_trainingListRightPanel = null!;
    TrainingLayer layer = null!;

    public void SetInfo(TrainingLayer layer, TeamPlayer? player)
    {
        this.layer = layer;
        layer.SetInstInfoData(layer.Info);
        m_trainingListPlayerList.SetInfo(player, Select);
        m_trainingListRightPanel.SetInfo(layer, player);
    }

    /// <summary>Goes on to the next player of the list who can train, if there is one.</summary>
    public void SelectNext()
    {
        if (m_trainingListPlayerList.NextWho(layer.Info.CanTrain) is { } next) SetInfo(layer, next);
    }

    void Select(TeamPlayer player) => m_trainingListRightPanel.SetInfo(layer, player);
}
