namespace Game;

/// <summary>
/// The bar above every lobby screen: the club, its money, energy and tickets, and the way to the main screen. It shows what it last
/// had and then counts to the club's values. The lobby makes it; until then there is none.
/// </summary>
public sealed partial class StatusBar : SingletonBehaviour<StatusBar>
{
    public delegate void OnMsgCallback(Msg msg);
    public delegate void Callback();

    /// <summary>What follows the club's values: all, or only the AP while a game is still being shown.</summary>
    public enum REFRESH_TYPE { ALL, AP }

    [Node] KivButton _btnAp = null!;
    [Node] KivLogoChanger m_logoChangerTeamBadge = null!;
    [Node] Label m_lbTeamName = null!, m_lbTeamOverall = null!, m_lbMaxTeamOverall = null!, m_lbAp = null!, m_lbCash = null!;
    [Node] Label m_lbEnergy = null!, m_lbEnergyMax = null!, m_lbEnergySpace = null!, m_lbTicket = null!, m_lbTicketMax = null!, m_lbTicketSpace = null!;
    [Node] KivSpriteChanger m_sprChangerTeamGrade = null!, m_sprChangerMaxTeamGrade = null!;
    [Node] Node m_goTooltipMaxOverall = null!, m_goTooltipEnergy = null!, m_goTooltipTicket = null!;
    [Node] AlphaTween m_taTooltipMaxOverall = null!;
    [Node] ClipPlayer m_animEnergy = null!, m_animTicket = null!, m_animAp = null!, m_animCash = null!;
    [Node] Node m_goEnergy = null!, m_goAp = null!, m_goCash = null!, m_goCenter = null!, m_goTitle = null!, m_goClub = null!, m_btnHome = null!;

    Refillable m_energy = new(), m_ticket = new();      // as shown, like the next two
    int m_ap, m_cash, m_teamId;
    bool m_effectEnergy, m_effectTicket, m_effectAp, m_effectCash;
    bool m_bEnabled, IsCanUpdate;
    REFRESH_TYPE _refreshType;
    CommonLayer? m_shownWith;

    static Team Club => GameContext.Instance.GetTeam();

    protected override void OnCreate()
    {
        base.OnCreate();
        Node.LocalScale = default;                      // until the lobby shows it
        m_tweenPosition = Node.Get<PositionTween>()!;
        m_tweenPosition.Finished.Add(FinishedTp);
    }

    protected override void OnStart()
    {
        m_animReceiverFxEnergy.SetCallback(SetEnergyColor, true);
        BeginSession();
    }

    /// <summary>After each login: another club's numbers aren't counted to from those before, and the energy time is asked for anew.</summary>
    public void BeginSession()
    {
        if (m_teamId != Club.teamId || !IsCanUpdate) (m_teamId, m_energy, m_ticket, m_ap, m_cash) = (Club.teamId, new(Club.energy), new(Club.ticket), Club.ap, Club.cash);
        m_effectEnergy = m_effectTicket = m_effectAp = m_effectCash = false;
        m_bEnabled = true;
        ShowAnew();
        KivNetAPI.Watch(() => IsCanUpdate = true, () => UpdatePeriodItems(_ =>
        {
            ShowAnew();
            IsCanUpdate = true;
        }));
    }

    void ShowAnew()
    {
        _currentEnergyTimeStatus = ENERGYTIME_STATUS.NONE;
        SetFeverTime();
        refresh(_refreshType);
    }

    public void SetRefreshType(REFRESH_TYPE type) => _refreshType = type;
    public void setEnabled(bool enabled) => m_bEnabled = enabled;

    // ---- showing

    /// <summary>Shows everything as the bar last had it; from there the frames count on. The kind is not read.</summary>
    public void refresh(REFRESH_TYPE type)
    {
        _btnAp.SetEnable(!GameContext.Instance.IsCashDetailVisible());
        if (Club.ap > m_ap) SoundPlayer.Instance.Play(SoundPlayer.SOUND_AP, noDupli: true);
        Show(m_lbAp, m_ap, true);
        SetFeverTime();
        ShowClub();
        if (Club.cash > m_cash) SoundPlayer.Instance.Play(SoundPlayer.SOUND_CASH, noDupli: true);
        Show(m_lbEnergy, m_energy.currCnt, false);
        m_lbEnergyMax.Text = m_energy.getMaxCnt().ToString();
        RenewEnergyColor();
        Show(m_lbTicket, m_ticket.currCnt, false);
        m_lbTicketMax.Text = m_ticket.getMaxCnt().ToString();
        Show(m_lbCash, m_cash, true);
        ShowGauges();
    }

    void ShowClub()
    {
        m_lbTeamName.Text = Club.teamName ?? "";
        m_logoChangerTeamBadge.SetInfo(Club.badgeCode ?? "");
        var roster = GameContext.Instance.GetRoster();
        if (roster is not null)
        {
            DeckManager.GetOrCreateInstance().applyDeckStat(roster);
            ShowOverall(roster.GetOverall(), m_lbTeamOverall, m_sprChangerTeamGrade);
            ShowHighOverall();
        }
        foreach (var tooltip in new[] { m_goTooltipMaxOverall, m_goTooltipEnergy, m_goTooltipTicket }) tooltip.Active = false;
    }

    void ShowHighOverall() => ShowOverall(GameContext.Instance.GetRoster().HighestOverall, m_lbMaxTeamOverall, m_sprChangerMaxTeamGrade);

    static void ShowOverall(int overall, Label label, KivSpriteChanger grade)
    {
        label.Text = KivUtils.ConvertComma(overall);
        grade.SetSprite(TeamRoster.GetOverallGrade(overall));
    }

    static void Show(Label label, int number, bool hasCommas)
    {
        label.Text = hasCommas ? KivUtils.ConvertComma(number) : number.ToString();
        if (label.Node.Get<KivExtNumberLabel>() is var counter && counter != null) counter.SetNumber(number);
    }

    static void Count(Label label, int number, bool hasCommas)
    {
        if (label.Node.Get<KivExtNumberLabel>() is var counter && counter != null) counter.SetNewNumber(number);
        else Show(label, number, hasCommas);
    }

    // ---- following the club

    protected override void OnUpdate()
    {
        MakeRoom();
        if (!IsCanUpdate || !GameContext.Instance.IsStatusBarRefresh() || Club is null) return;
        FollowMoney(ref m_ap, Club.ap, m_lbAp, ref m_effectAp);
        if (_refreshType == REFRESH_TYPE.ALL)
        {
            if (FollowCounter(ref m_energy, Club.energy, m_lbEnergy, m_lbEnergyMax, SoundPlayer.SOUND_ENERGY, ref m_effectEnergy))
            {
                FollowEnergyColor();
                onMsg(new(MSG_TYPE.MAINLAYER_FEVERTIME_REFRESH));
            }
            FollowCounter(ref m_ticket, Club.ticket, m_lbTicket, m_lbTicketMax, SoundPlayer.SOUND_TICKET, ref m_effectTicket);
            FollowMoney(ref m_cash, Club.cash, m_lbCash, ref m_effectCash);
        }
        ShowGauges();
        ShowNextRefills();
        SetFeverTime();
        TellOfEnergyTime();
        PlayEffect(ref m_effectEnergy, m_animEnergy);
        PlayEffect(ref m_effectTicket, m_animTicket);
        PlayEffect(ref m_effectAp, m_animAp);
        PlayEffect(ref m_effectCash, m_animCash);
    }

    // A screen with a title has it where the club stands on others.
    void MakeRoom()
    {
        var layer = KivUtils.GetCurrLayer();
        if (ReferenceEquals(layer, m_shownWith)) return;
        m_shownWith = layer;
        m_btnHome.Active = layer != null && layer.Node.Find("btnBack") != null;
        m_goClub.Active = !m_btnHome.Active;
        m_goTitle.Active = m_btnHome.Active;
        if (m_btnHome.Active && layer!.Node.Find("screenTitle") is var title && title != null) m_goTitle.SetSize(title.Parent!.Width, 1);
    }

    static void FollowMoney(ref int shown, int now, Label label, ref bool effect)
    {
        if (shown == now) return;
        effect |= now > shown;
        Count(label, shown = now, true);
    }

    static bool FollowCounter(ref Refillable shown, Refillable now, Label label, Label max, string sound, ref bool effect)
    {
        if (shown == now) return false;
        if (now.currCnt > shown.currCnt)
        {
            effect = true;
            SoundPlayer.Instance.Play(sound);
        }
        if (now.currCnt != shown.currCnt) Count(label, now.currCnt, false);
        shown = new(now);
        max.Text = now.getMaxCnt().ToString();
        return true;
    }

    static void PlayEffect(ref bool effect, ClipPlayer clips)
    {
        if (effect) clips.Play();
        effect = false;
    }

    // ---- for the main screen and others

    public Node GetGoCenter() => m_goCenter;
    public Node GetGoTeamLogo() => m_logoChangerTeamBadge.Node;
    public Node GetGoTeamCode() => m_sprChangerTeamGrade.Node;
    public Node GetGoEnergy() => m_goEnergy;
    public Node GetGoAp() => m_goAp;
    public Node GetGoCash() => m_goCash;

    public void RefreshStatusBar()
    {
        foreach (var label in new[] { m_lbTeamName, m_lbTeamOverall, m_lbEnergy, m_lbEnergyMax, m_lbEnergySpace, m_lbTicket, m_lbTicketMax, m_lbTicketSpace }) label.MarkChanged();
    }
}
