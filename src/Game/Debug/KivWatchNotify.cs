using System.Globalization;

namespace Game;

/// <summary>Keeps the clock of the player's country and tells of days, hours, minutes and fixed times. It runs beside the log console only.</summary>
public sealed class KivWatchNotify : SingletonBehaviour<KivWatchNotify>
{
    public delegate void WatchEvent();

    /// <summary>Notices that repeat; the value is the period in minutes.</summary>
    public enum DateTimeKey { Min_1 = 1 }

    sealed class FixedTime(string time)
    {
        public readonly TimeSpan Time = TimeSpan.ParseExact(time, "h\\:m", CultureInfo.InvariantCulture);
        public WatchEvent? Handlers;
        public bool HasFired;
    }

    static readonly DateTimeKey[] periods = Enum.GetValues<DateTimeKey>();

    readonly Dictionary<DateTimeKey, DateTime> dictDateTimes = [];
    readonly Dictionary<DateTimeKey, WatchEvent?> dictEventHandlers = [];
    readonly Dictionary<string, FixedTime> dictFixedEventHandlers = [];
    readonly List<FixedTime> fixedTimes = [];
    string currCountry = "";
    bool isHourTimeNotify, isDayTimeNotify;
    DateTime nowCountryTime, startUtcTime;
    public bool isLogging;

    DateTime CountryTime => Stage.Current.TimeProvider.GetUtcNow().DateTime.AddHours(currCountry switch
    {
        LanguageManager.LangTWStr => 8,
        LanguageManager.LangKOStr or LanguageManager.LangJAStr => 9,
        LanguageManager.LangESStr => 1,
        _ => -5,
    });

    public void AddTimeHandler(DateTimeKey key, WatchEvent handler) => dictEventHandlers[key] = dictEventHandlers.GetValueOrDefault(key) + handler;

    /// <summary>Each day at a time such as "07:05".</summary>
    public void AddFixedTimeHandler(string time, WatchEvent? handler)
    {
        if (!dictFixedEventHandlers.TryGetValue(time, out var entry))
        {
            dictFixedEventHandlers[time] = entry = new(time);
            fixedTimes.Add(entry);
        }
        entry.Handlers += handler;
    }

    protected override void OnFixedUpdate()
    {
        if (currCountry == "" && !Begin()) return;
        nowCountryTime = CountryTime;
        NoticeDay();
        NoticeHour();
        foreach (var key in periods) NoticePeriod(key);
        for (int i = 0; i < fixedTimes.Count; i++) NoticeTime(fixedTimes[i]);
    }

    bool Begin()
    {
        if (InGameLog.Instance == null) return false;
        currCountry = LanguageManager.Instance.getCurrentLangType();
        nowCountryTime = startUtcTime = CountryTime;
        AddFixedTimeHandler("15:30", null);
        foreach (var key in periods) dictDateTimes[key] = nowCountryTime.AddMinutes((int)key);
        return true;
    }

    void NoticeDay()
    {
        if (isDayTimeNotify)
        {
            if (startUtcTime.AddDays(1) > nowCountryTime) return;
            (startUtcTime, isDayTimeNotify) = (startUtcTime.AddDays(1), false);
        }
        else if (nowCountryTime.Day != startUtcTime.Day)
        {
            isDayTimeNotify = true;
            Log("a new day");
        }
    }

    void NoticeHour()
    {
        if (nowCountryTime.Minute == 0 && !isHourTimeNotify) Log($"{nowCountryTime.Hour} o'clock");
        isHourTimeNotify = nowCountryTime.Minute == 0;
    }

    void NoticePeriod(DateTimeKey key)
    {
        if (nowCountryTime < dictDateTimes[key]) return;
        while (dictDateTimes[key] <= nowCountryTime) dictDateTimes[key] = dictDateTimes[key].AddMinutes((int)key);
        Log($"{(int)key} minutes");
        dictEventHandlers.GetValueOrDefault(key)?.Invoke();
    }

    void NoticeTime(FixedTime entry)
    {
        bool isNow = nowCountryTime.Hour == entry.Time.Hours && nowCountryTime.Minute == entry.Time.Minutes;
        bool isNew = isNow && !entry.HasFired;
        entry.HasFired = isNow;
        if (!isNew) return;
        Log($"it is {entry.Time}");
        entry.Handlers?.Invoke();
    }

    void Log(string text)
    {
        if (isLogging) Stage.Log($"clock of {currCountry}: {text}");
    }
}
