namespace Game;

/// <summary>Lets the player choose a key player and his tactic before a game, for as long as the server waits.</summary>
public sealed class KeyPlayerLayer : CommonLayer
{
    public enum MATCH_TYPE { CLASSIC, LADDER, CLAN, FRIEND, CVC, LIVE_EVENT, CLUB_MATCH }

    [Node] KivLogoChanger m_logoChangerTeamLogo = null!, m_logoChangerTeamLogoShadow = null!;
    [Node] Label m_lbTeamName = null!, m_lbCnt = null!;
    [Node] List<KeyPlayerSlot> m_listKeyPlayerSlot = [];
    MATCH_TYPE m_matchType;
    LadderMatchInfo? m_ladderInfo;
    float m_remainTime;
    bool m_bFinished;
    int m_tacticNo, shownSeconds;

    /// <summary>The match info follows; only a sample brings it at once.</summary>
    public override void SetInfo(JsonNode? data)
    {
        if (data is not null) SetInfo(MATCH_TYPE.CLUB_MATCH, new ClanKeyPlayerInfo(data));
    }

    public void SetInfo(MATCH_TYPE matchType, LadderMatchInfo info)
    {
        m_ladderInfo = info;
        Begin(matchType, info.homeTeam.teamName, info.homeTeam.badgeCode, info.tacticTimeout);
        ShowPlayers(info.keyPlayers.Select(k => k.Single()).Select(k => ((Player?)info.homeRoster.GetPlayer(k.Key), info.homeRoster.GetPlace(k.Key), k.Value)));
    }

    public void SetInfo(MATCH_TYPE matchType, ClanKeyPlayerInfo info)
    {
        if (StatusBar.Instance != null) StatusBar.Instance.ResetPosition((int)StatusBar.SlideTween.GO_DOWN);
        Begin(matchType, info.teamName, info.badgeCode, info.tacticTimeout);
        ShowPlayers(info.keyPlayers.Select(k => k.Single()).Zip(info.places, (k, place) => ((Player?)k.Key, place, k.Value)));
    }

    void Begin(MATCH_TYPE matchType, string? teamName, string? badgeCode, int seconds)
    {
        StatusBar.Leave();
        (m_matchType, m_bFinished, m_tacticNo, m_remainTime) = (matchType, false, 0, seconds);
        m_lbCnt.Text = $"{shownSeconds = seconds}";             // its first picture may come before its first update
        m_lbTeamName.Text = teamName ?? "";
        m_logoChangerTeamLogo.SetInfo(badgeCode ?? "");
        m_logoChangerTeamLogoShadow.SetInfo(badgeCode ?? "");
    }

    void ShowPlayers(IEnumerable<(Player? Player, string Place, Tactic Tactic)> players)
    {
        foreach (var slot in m_listKeyPlayerSlot) slot.Node.Active = false;
        foreach (var (i, (player, place, tactic)) in players.Take(m_listKeyPlayerSlot.Count).Index())
        {
            if (player is null) continue;
            m_listKeyPlayerSlot[i].Node.Active = true;
            m_listKeyPlayerSlot[i].SetInfo(i + 1, player, place, tactic, onKeyPlayerClick, m_matchType);
        }
    }

    protected override void OnUpdate()
    {
        if (m_remainTime <= 0) return;
        m_remainTime -= Stage.Current.RealDelta;
        if (m_remainTime <= 0)
        {
            m_remainTime = 0;
            request();
        }
        if ((int)m_remainTime != shownSeconds) m_lbCnt.Text = $"{shownSeconds = (int)m_remainTime}";
    }

    public override void OnClickBack() { }

    public void onKeyPlayerClick(int tacticNo)
    {
        if (m_bFinished)
        {
            LegacyLog.LogWarning("m_bFinished : " + m_bFinished);
            return;
        }
        SoundPlayer.Instance.Play(SoundPlayer.SOUND_SLIDE);
        (m_tacticNo, m_remainTime) = (tacticNo, 0);
        request();
    }

    // ---- the choice

    public void request()
    {
        if (m_bFinished) return;
        m_bFinished = true;
        KivNetAPI.Watch(ChooseAgain, Send);
    }

    // Nothing else leads out of here.
    void ChooseAgain()
    {
        m_bFinished = false;
        foreach (var slot in m_listKeyPlayerSlot) slot.Deselect();
    }

    void Send()
    {
        var lobby = UILobby.Instance;
        switch (m_matchType)
        {
            case MATCH_TYPE.LADDER: KivNetAPI.SetLadderTactic(this, m_tacticNo, processTactic, onMsg); break;
            case MATCH_TYPE.CLAN: KivNetAPI.SetClanKeyPlayer(this, m_tacticNo, processClanKeyPlayer, onMsg); break;
            case MATCH_TYPE.FRIEND: KivNetAPI.SetFriendLeagueKeyPlayer(this, m_tacticNo, processKeyPlayer, onMsg); break;
            case MATCH_TYPE.CVC: KivNetAPI.SetCvCKeyPlayer(this, m_tacticNo, processCvCKeyPlayer, onMsg); break;
            case MATCH_TYPE.CLUB_MATCH: KivNetAPI.PostClanWarKeyMemberSelect(this, m_tacticNo, lobby.ChangeClubMatchView, lobby.ProcessClanGameError, onMsg); break;
            default: lobby.LeaveGame(); break;         // nothing waits for a tactic
        }
    }

    public void onMsg(Msg msg)
    {
        if (msg.msgType != (int)MSG_TYPE.SERVER_ERROR || m_remainTime > 0) return;
        m_bFinished = false;
        request();
    }

    void processTactic(JsonNode data)
    {
        switch (JsonUtils.GetString(data, "state"))
        {
            case "PLAYING": gotoLadderGameLoading(data); break;
            case "FINISHED":
                GameContext.Instance.TakeTeam(data, isDelayed: true);
                gotoLadderGameLoading(data);
                break;
            case "NOT_MATCHED":
                GameContext.Instance.TakeTeam(data);
                GameData.Instance.CurrentLadderData = JsonUtils.GetNode(data, "info");
                UILobby.Instance.ChangeLadderView();
                TellTooLate();
                break;
            default: UILobby.Instance.LeaveGame(); break;
        }
    }

    /// <summary>The season or the battle has ended before the game; the server has given back what it cost.</summary>
    public static void TellTooLate() => ToastPopupManager.Instance.create(Texts.Of("KeyPlayer_TooLate"));

    void processKeyPlayer(JsonNode data)
    {
        GameContext.Instance.TakeTeam(data, isDelayed: true);
        GameData.Instance.CurrentFriendData = data;
        gotoLadderGameLoading(data);
    }

    void processClanKeyPlayer(JsonNode data)
    {
        Popup.Instance.Hide();
        UILobby.Instance.ChangeClanView(data, false);
    }

    void processCvCKeyPlayer(JsonNode data)
    {
        Popup.Instance.Hide();
        string state = JsonUtils.GetString(data, "state");
        if (state == "PLAYING") gotoLadderGameLoading(data); else UILobby.Instance.ChangeCvCMatchView(data);
        if (state == "NOT_MATCHED") TellTooLate();
    }

    void gotoLadderGameLoading(JsonNode data) => UILobby.Instance.Open<GameLoadingLayer>(LAYER_TYPE.GAME_LOADING, null, loading => loading.SetInfo(m_ladderInfo!, data));
}
