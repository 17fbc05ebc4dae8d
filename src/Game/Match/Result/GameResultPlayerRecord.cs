namespace Game;

/// <summary>What one side's fielders or pitchers did.</summary>
public sealed class GameResultPlayerRecord : Component
{
    public enum PLAYER_TYPE { FIELDER, PITCHER }

    [Node] KivRadio m_radioPlayer = null!;
    [Node] KivSwitch m_switchType = null!;
    [Node] Node m_goSlotList = null!, m_goGameResultPlayerRecordSlot = null!;
    [Node] KivGrid m_grid = null!;
    [Node] KivLogoChanger m_logoChangerTeamLogo = null!;
    [Node] Label m_lbTeamName = null!;
    PLAYER_TYPE m_playerType;
    readonly List<Node> m_listGameResultPlayerRecordSlot = [];
    GameResultTeamSet m_teamSet = null!;

    protected override void OnCreate() => m_goGameResultPlayerRecordSlot.LocalScale = default;

    public void SetInfo(SimpleTeam team, GameResultTeamSet teamSet)
    {
        m_teamSet = teamSet;
        m_logoChangerTeamLogo.SetInfo(team.badgeCode!);
        m_lbTeamName.Text = team.teamName!;
        Show(PLAYER_TYPE.FIELDER);
    }

    public void OnPressRadio()
    {
        var pressed = m_radioPlayer.PressedButtonKey == "pitcher" ? PLAYER_TYPE.PITCHER : PLAYER_TYPE.FIELDER;
        if (pressed != m_playerType) Show(pressed);
    }

    void Show(PLAYER_TYPE type)
    {
        m_playerType = type;
        var key = type == PLAYER_TYPE.PITCHER ? "pitcher" : "fielder";
        m_radioPlayer.SetToggle(key);
        m_switchType.SetCase(key);
        KivUtils.ClearGoList(m_listGameResultPlayerRecordSlot);
        var ids = type == PLAYER_TYPE.PITCHER ? m_teamSet.pitcherIds : m_teamSet.fielderIds;
        foreach (var (i, id) in ids.Index())
        {
            var row = KivUtils.InitSlot(m_goGameResultPlayerRecordSlot, m_goSlotList);
            row.LocalPosition = new(m_grid.StartX + i % m_grid.ColumnNum * m_grid.IntervalX, m_grid.StartY - i / m_grid.ColumnNum * m_grid.IntervalY, 0);
            m_listGameResultPlayerRecordSlot.Add(row);
            var player = m_teamSet.players[id];
            row.Get<GameResultPlayerRecordSlot>()!.SetInfo(type == PLAYER_TYPE.PITCHER ? RoleOf(player) : $"{i + 1}", CardTexts.Name(player, true), m_teamSet.gameRecords[id], type);
        }
    }

    string RoleOf(SimplePlayer pitcher) => pitcher.pitPos == PitcherPosition.PITCHER_POS_SP ? "SP" : pitcher.playerId == m_teamSet.cpId ? "CP" : "RP";
}
