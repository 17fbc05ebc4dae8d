namespace Game;

/// <summary>What screens leave for their next visit, by type; the newest value counts.</summary>
public sealed class StackContext2 : SingletonBehaviour<StackContext2>
{
    readonly List<ParameterLayer> m_listParam = [];

    public static new StackContext2 Instance => GetOrCreateInstance();

    public void PushParam(LAYER_TYPE layerType, object? value) => m_listParam.Add(new(layerType, value));

    /// <summary>The newest value of that type, if a class is given of exactly that one.</summary>
    public object? FindParam(LAYER_TYPE layerType, Type? type = null) => m_listParam.FindLast(p => IsMeant(p, layerType, type))?.objParam;

    public int FindParamInt(LAYER_TYPE layerType) => Find<int>(layerType);
    public TeamPlayer? FindParamTeamPayer(LAYER_TYPE layerType) => Find<TeamPlayer>(layerType);
    public PlayerCategory FindParamPlayerCategory(LAYER_TYPE layerType) => Find<PlayerCategory>(layerType);
    public Vector3 FindParamVector3(LAYER_TYPE layerType) => Find<Vector3>(layerType);
    public ParamsForLayer? FindParams(LAYER_TYPE layerType, Type? screen = null)
    {
        // A loop: some screens ask in each frame.
        for (int i = m_listParam.Count - 1; i >= 0; i--)
            if (IsMeant(m_listParam[i], layerType, typeof(ParamsForLayer)) && m_listParam[i].objParam is ParamsForLayer found && (screen is null || found.Screen == screen)) return found;
        return null;
    }

    public void DelParam(LAYER_TYPE layerType, Type? type = null) => m_listParam.RemoveAll(p => IsMeant(p, layerType, type));
    public void DelAllParam(LAYER_TYPE layerType, Type? type = null) => DelParam(layerType, type);
    /// <summary>Forgets this one value.</summary>
    public void Forget(object value) => m_listParam.RemoveAll(p => p.objParam == value);
    public void ClearAllJobs() => m_listParam.Clear();
    public int GetCountParam() => m_listParam.Count;

    /// <summary>Whoever goes back from a club's or clan's page has seen it: another one further back shows its own again.</summary>
    internal void EndVisit(LAYER_TYPE layerType)
    {
        if (layerType is not (LAYER_TYPE.LEAGUE_SCHEDULE_OTHER or LAYER_TYPE.CLAN_INFO_OTHER or LAYER_TYPE.CLAN_CVC_ROSTER_LAYER or >= LAYER_TYPE.ROSTER_OTHER_TEAM and <= LAYER_TYPE.ROSTER_OTHER_TEAM_TOURNAMENT
            or >= LAYER_TYPE.OTHER_TEAMINFO and <= LAYER_TYPE.OTHER_TEAMINFO_LADDER)) return;
        if (m_listParam.FindLast(p => p.layerType == layerType && p.objParam is int or JsonObject) is { } visit) m_listParam.Remove(visit);
    }

    /// <summary>Gives a way to bring back what is there now.</summary>
    internal Action Remember()
    {
        ParameterLayer[] kept = [.. m_listParam];
        return () =>
        {
            m_listParam.Clear();
            m_listParam.AddRange(kept);
        };
    }

    T? Find<T>(LAYER_TYPE layerType) => FindParam(layerType, typeof(T)) is T found ? found : default;

    static bool IsMeant(ParameterLayer p, LAYER_TYPE layerType, Type? type) => p.layerType == layerType && (type is null || p.objParam?.GetType() == type);
}
