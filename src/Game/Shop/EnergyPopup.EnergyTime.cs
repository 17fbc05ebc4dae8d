namespace Game;

// What the popup tells of the energy time.
public sealed partial class EnergyPopup
{
    public enum EnergyTimeType { TRUE, FALSE, PAUSE }
    public enum ENERGYTIME_STATE { NOT_EXPANSION, AVAILABLE, READY }

    [Node] KivSwitch _switchUsedEnergyTime = null!;
    [Node] List<KivRemainTimer> _listRemainTimerEnergyTime = [];
    [Node] KivLabelChangerParser _labelChangerParserEnergyTime = null!;
    long _time;                                 // of what is shown

    // A new day brings the whole energy time, also to who has paused it.
    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (KivUtils.IsTodayEvent((ulong)_time)) return;
        _time = GameData.Instance.ServerTime;
        OnRemainTimerEnergyTimeCallback();
    }

    public void SetRemainTimerEnergyTime()
    {
        var bar = StatusBar.Instance;
        if (bar == null || !bar.IsEnergyExtension || bar.IsFirstEnergyTime || !bar.IsHaveRemainTimeEnergyTime()) ShowState();
        else
        {
            if (bar.IsResumableEnergyTime || bar.IsPausingEnergyTime) _switchUsedEnergyTime.SetCase(nameof(EnergyTimeType.PAUSE));
            else if (bar.IsCanBePauseEnergyTime) _switchUsedEnergyTime.SetCase(nameof(EnergyTimeType.TRUE));
            // From now on: one that still rests would count from when it stopped.
            ulong end = StatusBar.EnergyTimeEnd;
            foreach (var timer in _listRemainTimerEnergyTime)
            {
                timer.SetInfo(end, OnRemainTimerEnergyTimeCallback);
                if (bar.IsResumableEnergyTime) timer.SetPause(GameData.Instance.ServerTime); else timer.SetResume();
            }
        }
        if (_dictionaryEnergyInfo.ContainsKey(EnergyInfo.TYPE.ENERGYTIME)) Fill(EnergyInfo.TYPE.ENERGYTIME);
    }

    void ShowState()
    {
        _switchUsedEnergyTime.SetCase(nameof(EnergyTimeType.FALSE));
        _labelChangerParserEnergyTime.SetLabel((int)GetEnergyTimeState());
    }

    public ENERGYTIME_STATE GetEnergyTimeState()
    {
        var bar = StatusBar.Instance;
        return KivUtils.IsEndRemainTime(Club.energy.extendTime) ? ENERGYTIME_STATE.NOT_EXPANSION
            : bar != null && (bar.isUsableEnergyTime() || bar.IsFirstEnergyTime) ? ENERGYTIME_STATE.AVAILABLE : ENERGYTIME_STATE.READY;
    }

    /// <summary>It is over, or something else has changed it: asks anew.</summary>
    public void OnRemainTimerEnergyTimeCallback()
    {
        if (StatusBar.Instance != null) StatusBar.Instance.UpdatePeriodItems(_ =>
        {
            if (this != null) SetRemainTimerEnergyTime();
        });
    }

    public void OnClickEnergyTimePause() => OnEnergyInfoCallback(Club);
}
