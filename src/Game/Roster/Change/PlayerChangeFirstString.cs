/*
 * Lists the current line-up in rows, with a separate set of rows per category that is kept and
 * refilled. SetInfo must come first, because Initialize hands the panel to the slots. Initialize
 * must then run for a category before ShowPicks or Players look up its rows. ShowPicks only
 * updates marks and animations and leaves the players in place.
 */
namespace Game;

/// <summary>Who plays now: fielders in batting order, or the pitching staff.</summary>
public sealed class PlayerChangeFirstString : Component
{
    [Node] Node _goFirstPlayerSlot = null!;
    [Node] KivSwitch _switchCategory = null!;
    [Node] Table _gridFielderList = null!, _gridPitcherList = null!;
    readonly Dictionary<PlayerCategory, List<PlayerChangeFirstStringSlot>> rows = [];
    NewPlayerChangeLayerPlayerChange panel = null!;

    public void SetInfo(NewPlayerChangeLayerPlayerChange panel) => this.panel = panel;

    public void Initialize(PlayerCategory playerCategory, TeamRoster roster)
    {
        bool isPitcher = playerCategory == PlayerCategory.PLAYER_CATEGORY_PITCHER;
        var players = isPitcher ? Staff(roster) : roster.startings.Select(s => (roster.GetPlayer(s.playerId), s.posStr));
        // Ids without a player are dropped here, which is why player! holds further down.
        var places = players.Where(p => p.Item1 is not null).ToList();
        if (!rows.TryGetValue(playerCategory, out var slots)) slots = rows[playerCategory] = [];
        // Adds only the rows still missing: nine places make nine rows on the first call and none
        // on the next.
        while (slots.Count < places.Count)
        {
            slots.Add(Rows.Add<PlayerChangeFirstStringSlot>(_goFirstPlayerSlot, isPitcher ? _gridPitcherList.Node : _gridFielderList.Node));
            // Count already includes the new row, so the first one gets index 0.
            slots[^1].SetInfo(isPitcher, slots.Count - 1);
        }
        foreach (var (slot, (player, pos)) in slots.Zip(places)) slot.GetSlot().SetInfo(panel, player!, pos);
        _switchCategory.SetCase((int)playerCategory);
    }

    /// <summary>
    /// The order SP, RP, CP matters: it sets the row index, and that index selects the row's label.
    /// With five SP players the first RP gets index 5.
    /// </summary>
    static IEnumerable<(TeamPlayer?, string)> Staff(TeamRoster roster) =>
        roster.spIds.Select(id => (roster.GetPlayer(id), "SP")).Concat(roster.rpIds.Select(id => (roster.GetPlayer(id), "RP"))).Concat(roster.cpIds.Select(id => (roster.GetPlayer(id), "CP")));

    /// <summary>While a starter is held, those who could change positions with him show it.</summary>
    public void ShowPicks(TeamRoster roster, PlayerCategory playerCategory, TeamPlayer? held)
    {
        foreach (var row in rows[playerCategory])
        {
            var slot = row.GetSlot();
            slot.ShowPick();
            // The held player himself never qualifies, and he must already play, since two
            // starters trade positions here. For pitchers this is false, which also stops an
            // animation still running.
            row.AvailableDefenseChangeAction(playerCategory == PlayerCategory.PLAYER_CATEGORY_FIELDER && held is not null && slot.GetTeamPlayer() is { } player && player != held
                && roster.IsFirstPlayer(held.playerId) && roster.IsSwapPositionAvailable(player.playerId, held.playerId));
        }
    }

    /// <summary>
    /// Rows whose slot has no player are skipped.
    /// </summary>
    public IEnumerable<TeamPlayer> Players(PlayerCategory playerCategory) => rows[playerCategory].Select(r => r.GetSlot().GetTeamPlayer()).OfType<TeamPlayer>();
}

/// <summary>A place of the line-up with its number.</summary>
public sealed class PlayerChangeFirstStringSlot : Component
{
    [Node] Label _lbPosition = null!;
    [Node] KivLabelChangerParser _lbChangerParserPos = null!;
    [Node] PlayerChangeSlot _playerChangeSlot = null!;
    [Node] ClipPlayer _animDefenseChange = null!;
    [Node] Widget _colorWrapperLbNum = null!, _colorWrapperLbSwitch = null!;

    public PlayerChangeSlot GetSlot() => _playerChangeSlot;

    public void SetInfo(bool isPitcher, int index)
    {
        _lbPosition.Text = isPitcher ? "" : (index + 1).ToString();
        // A pitcher's row passes its index to the label changer and leaves the number blank; a
        // fielder's row does the reverse, index 0 reading as 1.
        if (isPitcher) _lbChangerParserPos.SetLabel(index); else _lbChangerParserPos.SetLabel("");
    }

    /// <summary>Number and arrows take turns.</summary>
    public void AvailableDefenseChangeAction(bool isAvailable)
    {
        // ShowPicks calls this for each row, so an unchanged state returns early and a running
        // animation doesn't start over.
        if (isAvailable == _animDefenseChange.IsPlaying) return;
        if (isAvailable) _animDefenseChange.Play("exchange");
        else
        {
            // The clip can be stopped at any point, so the number is made visible and the arrows
            // hidden explicitly.
            _animDefenseChange.Stop();
            (_colorWrapperLbNum.Alpha, _colorWrapperLbSwitch.Alpha) = (1, 0);
        }
    }
}
