namespace Game;

/// <summary>Shows how long it is until a moment of the server's clock, or that moment itself, and reports once when it has passed.</summary>
public sealed class KivRemainTimer : Component
{
    public enum TIMER_TYPE { REMAINTIME, DATE }
    public enum DATE_TYPE { MD, HM, MDHM }
    public enum ALIGNMENT { NONE, LEFT, CENTER, RIGHT }
    public enum COLOR_TYPE { WHITE, RED }
    public enum REMAINTIME_TYPE { DAY, HOUR, MIN, SEC }

    public const string UNDER_0SEC = "  -";

    [Node(Optional = true)] KivSpriteChanger? _spriteChangerTime;
    [Node] Label _lbRemainTime = null!;
    [Node(Optional = true)] KivLabelChangerParser? _lbChangerParser;       // its texts are for days, hours, minutes and seconds
    public List<KivColorChanger> _listColorChanger = [];
    public List<Widget> _listSortWidget = [];   // the icon, then the text
    public TIMER_TYPE _timerType;
    public DATE_TYPE _dateType = DATE_TYPE.HM;
    public ALIGNMENT _alignment;
    public float _paddingX = 1;
    public int _readAlertSecond = 60;
    ulong _endTime;
    string _date = "";
    long pauseServerTime;
    Action? endTimeCallback;
    bool _isRunning, _isPause;
    (int, int, bool, int) shown;                // see State

    /// <summary>Milliseconds of the server's clock.</summary>
    public ulong EndTime
    {
        get => _endTime;
        set
        {
            _endTime = value;
            shown = default;
            _date = DateText();
        }
    }

    public bool IsRunning
    {
        get => _isRunning;
        set
        {
            _isRunning = value;
            if (value) refresh();
        }
    }

    /// <summary>Called when the time is over; none leaves the earlier one.</summary>
    public Action? Callback { set => endTimeCallback = value ?? endTimeCallback; }

    public Label LabelRemainTime => _lbRemainTime;
    public List<KivColorChanger> ListColorChanger => _listColorChanger;

    long Now => _isPause ? pauseServerTime : GameData.Instance.ServerTime;

    protected override void OnAuthor()
    {
        if (_listColorChanger.Count == 0) _listColorChanger = [.. Node.All<KivColorChanger>()];
    }

    protected override void OnCreate() => ShowIcon();

    // Between two changes of what it shows there is nothing to do.
    protected override void OnUpdate()
    {
        if (_isRunning && State != shown) refresh();
    }

    public void SetInfo(ulong endTime, Action? callback = null)
    {
        EndTime = endTime;
        Callback = callback;
        if (!_isPause) _isRunning = true;
        ShowIcon();
    }

    public void SetInfo(ulong endTime, bool bRefresh, Action? callback = null)
    {
        SetInfo(endTime, callback);
        if (bRefresh) refresh();
    }

    public void SetInfoForRemainSecond(int remainTime, Action? callback = null)
    {
        LegacyLog.LogWarning($"[SetInfoForRemainSecond] remainTime : {remainTime}");
        SetInfo((ulong)(Now + remainTime * 1000L), callback);
    }

    /// <summary>Stands still at this time of the server's clock.</summary>
    public void SetPause(long pauseTime)
    {
        (_isRunning, _isPause, pauseServerTime) = (false, true, pauseTime);
        refresh();
    }

    public void SetResume()
    {
        (_isRunning, _isPause) = (true, false);
        refresh();
    }

    public void refresh()
    {
        ShowTime();
        Align();
    }

    public string GetRemainTimeText() => _lbRemainTime.Text;

    public bool IsRedAlert(int seconds) => seconds < _readAlertSecond;

    void ShowIcon()
    {
        if (_spriteChangerTime != null) _spriteChangerTime.SetSprite(_timerType == TIMER_TYPE.DATE ? "date" : "watch");
    }

    void ShowTime()
    {
        shown = State;
        double remain = Remain;
        int whole = (int)remain;
        var colour = remain >= 0 && IsRedAlert(whole) ? COLOR_TYPE.RED : COLOR_TYPE.WHITE;
        foreach (var changer in _listColorChanger) if (changer != null) changer.SetColor((int)colour);
        if (remain < 0)
        {
            _lbRemainTime.Text = UNDER_0SEC;
            _isRunning = false;
            if (endTimeCallback is not null) KivNetAPI.Repeat(this, endTimeCallback);
        }
        else if (HasFormats()) _lbRemainTime.Text = _timerType == TIMER_TYPE.DATE ? _date : TextFormat.Fill(_lbChangerParser!.GetLabelFormat(State.Unit), State.Number);
        else _lbRemainTime.Text = whole.ToString();
    }

    double Remain => ((long)_endTime - Now) / 1000.0;

    // All that the text depends on; the unit is the largest that fits.
    (int Unit, int Number, bool IsAlert, int Table) State
    {
        get
        {
            double remain = Remain;
            int whole = (int)Math.Floor(remain);
            var (unit, number) = _lbChangerParser == null ? (REMAINTIME_TYPE.SEC, whole) : KivUtils.RemainTimeUnit(remain);
            return ((int)unit, number, IsRedAlert(whole), Stage.Current.Content.Labels.Version);
        }
    }

    bool HasFormats()
    {
        if (_lbChangerParser == null) LegacyLog.LogError("***** KivRemainTimer._lbChangerParser is null!!!!!!!!!!!!!");
        else if (_lbChangerParser.GetLabelFormat(0) != "") return true;
        else
        {
            LegacyLog.LogError("* KivRemainTimer._lbChangerParser.GetLabelFormat( 0) is null!!!!!!!!!!!!!");
            if (_lbChangerParser.ListId.Count == 0) LegacyLog.LogError(" *** list.Count == 0");
        }
        return false;
    }

    string DateText()
    {
        var moment = Clock.Now.AddSeconds((int)Remain);
        string day = $"{moment:MM}/{moment:dd}", time = $"{moment:HH}:{moment:mm}";
        return _dateType switch { DATE_TYPE.MD => day, DATE_TYPE.HM => time, _ => day + " " + time };
    }

    void Align()
    {
        if (_listSortWidget.Count < 2 || _alignment == ALIGNMENT.NONE) return;
        float icon = _listSortWidget[0].Width, text = _listSortWidget[1].Width, total = icon + _paddingX + text;
        var (first, second) = _alignment switch
        {
            ALIGNMENT.LEFT => (icon / 2, icon + _paddingX + text / 2),
            ALIGNMENT.RIGHT => (-text - _paddingX - icon / 2, -text / 2),
            _ => (-total / 2, total / 2 - text / 2),
        };
        Move(_listSortWidget[0].Node, first);
        Move(_listSortWidget[1].Node, second);
    }

    static void Move(Node node, float x) => node.LocalPosition = node.LocalPosition with { X = x };
}
