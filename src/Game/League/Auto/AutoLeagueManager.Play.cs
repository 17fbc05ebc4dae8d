using static Game.AutoLeagueInfo;
using static Game.AutoLeagueInfo.AutoLeaguePlayingState;

namespace Game;

// One game: from the league's main screen through the broadcast and its result to the news, and back.
public sealed partial class AutoLeagueManager
{
    const int LastEnergy = 2;                   // a game needs more

    readonly HashSet<int> answered = [];
    long? lastLeaguePlayTime;                   // by the server's clock: the machine's goes back when summer time ends
    bool isForced, isReplying;                  // injured players may play; an answer in the news is under way
    HashSet<string>? agreed;                    // who may play injured until a game needs nobody's leave

    AutoLeaguePlayingState State
    {
        get => info.autoLeaguePlayingState;
        set
        {
            if (value != State) Log($"{State} -> {value}");
            info.autoLeaguePlayingState = value;
        }
    }

    void CheckPlayState()
    {
        switch (State, UILobby.Instance.currentLayer)
        {
            case (READY, LeagueMainCommonLayer):
                State = PREPARE_LIVE;
                OnSendPlayLeague();
                break;
            case (LIVE, LiveTotalLayer live) when info.settings.autoLeagueType == AutoLeagueType.SUMMARY: live.Skip(); break;
            case (LIVE, LiveResultLayer):       // achievements wait for somebody who takes note of them
                if (Popup.Instance.GetTopMost() is var shown && shown != null && shown.Get<UIPopup>() is CompleteAchvPopup achievements) achievements.onBackBtnClick();
                break;
            case (READY or LIVE or NEWS, ResultLayer result):
                State = NEWS;
                result.onOkBtnClick();
                break;
            case (NEWS, NewsLayer news): ReadNews(news); break;
            case (NEWS, LeagueMainCommonLayer): State = READY; break;          // the news had nothing to ask
        }
    }

    void Finish(AutoLeagueMessagePopup.PopupType why)
    {
        Log($"the run ends: {why}");
        if (message != null) message.OnClickYes();
        message = AutoLeagueMessagePopup.Create(why);
    }

    // ---- the game

    void OnSendPlayLeague()
    {
        if (info.currentLeaguePlayCount > info.settings.autoLeagueCount) Finish(AutoLeagueMessagePopup.PopupType.FINISHED);
        else if (GameContext.Instance.GetTeam().energy.currCnt > LastEnergy || StatusBar.IsEnergyFree)
        {
            Log(PlayOption);
            KivNetAPI.PlayAutoLeague(this, isForced, PlayOption, OnGame, OnGameRefused);
        }
        else UseEnergyTicketOrBuyItem();
    }

    string PlayOption => $"playType : {info.settings.autoLeagueType} , playCount : {info.settings.autoLeagueCount} , roundNo : {info.currentMainLeagueInfo.roundNo} , energyUse : {info.settings.autoEnergyRefilUsageType} , energyBuy : {info.settings.energyRefilBuyIndex}";

    void OnGame(JsonNode data)
    {
        if (!isForced) agreed = null;
        isForced = false;
        GuideMissionManager.Instance.AddCountMission(new MissionCounterCommon(ActionCode.LEAGUE_PLAY));
        if (JsonUtils.GetNode(data, "team") is not { } team)                // the season has moved on
        {
            UILobby.Instance.LeagueControllerProcessLeague(data);
            return;
        }
        NativeManager.Instance.IncrementAchievements(Achievements.Games);
        GameContext.Instance.updateTeam(new(team), false);
        info.currentLeaguePlayCount++;
        if (IsNowAutoPlaying())
        {
            State = LIVE;
            if (JsonUtils.GetNode(data, "gameResult") is { } game)
            {
                Count(game);
                afterGame = info.After(data, games[^1].result);
            }
        }
        UILobby.Instance.SetLayerType(LAYER_TYPE.GAME_LOADING, data);
    }

    bool OnGameRefused(string code, JsonNode? errorParams)
    {
        Log($"no game: {code}");
        if (code == "NOT_ENOUGH_ENERGY")
        {
            if (IsNowAutoPlaying()) UseEnergyTicketOrBuyItem();
            return true;
        }
        HashSet<string> injured = code == "EXIST_INJURY_PLAYER" ? [.. JsonUtils.GetList(errorParams, "names", n => $"{n}")] : [];
        if (code == "EXIST_INJURY_PLAYER" && !isForced && agreed is not null && injured.IsSubsetOf(agreed))
        {
            isForced = true;
            OnSendPlayLeague();
            return true;
        }
        bool isEnergyTime = StatusBar.IsEnergyFree;
        AutoLeagueStop(true, false);
        switch (code)
        {
            case "INVALID_STARTING_PITCHER": Tell(Texts.Of(LOCALIZINGID.Pop_League_Common_002)); return true;
            case "CANNOT_PLAY_BY_ROSTER_LIMIT": Tell(Texts.Of(LOCALIZINGID.Pop_Roster_Common_003) + "\n" + Texts.Of(LOCALIZINGID.Pop_Roster_Common_005)); return true;
            case "EXIST_INJURY_PLAYER": CommonYesNoPopup.create(KivUtils.InjuryQuestion(errorParams), () => PlayOn(injured, isEnergyTime), ShowSummary, true, false, "League_PlayBall"); return true;
            case "INVALID_REQUEST":
                Tell(Texts.Of(LOCALIZINGID.Pop_Alert_Common_004));
                if (StatusBar.Instance != null) StatusBar.Instance.setEnabled(true);
                return true;
            case "INVALID_SESSION": return true;
            default: return UILobby.Instance.processLeagueMainError(code, errorParams);
        }
    }

    // The energy time has rested while the player was asked.
    void PlayOn(HashSet<string> injured, bool isEnergyTime)
    {
        (isForced, agreed) = (true, injured);
        if (isEnergyTime && StatusBar.Instance is var bar && bar != null && bar.IsPausingEnergyTime) bar.ResumeEnergyTime(BeginRun);
        else BeginRun();
    }

    // Whatever ended the run, its games are summed up.
    void Tell(string why) => CommonOKPopup.create(why, ShowSummary, false);

    void ShowSummary()
    {
        if (GetSummary() != "") Finish(AutoLeagueMessagePopup.PopupType.RESULT);
    }

    // ---- energy

    // None unless the player wants to buy.
    Item? Wanted => info.settings.autoCashBuyable && info.rechargeItems.ElementAtOrDefault(info.settings.energyRefilBuyIndex) is { buyable: true } product ? product : null;
    public bool LacksCash => Wanted is { } product && GameContext.getCash() < product.cash;

    void UseEnergyTicketOrBuyItem()
    {
        State = ENERGY_REFILL;
        foreach (var item in new[] { AutoEnergyRefilUsageType.ENERGY_20, AutoEnergyRefilUsageType.ENERGY_10 })
        {
            if (!info.settings.autoEnergyRefilUsageType.HasFlag(item) || !info.UseItem(item.ToString())) continue;
            Use(item.ToString());
            return;
        }
        if (Wanted is { } product && !LacksCash)
            KivNetAPI.AutoBuyItem(this, product.itemId, bought => UseBought(product, bought), OnItemRefused);
        else Finish(AutoLeagueMessagePopup.PopupType.ENERGY_SHORTAGE);
    }

    void Use(string itemAttrCode) => KivNetAPI.AutoUseItem(this, itemAttrCode, data =>
    {
        Spend(itemAttrCode, 1);
        OnItem(data);
    }, OnItemRefused);

    // What was bought lies in the inventory if it hasn't filled the tank at once.
    void UseBought(Item product, JsonNode data)
    {
        Spend(Cash, product.cash);
        GameContext.Instance.TakeTeam(data);
        if (GameContext.Instance.GetTeam().energy.currCnt > LastEnergy) OnItem(data);
        else KivNetAPI.AutoUseItem(this, product.itemAttrCode, OnItem, OnItemRefused);
    }

    void OnItem(JsonNode data)
    {
        GameContext.Instance.TakeTeam(data);
        if (!IsNowAutoPlaying()) return;
        if (GameContext.Instance.GetTeam().energy.currCnt > LastEnergy) OnSendPlayLeague();
        else Finish(AutoLeagueMessagePopup.PopupType.ENERGY_SHORTAGE);         // one that doesn't help isn't followed by another
    }

    bool OnItemRefused(string code, JsonNode? errorParams)
    {
        Log($"no energy: {code}");
        AutoLeagueStop(true, false);
        if (code is not ("NOT_EXIST_TEAM_ITEM" or "CANNOT_EXTEND_MAX_ENERGY")) return false;
        Finish(AutoLeagueMessagePopup.PopupType.ENERGY_SHORTAGE);
        return true;
    }

    // ---- the news

    // Questions get an answer that costs nothing, then the season goes on.
    void ReadNews(NewsLayer news)
    {
        if (isReplying) return;
        foreach (var entry in news.TeamFeedList.feeds.Take(NewsPerGame))
        {
            int[] replies = entry.data switch { SelectFeedData select => [.. select.FreeReplies.Where(r => r <= 2)], ButtonFeedData { type: "BUTTON" } => [1], _ => [] };
            if (replies.Length == 0 || !answered.Add(entry.feedNo)) continue;
            isReplying = true;
            Log($"answers entry {entry.feedNo} of the news");
            KivNetAPI.ReplyFeed(this, OnReply, OnReplyRefused, entry.feedNo, replies[Stage.Current.Random.Next(replies.Length)]);
            return;
        }
        State = PREPARE_READY;
        currentLeagueRoutine = Begin(OnSendGetCurrentLeague);
    }

    const int NewsPerGame = 8;                  // older questions are left to the player

    void OnReply(JsonNode data)
    {
        isReplying = false;
        GameContext.Instance.TakeTeam(data);
        GameContext.Instance.TakeRoster(data);
        if (UILobby.Instance.currentLayer is NewsLayer news) news.Refresh(data);
    }

    bool OnReplyRefused(string code, JsonNode? errorParams)
    {
        isReplying = false;
        Log($"no answer: {code}");
        if (code is "ALREADY_REPLY" or "CANNOT_RECV_REWARD") return true;
        AutoLeagueStop(true, false);
        return false;
    }

    // ---- back to the league

    async Task OnSendGetCurrentLeague()
    {
        if (lastLeaguePlayTime is { } last && info.autoPlayRoundDelay - (GameData.Instance.ServerTime - last) / 1000f is > 0 and var wait) await Seconds(wait);
        lastLeaguePlayTime = GameData.Instance.ServerTime;
        KivNetAPI.GetCurrentLeague(this, OnLeague, OnLeagueRefused);
    }

    void OnLeague(JsonNode data)
    {
        (info.autoPlayReqDelay, info.autoPlayRoundDelay, info.isAvailableAutoPlay) = (JsonUtils.GetInt(data, "autoPlayReqDelay"), JsonUtils.GetInt(data, "autoPlayRoundDelay"), JsonUtils.GetBool(data, "isAvailableAutoPlay"));
        UILobby.Instance.processLeagueMain(data);
        if (!IsNowAutoPlaying()) return;
        State = READY;
        if (UILobby.Instance.currentLayer is not LeagueMainCommonLayer) Finish(AutoLeagueMessagePopup.PopupType.FINISHED);
    }

    bool OnLeagueRefused(string code, JsonNode? errorParams)
    {
        GameData.Instance.CurrentMatchType = GameData.MATCH_TYPE.LEAGUE;
        Log($"no league: {code}");
        if (IsNowAutoPlaying()) AutoLeagueStop(true, false);
        if (code != "INVALID_LEAGUE_STATUS") return UILobby.Instance.leagueControllerProcessError(code, errorParams);
        ServerErrorPopup.create(false, null, null, false, false);
        return true;
    }

    // ---- what the player can do meanwhile

    /// <summary>Ends the broadcast that is on, also while it shows the line-ups.</summary>
    public void OnClickSkipAtLiveLayer()
    {
        if (UILobby.Instance.currentLayer is LiveTotalLayer live) live.SkipAll();
    }

    public void OnClickLiveSpeedChangeByStopPopup()
    {
        if (UILobby.Instance.currentLayer is LiveTotalLayer live) live.SetLiveSpeedToggle();
    }
}
