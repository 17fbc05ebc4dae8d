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
        m_trainingListPlayerList.SetInfo(player, Select);
        m_trainingListRightPanel.SetInfo(layer, player);
    }

    internal TrainingListPlayerList List => m_trainingListPlayerList;
    internal TrainingListRightPanel RightPanel => m_trainingListRightPanel;
    internal TeamPlayer? Selected => GameContext.Instance.GetRoster().GetPlayer(m_trainingListPlayerList.SelectedId);

    /// <summary>Who is shown stays as he was chosen, unless his training has changed.</summary>
    internal void Renew()
    {
        m_trainingListPlayerList.Fill();
        m_trainingListRightPanel.Follow(Selected);
    }

    void Select(TeamPlayer player) => m_trainingListRightPanel.SetInfo(layer, player);
}
