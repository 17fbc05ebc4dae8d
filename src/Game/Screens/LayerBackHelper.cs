namespace Game;

/// <summary>The way back: the screens that the player passed, the one shown now last.</summary>
public sealed class LayerBackHelper : SingletonBehaviour<LayerBackHelper>
{
    public enum LAYER_INDEX { FROM, TO }
    public enum REMOVE_TYPE { LAYER_TYPE, LAYER_CHANGE_HELPER }

    const LAYER_TYPE OfHelper = LAYER_TYPE.LAYER_CHANGE_HELPER_USE;

    readonly List<LAYER_TYPE> _listLayerType = [];
    readonly List<LayerChangeHelper> _listLayerChangeHelper = [];       // of the entries of helpers, in the same order
    LAYER_TYPE _fromLayer, _toLayer, _currentAddedLayerType;
    LayerChangeHelper? _fromLayerChangeHelper, _toLayerChangeHelper;
    bool _isGoingBack;
    int moves;

    public static new LayerBackHelper Instance => GetOrCreateInstance();

    public void Clear()
    {
        _listLayerType.Clear();
        _listLayerChangeHelper.Clear();
        StackContext2.Instance.ClearAllJobs();
    }

    /// <summary>The screen on top isn't added again; those of helpers are told apart by these.</summary>
    public void Add(LAYER_TYPE layerType, LayerChangeHelper? layerChangeHelper = null)
    {
        _currentAddedLayerType = layerType;
        if (layerType != OfHelper)
        {
            if (_listLayerType.Count == 0 || GetFromLayer() != layerType) _listLayerType.Add(layerType);
        }
        else if (layerChangeHelper is not null && (GetFromLayer() != OfHelper || _listLayerChangeHelper.LastOrDefault() != layerChangeHelper))
        {
            _listLayerType.Add(layerType);
            _listLayerChangeHelper.Add(layerChangeHelper);
        }
    }

    public LAYER_TYPE GetFromLayer() => GetLayer(_listLayerType.Count - 1);
    public LAYER_TYPE GetToLayer() => GetLayer(_listLayerType.Count - 2);
    /// <summary>Tells of a helper's screen what kind it is.</summary>
    internal LAYER_TYPE GetToKind() => GetToLayer() == OfHelper && GetToHelper() is { } helper ? helper.Kind : GetToLayer();
    /// <summary>Counted from the first screen.</summary>
    public LAYER_TYPE GetLayer(int index) => _listLayerType.ElementAtOrDefault(index);
    public bool IsContains(LAYER_TYPE layerType) => _listLayerType.Contains(layerType);
    public T? Find<T>() where T : LayerChangeHelper => _listLayerChangeHelper.OfType<T>().LastOrDefault();

    public void Remove(LAYER_TYPE layerType)
    {
        if (!IsNeeded(layerType) && layerType != OfHelper) _listLayerType.Remove(layerType);
    }

    public void RemoveAll(LAYER_TYPE layerType)
    {
        if (!IsNeeded(layerType)) RemoveAllAnyCase(layerType);
    }

    // The screen that came last, or the one that the player is going back to.
    bool IsNeeded(LAYER_TYPE layerType) => layerType == _currentAddedLayerType || _isGoingBack && layerType == _toLayer;

    public void RemoveAllAnyCase(LAYER_TYPE layerType)
    {
        if (layerType != OfHelper) _listLayerType.RemoveAll(t => t == layerType);
    }

    /// <summary>Takes a helper's screen off the way when it opens anew; not while the player goes back to it.</summary>
    public void RemoveHelpers<T>() where T : LayerChangeHelper
    {
        if (_isGoingBack) return;
        for (int i = _listLayerType.Count - 1, h = _listLayerChangeHelper.Count - 1; i >= 0 && h >= 0; i--)
        {
            if (_listLayerType[i] != OfHelper) continue;
            if (_listLayerChangeHelper[h] is T)
            {
                _listLayerType.RemoveAt(i);
                _listLayerChangeHelper.RemoveAt(h);
            }
            h--;
        }
    }

    /// <summary>Takes the screen that is being left off the way back, and what it has saved unless the last is true.</summary>
    public void RemoveLast(REMOVE_TYPE removeType, bool dupliDel)
    {
        if (_listLayerType.Count == 0) return;
        if (!dupliDel) StackContext2.Instance.DelParam(GetFromLayer());
        _listLayerType.RemoveAt(_listLayerType.Count - 1);
        if (removeType == REMOVE_TYPE.LAYER_CHANGE_HELPER && _listLayerChangeHelper.Count > 0) _listLayerChangeHelper.RemoveAt(_listLayerChangeHelper.Count - 1);
    }

    /// <summary>Takes an earlier state of a screen off the way back, with all that was opened from there.</summary>
    public void RemoveSince(LAYER_TYPE layerType)
    {
        int first = _listLayerType.FindIndex(t => LayerTypeUtils.AreStatesOfOne(t, layerType));
        while (first >= 0 && first < _listLayerType.Count) RemoveLast(GetFromLayer() == OfHelper ? REMOVE_TYPE.LAYER_CHANGE_HELPER : REMOVE_TYPE.LAYER_TYPE, true);
    }

    // ---- moving back

    public void SetGoingBack(bool isGoingBack) => _isGoingBack = isGoingBack;
    public bool IsGoingBack() => _isGoingBack;

    /// <summary>The screen before is there again, so the one that was left goes off the list.</summary>
    public void Completeback()
    {
        _isGoingBack = false;
        StackContext2.Instance.EndVisit(_fromLayer);
        RemoveNewest(_fromLayer, _fromLayerChangeHelper);
    }

    /// <summary>Begins to open the nearest screen below that can be opened again; those that can't are dropped.</summary>
    public void GotoBack(DataContext? data)
    {
        while (_listLayerType.Count > 1)
        {
            (_fromLayer, _toLayer) = (GetFromLayer(), GetToLayer());
            _fromLayerChangeHelper = _fromLayer == OfHelper ? _listLayerChangeHelper.LastOrDefault() : null;
            _toLayerChangeHelper = _toLayer == OfHelper ? GetToHelper() : null;
            if (CanReturn())
            {
                _isGoingBack = true;
                int move = ++moves;
                if (_toLayerChangeHelper is not null) UILobby.Instance.SetCurrentLayerChangeHelper(_toLayerChangeHelper);
                if (KivNetAPI.Watch(isRefused => GiveUp(move, isRefused), () => UILobby.Instance.moveBackScene(_toLayer, data), withNext: true)) return;
                _isGoingBack = false;
                Stage.Log($"no way back to {_toLayer}: what it showed is gone, or UILobby.Back.cs doesn't know it");
            }
            DropTarget();
            data = null;
        }
    }

    void DropTarget()
    {
        _listLayerType.RemoveAt(_listLayerType.Count - 2);
        if (_toLayerChangeHelper is not null) _listLayerChangeHelper.RemoveAt(_listLayerChangeHelper.LastIndexOf(_toLayerChangeHelper));
    }

    // It didn't open: the next screen is a new one again. What the server refuses is gone, so the way leads past it once that was read.
    void GiveUp(int move, bool isRefused)
    {
        if (move != moves) return;
        _isGoingBack = false;
        if (_fromLayerChangeHelper is not null) UILobby.Instance.SetCurrentLayerChangeHelper(_fromLayerChangeHelper);
        if (!isRefused || GetFromLayer() != _fromLayer || GetToLayer() != _toLayer || _toLayer == LAYER_TYPE.MAIN) return;
        DropTarget();
        if (UILobby.Instance.GetCurrentLayer() is var screen && screen != null) screen.WhenFree(() =>
        {
            if (move == moves) GotoBack(null);
        });
    }

    LayerChangeHelper? GetToHelper() => _listLayerChangeHelper.ElementAtOrDefault(_listLayerChangeHelper.Count - (GetFromLayer() == OfHelper ? 2 : 1));

    // Never to the same screen again, also by way of what it was before, such as the bracket that led to the champion.
    bool CanReturn() => _toLayer != OfHelper ? !LayerTypeUtils.AreStatesOfOne(_toLayer, _fromLayer)
        : _toLayerChangeHelper?.IsAddLayerToBackSystem() == true && !_toLayerChangeHelper.IsEqualLayerChangeHelper(_fromLayerChangeHelper);

    void RemoveNewest(LAYER_TYPE layerType, LayerChangeHelper? helper)
    {
        if (_listLayerType.LastIndexOf(layerType) is >= 0 and var i) _listLayerType.RemoveAt(i);
        if (helper is not null && _listLayerChangeHelper.LastIndexOf(helper) is >= 0 and var h) _listLayerChangeHelper.RemoveAt(h);
    }

    // ---- when a screen couldn't be opened, everything is as before

    internal Action Remember()
    {
        var restoreValues = StackContext2.Instance.Remember();
        LAYER_TYPE[] types = [.. _listLayerType];
        LayerChangeHelper[] helpers = [.. _listLayerChangeHelper];
        var added = _currentAddedLayerType;
        return () =>
        {
            _listLayerType.Clear();
            _listLayerType.AddRange(types);
            _listLayerChangeHelper.Clear();
            _listLayerChangeHelper.AddRange(helpers);
            (_currentAddedLayerType, _isGoingBack) = (added, false);
            restoreValues();
        };
    }
}
