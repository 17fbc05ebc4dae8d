namespace Game;

/// <summary>
/// Pages on a wheel seen from the front: the current one at full size, its neighbours turned away to the sides. Drags and step areas
/// turn it, and it comes to rest on a page. Code makes the pages, then calls Init.
/// </summary>
public sealed partial class KivCoverPageScroll : Component
{
    const float Near = .1f;                     // degrees at which a page counts as reached
    const float GlideShare = .3f, GlideRate = 60;       // of the way, in each frame at that rate

    /// <summary>Slots from the front to one side, the front one included.</summary>
    public int m_iShowCnt = 3;
    public int m_iDefaultCur, m_iMinPanelDepth = 3;
    public float m_fAngleX, m_fAngleZ, m_fLen = 1, m_fMoveY, m_fMaxSize = 1, m_fMinSize = .5f, m_fMinAlpha = 1;
    /// <summary>Degrees for a unit of drag, and how many of them make a flick.</summary>
    public float m_fScrollSpeed = .2f, m_fAngleToMove = 10;
    /// <summary>Any drag leads on to the neighbour.</summary>
    public bool m_bAlwaysMove = true;
    public bool m_bLoop, m_bAutoScroll, m_bUsePanel, m_bUseLocalPosition;
    public float m_fAutoScrollSpeed = 50;
    /// <summary>Where hidden pages are parked.</summary>
    public Vector3 outVec = new(0, 0, 999999.9f);
    public KivTouchEvent? m_KivTouchEvent_Down, m_KivTouchEvent_Up;
    public KivUIPage? m_KivUIPage;

    tUnitObject[] m_Units = [];
    tUnitObject?[] m_DrawUnits = [];            // those in the slots, the current one in the middle
    int m_iNowCur, pressed, next;               // the page at the press; the turns that quick presses have asked for meanwhile
    int side = 1;                               // where a single neighbour stands: 1 is the right
    float m_fLocationAngle, m_fLocationMove, m_fAngleAtPress, m_fAngleOne = 10, m_fLowZ;
    bool m_bPress, m_bStartMove, m_bPlus, m_bStop = true, m_bAlwaysMoveCheck;

    public event Action<Node, int>? OnChange, OnDragFun, OnUpFun, OnStopFun;

    int Count => m_Units.Length;
    int Last => m_Units.Length - 1;

    /// <summary>On the way to another page: what was in front isn't chosen any more.</summary>
    public bool IsTurning => !m_bStop;
    public int NowCur() => m_iNowCur;
    public Node NowTrans() => m_Units[m_iNowCur]._trn;
    public Node FwdTrans() => m_Units[FrontCur()]._trn;
    public List<Node> GetChildList() => [.. m_Units.Select(u => u._trn)];

    /// <summary>The page nearest to the front while the wheel turns.</summary>
    public int FrontCur()
    {
        float half = m_fAngleOne / 2;
        return m_fLocationAngle > -half && m_fLocationAngle < half ? m_iNowCur : Wrap(m_fLocationAngle < 0 ? m_iNowCur + 1 : m_iNowCur - 1);
    }

    int Wrap(int page) => Count == 0 ? 0 : (page % Count + Count) % Count;

    public void SetOnChangeFun(Action<Node, int>? callback) => OnChange = callback;
    public void SetOnDragFun(Action<Node, int>? callback) => OnDragFun = callback;
    public void SetOnUpFun(Action<Node, int>? callback) => OnUpFun = callback;
    public void SetOnStopFun(Action<Node, int>? callback) => OnStopFun = callback;

    void Tell(Action<Node, int>? callback)
    {
        if (Count > 0) callback?.Invoke(m_Units[m_iNowCur]._go, m_iNowCur);
    }

    // ---- pages

    /// <summary>Takes the children as they are now, also while the wheel still turns with those from before.</summary>
    public void Init()
    {
        (m_fLocationAngle, m_fLocationMove, m_fAngleAtPress, m_bStop, m_bStartMove, m_bAlwaysMoveCheck, next) = (0, 0, 0, true, false, false, 0);
        m_Units = [.. Node.Children.Select(c => new tUnitObject(c, m_bUsePanel))];
        foreach (var unit in m_Units) unit._trn.Position = outVec;
        m_iNowCur = m_iDefaultCur = Math.Clamp(m_iDefaultCur, 0, Math.Max(0, Last));
        m_iShowCnt = Math.Max(3, m_iShowCnt | 1);
        m_DrawUnits = new tUnitObject?[2 * m_iShowCnt - 1];
        m_fAngleOne = 360f / m_DrawUnits.Length;
        m_fLowZ = Direction(-m_fAngleOne).Z;
        Refill();
        Listen(m_KivTouchEvent_Down, () => Turn(1));
        Listen(m_KivTouchEvent_Up, () => Turn(-1));
        ShowPage();
    }

    void Listen(KivTouchEvent? area, Action click)
    {
        if (area == null) return;
        area.SetOnClick(click);
        area.SetOnDrag(Drag);
        area.SetOnPress(Press);
    }

    void Refill()
    {
        FillSlots();
        Tell(OnChange);
    }

    // Outwards from what stands at the front, so that of few pages each has its best slot and changes sides out of sight.
    void FillSlots()
    {
        Array.Clear(m_DrawUnits);
        float front = -m_fLocationAngle / m_fAngleOne;
        int left = (int)MathF.Floor(front), right = left + 1;
        while (left > -m_iShowCnt || right < m_iShowCnt)
        {
            float nearer = (right - front) - (front - left);
            bool isLeft = right >= m_iShowCnt || left > -m_iShowCnt && (nearer > 0 || nearer == 0 && side < 0);
            int slot = isLeft ? left-- : right++, page = m_iNowCur + slot;
            if (m_bLoop) page = Wrap(page);
            if (page >= 0 && page < Count && Array.IndexOf(m_DrawUnits, m_Units[page]) < 0) m_DrawUnits[m_iShowCnt - 1 + slot] = m_Units[page];
        }
    }

    void ShowPage()
    {
        if (m_KivUIPage == null) return;
        (m_KivUIPage.m_maxCnt, m_KivUIPage.m_nowCur) = (Last, m_iNowCur);
        m_KivUIPage.Reset();
    }

    public void SetCenter(int idx)
    {
        idx = Math.Clamp(idx, 0, Math.Max(0, Last));
        if (idx != m_iNowCur) side = idx > m_iNowCur ? -1 : 1;          // as if it had turned there
        m_iDefaultCur = m_iNowCur = idx;
        if (Count == 0) return;
        Refill();
        Tell(OnStopFun);
    }

    /// <summary>On to the next page; at the last one it only gives a little.</summary>
    public void CurUp() => Step(-1, m_iNowCur == Last);

    public void CurDown() => Step(1, m_iNowCur == 0);

    /// <summary>To a neighbour: 1 is the page before, -1 the one after. A wheel without a loop only gives a little at its ends.</summary>
    public void Turn(int direction)
    {
        if (Count < 2) return;
        if (Count == 2 && m_bLoop) direction = -side;           // either way leads to the other page: it comes from where it stands
        if (!m_bStop)
        {
            next += direction;
            return;
        }
        bool isEnd = !m_bLoop && m_iNowCur == (direction > 0 ? 0 : Last);
        if (isEnd) next = 0;
        Tell(OnDragFun);
        Step(direction, isEnd);
    }

    void Step(int direction, bool isEnd)
    {
        if (!m_bStop) return;
        (m_bStop, m_bStartMove) = (false, true);
        m_fLocationMove = direction * m_fAngleOne / (isEnd ? 4 : 2);
    }

    // ---- touches

    public void Press(bool isDown) => OnPress(isDown);
    public void Drag(Vector2 delta) => OnDrag(delta);

    void OnPressBelow(bool isDown) => OnPress(isDown);
    void OnScroll(float steps)
    {
        if (m_bStop) Turn(Math.Sign(steps));
    }

    // Beside the page in front stand its neighbours.
    void OnClick()
    {
        var touch = Stage.Current.Touch.Now;
        if (touch.IsDragging || Count == 0) return;
        var front = NowTrans();
        float away = touch.HitPoint.X - front.Position.X, half = front.ToWorldDirection(Vector3.UnitX).Length() * front.Width / 2;
        if (Math.Abs(away) > half) Turn(away < 0 ? 1 : -1);
    }

    public void OnPress(bool isDown)
    {
        m_bPress = isDown;
        if (isDown)
        {
            (m_fAngleAtPress, m_bStartMove, pressed) = (0, true, m_iNowCur);
            return;
        }
        // a neighbour that was dragged to the front stays there
        bool hasTurned = m_iNowCur != pressed || Math.Abs(m_fLocationAngle + m_fLocationMove) > m_fAngleOne - 1;
        if (m_bAlwaysMove && m_fAngleAtPress != 0 && !hasTurned) m_bAlwaysMoveCheck = true;
        Tell(OnUpFun);
    }

    public void OnDrag(Vector2 delta)
    {
        Stage.Current.Touch.Now.ClickByMovement = true;         // who turns the wheel doesn't press the page under his finger
        float step = delta.X * m_fScrollSpeed;
        m_fLocationMove += step;
        m_fAngleAtPress = step >= 0 == m_bPlus ? m_fAngleAtPress + step : step;
        m_bPlus = step >= 0;
        if (!m_bPress) return;
        (m_bStop, next) = (false, 0);
        Tell(OnDragFun);
    }
}
