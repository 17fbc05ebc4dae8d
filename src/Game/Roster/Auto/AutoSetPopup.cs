namespace Game;

/// <summary>A proposed line-up beside the present one: the club's overall, and only the places that would change.</summary>
public sealed class AutoSetPopup : UIPopup
{
    public delegate void Callback(TeamRoster roster);

    [Node] Node _goPlayerSlot = null!, _goPlayerListSlot = null!, _trPlayerScrollView = null!, btnConfirm = null!;
    [Node] AutoSetPopupOverallInfo _overallInfo = null!;
    [Node] Label lbThen = null!;
    Callback? _callbackConfirm;
    int _changeCount;
    TeamRoster _beforeRoster = null!, _afterRoster = null!;

    public static void create(TeamRoster beforeRoster, TeamRoster afterRoster, Callback callbackConfirm) =>
        Open<AutoSetPopup>("autosetpopup", isAccumulate: false).SetInfo(beforeRoster, afterRoster, callbackConfirm);

    /// <summary>The proposal for the session's roster.</summary>
    public void SetInfo(JsonNode data)
    {
        var roster = GameContext.Instance.GetRoster();
        SetInfo(roster, JsonUtils.IsEmpty(data, "startings") ? roster : new(data), null);
    }

    public void SetInfo(TeamRoster beforeRoster, TeamRoster afterRoster, Callback? callbackConfirm)
    {
        (_beforeRoster, _afterRoster, _callbackConfirm) = (beforeRoster, afterRoster, callbackConfirm);
        _overallInfo.SetInfo(beforeRoster.GetOverall(), afterRoster.GetOverall());
        var fielders = beforeRoster.startings.Select(now => afterRoster.startings.Find(then => then.posStr == now.posStr)?.playerId ?? Player.EMPTY_PLAYER_ID);
        Compare(PlayerCategory.PLAYER_CATEGORY_FIELDER, beforeRoster.GetStartingFielders(), afterRoster.GetPlayers(fielders));
        Compare(PlayerCategory.PLAYER_CATEGORY_PITCHER, beforeRoster.GetFirstPitchers(), afterRoster.GetFirstPitchers());
        _goPlayerSlot.Active = _goPlayerListSlot.Active = false;
        ShowDeck(beforeRoster.deck, afterRoster.deck);
        btnConfirm.Active = !IsUnchanged;
    }

    bool IsUnchanged => _changeCount == 0 && _beforeRoster.GetOverall() == _afterRoster.GetOverall();

    // Another deck comes with the players, or alone makes the difference. It may also go with those who leave.
    void ShowDeck(Deck before, Deck deck)
    {
        DeckManager.Instance.SetDeckInfo(before);
        DeckManager.Instance.SetDeckInfo(deck);
        if (IsUnchanged) lbThen.Id = "Auto_Unchanged";
        else if (!deck.exist() && before.exist()) lbThen.Id = "Deck_Without";
        else if (deck.exist() && deck.name != before.name) lbThen.Text = Texts.Of("Auto_Deck", deck.DeckName ?? "");
        else if (deck.exist() && deck.grade != before.grade) lbThen.Text = Texts.Of("Auto_DeckGrade", deck.grade);
        else if (_beforeRoster.GetOverall() == _afterRoster.GetOverall()) lbThen.Id = "Auto_Defence";
    }

    // Both lists have the same order of places. Who comes stands beside whom he replaces, even if others move up between the two.
    // Who only changes his place in the field or on the staff is there with both.
    void Compare(PlayerCategory category, List<TeamPlayer> before, List<TeamPlayer> after)
    {
        var successors = before.Zip(after).ToDictionary(p => p.First.playerId, p => p.Second);
        var changes = new List<(int Index, TeamPlayer Before, TeamPlayer After)>();
        foreach (var (index, (player, successor)) in before.Zip(after).Index())
        {
            if (after.Find(p => p.playerId == player.playerId) is { } stays)
            {
                if (_beforeRoster.GetRole(player.playerId) != _afterRoster.GetRole(player.playerId)) changes.Add((index, player, stays));
                continue;
            }
            var comes = successor;
            while (successors.Remove(comes.playerId, out var next)) comes = next;
            changes.Add((index, player, comes));
        }
        _changeCount += changes.Count;
        Rows.Add<AutoSetPopupPlayerSlotList>(_goPlayerListSlot, _trPlayerScrollView).SetInfo(category, changes, _goPlayerSlot, _beforeRoster, _afterRoster);
    }

    void OnClickConfirm()
    {
        if (!IsUnchanged) ChangeRoster();
        Hide();
    }

    void ChangeRoster()
    {
        var data = _afterRoster.GetModifiedData();
        string Text(string key) => (string)data[key]!;
        KivNetAPI.ModifyRoster(null, Text("strStarting"), Text("strBackup"), Text("strSpId"), Text("strRpId"), Text("strCpId"), process);
    }

    // The new line-up counts also when its deck is refused.
    void process(JsonNode data)
    {
        Install(data);
        var deck = _afterRoster.deck;
        KivNetAPI.ChangeDeck(null, Install, deck.year, deck.teamCode, deck.grade);
    }

    void Install(JsonNode data)
    {
        var roster = new TeamRoster(data);
        GameContext.Instance.SetRoster(roster, true);
        _callbackConfirm?.Invoke(roster);
    }
}

/// <summary>The club's overall before and after.</summary>
public sealed class AutoSetPopupOverallInfo : Component
{
    [Node] AutoSetPopupOverall _autoSetPopupBeforeOverall = null!, _autoSetPopupAfterOverall = null!;

    public void SetInfo(int before, int after)
    {
        _autoSetPopupBeforeOverall.SetInfo(before);
        _autoSetPopupAfterOverall.SetInfo(after);
    }
}

/// <summary>A club's overall on the plate of its grade.</summary>
public sealed class AutoSetPopupOverall : Component
{
    [Node] KivSpriteChanger _sprChangerTeamGrade = null!;
    [Node] Label _lbOverall = null!;

    public void SetInfo(int overall)
    {
        _sprChangerTeamGrade.SetSprite(TeamRoster.GetOverallGrade(overall));
        _lbOverall.Text = KivUtils.ConvertComma(overall);
    }
}
