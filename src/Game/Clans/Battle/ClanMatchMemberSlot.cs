namespace Game;

/// <summary>A club of either clan in the battle; a tap leads to the attack or to its log.</summary>
public sealed class ClanMatchMemberSlot : Component
{
    [Node] Label m_lbNo = null!, m_lbName = null!, m_lbTeamOverall = null!, m_lbTeamDeck = null!, m_lbAttack = null!;
    [Node] KivLogoChanger m_logoChangerBadge = null!;
    [Node] KivSpriteChanger m_sprChangerTeamGrade = null!, m_sprChangerTeamDeck = null!;
    [Node] KivSwitch switchMemberType = null!, switchBallType = null!;
    [Node(Optional = true)] KivSwitch? switchAttackType;
    [Node] List<Sprite> spriteListBallsGOLD = [], spriteListBallsNORMAL = [];
    CvCMatchTeamInfo m_info = new(null);
    ClanMatchLayer _clanMatchLayer = null!;
    bool _bMyTeam;

    public void SetInfo(ClanMatchLayer layer, CvCMatchTeamInfo info, int no, bool bMyTeam)
    {
        (_clanMatchLayer, m_info, _bMyTeam) = (layer, info, bMyTeam);
        m_lbNo.Text = no.ToString();
        m_logoChangerBadge.SetInfo(info.badgeCode);
        m_lbName.Text = info.teamName;
        m_lbTeamOverall.Text = KivUtils.ConvertComma(info.overall);
        m_sprChangerTeamGrade.SetSprite(TeamRoster.GetOverallGrade(info.overall));
        new Deck { teamCode = info.deckTeamCode, year = info.deckYear, grade = info.deckGrade }.PrintDeck(m_sprChangerTeamDeck, m_lbTeamDeck);
        m_lbAttack.Text = info.remainAtkCnt.ToString();
        switchMemberType.SetCase(info.specialStar ? "ACE" : "NORMAL");
        switchBallType.SetCase(info.specialStar ? "GOLD" : "NORMAL");
        var balls = info.specialStar ? spriteListBallsGOLD : spriteListBallsNORMAL;
        for (int i = 0; i < balls.Count; i++) balls[i].Node.Active = i >= info.starCnt;
        if (switchAttackType != null && !bMyTeam) switchAttackType.SetCase(info.starCnt >= balls.Count ? "disable" : "able");
    }

    void OnClickAttacks() => ToastPopupManager.Instance.create($"{m_info.teamName}\n{Texts.Of("Clan_AttacksLeft", m_info.remainAtkCnt)}");

    void OnClickMatchMemberSlot()
    {
        var closed = _clanMatchLayer.IsMatchFinish() ? "Clan_MatchOver" : !_bMyTeam && !_clanMatchLayer.IsInMatch ? "Clan_NotInMatch" : null;
        if (closed is null) _clanMatchLayer.Leave(Open); else ToastPopupManager.Instance.create(Texts.Of(closed));
    }

    void Open()
    {
        var lobby = UILobby.Instance;
        var (kept, layerType) = (StackContext2.Instance, _bMyTeam ? LAYER_TYPE.CLAN_MATCH_DEFENSE_LAYER : LAYER_TYPE.CLAN_MATCH_ATTACK_LAYER);
        kept.DelParam(layerType);                  // a new attack proposes its own pitcher
        kept.PushParam(layerType, m_info.teamId);
        if (_bMyTeam) KivNetAPI.GetCvCMatchLog(this, m_info.teamId, lobby.ProcessCvCMatchLog, lobby.ProcessClanError);
        else KivNetAPI.GetCvCMatch(this, m_info.teamId, lobby.ProcessCvCMatch, lobby.ProcessClanError);
    }
}
