namespace Game;

/// <summary>What a change would do to the club's overall and to the deck, before it is made.</summary>
public sealed class PlayerChangeEffect : Component
{
    [Node("switchEffect")] KivSwitch m_switch = null!;
    [Node] Label _lbOverallBefore = null!, _lbOverallAfter = null!, _lbOverallChange = null!, _lbDeckBefore = null!, _lbDeckAfter = null!, _lbRefused = null!, _lbOrder = null!;
    [Node] KivSpriteChanger _sprChangerEffect = null!, _sprChangerDeckRank = null!;
    [Node] Node _goDeckEffect = null!;

    /// <summary>The change shown last would make the club weaker.</summary>
    public bool IsWorse { get; private set; }

    public void Hide() => m_switch.SetCase("none");

    /// <summary>Two players who can't change, and why.</summary>
    public void Refuse(string why)
    {
        _lbRefused.Text = why;
        m_switch.SetCase("refused");
    }

    /// <summary>Tries the change on the roster, which is afterwards as before. Of two who both play, the text tells what else they swap.</summary>
    public void Show(TeamRoster roster, Func<bool> change, string? order)
    {
        var (overall, players, _) = Look(roster);
        var restore = roster.RememberLineUp();
        bool isPossible = change();
        roster.SetDeckStatToFirstPlayers();
        roster.SetAllStarRecordsEffectApply();
        var (newOverall, newPlayers, grade) = Look(roster);
        restore();
        if (!isPossible)
        {
            Refuse(Texts.Of("Pop_Roster_Substitue_001"));
            return;
        }
        int difference = newOverall - overall;
        IsWorse = difference < 0;
        if (order is not null && difference == 0)
        {
            _lbOrder.Id = order;
            m_switch.SetCase("order");
            return;
        }
        (_lbOverallBefore.Text, _lbOverallAfter.Text) = (KivUtils.ConvertComma(overall), KivUtils.ConvertComma(newOverall));
        _lbOverallChange.Text = difference > 0 ? "+" + difference : difference.ToString();
        _lbOverallChange.Node.Get<KivColorChanger>()!.SetColor(difference > 0 ? 0 : difference < 0 ? 1 : 2);
        _sprChangerEffect.SetSprite(difference > 0 ? "up" : difference < 0 ? "down" : "same");
        (_lbDeckBefore.Text, _lbDeckAfter.Text) = (players.ToString(), newPlayers.ToString());
        _sprChangerDeckRank.SetSprite(grade);
        _goDeckEffect.Active = players + newPlayers > 0;
        m_switch.SetCase("effect");
    }

    static (int Overall, int Players, string? Grade) Look(TeamRoster roster)
    {
        var deck = DeckManager.Instance.Count(roster) is { } rules ? DeckManager.Instance.GetDeckInfoFromScriptDeck(rules) : new();
        return (roster.GetOverall(), deck.playerIds.Count, deck.deck.exist() ? deck.deck.getTeamDeckGrade() : null);
    }
}
