namespace Game;

/// <summary>Looks for an opponent until the server has found one, then both clubs meet.</summary>
public sealed class LadderMatchPopup : UIPopup
{
    [Node] LadderMatching m_ladderMatching = null!;
    [Node] LadderMatched m_ladderMatched = null!;
    JsonNode? m_matchedInfodata;

    public static void create(int point, int checkDelay, int tier, bool isAccumulate) => Open<LadderMatchPopup>("ladderMatchPopup", isAccumulate).SetInfo(point, checkDelay, tier);

    public void SetInfo(int point, int checkDelay, int tier)
    {
        SoundPlayer.Instance.Play(SoundPlayer.SOUND_MATCHING);
        m_ladderMatched.Node.Active = false;
        m_ladderMatching.Node.Active = true;
        m_ladderMatching.SetInfo(GameContext.Instance.GetTeam(), point, checkDelay, tier, this);
    }

    /// <summary>For previews: searching, or with a match.</summary>
    public void ShowSample(JsonNode data)
    {
        if (JsonUtils.GetNode(data, "homeTeam") is not null) SetMatchedInfo(new(data), data);
        else SetInfo(JsonUtils.GetInt(data, "point"), int.MaxValue, JsonUtils.GetInt(data, "tier"));
    }

    public void SetMatchedInfo(LadderMatchInfo info, JsonNode data)
    {
        m_matchedInfodata = data;
        m_ladderMatching.Node.Active = false;
        m_ladderMatched.Node.Active = true;
        m_ladderMatched.SetInfo(info, this);
    }

    /// <summary>Both clubs have met.</summary>
    public void OnAnimationFinished()
    {
        if (m_matchedInfodata is null) return;              // a touch was faster
        UILobby.Instance.ShowStartingPitchers("LADDER", m_matchedInfodata);
        m_matchedInfodata = null;
        Hide();
    }

    // The game has begun: there is no way back.
    public override void onBackBtnClick() { }

    internal void Leave() => Hide();
}

/// <summary>The search, while crests fly past.</summary>
public sealed class LadderMatching : Component
{
    [Node] KivLogoChanger m_logoChangerRightTeamLogo = null!, m_logoChangerRightTeamLogoShadow = null!;
    [Node] Label m_lbRightTeamName = null!, m_lbLadderPointRight = null!;
    [Node] KivTierChanger _tierChangerRight = null!;
    LadderMatchPopup m_target = null!;
    int m_checkDelay;

    public void SetInfo(Team team, int point, int checkDelay, int tier, LadderMatchPopup popup)
    {
        (m_checkDelay, m_target) = (checkDelay, popup);
        m_logoChangerRightTeamLogo.SetInfo(team.badgeCode);
        m_logoChangerRightTeamLogoShadow.SetInfo(team.badgeCode);
        m_lbRightTeamName.Text = team.teamName ?? "";
        _tierChangerRight.SetInfo(tier);
        m_lbLadderPointRight.Text = KivUtils.ConvertComma(point);
        Ask().Forget(this);
    }

    async Task Ask()
    {
        await Seconds(m_checkDelay);
        requestResult();
    }

    void requestResult() => KivNetAPI.GetLadderResult(this, process, onMsg);

    void process(JsonNode data)
    {
        switch (JsonUtils.GetString(data, "state"))
        {
            case "MATCHING": Ask().Forget(this); break;
            case "TACTIC": m_target.SetMatchedInfo(new(data), data); break;
            case "NOT_MATCHED":
                GameContext.Instance.TakeTeam(data);
                GameData.Instance.CurrentLadderData = JsonUtils.GetNode(data, "info");
                m_target.Leave();
                UILobby.Instance.ChangeLadderView();
                KeyPlayerLayer.TellTooLate();
                break;
            case "FINISHED":                            // the device slept until the time for a tactic was over
                GameContext.Instance.TakeTeam(data, isDelayed: true);
                m_target.Leave();
                UILobby.Instance.GoOnWithGame(data, GameData.MATCH_TYPE.LADDER);
                break;
            default: Leave(); break;
        }
    }

    void Leave()
    {
        GameContext.Instance.setPreventAuthRefresh(false);
        StatusBar.Return();
        GuideMissionManager.Instance.BannerShow();
        m_target.Leave();
    }

    /// <summary>After the popup of a failed request, the same is asked again at once.</summary>
    public void onMsg(Msg msg)
    {
        if (msg.msgType != (int)MSG_TYPE.SERVER_ERROR) return;
        if (Popup.Instance.Contains("ladderMatchPopup")) requestResult(); else Leave();
    }
}

/// <summary>Both clubs, face to face.</summary>
public sealed class LadderMatched : Component
{
    [Node] KivLogoChanger m_logoChangerLeftTeamLogo = null!, m_logoChangerLeftTeamLogoShadow = null!, m_logoChangerRightTeamLogo = null!, m_logoChangerRightTeamLogoShadow = null!;
    [Node] Label m_lbLadderPointLeft = null!, m_lbLeftTeamName = null!, m_lbLadderPointRight = null!, m_lbRightTeamName = null!;
    [Node] KivTierChanger _tierChangerLeft = null!, _tierChangerRight = null!;
    [Node] KivAnimationReceiver animReceiver = null!;

    public void SetInfo(LadderMatchInfo info, LadderMatchPopup popup)
    {
        Show(info.homeTeam, info.homePoint, m_logoChangerRightTeamLogo, m_logoChangerRightTeamLogoShadow, m_lbRightTeamName, m_lbLadderPointRight, _tierChangerRight);
        Show(info.awayTeam, info.awayPoint, m_logoChangerLeftTeamLogo, m_logoChangerLeftTeamLogoShadow, m_lbLeftTeamName, m_lbLadderPointLeft, _tierChangerLeft);
        animReceiver.SetCallback(popup.OnAnimationFinished, true);
        if (StatusBar.Instance != null) StatusBar.Instance.slideUp();
    }

    void OnClickNext() => animReceiver.OnCalled(0);

    static void Show(SimpleTeam team, int point, KivLogoChanger logo, KivLogoChanger shadow, Label name, Label points, KivTierChanger tier)
    {
        logo.SetInfo(team.badgeCode);
        shadow.SetInfo(team.badgeCode);
        (name.Text, points.Text) = (team.teamName ?? "", KivUtils.ConvertComma(point));
        tier.SetInfo(team.tier);
    }
}
