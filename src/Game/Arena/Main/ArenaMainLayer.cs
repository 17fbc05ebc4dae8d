namespace Game;

/// <summary>One arena: both clubs, the lives and the road of rewards. Each visit first shows, step by step, what has happened since the last.</summary>
public sealed class ArenaMainLayer : CommonLayer
{
    public enum ARENA_ANIM_PERIOD { START, LIFE_LOST, RECV_REWARD, MATCHING, FADE_OUT, RESULT, ARCHIVE, END }

    [Node] KivSwitch _switchButton = null!;
    [Node] KivButton _btnEnter = null!, _btnPlayerCheck = null!;
    [Node] TextureWidget _texLogo = null!;
    [Node] Label _lbTitle = null!, _lbToastPopupPreviewMakeRosterPre = null!, _lbToastPopupPreviewMakeRosterPost = null!, lbInvite = null!, lbInviteHint = null!;
    [Node] KivRemainTimer _remainTimerPeriod = null!;
    [Node] KivLabelChangerParser _lbChangerParserPeriod = null!;
    [Node] ArenaMainLayerReward _arenaMainLayerReward = null!;
    [Node] ArenaMainLayerLife _arenaMainLayerLife = null!;
    [Node] ArenaCenterContents _arenaCenterContents = null!;
    [Node] ArenaMainLayerWinEffect winEffect = null!;
    [Node] ArenaMainLayerPerfectEffect perfectEffect = null!;
    [Node] ArenaMainLayerLoseEffect loseEffect = null!;
    [Node] Node _goNotice = null!, goInvite = null!, btnRoster = null!, btnWait = null!, goNextArena = null!;
    [Node] KivRemainTimer timerNextArena = null!;
    ArenaMainLayerData data = null!;
    ARENA_ANIM_PERIOD _currAnimPeriod;

    ArenaMatchData Arena => data.arenaMatchData;

    /// <summary>For previews: an arena's answer.</summary>
    public override void SetInfo(JsonNode data)
    {
        ArenaManager.Instance.MyRoster = new(null, GameContext.Instance.GetRoster());
        SetInfo(ArenaManager.Instance.ArenaMainLayerData = new(data));
    }

    public void SetInfo(ArenaMainLayerData arena)
    {
        base.SetInfo(null!);
        if (StatusBar.Instance != null) StatusBar.Instance.ResetPosition((int)StatusBar.SlideTween.GO_UP);
        data = arena;
        var period = ArenaUtils.GetCurrentPeriodType(Arena);
        bool isOver = ArenaUtils.IsGameEnd(data), isJoined = data.IsJoined();
        // Who has let the games go by has nobody to line up any more.
        _switchButton.SetCase(isJoined || period == ARENA_PERIOD_TYPE.FINISH ? "after" : "before");
        btnRoster.Active = isJoined;
        _btnEnter.Node.Active = ArenaUtils.IsEnableEnter(Arena);
        _btnPlayerCheck.Node.Active = !isOver && ArenaUtils.IsMatchedTime(data);
        btnWait.Active = !isOver && !_btnPlayerCheck.Node.Active;
        goNextArena.Active = isOver;
        if (isOver) timerNextArena.SetInfo(ArenaUtils.GetPeriodEndTimeToTimer(ARENA_PERIOD_TYPE.FINISH, Arena), true);
        goInvite.Active = !isJoined;
        if (lbInviteHint.Node.Active = period < ARENA_PERIOD_TYPE.FINISH) lbInvite.Fill(data.listRoundRewards.Count, Arena.maxLife);
        else lbInvite.Id = "Contest_ArenaNone";             // he stayed until it was too late to enter
        lbInviteHint.Id = ArenaManager.Instance.MyRoster?.HasEmptyPlace == false ? "Contest_ArenaInviteReady"
            : data.deckChangeConditions.Exists(c => c.GetCount() != 0) ? "Contest_ArenaInviteHint" : "Contest_ArenaInviteFree";
        _goNotice.Active = period != ARENA_PERIOD_TYPE.PREVIEW && ArenaManager.Instance.MyRoster?.HasEmptyPlace != false;
        _lbTitle.Text = Arena.name;
        KivUtils.SetTexture(Arena.imgPath, _texLogo);
        _lbChangerParserPeriod.SetLabel((int)period);
        // An arena that is over has nothing left to count down to. As it closes, the next one is announced.
        _remainTimerPeriod.Node.Active = period != ARENA_PERIOD_TYPE.END;
        if (period != ARENA_PERIOD_TYPE.END)
            _remainTimerPeriod.SetInfo(ArenaUtils.GetPeriodEndTimeToTimer(period, Arena), true, () => WhenFree(period == ARENA_PERIOD_TYPE.FINISH ? ArenaManager.GoToLobby : GoToArenaMainLayer));
        // The first round opens as the games begin: then the period's countdown alone leads on.
        _arenaCenterContents.SetInfo(data, period == ARENA_PERIOD_TYPE.READY ? null : () => WhenFree(GoToArenaMainLayer), GoToNextArenaAnimPeriod);
        _arenaMainLayerLife.SetInfo(data, GoToNextArenaAnimPeriod);
        _arenaMainLayerReward.SetInfo(data, GoToNextArenaAnimPeriod);
        _currAnimPeriod = ARENA_ANIM_PERIOD.START;
        if (isJoined && ArenaUtils.CanPlayGame(data) && data.otherTeamNameCard is null)
            CommonOKPopup.create(Texts.Of("Contest_ArenaNobody"), () => UILobby.Instance.gotoBack(), false);
        else GoToNextArenaAnimPeriod();
    }

    // ---- what has happened since the last visit

    /// <summary>Once everything new has been shown.</summary>
    public bool CanClickButtons() => _currAnimPeriod == ARENA_ANIM_PERIOD.END;

    protected internal override bool IsBusy => !CanClickButtons();

    public void GoToNextArenaAnimPeriod()
    {
        if (_currAnimPeriod < ARENA_ANIM_PERIOD.END) _currAnimPeriod++;
        bool isOver = data.IsJoined() && ArenaUtils.IsGameEnd(data);
        switch (_currAnimPeriod)
        {
            case ARENA_ANIM_PERIOD.LIFE_LOST when _arenaMainLayerLife.IsLostLife(): _arenaMainLayerLife.PlayAnimLoseLife(); break;
            case ARENA_ANIM_PERIOD.RECV_REWARD when _arenaMainLayerReward.CanRecvReward(): _arenaMainLayerReward.PlayGetAnimRewardSlot(); break;
            // A round that opened while its reward was still on show has no opponent yet; the countdown asks for him.
            case ARENA_ANIM_PERIOD.MATCHING when ArenaUtils.CanPlayGame(data) && data.otherTeamNameCard != null: _arenaCenterContents.PlayerInfoSlotAnimPlay(); break;
            case ARENA_ANIM_PERIOD.FADE_OUT when isOver: _arenaCenterContents.PlayFadeOutAnim(); break;
            case ARENA_ANIM_PERIOD.RESULT when isOver: ShowResult(); break;
            case ARENA_ANIM_PERIOD.ARCHIVE when data.completeAchvs.Count > 0: CompleteAchvPopup.create(data.completeAchvs, GoToNextArenaAnimPeriod, false); break;
            case ARENA_ANIM_PERIOD.END: break;
            default: GoToNextArenaAnimPeriod(); break;
        }
    }

    void ShowResult()
    {
        bool isPlayed = !_arenaMainLayerLife.IsLostLife() && !_arenaMainLayerReward.IsReceived();
        ArenaResultEffect effect = ArenaUtils.IsClear(data) ? perfectEffect : ArenaUtils.GetCurrentRoundNumber(data) > 1 ? winEffect : loseEffect;
        effect.Play(data, isPlayed, GoToNextArenaAnimPeriod);
    }

    // ---- ways

    void GoToArenaMainLayer() => LayerChangeHelper.Create<ArenaMainLayerChangeHelper>().ChangeLayer(new() { ["arenaId"] = Arena.arenaId });

    void OnClickEnter()
    {
        var team = ArenaManager.Instance.MyRoster;
        if (team?.HasEmptyPlace == false) Join();
        else ToastPopupManager.Instance.create(Texts.Of(team?.IsEmpty == false ? "Contest_ArenaLineupGaps" : "Contest_ArenaLineupFirst"));      // the proposed team may well be full
    }

    void Join()
    {
        // A new run begins with fresh animations.
        var store = KivUserDefault.Instance;
        foreach (var key in Enumerable.Range(1, data.listRoundRewards.Count).Select(round => ArenaUtils.GetOtherTeamNameCardUserDefaultKey(data, round))
            .Append(ArenaUtils.GetLifeUserDefaultKey(data)).Append(ArenaUtils.GetVSFadeUserDefaultKey(data))) store.Clear(key);
        KivNetAPI.ArenaJoin(this, $"{Arena.arenaId}", _ => KivNetAPI.GetArenaLobby(this, arenas =>
        {
            ArenaManager.Instance.ArenaList = new(arenas);             // now the team's cards are held
            GoToArenaMainLayer();
        }).Forget(this), ArenaManager.ProcessErrorInArena);
    }

    void OnClickMakeRoster()
    {
        if (ArenaUtils.GetCurrentPeriodType(Arena) == ARENA_PERIOD_TYPE.PREVIEW)
            ToastPopupManager.Instance.create(_lbToastPopupPreviewMakeRosterPre.Text + LanguageManager.Instance.Gap + _lbToastPopupPreviewMakeRosterPost.Text);
        else LayerChangeHelper.Create<ArenaBeforeRosterLayerChangeHelper>().ChangeLayer(new()
        {
            ["DeckChangeCondition"] = data.deckChangeConditions, ["IsArenaMainLayerEnter"] = true, ["ArenaMainLayerData"] = data, ["PlayerCategory"] = PlayerCategory.PLAYER_CATEGORY_FIELDER,
        });
    }

    void OnClickRoster()
    {
        if (CanClickButtons()) LayerChangeHelper.Create<ArenaAfterRosterLayerChangeHelper>().ChangeLayer(new() { ["TeamNameCard"] = data.myTeamNameCard });
    }

    void OnClickPlayerCheck()
    {
        if (!CanClickButtons()) return;
        if (!ArenaUtils.IsMatchedTime(data)) ToastPopupManager.Instance.create(Texts.Of(LOCALIZINGID.ArenaToastMessage_002, _arenaCenterContents.RemainTime));
        else if (_arenaMainLayerReward.IsAllReceived()) Toast(LOCALIZINGID.ArenaToastMessage_004);
        else if (data.currLifeCnt > 0) LayerChangeHelper.Create<ArenaMatchLayerChangeHelper>().ChangeLayer(new() { ["ArenaMainLayerData"] = data });
        else Toast(LOCALIZINGID.ArenaToastMessage_003);
    }

    static void Toast(LOCALIZINGID id) => ToastPopupManager.Instance.create(Texts.Of(id));

    void OnClickRule()
    {
        if (!CanClickButtons()) return;
        ArenaRulePopup.create(data.deckChangeConditions);
    }

    void OnClickHelp()
    {
        if (!CanClickButtons()) return;
        HelpPopup.create("CL_HelpArenaTap_001", false);
    }

    public override void OnClickBack()
    {
        if (CanClickButtons()) base.OnClickBack();
    }
}
