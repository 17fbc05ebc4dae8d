namespace Game;

/// <summary>Two cards side by side with their ratings and what they have done.</summary>
public sealed class NewPlayerChangeLayerComparePlayer : Component
{
    const float GraphScale = .56f;
    static readonly string[] fielderFigures = ["batG", "batAvg", "batObp", "batSlg", "batHr", "batRbi"], pitcherFigures = ["pitG", "pitEra", "pitIp", "pitR", "pitW", "pitL"];

    [Node] List<KivLabelChangerParser> _listLbChangerRecordHd = [];
    [Node] List<Label> _listLbRecord01 = [], _listLbRecord02 = [];
    [Node] Node _goEffBig01 = null!, _goEffBig02 = null!;
    [Node] KivButton _btnChange = null!;
    [Node] KivAbilityGraph _abilityGraphBlue = null!, _abilityGraphRed = null!;
    [Node] PlayerCardBig _playerCard01 = null!, _playerCard02 = null!;
    Action? change;

    public void SetInfo(TeamPlayer left, TeamPlayer right, bool isChangable, Action change)
    {
        this.change = change;
        bool isPitcher = left.playerCategory == PlayerCategory.PLAYER_CATEGORY_PITCHER;
        foreach (var header in _listLbChangerRecordHd) header.SetLabel(isPitcher ? 1 : 0);
        Show(left, isPitcher, _playerCard01, _goEffBig01, _abilityGraphBlue, _listLbRecord01);
        Show(right, isPitcher, _playerCard02, _goEffBig02, _abilityGraphRed, _listLbRecord02);
        _btnChange.Node.Active = isChangable;
    }

    // A turning card leaves its glow behind.
    static void Show(TeamPlayer player, bool isPitcher, PlayerCardBig card, Node glow, KivAbilityGraph graph, List<Label> figures)
    {
        bool isArena = GameData.Instance.CurrentMatchType == GameData.MATCH_TYPE.ARENA;            // what the team adds doesn't count there
        card.SetInfo(new(player, isArena ? PlayerCardBig.BIG_PLAYER_CARD_MODE_BEFORE_ARENA : PlayerCardBig.BIG_PLAYER_CARD_MODE_NATIVE, -128, true, true));
        card.SetClickCallback(() => glow.Active = false);
        card.SetFlipFinishedCallback(() => glow.Active = true);
        var ratings = PlayerRatings.All(player, isArena ? StatType.STAT_TYPE_ARENA : StatType.STAT_TYPE_NATIVE);
        graph.SetGraph(ratings[0], ratings[1], ratings[2], ratings[3], ratings[4], GraphScale);
        foreach (var (label, name) in figures.Zip(isPitcher ? pitcherFigures : fielderFigures)) label.Text = Figure(player, name);
    }

    // Who hasn't played this season has nothing but zeros, as in the list of players.
    static string Figure(TeamPlayer player, string name)
    {
        var record = GameContext.Instance.GetRoster().GetRecord(player.playerId, GameData.Instance.CurrentMatchType == GameData.MATCH_TYPE.LADDER);
        float value = record is null ? 0 : record.floatValues.TryGetValue(name, out float rate) ? rate : record.intValues.GetValueOrDefault(name);
        return value.ToString(name switch { "batAvg" or "batObp" or "batSlg" => "0.000", "pitEra" => "0.00", "pitIp" => "0.0", _ => "0" });
    }

    void OnClickChange() => change?.Invoke();
}
