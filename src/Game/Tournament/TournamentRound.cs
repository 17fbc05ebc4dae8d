namespace Game;

/// <summary>One side's part of the bracket: columns of eight, four and two clubs, and the lines between them.</summary>
public sealed class TournamentRound : Component
{
    const int Clubs = 8;

    [Node] List<TournamentRoundSlot> m_listSlot01 = [], m_listSlot02 = [], m_listSlot03 = [];
    [Node] List<TournamentRoundLine> m_listLine = [];
    [Node("lbNextRound")] KivLabelChangerParser m_lbChangerNextRound = null!;
    [Node] KivSpriteChanger m_sprChangerTmType = null!;

    public void SetInfo(TmRoundInfo info)
    {
        int line = 0;
        foreach (var (column, i) in new[] { m_listSlot01, m_listSlot02, m_listSlot03 }.Select((column, i) => (column, i)))
        {
            int round = info.startRoundNo + i, first = (info.groupNo - 1) * column.Count + 1;
            bool isDecided = round < info.endRoundNo;
            for (int k = 0; k < column.Count; k++)
            {
                var slot = info.GetSlot(round, first + k);
                column[k].SetInfo(slot, isDecided && slot is not { status: not "LOSE" });
                if (k % 2 == 1) m_listLine[line++].SetInfo(isDecided, info.GetSlot(round, first + k - 1), slot);
            }
        }
        m_sprChangerTmType.SetSprite(info.tm.Cup);
        int next = info.GetRound() / Clubs;
        if (next == 2) m_lbChangerNextRound.SetLabel(1);
        else m_lbChangerNextRound.SetLabel(0, next.ToString());
    }
}

/// <summary>A club in the bracket, or the place for one.</summary>
public sealed class TournamentRoundSlot : Component
{
    [Node] Node m_goFilled = null!, m_goEmpty = null!, m_goMyTeam = null!, m_goEliminated = null!;
    [Node] KivLogoChanger m_logoChangerBadge = null!;
    [Node] Label m_lbTeamName = null!;
    [Node("lbTeamName")] KivColorChanger m_colorChangerTeamName = null!;
    int teamId;

    public void SetInfo(TmSlot? slot, bool isEliminated)
    {
        teamId = slot?.teamId ?? 0;
        bool isOwn = slot is not null && GameContext.Instance.IsMyTeam(teamId);
        m_goFilled.Active = m_logoChangerBadge.Node.Active = slot is not null;
        (m_goEmpty.Active, m_goMyTeam.Active, m_goEliminated.Active) = (slot is null, isOwn, isEliminated);
        m_lbTeamName.Text = slot?.teamName ?? "";
        m_colorChangerTeamName.SetColor(isOwn ? 1 : 0);
        if (slot is not null) m_logoChangerBadge.SetInfo(slot.badgeCode);
    }

    void OnClickSlot() => TournamentBracketLayer.Visit(this, teamId);
}

/// <summary>A game of the bracket: its runs, and the winner's way on.</summary>
public sealed class TournamentRoundLine : Component
{
    [Node] Node m_goWinLine1 = null!, m_goWinLine2 = null!;
    [Node] Label m_lbScore1 = null!, m_lbScore2 = null!;

    public void SetInfo(bool isDecided, TmSlot? first, TmSlot? second)
    {
        Show(isDecided ? first : null, m_goWinLine1, m_lbScore1, second is not null);
        Show(isDecided ? second : null, m_goWinLine2, m_lbScore2, first is not null);
    }

    static void Show(TmSlot? slot, Node line, Label score, bool hasOpponent)
    {
        bool isWinner = slot is { status: "WIN" };
        line.Active = isWinner;
        score.Node.Active = slot is not null && hasOpponent;
        score.Text = $"{slot?.score}";
        score.Node.Get<KivColorChanger>()!.SetColor(isWinner ? 1 : 0);
    }
}
