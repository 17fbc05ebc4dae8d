namespace Game;

/// <summary>Has the player notified of what he waits for: energy, tickets, scouts, training and tournaments. Each kind has its switch.</summary>
public sealed class PushManager : SingletonBehaviour<PushManager>
{
    public const int LOCAL_PUSH_ENERGY_ID = 10001, LOCAL_PUSH_TICKET_ID = 10002, LOCAL_PUSH_SR_ID = 10003, LOCAL_PUSH_TRAINING_SLOT1_ID = 10004,
        LOCAL_PUSH_TRAINING_SLOT2_ID = 10005, LOCAL_PUSH_TRAINING_SLOT3_ID = 10006, LOCAL_PUSH_TOURNAMENT_ID = 10007;
    public const string LOCAL_PUSH_ENERGY_DISABLED = "energyPushDisabled", LOCAL_PUSH_TICKET_DISABLED = "ticketPushDisabled", LOCAL_PUSH_SR_DISABLED = "srPushDisabled",
        LOCAL_PUSH_TRAINING_DISABLED = "trainingPushSlotDisabled", LOCAL_PUSH_TOURNAMENT_DISABLED = "touramentPushDisabled",
        LOCAL_PUSH_EVENT_ENABLED = "eventpushenabled", LOCAL_PUSH_NIGHT_ENABLED = "nightpushenabled";
    const int TrainingSlots = 3;
    internal const long TournamentLead = 580_000;        // milliseconds before the application opens or closes

    QmxPushPlugin pushPlugin = null!;
    bool m_energyPushEnabled, m_ticketPushEnabled, m_srPushEnabled, _trainingPushEnabled, _tournamentPushEnabled, m_eventPushEnabled, m_nightPushEnabled, isInitialized;
    Team? announced;                            // whose refills are ordered

    static KivUserDefault Settings => KivUserDefault.Instance;
    static long Now => GameData.Instance.ServerTime;

    protected override void OnCreate()
    {
        if (IsSecond)
        {
            Destroy();
            return;
        }
        base.OnCreate();
        pushPlugin = Node.Add<QmxPushPlugin>();
        pushPlugin.createPlugin();
        (m_eventPushEnabled, m_nightPushEnabled) = (pushPlugin.getAgreeNotice() == 1, pushPlugin.getAgreeNight() == 1);
    }

    protected override void OnPause(bool paused) => registerRefillablePushes();
    // On a desktop the player leaves without minimising the window.
    protected override void OnFocus(bool focused) => registerRefillablePushes();
    protected override void OnQuit() => registerRefillablePushes();

    // Behind other windows the game goes on, and automatic games spend energy.
    protected override void OnUpdate()
    {
        if (NoticeBell.Instance.IsAway && !ReferenceEquals(announced, GameContext.Instance.GetTeam())) registerRefillablePushes();
    }

    /// <summary>After each login.</summary>
    public void initializePush()
    {
        pushPlugin.setUseTestServer(false);
        pushPlugin.setLogged(false);
        pushPlugin.setAppIdForIdentity(CsConfig.APP_ID);
        pushPlugin.setUseThirdPartyPush(false);
        pushPlugin.startEx();
        bool IsOn(string key) => !Settings.GetBoolForKey(key);
        (m_energyPushEnabled, m_ticketPushEnabled, m_srPushEnabled) = (IsOn(LOCAL_PUSH_ENERGY_DISABLED), IsOn(LOCAL_PUSH_TICKET_DISABLED), IsOn(LOCAL_PUSH_SR_DISABLED));
        (_trainingPushEnabled, _tournamentPushEnabled) = (IsOn(LOCAL_PUSH_TRAINING_DISABLED), IsOn(LOCAL_PUSH_TOURNAMENT_DISABLED));
        (m_eventPushEnabled, m_nightPushEnabled) = Settings.HasBoolForKey(LOCAL_PUSH_EVENT_ENABLED)
            ? (Settings.GetBoolForKey(LOCAL_PUSH_EVENT_ENABLED), Settings.GetBoolForKey(LOCAL_PUSH_NIGHT_ENABLED)) : (true, false);
        isInitialized = true;
    }

    /// <summary>All notices of the club that is signed in, in the language of now.</summary>
    public void registerAll()
    {
        registerRefillablePushes();
        if (GameContext.Instance.getMainInfo()?.nextSrRefreshTime is { } time and not 0) registerScoutReportPush(time);
        setTournamentPushEnabled(isTournamentPushEnabled());
        if (_trainingPushEnabled) setTrainingPushEnabled(true);
    }

    /// <summary>For a club that signs out. Until the next login nobody is told of it.</summary>
    public void unregisterAll()
    {
        isInitialized = false;
        pushPlugin.unRegisterAllLocalpush();
        for (int id = LOCAL_PUSH_ENERGY_ID; id <= LOCAL_PUSH_TOURNAMENT_ID; id++) NoticeBell.Instance.Forget(id);
    }

    // Also one that is due already and waits until nothing lies over the screen.
    void Cancel(int id)
    {
        pushPlugin.unRegisterLocalpush(id);
        NoticeBell.Instance.Forget(id);
    }

    public void setUid(string uid) => pushPlugin.setUid(uid);

    // ---- refills

    public void registerRefillablePushes()
    {
        if (!isInitialized || GameContext.Instance.GetTeam() is not { } team) return;
        announced = team;
        if (m_energyPushEnabled && !registerRefillablePush(team.energy, LOCAL_PUSH_ENERGY_ID, GameConstant.localPushEnergyMsg)) pushPlugin.unRegisterLocalpush(LOCAL_PUSH_ENERGY_ID);
        if (m_ticketPushEnabled && !registerRefillablePush(team.ticket, LOCAL_PUSH_TICKET_ID, GameConstant.localPushTicketMsg)) pushPlugin.unRegisterLocalpush(LOCAL_PUSH_TICKET_ID);
    }

    bool registerRefillablePush(Refillable refillable, int id, string msgId) => refillable.currCnt < refillable.getMaxCnt() && registerRefillablePush(refillable.getFullRefillTime(), id, msgId);

    bool registerRefillablePush(ulong time, int id, string msgId)
    {
        if ((long)time <= Now) return false;
        Register(id, msgId, ((long)time - Now + 999) / 1000);
        return true;
    }

    void Register(int id, string msgId, long after) =>
        pushPlugin.registerLocalpush(id, Texts.Of(GameConstant.localPushTitle), Texts.Of(msgId), "", "", "", "", "", after);

    // ---- the scouts

    public void registerScoutReportPush(ulong nextRefreshTime)
    {
        if (!m_srPushEnabled) return;
        pushPlugin.unRegisterLocalpush(LOCAL_PUSH_SR_ID);
        registerRefillablePush(nextRefreshTime, LOCAL_PUSH_SR_ID, GameConstant.localPushSrMsg);
    }

    // ---- training

    public void registerTrainingPush(int idx, ulong time)
    {
        if (!_trainingPushEnabled || idx is < 0 or >= TrainingSlots) return;
        if (!registerRefillablePush(time, LOCAL_PUSH_TRAINING_SLOT1_ID + idx, GameConstant.localPushTrainingMsg)) pushPlugin.unRegisterLocalpush(LOCAL_PUSH_TRAINING_SLOT1_ID + idx);
    }

    public void unregisterTrainingPush(int idx)
    {
        if (idx is >= 0 and < TrainingSlots) Cancel(LOCAL_PUSH_TRAINING_SLOT1_ID + idx);
    }

    public void setTrainingPushEnabled(bool enabled)
    {
        _trainingPushEnabled = enabled;
        Settings.SetBoolForKey(LOCAL_PUSH_TRAINING_DISABLED, !enabled);
        if (enabled) KivNetAPI.getInstructInfo(this, data =>
        {
            if (!isInitialized) return;         // the club has signed out meanwhile
            foreach (var (idx, slot) in new InstructInfo(data).slots.Index()) registerTrainingPush(idx, slot.endDate);
        });
        else for (int idx = 0; idx < TrainingSlots; idx++) unregisterTrainingPush(idx);
    }

    // ---- tournaments

    public void setTournamentPushEnabled(bool enabled)
    {
        if (!isInitialized) return;
        _tournamentPushEnabled = enabled;
        Settings.SetBoolForKey(LOCAL_PUSH_TOURNAMENT_DISABLED, !enabled);
        if (!enabled) Cancel(LOCAL_PUSH_TOURNAMENT_ID);
        else if (GameContext.Instance.getMainInfo()?.tm is { } tournament) RegisterTournament(tournament);
    }

    void RegisterTournament(Tournament tournament)
    {
        (long? time, string msgId) = tournament.GetStatus(Now) switch
        {
            TmStatus.TM_STATUS_FIRST_APPLY_WAIT => (tournament.totalStartDate, GameConstant.localPushTournamentMsg_Apply),
            TmStatus.TM_STATUS_FIRST_APPLY => (tournament.totalStartDate + tournament.firstApplyPeriod * 1000L, GameConstant.localPushTournamentMsg_Start),
            _ => ((long?)null, ""),
        };
        if (time is not { } end || Now + TournamentLead >= end) return;
        pushPlugin.unRegisterLocalpush(LOCAL_PUSH_TOURNAMENT_ID);
        if (tournament.applied) return;                   // who has entered needn't hurry
        Register(LOCAL_PUSH_TOURNAMENT_ID, msgId, Math.Max(1, (end - TournamentLead - Now) / 1000));
    }

    // ---- switches

    public bool isEnergyPushEnabled() => m_energyPushEnabled;
    public bool isTicketPushEnabled() => m_ticketPushEnabled;
    public bool isSrPushEnabled() => m_srPushEnabled;
    public bool isTrainingPushEnabled() => _trainingPushEnabled;
    public bool isTournamentPushEnabled() => _tournamentPushEnabled;

    public void setEnergyPushEnabled(bool enabled) => Switch(ref m_energyPushEnabled, enabled, LOCAL_PUSH_ENERGY_DISABLED, LOCAL_PUSH_ENERGY_ID);
    public void setTicketPushEnabled(bool enabled) => Switch(ref m_ticketPushEnabled, enabled, LOCAL_PUSH_TICKET_DISABLED, LOCAL_PUSH_TICKET_ID);
    public void setSrPushEnabled(bool enabled)
    {
        bool isNew = enabled && !m_srPushEnabled;
        Switch(ref m_srPushEnabled, enabled, LOCAL_PUSH_SR_DISABLED, LOCAL_PUSH_SR_ID);
        if (isNew && GameContext.Instance.getMainInfo() is { } info) registerScoutReportPush(info.nextSrRefreshTime);
    }

    // Switched on, refills are registered with the next login, pause or return.
    void Switch(ref bool now, bool enabled, string key, int id)
    {
        if (now == enabled) return;
        now = enabled;
        Settings.SetBoolForKey(key, !enabled);
        if (!enabled) Cancel(id);
    }

    public bool eventPushEnabled => m_eventPushEnabled = pushPlugin.getAgreeNotice() == 1;
    public bool nightPushEnabled => m_nightPushEnabled = pushPlugin.getAgreeNight() == 1;

    public void setEventPushEnabled(bool enabled)
    {
        m_eventPushEnabled = enabled;
        Settings.SetBoolForKey(LOCAL_PUSH_EVENT_ENABLED, enabled);
        if (enabled) m_nightPushEnabled = Settings.GetBoolForKey(LOCAL_PUSH_NIGHT_ENABLED);
        else Settings.SetBoolForKey(LOCAL_PUSH_NIGHT_ENABLED, m_nightPushEnabled = false);
        Agree();
    }

    /// <summary>Who wants to hear of no events hears of none at night either.</summary>
    public void setNightPushEnabled(bool enabled)
    {
        m_eventPushEnabled = Settings.GetBoolForKey(LOCAL_PUSH_EVENT_ENABLED);
        m_nightPushEnabled = enabled && m_eventPushEnabled;
        Settings.SetBoolForKey(LOCAL_PUSH_NIGHT_ENABLED, m_nightPushEnabled);
        Agree();
    }

    void Agree() => pushPlugin.setAgree(m_eventPushEnabled ? 1 : 0, m_nightPushEnabled ? 1 : 0);

    public void unregisterAllPushes()
    {
        if (m_energyPushEnabled) pushPlugin.unRegisterLocalpush(LOCAL_PUSH_ENERGY_ID);
        if (m_ticketPushEnabled) pushPlugin.unRegisterLocalpush(LOCAL_PUSH_TICKET_ID);
        if (m_srPushEnabled) pushPlugin.unRegisterLocalpush(LOCAL_PUSH_SR_ID);
        for (int idx = 0; idx < TrainingSlots; idx++) unregisterTrainingPush(idx);
    }
}
