namespace Game;

/// <summary>
/// Who goes and who comes. The first tap picks a player, a second one on him holds him, then a tap on another makes the pair. To drag
/// a card onto another does the same.
/// </summary>
public sealed class NewPlayerChangeLayerPlayerChange : Component
{
    public delegate void CompareCallback(TeamPlayer left, TeamPlayer right, bool isChangeable);

    [Node(Optional = true)] LeagueChangerLayerTutorialHelper? _tutorialHelper;
    [Node] PlayerChangeFirstString _firstString = null!;
    [Node] PlayerChangeSubString _subString = null!;
    [Node] PlayerChangeBoxes _playerChangeBoxes = null!;
    [Node] PlayerChangeButtons _playerChangeButtons = null!;
    [Node] ChangeBoxConditionUI _changeBoxConditionUI = null!;
    [Node] PlayerChangeEffect _switchEffect = null!;
    [Node] PlayerCardSmall _dragCard = null!;
    [Node] Node goFiltered = null!;
    [Node] List<Label> _listLbPlayerCategory = [];
    PlayerCategory _playerCategory;
    PlayerFilter _playerFilter = null!;
    TeamPlayer? _leftPlayer, _rightPlayer, _replaced;
    TeamRoster _roster = null!;
    bool _isFixedPlayer, _isModified;
    List<DeckChangeCondition> _listDeckChangeConditions = [];
    CompareCallback? _onClickCompare;
    Action<PlayerCategory>? _onClickChangeCategory;
    Action? _onModified;

    public void SetInfo(PlayerCategory playerCategory, TeamRoster roster, List<DeckChangeCondition> rules, CompareCallback onClickCompare, Action<PlayerCategory> onClickChangeCategory, Action onModified)
    {
        (_playerCategory, _roster, _listDeckChangeConditions) = (playerCategory, roster, rules);
        (_onClickCompare, _onClickChangeCategory, _onModified) = (onClickCompare, onClickChangeCategory, onModified);
        _playerFilter = new(true);
        // kinds that a rule forbids outright aren't offered
        foreach (var rule in rules) if (rule.GetCount() == 0) _playerFilter.playerTypes.Remove(rule.GetPlayerType());
        _firstString.SetInfo(this);
        _subString.SetInfo(this, rules);
        _changeBoxConditionUI.SetInfo(rules, roster, playerCategory);
        ResetPlayerList();
        if (_tutorialHelper != null) _tutorialHelper.PlayTutorial012Step();
    }

    public bool IsModified() => _isModified;
    public void OnSaved() => _isModified = false;

    /// <summary>Goes on with another roster, whose line-up the server has unless it is modified. Who was picked stays so.</summary>
    public void Restore(TeamRoster roster, bool isModified = false)
    {
        var choice = Chosen;
        (_roster, _isModified) = (roster, isModified);
        ResetPlayerList();
        Chosen = choice;
    }

    /// <summary>Who is picked, and whom the bench shows.</summary>
    internal Choice Chosen
    {
        get => new(_leftPlayer, _rightPlayer, _isFixedPlayer, _playerFilter, _replaced);
        set
        {
            TeamPlayer? Now(TeamPlayer? player) => player is null ? null : _roster.GetPlayer(player.playerId);
            if (Now(value.Left) is { } left) (_leftPlayer, _rightPlayer, _isFixedPlayer) = (left, Now(value.Right), value.IsHeld);
            OnFilterChanged(value.Filter);
            ShowBench(Now(value.Replaced));
        }
    }

    // All, or who can take somebody's place.
    void ShowBench(TeamPlayer? replaced)
    {
        _replaced = replaced;
        goFiltered.Active = !_playerFilter.IsAll;
        _subString.SetSubPlayerList(_roster, _playerCategory, _playerFilter, replaced);
    }

    internal sealed record Choice(TeamPlayer? Left, TeamPlayer? Right, bool IsHeld, PlayerFilter Filter, TeamPlayer? Replaced);

    // ---- picking

    internal bool IsPicked(TeamPlayer? player) => player is not null && (player == _leftPlayer || player == _rightPlayer);
    /// <summary>Whether the held player can change with another one; without one, everybody fits.</summary>
    internal bool Fits(TeamPlayer? player)
    {
        if (!_isFixedPlayer || _leftPlayer is null || player is null || player == _leftPlayer) return true;
        var (source, target) = _roster.IsFirstPlayer(_leftPlayer.playerId) ? (_leftPlayer, player) : (player, _leftPlayer);
        return PlayerChangeButtons.IsPossible(_leftPlayer.playerId, player.playerId, _roster, _playerCategory == PlayerCategory.PLAYER_CATEGORY_PITCHER)
            && (_roster.IsFirstPlayer(target.playerId) || _roster.IsPersonFree(source.playerId, target.playerId)) && BrokenBy(source, target) is null;
    }
    internal bool IsHeld(TeamPlayer? player) => player is not null && player == _leftPlayer && _isFixedPlayer;

    public void OnClickSlot(PlayerChangeSlot slot)
    {
        if (slot.GetTeamPlayer() is { } player) Pick(player);
    }

    // The second press may also go to his large card.
    void OnClickHold()
    {
        if (_leftPlayer is not null && !_isFixedPlayer) Pick(_leftPlayer);
    }

    void Pick(TeamPlayer player)
    {
        if (_leftPlayer is not null && _isFixedPlayer)
        {
            if (IsPicked(player)) return;
            _rightPlayer = player;
        }
        else if (_leftPlayer == player)
        {
            _isFixedPlayer = true;
            if (_tutorialHelper != null) _tutorialHelper.PlayTutorial013Step();
        }
        else
        {
            _leftPlayer = player;
            if (_roster.IsFirstPlayer(player.playerId)) ShowBench(player);
            // In the lesson one press is enough, where somebody can take his place.
            if (_tutorialHelper != null && LeagueChangerLayerTutorialHelper.IsTutorial && _roster.IsFirstPlayer(player.playerId) && !_subString.IsEmpty)
            {
                _isFixedPlayer = true;
                _tutorialHelper.PlayTutorial013Step();
            }
        }
        ShowPicks();
        if (_tutorialHelper != null && _playerChangeButtons.IsChangeable()) _tutorialHelper.PlayTutorial014Step(_switchEffect.IsWorse);
    }

    void ShowPicks()
    {
        _firstString.ShowPicks(_roster, _playerCategory, _isFixedPlayer ? _leftPlayer : null);
        _subString.ShowPicks();
        _playerChangeBoxes.ChangePlayer(_roster, _leftPlayer, _rightPlayer, _isFixedPlayer, _firstString.Players(_playerCategory).Concat(_subString.Players).All(Fits));
        _playerChangeButtons.SetInfo(_leftPlayer, _rightPlayer, _roster, _playerCategory, WhyNot);
        if (_playerChangeButtons.IsChangeable() && Ends() is var (source, target))
        {
            if (BrokenBy(source, target) is { } broken) _switchEffect.Refuse(broken.GetChangeWarningMessage());
            else _switchEffect.Show(_roster, () => Substitute(source, target), OrderOf(target));
        }
        else if (_leftPlayer is not null && _rightPlayer is not null) _switchEffect.Refuse(WhyNot());
        else _switchEffect.Hide();
    }

    // What two who both play swap.
    string? OrderOf(TeamPlayer target) =>
        !_roster.IsFirstPlayer(target.playerId) ? null : _playerCategory == PlayerCategory.PLAYER_CATEGORY_PITCHER ? "Change_StaffOrder" : "Change_BattingOrder";

    string WhyNot()
    {
        if (Ends() is not var (source, target)) return Texts.Of("Change_BothWait");
        var name = CardTexts.Name(target, true);
        return Texts.Of(_playerCategory != PlayerCategory.PLAYER_CATEGORY_PITCHER ? "Change_NotThere" : target.GetPitcherPosition() == PitcherPosition.PITCHER_POS_SP ? "Change_NoReliever" : "Change_NoStarter", name);
    }

    // ---- dragging

    internal void BeginDrag(TeamPlayer player)
    {
        (_leftPlayer, _rightPlayer, _isFixedPlayer) = (player, null, true);
        ShowPicks();
        _dragCard.SetInfo(PlayerChangeSlot.Card(player, _roster.GetRole(player.playerId)));
        Drag();
        if (_tutorialHelper != null) _tutorialHelper.PlayTutorial013Step();
    }

    internal void Drag() => _dragCard.Node.LocalPosition = new(Stage.Current.Touch.Position, 0);
    internal void EndDrag() => _dragCard.Node.Active = false;

    // ---- changing

    // The one who plays goes, the other one comes.
    (TeamPlayer Source, TeamPlayer Target)? Ends() =>
        _leftPlayer is null || _rightPlayer is null ? null : _roster.IsFirstPlayer(_leftPlayer.playerId) ? (_leftPlayer, _rightPlayer) : _roster.IsFirstPlayer(_rightPlayer.playerId) ? (_rightPlayer, _leftPlayer) : null;

    DeckChangeCondition? BrokenBy(TeamPlayer source, TeamPlayer target)
    {
        var first = _roster.GetFirstPlayerIds();
        return _listDeckChangeConditions.Find(r => !r.CheckChangePlayer(source.playerId, target.playerId, first, _roster));
    }

    bool Substitute(TeamPlayer source, TeamPlayer target) => _playerCategory == PlayerCategory.PLAYER_CATEGORY_PITCHER
        ? _roster.SubstitutePitcher(source.playerId, target.playerId, source.pitPos) : _roster.SubstituteFielder(source.playerId, target.playerId);

    public void OnClickChange()
    {
        if (Ends() is not var (source, target)) return;
        if (BrokenBy(source, target) is { } broken)
        {
            CommonOKPopup.create(broken.GetChangeWarningMessage(), null, false);
            return;
        }
        if (!Substitute(source, target))
        {
            CommonOKPopup.create(Texts.Of("Pop_Roster_Substitue_001"), null, false);
            return;
        }
        if (_playerCategory == PlayerCategory.PLAYER_CATEGORY_FIELDER) GuideMissionManager.Instance.AddCountMission(new MissionCounterCoreFielderChange(source.playerId, target.playerId));
        bool isWorse = _switchEffect.IsWorse;
        OnChanged();
        if (_tutorialHelper == null) return;
        if (isWorse) _tutorialHelper.StartOver(); else _tutorialHelper.PlayTutorial015Step();
    }

    void OnClickDefense()
    {
        if (_leftPlayer is not null && _rightPlayer is not null && _roster.SwapFirstFielderPosition(_leftPlayer.playerId, _rightPlayer.playerId)) OnChanged();
    }

    void OnChanged()
    {
        _isModified = true;
        _onModified?.Invoke();
        ResetPlayerList();
    }

    void ResetPlayerList()
    {
        (_leftPlayer, _rightPlayer, _isFixedPlayer) = (null, null, false);
        foreach (var label in _listLbPlayerCategory) label.Id = _playerCategory == PlayerCategory.PLAYER_CATEGORY_PITCHER ? "PlayerChangeLayer_037" : "PlayerChangeLayer_031";
        _firstString.Initialize(_playerCategory, _roster);
        ShowBench(null);
        _changeBoxConditionUI.Reset(_playerCategory, _roster);
        ShowPicks();
        if (_tutorialHelper != null) _tutorialHelper.PlayUnitTutorial(_playerCategory);
    }

    // ---- other buttons

    void OnClickEraseButton()
    {
        ResetPlayerList();
        if (_tutorialHelper != null) _tutorialHelper.StartOver();
    }

    void OnClickChangePlayerCategory()
    {
        _playerCategory = _playerCategory == PlayerCategory.PLAYER_CATEGORY_FIELDER ? PlayerCategory.PLAYER_CATEGORY_PITCHER : PlayerCategory.PLAYER_CATEGORY_FIELDER;
        OnClickEraseButton();
        _onClickChangeCategory?.Invoke(_playerCategory);
    }

    void OnClickCompare()
    {
        if (_leftPlayer is not null && _rightPlayer is not null) _onClickCompare?.Invoke(_leftPlayer, _rightPlayer, _playerChangeButtons.IsChangeable());
    }

    void OnClickHelp() => HelpPopup.create("CL_HelpSubstituteTap_001", true);

    void OnClickSearch() => PlayerFilterPopup.create(_playerFilter, filter =>
    {
        _subString.Restart();
        OnFilterChanged(filter);
    }, true, true);

    void OnFilterChanged(PlayerFilter filter)
    {
        _playerFilter = filter;
        bool IsGone(TeamPlayer? player) => player is not null && !_roster.IsFirstPlayer(player.playerId) && !filter.Check(player, player.GetOverall(_roster.Counts));
        if (IsGone(_leftPlayer)) (_leftPlayer, _rightPlayer, _isFixedPlayer) = (null, null, false);
        else if (IsGone(_rightPlayer)) (_rightPlayer, _isFixedPlayer) = (null, false);
        ShowBench(_leftPlayer is not null && _roster.IsFirstPlayer(_leftPlayer.playerId) ? _leftPlayer : null);
        ShowPicks();
    }
}
