namespace Game;

/// <summary>The card wall of the albums: tiles in rows, which may begin below the top.</summary>
public sealed class KivFastMultiGrid : ReuseGrid<IReuseCellMultiData>
{
    public delegate Node Func();

    public KivFastScrollView? m_KivScrollView, m_ScrollView;
    public Node? m_ScrollViewPrefab;
    /// <summary>Holds the pictures of the albums, which empty it themselves.</summary>
    public Node? m_Images;
    public float m_fSkipY;

    protected override KivFastScrollView? View => m_ScrollView != null ? m_ScrollView : m_KivScrollView;
    protected override Node? Prefab => m_ScrollViewPrefab;

    protected override void OnAuthor()
    {
        if (m_KivScrollView == null) m_KivScrollView = Node.GetAbove<KivFastScrollView>();
    }

    protected override void OnCreate()
    {
        if (m_KivScrollView == null) LegacyLog.LogError("m_KivScrollView == null", 10);
        else if (m_KivScrollView.movement is not (ScrollView.Movement.Horizontal or ScrollView.Movement.Vertical)) LegacyLog.LogWarning("Check... m_KivScrollView.movement", 10);
        else base.OnCreate();
    }

    /// <summary>Makes the cells, from a function of the caller's or from the template; only once.</summary>
    public void InitData(Func? function = null)
    {
        if (m_ScrollView == null) m_ScrollView = Node.GetAbove<KivFastScrollView>();
        CreateCells(function is null ? null : () => function());
    }

    protected override void OnCellCreated(UIReuseScrollViewCell cell, int place) => cell.Index = place;

    protected override Vector2 PlaceOf(int k) => Columns > 1 ? base.PlaceOf(k) + new Vector2(0, m_fSkipY) : base.PlaceOf(k);
    protected override float End => base.End + m_fSkipY;
}
