namespace Game;

/// <summary>The bases: where records wait for their exchange, and where the new ones come home.</summary>
public sealed class RecordExchangeMainLayerRightPanel : Component
{
    const int Combined = 3;
    const float downGradeSlotDelay = 1;

    enum State { Idle, Playing, Shown }

    [Node] List<Node> _goSelectedCombineSlots = [];
    [Node] Node goSelectedDownGradeSlot = null!, newRecordGridDownGrade = null!, _goCombineEffect = null!;
    [Node] RecordExchangeSelectedRecord _goSelectedRecordCombine = null!, _goSelectedRecordDownGrade = null!;
    [Node] RecordNewRecordSlot newRecordSlotCombine = null!, newRecordSlotDownGrade = null!;
    [Node] KivSwitch _switchLabel = null!, switchExchangeType = null!, switchCombineButton = null!, switchDownGradeButton = null!;
    [Node] Label _labelCombinePrevLv = null!, _labelCombineAfterLv = null!, _labelDownGradePrevLv = null!, _labelDownGradeAfterLv = null!;
    [Node] KivExtNumberLabel _labelCombineRate = null!, _labelDownGradeRate = null!;
    [Node] KivRadio radioRecordTab = null!;
    [Node] KivToggleButton choiceSplit = null!;
    [Node] KivButton btnCombie = null!, btnDownGrade = null!;
    readonly List<RecordExchangeSelectedRecord?> records = [];          // by their place; none where one was taken back
    readonly List<Node> results = [];
    RecordExchangeMainLayer _mainLayer = null!;
    State state;

    public RecordExchangeType Mode { get; private set; }
    public bool IsPlaying => state == State.Playing;
    public bool IsFull => Placed.Count == Places;
    public List<TraitItem> Placed => [.. records.Where(r => r != null).Select(r => r!.Item)];

    bool IsCombining => Mode == RecordExchangeType.combine;
    int Places => IsCombining ? Combined : 1;

    public void SetInfo(RecordExchangeMainLayer mainLayer, RecordExchangeType mode)
    {
        _mainLayer = mainLayer;
        SetMode(mode);
    }

    // ---- combining or splitting

    void OnClickTabButton()
    {
        var mode = Enum.Parse<RecordExchangeType>(radioRecordTab.PressedButtonKey);
        if (mode == Mode) return;
        SetMode(mode);
        _mainLayer.Stock.UpdateLeftPage();
    }

    /// <summary>Awards can't be split.</summary>
    public void SetPage(bool isAwards)
    {
        choiceSplit.WhyNot = isAwards ? "Record_AwardsStay" : "Record_SeeResult";
        if (isAwards && !IsCombining) SetMode(RecordExchangeType.combine);
        else if (state == State.Idle)
        {
            AllowSplit();
            ShowOdds();
        }
    }

    void AllowSplit() => radioRecordTab.SetToggleEnableBtn(nameof(RecordExchangeType.downGrade), !_mainLayer.Stock.IsOnAwards);

    void SetMode(RecordExchangeType mode)
    {
        Mode = mode;
        radioRecordTab.DisabledAllButtons(false);             // also when the last result was never confirmed
        radioRecordTab.SetToggle(mode.ToString());
        AllowSplit();
        switchExchangeType.SetCase(mode.ToString());
        (switchCombineButton.Node.Active, switchDownGradeButton.Node.Active) = (IsCombining, !IsCombining);
        Clear();
    }

    void Clear()
    {
        foreach (var record in records) if (record != null) record.Node.DestroyNow();
        foreach (var result in results) result.DestroyNow();
        records.Clear();
        results.Clear();
        newRecordSlotCombine.Node.Active = newRecordSlotDownGrade.Node.Active = _goCombineEffect.Active = false;
        state = State.Idle;
        switchCombineButton.SetCase("COMBINE");
        switchDownGradeButton.SetCase("DOWNGRADE");
        ShowOdds();
    }

    // ---- placing

    /// <summary>Puts a record on the next free base, in place of a result that is still shown; false when there is none.</summary>
    public bool AddTraitItem(TraitItem item)
    {
        if (state == State.Shown) SetMode(Mode);
        if (state != State.Idle) return false;
        while (records.Count < Places) records.Add(null);
        int free = records.FindIndex(r => r == null);
        if (free < 0) return false;
        var template = IsCombining ? _goSelectedRecordCombine : _goSelectedRecordDownGrade;
        var record = Rows.Add<RecordExchangeSelectedRecord>(template.Node, IsCombining ? _goSelectedCombineSlots[free] : goSelectedDownGradeSlot);
        record.SetInfo(item, TakeBack);
        records[free] = record;
        ShowOdds();
        return true;
    }

    void TakeBack(RecordExchangeSelectedRecord record)
    {
        if (state != State.Idle || records.IndexOf(record) is not (>= 0 and var place)) return;         // a second tap came before it was gone
        records[place] = null;
        ShowOdds();
        NextFrame(() =>
        {
            record.Node.DestroyNow();
            _mainLayer.Stock.UpdateLeftPage();
        });
    }

    void ShowOdds()
    {
        btnCombie.SetEnable(IsFull, "Record_Fill");
        btnDownGrade.SetEnable(IsFull, "Record_FillOne");
        bool isOnAllStars = _mainLayer.Stock.Type == MetaTrait.TYPE_ALLSTAR;            // of which there is only one kind to draw
        _switchLabel.SetCase((IsFull, IsCombining) switch
        {
            (true, true) => "COMBINE", (true, false) => "DOWNGRADE",
            (false, false) => isOnAllStars ? "SPLITALLSTARS" : "SPLIT",
            _ => _mainLayer.Stock.IsOnAwards ? "AWARDS" : isOnAllStars ? "ALLSTARS" : "DEFAULT",
        });
        if (!IsFull || MetaInfoManager.Instance.GetMetaInfoTraitExchange() is not { } table) return;
        var trait = Placed[0].metaTrait!;
        if (table.dictMetaTacTic.GetValueOrDefault($"{trait.type}{trait.lv}{(IsCombining ? "U" : "D")}") is not { } odds) return;
        var (before, after, rate) = IsCombining ? (_labelCombinePrevLv, _labelCombineAfterLv, _labelCombineRate) : (_labelDownGradePrevLv, _labelDownGradeAfterLv, _labelDownGradeRate);
        // An all-star record without odds becomes another one of its level.
        (before.Text, after.Text) = (LevelOf(trait, 0), LevelOf(trait, odds.prob == 0 && trait.IsAllStar() ? 0 : IsCombining ? 1 : -1));
        if (!IsCombining) after.Text += " ×2";        // one comes in any case
        rate.SetNumber(0);
        rate.SetNewNumber(odds.prob == 0 ? 100 : odds.prob);
    }

    // Above the last level there are awards.
    static string LevelOf(MetaTrait trait, int step)
    {
        int lv = trait.lv + step;
        return trait.IsAward() || !trait.IsAllStar() && lv > 5 ? Texts.Of("Record_Awards") : $"Lv.{lv}";
    }

    // ---- exchanging

    void OnClickBtnCombie() => KivNetAPI.RecordExchangeCombine(this, string.Join(',', Placed.Select(p => p.itemAttrCode)), data => PlayCombine(data).Forget(), ProcessError);
    void OnClickButtonDownGrade() => KivNetAPI.RecordExchangeDowngrade(this, Placed[0].itemAttrCode, data => PlayDownGrade(data).Forget(), ProcessError);

    bool ProcessError(string code, JsonNode? errorParams)
    {
        if (code is not ("INVALID_TRAIT_EXCHANGE" or "NOT_EXIST_TRAIT_EXCHANGE_PROB" or "NOT_EXIST_TEAM_ITEM")) return false;
        KivUtils.CreateDefaultErrorCommonOkPopup(code, () =>
        {
            Clear();
            _mainLayer.Stock.UpdateLeftPage();
        });
        return true;
    }

    async Task PlayCombine(JsonNode data)
    {
        var result = Begin(data);
        SoundPlayer.Instance.Play(SoundPlayer.SOUND_COMBINING);
        await Played(records.Select(r => r!.Node.Get<ClipPlayer>()!), "exchange_recordFadeOut");
        _goCombineEffect.Active = true;
        Node.Get<ClipPlayer>()!.Play("exchange_circleGlow");
        await Seconds(.5f);
        if (result.resultItems.FirstOrDefault() is { } item) newRecordSlotCombine.SetNewRecord(item.itemAttrCode, result.success ? "exchange_newRecord_1" : "exchange_newRecord_2");
        if (!result.success) Node.Get<ClipPlayer>()!.Play("exchange_circleFade");
        End(switchCombineButton, result.success);
    }

    async Task PlayDownGrade(JsonNode data)
    {
        var result = Begin(data);
        SoundPlayer.Instance.Play(result.success ? SoundPlayer.SOUND_EF_RECORDEXCHANGE_SUCCESS : SoundPlayer.SOUND_COMBINING);
        await Played(records.Select(r => r!.Node.Get<ClipPlayer>()!), "exchange_downRecord");
        foreach (var item in result.resultItems)
        {
            if (results.Count > 0) await Seconds(downGradeSlotDelay);
            var record = Rows.Add<RecordNewRecordSlot>(newRecordSlotDownGrade.Node, newRecordGridDownGrade);
            results.Add(record.Node);
            record.SetNewRecord(item.itemAttrCode, results.Count == 1 && result.success ? "exchange_downNewRecord" : "exchange_downNewRecord2");
        }
        await Until(() => results.Count == 0 || !results[^1].Get<ClipPlayer>()!.IsPlaying);
        await Played([Node.Get<ClipPlayer>()!], result.success ? "exchange_downGrade_2" : "exchange_downGrade_1");
        End(switchDownGradeButton, result.success);
    }

    RecordExchangeResult Begin(JsonNode data)
    {
        state = State.Playing;
        RecordExchangeMainLayer.Take(data);
        radioRecordTab.DisabledAllButtons(true);
        switchCombineButton.SetCase(null);
        switchDownGradeButton.SetCase(null);
        _switchLabel.SetCase("NONE");
        SetBars(false);
        return new(JsonUtils.GetNode(data, "result"));
    }

    void End(KivSwitch button, bool success)
    {
        foreach (var record in records) if (record != null) record.Node.DestroyNow();
        records.Clear();
        SetBars(true);
        button.SetCase("CONFIRM");
        _switchLabel.SetCase(success ? "SUCCESS" : "FAILED");
        state = State.Shown;
        _mainLayer.Stock.UpdateLeftPage();
    }

    // The way out is closed while an exchange is shown.
    static void SetBars(bool isEnabled)
    {
        if (StatusBar.Instance != null) StatusBar.Instance.setEnabled(isEnabled);
        if (isEnabled) GuideMissionManager.Instance.BannerShow();
        else GuideMissionManager.Instance.BannerHide();
    }

    protected override void OnDestroy()
    {
        if (IsPlaying) SetBars(true);
    }

    async Task Played(IEnumerable<ClipPlayer> players, string clip)
    {
        var all = players.ToList();
        foreach (var player in all) player.Play(clip);
        await Until(() => !all.Exists(p => p != null && p.IsPlaying));
    }

    // The stock shows already what the exchange has left, at the place where the player was.
    void OnClickBtnConfirm()
    {
        Stage.Current.Touch.Renew();            // the button of the next exchange takes its place
        SetMode(Mode);
    }

    void OnClickHelp() => HelpPopup.create("CL_HelpRecordCombineTap_001", true);
}
