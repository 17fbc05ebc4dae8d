namespace Game;

/// <summary>A game of the finished match.</summary>
public sealed class ClubMatchResultSlot : Component
{
    [Node] KivLabelParser labelGame = null!;
    [Node] Label labelScore = null!;
    [Node] ClubMatchResultLayerMemberInfo myMemberInfo = null!, otherMemberInfo = null!;

    public void SetInfo(ClubMatchResultLayer.Result result)
    {
        labelGame.SetString($"{result.roundNo}");
        labelScore.Fill(result.awayScore, result.homeScore);
        myMemberInfo.SetInfo(result.homeTeam, result.isHomeWin);
        otherMemberInfo.SetInfo(result.awayTeam, !result.isHomeWin);
    }

    public void PlayAnimation()
    {
        if (Node.Get<ClipPlayer>() is var player && player != null) player.Play();
    }
}
