namespace Game;

/// <summary>A club in one of the friends' lists, with what can be done there.</summary>
public sealed class FriendListSlot : Component
{
    [Node] KivLogoChanger m_logoChangerLogo = null!, m_logoChangerLogoShadow = null!;
    [Node] KivSpriteChanger m_changerGrade = null!, _sprChangerOverallMark = null!, m_changerResult = null!;
    [Node] Label m_lbTeamName = null!, m_lbOverall = null!, m_lbLastLoginDate = null!, m_lbLastMatchDate = null!, m_lbScoreMine = null!, m_lbScoreFriend = null!;
    [Node] List<Label> m_lbDate = [];
    [Node] KivSwitch m_switchCondition = null!, m_switchActions = null!;
    [Node] Node m_goExistScore = null!;
    [Node] KivRemainTimer m_remainTimer = null!;
    [Node] KivButton m_btnMatch = null!, m_btnChampMatch = null!;
    FriendTeam team = new(null);
    bool isFriend, isChampion;
    Action remove = () => { };
    Action? accept;

    FriendMainLayer Main => Node.GetAbove<FriendMainLayer>()!;

    /// <summary>A friend to play against. The title of a champion ends in view.</summary>
    public void SetInfo(Friend friend, Action remove)
    {
        (isFriend, isChampion) = (true, friend.isChamp());
        Show(friend.team, remove, isChampion ? "champ" : "friend");
        foreach (var button in new[] { m_btnMatch, m_btnChampMatch }) button.SetEnable(!friend.gamesOver, "E_EXCEED_FRIENDLY_LIMIT");
        if (isChampion) m_remainTimer.SetInfo(friend.champEndDate, true, EndTitle);
        m_goExistScore.Active = friend.winStatus != "";
        if (friend.winStatus == "") return;
        m_changerResult.SetSprite(friend.winStatus.ToLowerInvariant());
        (m_lbScoreMine.Text, m_lbScoreFriend.Text, m_lbLastMatchDate.Text) = ($"{friend.myScore}", $"{friend.friendScore}", friend.lastMatchDateStr);
    }

    void EndTitle()
    {
        isChampion = false;
        Offer("friend");
        Main.LoseChampion();
    }

    /// <summary>A club to ask.</summary>
    public void SetInfo(FriendTeam found, Action remove) => Show(found, remove, "found");

    /// <summary>A request: one that can be accepted, or one that waits for its answer.</summary>
    public void SetInfo(FriendReq request, Action remove, Action? accept)
    {
        Show(request.team, remove, accept is null ? "sent" : "received");
        this.accept = accept;
        foreach (var label in m_lbDate) label.Text = request.date;
    }

    void Show(FriendTeam team, Action remove, string actions)
    {
        (this.team, this.remove) = (team, remove);
        m_logoChangerLogo.SetInfo(team.badgeCode);
        m_logoChangerLogoShadow.SetInfo(team.badgeCode);
        m_changerGrade.SetSprite($"{team.grade}");
        _sprChangerOverallMark.SetSprite(GameConstant.GetOverallGrade(team.overall));
        m_lbTeamName.HasMarks = false;
        (m_lbTeamName.Text, m_lbOverall.Text, m_lbLastLoginDate.Text) = (team.teamName, KivUtils.ConvertComma(team.overall), team.lastLoginDate);
        Offer(actions);
    }

    void Offer(string actions)
    {
        m_switchCondition.SetCase(actions switch { "champ" => "champ", "received" or "sent" => "request", _ => "normal" });
        m_switchActions.SetCase(actions);
    }

    void OnClickVisit() => Main.Visit(team, isFriend && !isChampion);
    void OnClickMatch() => Main.Play(team, isChampion);

    void OnClickFriendReq() => SendRequest(this, team.teamId, data =>
    {
        if (data is not null && IsFriendship(data))
        {
            Main.ShowReceived(data);
            Main.ShowFriends(data);
        }
        remove();
    });

    /// <summary>Asks a club and tells how it went. Who has asked before, and got no answer, hears of it without data.</summary>
    internal static void SendRequest(Component from, int team, Action<JsonNode?> asked) => KivNetAPI.SendFriendRequest(from, team, data =>
    {
        asked(data);
        KivUtils.CreateCommonOkPopup(IsFriendship(data) ? LOCALIZINGID.Pop_Friend_Invite_006 : LOCALIZINGID.Pop_Friend_Invite_009, null, false);
    }, (errorCode, errorParams) =>
    {
        if (errorCode is "DUPLICATE_FRIEND_REQUEST" or "ALREADY_FRIEND") asked(null);
        return UILobby.Instance.ProcessFriendError(errorCode, errorParams);
    });

    // He had asked already.
    static bool IsFriendship(JsonNode data) => JsonUtils.IsNotNull(data, "friends");

    void OnClickAccept() => accept?.Invoke();

    void OnClickDelSlot() => remove();
}
