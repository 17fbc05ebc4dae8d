namespace Game;

/// <summary>Offers a recommended product when a screen is entered, unless it did so lately.</summary>
public sealed class FloatingManager : SingletonBehaviour<FloatingManager>
{
    public enum FLOATING_TYPE { NPU, LEAGUE, LADDER, CLAN, RANDOM, RU }

    public delegate void CallbackFloatingEnd();

    /// <summary>When an offer was asked for last, on this machine's clock.</summary>
    public sealed class FloatingSaveDataRenewal
    {
        public int _coolTime;
        public long _savedDateTicks, _savedTicks;
        public FloatingProduct.DisplayType _displayType;

        public bool IsOver(DateTime now) => (long)TimeSpan.FromTicks(now.Ticks - _savedTicks).TotalSeconds > _coolTime
            && (_displayType == FloatingProduct.DisplayType.FIXED || now.Date.Ticks > _savedDateTicks);
    }

    /// <summary>The same as earlier versions kept it among the settings.</summary>
    public sealed class FloatingSaveData
    {
        public int _coolTime;
        public DateTime _savedDt;
    }

    const string KEY_FLOATINGDATA = "floatingData_", FOLDER_NAME = "FloatingData";

    readonly Dictionary<FLOATING_TYPE, Floating> _missed = [];
    Queue<FLOATING_TYPE> _floatingTypes = [];
    CallbackFloatingEnd? callbackFloatingEnd;

    /// <summary>Visits these one after the other. At the end it calls back, whether there was an offer or not.</summary>
    public static void create(List<FLOATING_TYPE> types, CallbackFloatingEnd? end)
    {
        var manager = GetOrCreateInstance();
        (manager._floatingTypes, manager.callbackFloatingEnd) = (new(types), end);
        manager.Visit();
    }

    /// <summary>What was recommended no longer suits the club.</summary>
    public static void ForgetMissed()
    {
        if (Instance is var manager && manager != null) manager._missed.Clear();
    }

    void Visit()
    {
        while (_floatingTypes.TryDequeue(out var type))
        {
            if (_missed.Remove(type, out var answer))
            {
                Process(type, answer);
                return;
            }
            if (!IsEndCoolTime(KEY_FLOATINGDATA + type)) continue;
            KivNetAPI.RecommendProducts(this, $"{type}", data => Process(type, new(data)));
            return;
        }
        var end = callbackFloatingEnd;
        callbackFloatingEnd = null;
        if (end is not null && !Handlers.IsOrphan(end)) end();
    }

    static bool IsEndCoolTime(string key)
    {
        var settings = KivUserDefault.Instance;
        if (settings.HasKey(key) && settings.GetClassForKey<FloatingSaveData>(key) is { } old)
        {
            settings.Clear(key);
            Save(key, old._coolTime, FloatingProduct.DisplayType.FIXED, old._savedDt);
        }
        return !JsonDataManager.IsFileExists(FOLDER_NAME, key) || JsonDataManager.LoadClass<FloatingSaveDataRenewal>(FOLDER_NAME, key).IsOver(Clock.Now);
    }

    void Process(FLOATING_TYPE type, Floating answer)
    {
        var offer = answer.listPorduct.FirstOrDefault();
        if (offer is not null && Popup.Instance.IsPopupActivating())
        {
            // Whoever has gone on meanwhile isn't disturbed. The server offers it once only, so it is kept for the next visit.
            _missed[type] = answer;
            Visit();
            return;
        }
        Save(KEY_FLOATINGDATA + type, answer.listPorduct.Select(p => p.coolTime).DefaultIfEmpty(answer.defaultCoolTime).Min(), offer?.displayType ?? FloatingProduct.DisplayType.FIXED, Clock.Now);
        if (offer?.product is { IsOver: false } product) NPUPopup.create(type, product, Visit, false);
        else Visit();
    }

    static void Save(string key, int coolTime, FloatingProduct.DisplayType display, DateTime time)
    {
        JsonDataManager.GenerateFolder(FOLDER_NAME);
        JsonDataManager.SaveClass(new FloatingSaveDataRenewal { _coolTime = coolTime, _savedTicks = time.Ticks, _savedDateTicks = time.Date.Ticks, _displayType = display }, FOLDER_NAME, key, true);
    }
}
