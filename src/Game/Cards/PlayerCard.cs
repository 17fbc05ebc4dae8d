namespace Game;

/// <summary>
/// A card, put together from elements that it borrows from a pool. It is seen from the next frame on, when all of it is filled.
/// A template may keep it as one picture (Flat): the order of depth then counts inside only.
/// </summary>
public abstract class PlayerCard : Component
{
    public const int CARD_COMPONENT_BASE_DEPTH = 1000;

    public enum DEPTH_TYPE { ORIGIN, ADD_CARD_COMPONENT_BASE_DEPTH }

    public List<Widget>? widgets = [];
    public List<int> depthList = [];
    public List<BaseCardComponent> _cardComponents = [];

    protected override void OnDestroy() => ClearComponents();

    // ---- elements

    public void InitCardComponents(CARD_SIZE_TYPE cardSizeType, PlayerCardInfo info)
    {
        Node.Active = false;
        ClearComponents();
        _cardComponents = CardComponentGenerator.Instance.GenerateCardComponents(cardSizeType, info);
    }

    public void AddCardComponents(CARD_SIZE_TYPE cardSizeType, PlayerCardInfo info)
    {
        Node.Active = false;
        _cardComponents.AddRange(CardComponentGenerator.Instance.GenerateCardComponents(cardSizeType, info));
    }

    public void ClearComponents()
    {
        if (_cardComponents.Count == 0) return;
        SetScale(KivUIPanelScale.SCALE_TYPE.DIVISION);
        SetDepth(DEPTH_TYPE.ORIGIN);
        widgets = null;
        CardComponentGenerator.Instance.ClearCardComponents(ref _cardComponents);
    }

    public void Refresh(bool depthRefresh)
    {
        SetScale(KivUIPanelScale.SCALE_TYPE.MULTIPLY);
        OffManager.Instance.AddFun(RefreshComponents, new() { boolParameter = depthRefresh });
    }

    public void RefreshComponents(OffManager.Parameter? parameter)
    {
        if (this == null) return;
        Node.Active = true;
        OnReshape();
        if (parameter!.boolParameter) SetDepthInit().Forget(OffManager.Instance);
    }

    // Its scale may follow from the room it has. Placeholders scale its elements instead.
    protected override void OnReshape()
    {
        float scale = (_cardComponents.Count > 0 ? _cardComponents[0].Node : Node).UnfoldedScale;
        foreach (var text in Node.All<SmallPrint>(true)) text.Fit(scale);
    }

    async Task SetDepthInit()
    {
        await OffManager.Instance.NextFrame();
        if (this != null) SetDepth(DEPTH_TYPE.ADD_CARD_COMPONENT_BASE_DEPTH);
    }

    // ---- scale and depth

    public void RefreshScale() => SetScale(KivUIPanelScale.SCALE_TYPE.MULTIPLY);

    /// <summary>A card in a placeholder has the scale that the placeholder asks for.</summary>
    public void SetScale(KivUIPanelScale.SCALE_TYPE scaleType)
    {
        var place = Node.Parent == null ? null : Node.Parent.Get<KivRefPrefab>();
        if (place == null || place.PrefabScale is 0 or 1) return;
        bool isMultiplied = scaleType == KivUIPanelScale.SCALE_TYPE.MULTIPLY;
        if (isMultiplied) KivUIPanelScale.SetMultiplyScale(Node, place.PrefabScale); else KivUIPanelScale.SetDivisionScale(Node, place.PrefabScale);
        float size = isMultiplied ? place.PrefabScale : 1 / place.PrefabScale;
        Node.SetSize(Node.Width * size, Node.Height * size);
    }

    public void GetDepthData()
    {
        widgets = Node.All<Widget>();
        widgets.RemoveAll(w => w is Flat && w.Node == Node);
        depthList.Clear();
        foreach (var widget in widgets)
        {
            int depth = widget.Depth;
            if (depth is < 0 or >= CARD_COMPONENT_BASE_DEPTH) widget.Depth = depth = Math.Max(depth, 0) % CARD_COMPONENT_BASE_DEPTH;
            depthList.Add(depth);
        }
    }

    public void SetDepth(DEPTH_TYPE depthType)
    {
        GetDepthData();
        for (int i = 0; i < widgets!.Count; i++) widgets[i].Depth = depthList[i] + (depthType == DEPTH_TYPE.ORIGIN ? 0 : CARD_COMPONENT_BASE_DEPTH);
    }
}
