namespace Game;

// What changes with time: the refill gauges, the next refills, and the energy time, a daily span in which games cost no energy.
public sealed partial class StatusBar
{
    public enum ENERGYTIME_STATUS
    {
        NONE, NOT_EXTEND, NOT_EXTEND_ENERGYTIME_ING, EXTEND_ENERGYTIME_ACTIVEABLE, EXTEND_ENERGYTIME_ING, EXTEND_ENERGYTIME_END, EXTEND_ENERGYTIME_RESET
    }

    sealed class Kept
    {
        public PeriodItems? periodItems;
    }

    const string ANIMATION_NAME_ENERGYTIME_ACTIVE = "statusBar_energyTimeActive", ANIMATION_NAME_ENERGYTIME_USABLE = "top_energy_energytime_01";
    const string EnergyTimeItem = "ENERGY_FEVER";
    const float GaugeSteps = 100;

    [Node] KivColorChanger m_colorChangerEnergyMax = null!;
    [Node] Label m_lbTooltipEnergy = null!, m_lbTooltipTicket = null!;
    [Node] Node m_goProgressEnergyBG = null!, m_goProgressFeverTimeBG = null!, m_goProgressTicketBG = null!, m_goFxFeverTime = null!, _goFxEnergy = null!;
    [Node] Sprite m_spriteProgressEnergy = null!, m_sprProgressFeverTime = null!, m_spriteProgressTicket = null!;
    [Node] ClipPlayer m_animFeverTime = null!;
    [Node] List<KivColorWrapper> m_listColorWrapperLbEnergy = [];
    [Node] KivAnimationReceiver m_animReceiverFxEnergy = null!;
    ENERGYTIME_STATUS _currentEnergyTimeStatus;
    int m_energyPrevSecond, m_ticketPrevSecond, m_colorIdxMaxEnergy, m_idxPreColorMaxEnergy = -1;
    bool m_isEnergyFree;

    /// <summary>The timed items last loaded; none before the first time.</summary>
    public static PeriodItems? GetPeriodItems
    {
        get => Stage.Current.One<Kept>().periodItems;
        set => Stage.Current.One<Kept>().periodItems = value;
    }

    // ---- questions

    /// <summary>Whether games cost no energy now.</summary>
    public static bool IsEnergyFree => GetPeriodItems?.IsNowEnergyFeverActive() ?? false;

    public bool isEnergyTimeActive() => IsEnergyFree;
    public bool isNowEnergyFeverActive() => isEnergyTimeActive();
    public bool IsHaveRemainTimeEnergyTime() => GetRemainSecondEnergyTime() > 0;
    public bool isUsableEnergyTime() => GetPeriodItems is { } items && items.IsPossibleEnergyTime() && IsHaveRemainTimeEnergyTime();
    public int GetRemainSecondEnergyTime() => GetPeriodItems?.GetRemainSecondEnergyTime() ?? 0;
    /// <summary>When it is over if it runs from now on.</summary>
    public static ulong EnergyTimeEnd => (ulong)(GameData.Instance.ServerTime + (GetPeriodItems?.items is [var first, ..] ? first.GetRealRemainSecond() : 0));
    public ulong GetStartTimeEnergyTime() => GetPeriodItems?.GetStartTimeEnergyTime() ?? 0;
    public bool IsTodayEnergyTimeUsable() => GetPeriodItems is not null && KivUtils.IsTodayEvent(GetStartTimeEnergyTime());
    public ulong GetEnergyExpansionExpireDate() => Club.energy.extendTime;

    /// <summary>Whether the larger tank is still there.</summary>
    public bool isEnergyExtending() => GetPeriodItems is { } items && !KivUtils.IsEndRemainTime(items.IsNullOrEmpty() ? Club.energy.extendTime : items.GetEnergyExpansionExpireDate());

    public bool IsEnergyExtension => isEnergyExtending();
    /// <summary>Today's energy time is untouched.</summary>
    public bool IsFirstEnergyTime => isEnergyExtending() && GetPeriodItems!.IsPossibleEnergyTime() && GetRemainSecondEnergyTime() == GameConstant.feverSeconds;
    public bool IsResumableEnergyTime => isEnergyExtending() && isUsableEnergyTime() && GetRemainSecondEnergyTime() < GameConstant.feverSeconds;
    public bool IsCanBePauseEnergyTime => isEnergyExtending() && IsHaveRemainTimeEnergyTime() && isNowEnergyFeverActive();
    public bool IsPausingEnergyTime => isEnergyExtending() && IsTodayEnergyTimeUsable() && isUsableEnergyTime() && !isNowEnergyFeverActive();

    public ENERGYTIME_STATUS GetEnergyTimeStatus() =>
        KivUtils.IsEndRemainTime(Club.energy.extendTime) ? ENERGYTIME_STATUS.NOT_EXTEND
        : isUsableEnergyTime() ? ENERGYTIME_STATUS.EXTEND_ENERGYTIME_ACTIVEABLE
        : isEnergyTimeActive() && IsHaveRemainTimeEnergyTime() ? ENERGYTIME_STATUS.EXTEND_ENERGYTIME_ING
        : KivUtils.IsAvailableFeverTime(GetStartTimeEnergyTime()) ? ENERGYTIME_STATUS.EXTEND_ENERGYTIME_RESET : ENERGYTIME_STATUS.EXTEND_ENERGYTIME_END;

    // ---- requests

    public void UpdatePeriodItems(KivNetAPI.SuccessCallback? success) => KivNetAPI.GetPeriodItems(null, data =>
    {
        GetPeriodItems = new(data);
        success?.Invoke(data);
    });

    public void ActivePeroidItems(bool active, KivNetAPI.SuccessCallback? success) =>
        KivNetAPI.ActivePeriodItem(null, EnergyTimeItem, active, success, (errorCode, _) => errorCode == "INVALID_TEAM_PERIOD_ITEM");

    /// <summary>When automatic games stop during the energy time.</summary>
    public void SetPauseEnergyTime(Callback? callback) => ActivePeroidItems(false, data =>
    {
        GetPeriodItems = new(data);
        callback?.Invoke();
    });

    /// <summary>When they go on; they do so too if the energy time can't.</summary>
    public void ResumeEnergyTime(Callback callback) => KivNetAPI.ActivePeriodItem(null, EnergyTimeItem, true, data =>
    {
        GetPeriodItems = new(data);
        callback();
    }, (_, _) =>
    {
        callback();
        return true;
    });

    // ---- gauges and next refills

    void ShowGauges()
    {
        bool isRunning = IsRunning(_currentEnergyTimeStatus);
        ShowGauge(Club.energy, isRunning ? m_goProgressFeverTimeBG : m_goProgressEnergyBG, isRunning ? m_sprProgressFeverTime : m_spriteProgressEnergy);
        ShowGauge(Club.ticket, m_goProgressTicketBG, m_spriteProgressTicket);
    }

    static void ShowGauge(Refillable counter, Node gauge, Sprite fill)
    {
        bool isFilling = counter.currCnt < counter.getMaxCnt();
        gauge.Active = isFilling;
        if (isFilling) fill.Fill = MathF.Round(AmountOf(counter) * GaugeSteps) / GaugeSteps;        // a picture that moves all the time would be drawn all the time
    }

    static float AmountOf(Refillable counter) => counter.time == 0 || counter.period < 1 ? 0
        : KivUtils.GetGaugeAmount((GameData.Instance.ServerTime - (long)counter.time) / 1000f, counter.period);

    void ShowNextRefills()
    {
        ShowNextRefill(Club.energy, m_lbTooltipEnergy, ref m_energyPrevSecond);
        ShowNextRefill(Club.ticket, m_lbTooltipTicket, ref m_ticketPrevSecond);
    }

    static void ShowNextRefill(Refillable counter, Label label, ref int shownSecond)
    {
        long next = (long)counter.time + counter.period * 1000L;
        int seconds = (int)Math.Max(0, (next - GameData.Instance.ServerTime) / 1000);
        if (seconds == shownSecond) return;
        shownSecond = seconds;
        KivUtils.IsEndRemainTime(next, label);
    }

    // ---- the colour of the maximum: 0 plain, 1 with the larger tank, 2 while the energy time runs

    int EnergyTimeColor => isNowEnergyFeverActive() && IsHaveRemainTimeEnergyTime() ? 2 : 1;

    void RenewEnergyColor()
    {
        m_colorIdxMaxEnergy = EnergyTimeColor;
        FollowEnergyColor();
    }

    void FollowEnergyColor() => ApplyEnergyColor(m_colorIdxMaxEnergy);

    public void SetEnergyColor() => ApplyEnergyColor(EnergyTimeColor);

    void ApplyEnergyColor(int extended)
    {
        int color = KivUtils.IsEndRemainTime(m_energy.extendTime) ? 0 : extended;
        if (color == m_idxPreColorMaxEnergy) return;
        m_idxPreColorMaxEnergy = color;
        m_colorChangerEnergyMax.SetColor(color);
    }

    // ---- energy time

    static bool IsRunning(ENERGYTIME_STATUS status) => status is ENERGYTIME_STATUS.EXTEND_ENERGYTIME_ING or ENERGYTIME_STATUS.NOT_EXTEND_ENERGYTIME_ING;

    // It runs on when the larger tank is over, and then ends without another status.
    void TellOfEnergyTime()
    {
        if (m_isEnergyFree == isEnergyTimeActive()) return;
        m_isEnergyFree = !m_isEnergyFree;
        onMsg(new(MSG_TYPE.MAINLAYER_FEVERTIME_REFRESH));
        onMsg(new(MSG_TYPE.LEAGUEMAINLAYER_FEVERTIME_REFRESH));
    }

    /// <summary>Shows what has become of the energy time, and tells the screens that show it too.</summary>
    public void SetFeverTime()
    {
        var status = GetEnergyTimeStatus();
        if (status == _currentEnergyTimeStatus) return;
        _currentEnergyTimeStatus = status;              // first: what follows redraws the bar
        bool isRunning = IsRunning(status), canStart = status is ENERGYTIME_STATUS.EXTEND_ENERGYTIME_ACTIVEABLE or ENERGYTIME_STATUS.EXTEND_ENERGYTIME_RESET;
        m_goFxFeverTime.Active = m_goProgressFeverTimeBG.Active = isRunning;
        m_goProgressEnergyBG.Active = !isRunning;
        _goFxEnergy.Active = canStart;
        m_animFeverTime.Reset();
        if (isRunning || canStart) m_animFeverTime.Play(isRunning ? ANIMATION_NAME_ENERGYTIME_ACTIVE : ANIMATION_NAME_ENERGYTIME_USABLE);
        if (!isRunning) KivUtils.SetKivColorWrapperList(m_listColorWrapperLbEnergy, new(1, 1, 1));
        foreach (var wrapper in m_listColorWrapperLbEnergy) wrapper.Enabled = isRunning;
        if (!isRunning) SetEnergyColor();
        if (status is ENERGYTIME_STATUS.EXTEND_ENERGYTIME_END or ENERGYTIME_STATUS.EXTEND_ENERGYTIME_RESET)
        {
            GameContext.Instance.SetTeam(Club);
            onMsg(new(MSG_TYPE.MAINLAYER_FEVERTIME_REFRESH));
            onMsg(new(MSG_TYPE.LEAGUEMAINLAYER_FEVERTIME_REFRESH));
        }
        if (status is ENERGYTIME_STATUS.NOT_EXTEND or ENERGYTIME_STATUS.NOT_EXTEND_ENERGYTIME_ING or ENERGYTIME_STATUS.EXTEND_ENERGYTIME_RESET)
            Tell("EnergyPopup", MSG_TYPE.ENERGYPOPUP_FEVERTIME_REFRESH);
    }
}
