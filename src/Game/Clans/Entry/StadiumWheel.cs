namespace Game;

/// <summary>The ballparks on a wheel; the one that comes to rest in front is chosen.</summary>
public sealed class StadiumWheel
{
    readonly List<Stadium> stadiums;
    readonly List<ClanManagementInfoStadiumSlot> slots = [];
    readonly KivCoverPageScroll scroll;
    bool isDragging;

    public StadiumWheel(KivCoverPageScroll scroll, Node template, List<Stadium> stadiums, int chosenId)
    {
        (this.scroll, this.stadiums) = (scroll, stadiums);
        foreach (var child in scroll.Node.Children.ToArray()) child.DestroyNow();
        foreach (var stadium in stadiums)
        {
            slots.Add(Rows.Add<ClanManagementInfoStadiumSlot>(template, scroll.Node));
            slots[^1].SetInfo(stadium);
        }
        Index = Math.Max(0, stadiums.FindIndex(s => s.stadiumId == chosenId));
        scroll.m_iDefaultCur = Index;
        scroll.SetOnStopFun((_, index) => Stop(index));
        scroll.SetOnDragFun((_, _) => Drag());
        scroll.Init();
        Mark(Index);
        ShowSteps();
    }

    /// <summary>A ballpark came to rest in front.</summary>
    public event Action? Changed;

    public int Index { get; private set; }
    /// <summary>None where there are none to choose from.</summary>
    public Stadium? Chosen => stadiums.ElementAtOrDefault(Index);

    void Stop(int index)
    {
        isDragging = false;
        Index = Math.Clamp(index, 0, stadiums.Count - 1);
        Mark(Index);
        ShowSteps();
        Changed?.Invoke();
    }

    // The wheel has two ends.
    void ShowSteps() => (scroll.m_KivTouchEvent_Down!.Node.Active, scroll.m_KivTouchEvent_Up!.Node.Active) = (Index > 0, Index < stadiums.Count - 1);

    void Drag()
    {
        if (isDragging) return;
        isDragging = true;
        Mark(-1);
    }

    void Mark(int chosen)
    {
        for (int i = 0; i < slots.Count; i++) slots[i].SetIsSelected(i == chosen);
    }
}
