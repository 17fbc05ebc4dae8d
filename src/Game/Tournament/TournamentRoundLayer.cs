namespace Game;

/// <summary>Eight clubs of the bracket over three rounds.</summary>
public sealed class TournamentRoundLayer : TournamentBracketLayer
{
    [Node] Label m_lbGroup = null!;
    [Node] KivSwitch m_switchRoundType = null!;
    [Node] TournamentRound m_tournamentRoundA = null!, m_tournamentRoundB = null!;
    [Node] Label lbHint = null!;

    protected override void Show()
    {
        var side = Info.side == 0 ? "A" : "B";
        m_lbGroup.Text = side;
        m_switchRoundType.SetCase(side);
        (Info.side == 0 ? m_tournamentRoundA : m_tournamentRoundB).SetInfo(Info);
        bool isBeforeDraw = Info.tm.GetStatus(GameData.Instance.ServerTime) < TmStatus.TM_STATUS_PLAYING;           // until then the player stands there alone
        lbHint.Node.Active = isBeforeDraw || Info.isUnwatched;
        lbHint.Id = isBeforeDraw ? "Cup_DrawLater" : "Cup_WatchFirst";
    }
}
