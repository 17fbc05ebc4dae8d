namespace Game;

// What a screen leaves for its next visit: its tab, where its list stood, and values of its own.
public abstract partial class CommonLayer
{
    public delegate int SaveTabType();
    public delegate string? SaveStrTabType();

    protected const string PARAM_TABTYPE = "PARAM_TABTYPE", PARAM_POS_CLIPOFFSET = "PARAM_POS_CLIPOFFSET", PARAM_POS_SC = "PARAM_POS_SCPOS",
        PARAM_STR_MSG = "PARAM_STR", PARAM_JSONDATA = "PARAM_JSONDATA";

    SaveTabType? m_saveTabType;
    SaveStrTabType? m_saveStrTabType;
    ScrollView? m_preSc;
    KivFastScrollView? m_preFSc;
    string? m_preStr;
    JsonNode? m_preJsonData;
    readonly Dictionary<string, object?> m_dicPreObj = [];

    // ---- what to save

    public void SetTabTypeForParam(SaveTabType saveTabType) => m_saveTabType = saveTabType;
    public void SetStrTabTypeForParam(SaveStrTabType saveStrTabType) => m_saveStrTabType = saveStrTabType;
    public void SetScrollForParam(ScrollView sc) => m_preSc = sc;
    public void SetScrollForParam(KivFastScrollView sc) => m_preFSc = sc;
    public void SetJsonDataForParam(JsonNode? data) => m_preJsonData = data;
    public void SetStringForParam(string? str) => m_preStr = str;
    public object? GetObjForParam(string key) => m_dicPreObj[key];
    public void SetObjForParam(string key, object? obj, bool isDelParam = false)
    {
        if (isDelParam) m_dicPreObj.Remove(key); else m_dicPreObj[key] = obj;
    }

    /// <summary>Saves when the jobs run that wait for the way out; a switch without them drops it.</summary>
    public void SetUpdateJob() => GameContext.Instance.pushJob(CommonUpdateJob, false);

    /// <summary>Back from another screen, the list stands where it stood.</summary>
    protected internal void KeepPlace(ScrollView list)
    {
        if (GetPreScPos(list, true)) list.RestrictWithinBounds(true);           // rows may have gone
        SetScrollForParam(list);
        SetUpdateJob();
    }

    /// <summary>Saves when the answer is there that opens another screen.</summary>
    protected KivNetAPI.SuccessCallback Leaving(KivNetAPI.SuccessCallback open) => data =>
    {
        CommonUpdateJob();
        open(data);
    };

    /// <summary>Saves the screen of a row that leads away from it.</summary>
    internal static void LeaveFrom(Component row, Action open)
    {
        var screen = row.Node.GetAbove<CommonLayer>();
        if (screen != null) screen.Leave(open); else open();
    }

    /// <summary>Saves, unless the other screen doesn't come: then a later visit begins anew.</summary>
    internal void Leave(Action open)
    {
        var forget = StackContext2.Instance.Remember();
        CommonUpdateJob();
        KivNetAPI.Watch(forget, open);
    }

    /// <summary>Saves now; true lets the next job run.</summary>
    public virtual bool CommonUpdateJob()
    {
        var saved = new ParamsForLayer { Screen = GetType() };
        if (m_saveTabType is not null) saved.DicInt[PARAM_TABTYPE] = m_saveTabType();
        else if (m_saveStrTabType?.Invoke() is { } tab) saved.DicString[PARAM_TABTYPE] = tab;
        var scroll = m_preSc != null ? m_preSc : m_preFSc;
        if (scroll != null)
        {
            saved.DicVector3[PARAM_POS_CLIPOFFSET] = new(scroll.panel.ClipOffset, 0);
            saved.DicVector3[PARAM_POS_SC] = scroll.Node.LocalPosition;
        }
        if (m_preJsonData is not null) saved.DicJsonData[PARAM_JSONDATA] = m_preJsonData;
        if (m_preStr is not null) saved.DicString[PARAM_STR_MSG] = m_preStr;
        if (m_dicPreObj.Count > 0) saved.DicObj = m_dicPreObj;
        StackContext2.Instance.PushParam(m_thisLayerType, saved);
        return true;
    }

    // ---- what was saved

    /// <summary>-1 when nothing was saved, 0 when no tab was.</summary>
    public int GetPreTabType(bool isDelParam) => Restore(isDelParam, -1, saved => saved.GetIntValue(PARAM_TABTYPE));
    public string? GetPreStrTabType(bool isDelParam) => Restore(isDelParam, null, saved => saved.GetStringValue(PARAM_TABTYPE));
    public bool GetPreBool(string key, bool isDelParam) => Restore(isDelParam, false, saved => saved.GetBoolValue(key));
    public object? GetPreObj(string key, bool isDelParam) => Restore(isDelParam, null, saved => saved.GetObjValue(key));

    /// <summary>Puts a list back to where it stood; false when that wasn't saved.</summary>
    public bool GetPreScPos(ScrollView sc, bool isDelParam) => Restore(isDelParam, false, saved =>
    {
        var offset = saved.GetVector3Value(PARAM_POS_CLIPOFFSET);
        sc.MoveTo(new(offset.X, offset.Y));     // the window may have another place by now
        return saved.HasVector3Value(PARAM_POS_SC) && saved.HasVector3Value(PARAM_POS_CLIPOFFSET);
    });

    T Restore<T>(bool isDelParam, T otherwise, Func<ParamsForLayer, T> read)
    {
        var kept = StackContext2.Instance;
        // the screens of helpers have no type, so they share that place with others
        if (kept.FindParams(m_thisLayerType, m_thisLayerType == LAYER_TYPE.NONE ? GetType() : null) is not { } saved) return otherwise;
        var value = read(saved);
        if (!isDelParam) return value;
        if (m_thisLayerType == LAYER_TYPE.NONE) kept.Forget(saved); else kept.DelParam(m_thisLayerType, typeof(ParamsForLayer));
        return value;
    }
}
