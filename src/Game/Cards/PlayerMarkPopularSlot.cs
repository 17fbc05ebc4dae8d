namespace Game;

/// <summary>A rank among the players of a position, or among free agents.</summary>
public sealed class PlayerMarkPopularSlot : Component
{
    [Node(Optional = true)] KivLabelChangerParser? labelChangerParserPosition;
    [Node] KivLabelParser labelParserRank = null!;

    /// <summary>Without a position the text of the template stays.</summary>
    public void SetInfo(int rank, int posIndex)
    {
        if (posIndex != -1 && labelChangerParserPosition != null) labelChangerParserPosition.SetLabel(posIndex);
        labelParserRank.SetString($"{rank}");
    }
}
