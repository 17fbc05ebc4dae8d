namespace Game;

/// <summary>Both starting pitchers, while a number ticks down to the place in the rotation. Several modes come through here.</summary>
public sealed class LadderStartingPitcherLayer : CommonLayer
{
    const int Rotation = 5, CardPriority = -128;
    const float Pitch = 1.1f;

    [Node] PlayerCardBig m_playerCardLeft01 = null!, m_playerCardLeft02 = null!, m_playerCardRight01 = null!, m_playerCardRight02 = null!;
    [Node] KivLogoChanger _logoChangerHome = null!, _logoChangerHomeShadow = null!, _logoChangerAway = null!, _logoChangerAwayShadow = null!;
    [Node] Label _lbHomeTeamName = null!, _lbAwayTeamName = null!, _lbHomePoint = null!, _lbAwayPoint = null!, m_lbSpNum = null!;
    [Node] Node goHomePoints = null!, goAwayPoints = null!;
    [Node] KivTierChanger _tierChangerHome = null!, _tierChangerAway = null!;
    /// <summary>How many numbers tick by.</summary>
    public int FrameCnt_AnimSpDecision = 56;
    LadderMatchInfo? _matchInfo;
    int _spNo;
    bool isLeaving;
    string m_strSpMsg = "";

    static bool IsLiveEvent => UILobby.Exists && UILobby.Instance.keyPlayerType is { Length: > 0 } type && type == LiveEventManager.Instance.keyType;

    // The way back stays closed, and the music goes on.
    protected override void OnStart() { }

    public override void OnClickBack() { }

    public override void SetInfo(JsonNode data)
    {
        m_strSpMsg = m_lbSpNum.Text;
        StatusBar.Leave();
        SoundPlayer.Instance.Play(SoundPlayer.SOUND_WHEEL, pitch: Pitch);
        goHomePoints.Active = goAwayPoints.Active = !IsLiveEvent;
        if (IsLiveEvent)
        {
            var match = new LiveEventPlayMatch(data);
            Show(match.homeTeam!, match.homeRoster!, match.awayTeam!, match.awayRoster!, match.spNo);
            return;
        }
        _matchInfo = new(data);
        (_lbHomePoint.Text, _lbAwayPoint.Text) = (KivUtils.ConvertComma(_matchInfo.homePoint), KivUtils.ConvertComma(_matchInfo.awayPoint));
        // Only the ladder plays for points.
        if (_matchInfo.homePoint + _matchInfo.awayPoint == 0) goHomePoints.Active = goAwayPoints.Active = false;
        Show(_matchInfo.homeTeam, _matchInfo.homeRoster, _matchInfo.awayTeam, _matchInfo.awayRoster, _matchInfo.spNo);
    }

    void Show(SimpleTeam home, TeamRoster homeRoster, SimpleTeam away, TeamRoster awayRoster, int spNo)
    {
        ShowSide(home, homeRoster, _lbHomeTeamName, _logoChangerHome, _logoChangerHomeShadow, _tierChangerHome, m_playerCardRight01, m_playerCardRight02);
        ShowSide(away, awayRoster, _lbAwayTeamName, _logoChangerAway, _logoChangerAwayShadow, _tierChangerAway, m_playerCardLeft01, m_playerCardLeft02);
        _spNo = spNo;
        SetNextSpNum();
        var ticks = Node.Get<KivComponentChanger>()!.ListLbValue;
        ticks.Clear();
        ticks.AddRange(SetNumsSpDecision(spNo, FrameCnt_AnimSpDecision).Select(n => TextFormat.Fill(m_strSpMsg, n)));
    }

    static void ShowSide(SimpleTeam team, TeamRoster roster, Label name, KivLogoChanger logo, KivLogoChanger shadow, KivTierChanger tier, params ReadOnlySpan<PlayerCardBig> cards)
    {
        name.Text = team.teamName ?? "";
        logo.SetInfo(team.badgeCode);
        shadow.SetInfo(team.badgeCode);
        tier.SetInfo(team.tier);
        var pitcher = roster.GetStartingPitcher();
        foreach (var card in cards)
        {
            card.Node.Active = pitcher is not null;
            if (pitcher is not null) card.SetInfo(new(pitcher, PlayerCardBig.BIG_PLAYER_CARD_MODE_ALL, CardPriority, false, false));
        }
    }

    /// <summary>Places of the rotation, one after the other, that end with the pitcher's.</summary>
    public static IEnumerable<int> SetNumsSpDecision(int spNo, int count) => Enumerable.Range(1 - count, Math.Max(0, count)).Select(i => ((spNo + i) % Rotation + Rotation) % Rotation + 1);

    [FromClip] void SetNextSpNum() => m_lbSpNum.Text = TextFormat.Fill(m_strSpMsg, _spNo + 1);

    void OnClickNext() => ShowKeyPlayerLayer();

    [FromClip] void ShowKeyPlayerLayer()
    {
        if (isLeaving) return;              // a touch was faster
        isLeaving = true;
        var lobby = UILobby.Instance;
        if (IsLiveEvent)
        {
            LiveEventManager.Instance.StartGameLoading();
            return;
        }
        if (_matchInfo is not { } match) return;
        var type = Enum.TryParse<KeyPlayerLayer.MATCH_TYPE>(lobby.keyPlayerType, out var known) ? known : KeyPlayerLayer.MATCH_TYPE.LADDER;
        lobby.Open<KeyPlayerLayer>(LAYER_TYPE.KEY_PLAYER, null, keyPlayers => keyPlayers.SetInfo(type, match));
    }
}
