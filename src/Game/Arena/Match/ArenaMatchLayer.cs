namespace Game;

public enum ArenaPayType { energy, ticket }

/// <summary>Before a game in the arena: both starting pitchers, a tactic card if the player likes, and the price.</summary>
public sealed class ArenaMatchLayer : CommonLayer
{
    const string arenaTypeSaveKey = "_ArenaPayType", PayType = "PayType", TacticCard = "TacticCard";
    const int MAX_TACTIC_CARD_COUNT_UI = 7;

    [Node] ArenaMatchLayerTeamInfo _arenaMatchLayerTeamInfoHome = null!, _arenaMatchLayerTeamInfoAway = null!;
    [Node] ArenaMatchLayerTacticCardInfo _arenaMatchLayerTacticCardInfo = null!;
    [Node] List<Label> _listLabelEnergy = [], _listLabelTicket = [];
    [Node] KivSwitch switchArenaPayType = null!;
    [Node] KivToggleButton toggleButtonPayType = null!;
    ArenaPayType arenaPayType;
    ArenaMainLayerData _arenaMainLayerData = null!;
    TeamTacticCard? _currentTacticCard;
    TeamRoster _otherTeamRoster = null!;
    DataContext way = null!;
    bool isEnergyFree;

    /// <summary>For previews: both clubs have the same players.</summary>
    public void ShowSample(JsonNode data)
    {
        var roster = GameContext.Instance.GetRoster();
        ArenaManager.Instance.MyRoster = new(null, roster) { spIds = roster.spIds };
        SetInfo(new(data), roster, []);
    }

    /// <summary>The way back from a look at either team keeps what was chosen.</summary>
    public void SetInfo(ArenaMainLayerData arena, TeamRoster other, DataContext way)
    {
        (_arenaMainLayerData, _otherTeamRoster, this.way) = (arena, other, way);
        int spNo = arena.listArenaMatches.LastOrDefault()?.spNo ?? 0;
        var own = ArenaManager.Instance.MyRoster!;
        own.nextSpNo = other.nextSpNo = spNo;
        _arenaMatchLayerTeamInfoHome.SetInfo(own.GetStartingPitcher(), arena.myTeamNameCard ?? new(null), spNo);
        _arenaMatchLayerTeamInfoAway.SetInfo(other.GetStartingPitcher(), arena.otherTeamNameCard ?? new(null), spNo);
        List<TeamTacticCard?> cards = [.. arena.listTeamTacticCard];
        while (cards.Count < MAX_TACTIC_CARD_COUNT_UI) cards.Add(null);
        _arenaMatchLayerTacticCardInfo.SetInfo(cards, OnClickedTacticCardSlot, way[TacticCard] as TeamTacticCard);
        ShowEnergy();
        foreach (var label in _listLabelTicket) label.Text = $"{arena.arenaMatchData.ticket}";
        if (way[PayType] is ArenaPayType chosen) arenaPayType = chosen;
        else if (Enum.TryParse<ArenaPayType>(KivUserDefault.Instance.GetStringForKey(arenaTypeSaveKey), out var last)) arenaPayType = last;
        ShowPayType();
    }

    // The energy time begins and ends while the screen is open.
    protected override void OnUpdate()
    {
        if (isEnergyFree != StatusBar.IsEnergyFree) ShowEnergy();
    }

    void ShowEnergy()
    {
        isEnergyFree = StatusBar.IsEnergyFree;
        foreach (var label in _listLabelEnergy) label.Text = $"{(isEnergyFree ? 0 : _arenaMainLayerData.arenaMatchData.energy)}";
    }

    /// <summary>The game may have been played: the arena tells who comes next.</summary>
    internal override void OnRefused() => WhenFree(() => UILobby.Instance.gotoBack());

    void ShowPayType()
    {
        toggleButtonPayType.SetState(arenaPayType == ArenaPayType.ticket);
        switchArenaPayType.SetCase(arenaPayType.ToString());
    }

    void OnClickedTacticCardSlot(TeamTacticCard? card)
    {
        way[TacticCard] = _currentTacticCard = card;
        _arenaMatchLayerTeamInfoHome.SetOverallChange(card);
    }

    void OnClickToggleAreanPayType()
    {
        way[PayType] = arenaPayType = arenaPayType == ArenaPayType.energy ? ArenaPayType.ticket : ArenaPayType.energy;
        ShowPayType();
        switchArenaPayType.Node.Get<ClipPlayer>()!.Play("ef_payType");
    }

    void OnClickGameStart()
    {
        if (ArenaUtils.GetCurrentPeriodType(_arenaMainLayerData.arenaMatchData) != ARENA_PERIOD_TYPE.PLAY)
        {
            KivUtils.CreateCommonOkPopup(LOCALIZINGID.ArenaMatchLayer_004, OnClickBack, false);
            return;
        }
        KivUserDefault.Instance.SetStringForKey(arenaTypeSaveKey, arenaPayType.ToString());
        ArenaManager.Instance.RequestArenaPlay(_currentTacticCard?.arenaCardCode ?? "", arenaPayType == ArenaPayType.energy ? "E" : "T", _otherTeamRoster);
    }
}

/// <summary>A side of the game: its club and its starting pitcher.</summary>
public sealed class ArenaMatchLayerTeamInfo : Component
{
    const int FIRST_PLAYER_COUNT = 19;

    [Node("goArenaPlayerInfoSlot")] ArenaPlayerInfoSlot _arenaPlayerInfoSlot = null!;
    [Node] PlayerCardBig _playerCardBig = null!;
    TeamPlayer? _player;

    public void SetInfo(TeamPlayer? player, TeamNameCard card, int spNo)
    {
        _player = player;
        _arenaPlayerInfoSlot.SetInfo(card, spNo, true, null);
        _playerCardBig.Node.Active = player is not null;
        if (player is not null) _playerCardBig.SetInfo(new(player, PlayerCardBig.BIG_PLAYER_CARD_MODE_AFTER_ARENA, false));
    }

    /// <summary>A tactic card makes each first player better.</summary>
    public void SetOverallChange(TeamTacticCard? card)
    {
        if (card is not null) Node.Get<ClipPlayer>()!.Play("tacticCard_select3");
        _arenaPlayerInfoSlot.SetChangeOverall((card?.GetCardBuf() ?? 0) * FIRST_PLAYER_COUNT);
    }

    void OnClickCard()
    {
        if (_player is not null) PopupRecieveBigCard.create(new(_player, PlayerCardBig.BIG_PLAYER_CARD_MODE_AFTER_ARENA, -136, true, true), null, null, true, false);
    }
}

/// <summary>The club's tactic cards; one at most is chosen.</summary>
public sealed class ArenaMatchLayerTacticCardInfo : Component
{
    [Node] KivSwitch _switchTitle = null!;
    [Node] TacticCardSlot _goTacticCardSlot = null!;
    [Node] Label _lbTitle = null!, _lbInfo = null!;
    readonly List<TacticCardSlot> slots = [];
    TacticCardSlot? _currSelectSlot;
    Action<TeamTacticCard?> _callback = null!;

    public void SetInfo(List<TeamTacticCard?> cards, Action<TeamTacticCard?> callback, TeamTacticCard? chosen)
    {
        _callback = callback;
        Rows.Fill(slots, _goTacticCardSlot, cards, (slot, card) => slot.SetInfo(card, OnClickedCard));
        Choose(chosen is null ? null : slots.Find(s => s.Card == chosen));
    }

    void OnClickedCard(TacticCardSlot slot)
    {
        bool isAgain = slot == _currSelectSlot;
        Stage.Current.Touch.Renew();            // a double click doesn't take the card back
        SoundPlayer.Instance.Play(isAgain ? SoundPlayer.SOUND_BACK : SoundPlayer.SOUND_TACTIC);
        Choose(isAgain ? null : slot);
    }

    void Choose(TacticCardSlot? slot)
    {
        _currSelectSlot = slot;
        foreach (var other in slots) other.SetSelected(other == slot);
        var card = slot == null ? null : slot.Card;
        _switchTitle.SetCase(card is null ? "NORMAL" : "SELECT");
        if (card is not null) (_lbTitle.Text, _lbInfo.Text) = (card.GetTitle(), card.GetDescr(1));
        _callback(card);
    }
}

/// <summary>A tactic card, or an empty place.</summary>
public sealed class TacticCardSlot : Component
{
    [Node] KivSwitch _switchOpen = null!;
    [Node] Label _lbCnt = null!;
    [Node] List<KivSpriteChanger> _listSpriteChangerTactic = [];
    [Node] KivToggleButton _toggleButton = null!;
    Action<TacticCardSlot> clicked = null!;

    public TeamTacticCard? Card { get; private set; }

    public void SetInfo(TeamTacticCard? card, Action<TacticCardSlot> clicked)
    {
        (Card, this.clicked) = (card, clicked);
        _switchOpen.SetCase(card is null ? "CLOSE" : "OPEN");
        if (card is null) return;
        _lbCnt.Text = $"{card.cnt}";
        KivUtils.SetSprChangerList(_listSpriteChangerTactic, card.arenaCardCode);
        _toggleButton.SetEnable(card.cnt > 0);
    }

    public void SetSelected(bool isSelected)
    {
        if (_toggleButton.IsEnable()) _toggleButton.SetState(isSelected);
    }

    void OnPress(KivToggleButton button) => clicked(this);
}
