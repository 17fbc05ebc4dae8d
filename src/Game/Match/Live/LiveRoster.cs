namespace Game;

/// <summary>A side's starting line-up on the field.</summary>
public sealed class LiveRoster : Component
{
    [Node] KivLogoChanger m_logoChangerTeamLogo = null!;
    [Node] Label m_lbTeamName = null!;
    [Node] KivColorChanger m_colorChangerTeamName = null!;
    [Node] Node m_goHdLiveRoster = null!, m_goLiveRoster = null!;
    [Node("goHdLiveRoster")] ClipPlayer m_aniHdLiveRoster = null!;
    [Node("goLiveRoster")] ClipPlayer m_aniLiveRoster = null!;
    [Node] LiveRosterPlayer m_goLiveRosterPlayer_P = null!, m_goLiveRosterPlayer_C = null!, m_goLiveRosterPlayer_B1 = null!, m_goLiveRosterPlayer_B2 = null!,
        m_goLiveRosterPlayer_B3 = null!, m_goLiveRosterPlayer_SS = null!, m_goLiveRosterPlayer_LF = null!, m_goLiveRosterPlayer_CF = null!,
        m_goLiveRosterPlayer_RF = null!, m_goLiveRosterPlayer_DH = null!;
    readonly Dictionary<RosterPosition, LiveRosterPlayer> m_dictPlayers = [];
    GameResultTeamSet m_pTeamSet = null!;
    GameResultTactic? m_pTactic;

    void Register()
    {
        m_dictPlayers[RosterPosition.ROSTER_POS_P] = m_goLiveRosterPlayer_P;
        m_dictPlayers[RosterPosition.ROSTER_POS_C] = m_goLiveRosterPlayer_C;
        m_dictPlayers[RosterPosition.ROSTER_POS_B1] = m_goLiveRosterPlayer_B1;
        m_dictPlayers[RosterPosition.ROSTER_POS_B2] = m_goLiveRosterPlayer_B2;
        m_dictPlayers[RosterPosition.ROSTER_POS_B3] = m_goLiveRosterPlayer_B3;
        m_dictPlayers[RosterPosition.ROSTER_POS_SS] = m_goLiveRosterPlayer_SS;
        m_dictPlayers[RosterPosition.ROSTER_POS_LF] = m_goLiveRosterPlayer_LF;
        m_dictPlayers[RosterPosition.ROSTER_POS_CF] = m_goLiveRosterPlayer_CF;
        m_dictPlayers[RosterPosition.ROSTER_POS_RF] = m_goLiveRosterPlayer_RF;
        m_dictPlayers[RosterPosition.ROSTER_POS_DH] = m_goLiveRosterPlayer_DH;
    }

    public void SetInfo(SimpleTeam team, GameResultTeamSet teamSet, GameResultTactic? tactic)
    {
        Register();
        (m_pTeamSet, m_pTactic) = (teamSet, tactic);
        m_lbTeamName.Text = team.teamName!;
        m_colorChangerTeamName.SetColor(GameContext.Instance.IsMyTeam(team.teamId) ? 0 : 1);
        m_logoChangerTeamLogo.SetInfo(team.badgeCode!);
        foreach (var (pos, place) in m_dictPlayers)
        {
            int id = pos == RosterPosition.ROSTER_POS_P ? m_pTeamSet.pitcherIds[0] : m_pTeamSet.startings.Find(s => s.pos == pos)?.playerId ?? 0;
            if (m_pTeamSet.players.TryGetValue(id, out var player)) place.SetInfo(player, m_pTactic?.playerId == id, m_pTactic?.isCanceled == true);
        }
    }

    public void setActive(bool isVisible)
    {
        var parts = new[] { m_aniHdLiveRoster, m_aniLiveRoster };
        Node.Active = isVisible;
        if (!isVisible)
        {
            m_goHdLiveRoster.LocalScale = m_goLiveRoster.LocalScale = default;
            foreach (var part in parts) part.Stop();
            return;
        }
        SoundPlayer.Instance.Play(SoundPlayer.SOUND_LINE_UP);
        foreach (var part in parts) part.Play();
        OffManager.Instance.AddFun(_ => { if (this != null) m_goHdLiveRoster.LocalScale = m_goLiveRoster.LocalScale = Vector3.One; });
    }

    public void ActiveAnim(bool isActive)
    {
        foreach (var player in Node.All<ClipPlayer>()) player.Enabled = isActive;
    }
}
