namespace Game;

/// <summary>The coach speaks. What the player should press is lit, and all around it is dark; without such a place a button goes on.</summary>
public class GMTutorialPopup : UIPopup
{
    const float Dark = 1300, Frame = 10, Margin = 8, Finger = 110, Tail = 30, Smallest = .75f;

    [Node(Optional = true)] Node? m_texEmpty, m_texBlackLeft, m_texBlackRight, m_texBlackTop, m_texBlackBottom, m_goIconTouch, m_goFinger, dialogPanel, coach, tail;
    Node? m_goFocus;
    Vector3 shownAt;
    Action? m_callback;
    bool m_isDestroyOnTouch;

    public static GMTutorialPopup create(string popupName, Action? callback, bool isDestroyOnTouch, Node? goFocus, bool isAccumulate)
    {
        var popup = Open<GMTutorialPopup>(popupName, isAccumulate);
        popup.SetInfo(callback, isDestroyOnTouch, goFocus);
        return popup;
    }

    void SetInfo(Action? callback, bool isDestroyOnTouch, Node? goFocus)
    {
        (m_callback, m_isDestroyOnTouch, m_goFocus) = (callback, isDestroyOnTouch, goFocus);
        Light();
    }

    /// <summary>For previews: the name of the node that is lit.</summary>
    public virtual void ShowSample(JsonNode data) =>
        SetInfo(null, false, data["focus"] is { } name ? Stage.Current.Root.Tree(false).LastOrDefault(n => n.IsCalled($"{name}") && n.GetAbove<UIPopup>() == null) : null);

    // What is lit may still be on its way.
    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (m_goFocus != null && m_goFocus.Position != shownAt) Light();
        // A card up close covers the coach's hint, not the other way round.
        if (m_texEmpty == null) Node.LocalScale = Popup.Instance.GetTopMost() is var top && top != null && top != Node ? default : Vector3.One;
    }

    // What stretches with the window stays where it is, but grows.
    protected override void OnReshape() => Light();

    void Light()
    {
        if (m_texEmpty == null) return;
        if (m_goFocus != null)
        {
            shownAt = m_goFocus.Position;
            var (middle, width, height) = Seen(m_goFocus);
            // The frame closes within the window, also around what reaches its edge.
            float edge = (Stage.Current.Width - Frame) / 2, left = Math.Max(middle.X - width / 2, -edge), right = Math.Min(middle.X + width / 2, edge);
            m_texEmpty.SetSize(MathF.Round(right - left) + Frame, MathF.Round(height) + Frame);        // as widgets round, so that the sides meet
            m_texEmpty.Position = middle with { X = (left + right) / 2 };
            m_goIconTouch!.Position = m_texEmpty.Position;
        }
        var (at, x, y) = (m_texEmpty.LocalPosition, m_texEmpty.Width / 2, m_texEmpty.Height / 2);
        m_texBlackLeft!.LocalPosition = at - new Vector3(x, 0, 0);
        m_texBlackRight!.LocalPosition = at + new Vector3(x, 0, 0);
        m_texBlackTop!.LocalPosition = at + new Vector3(0, y, 0);
        m_texBlackBottom!.LocalPosition = at - new Vector3(0, y, 0);
        foreach (var side in new[] { m_texBlackTop, m_texBlackBottom }) side.SetSize(m_texEmpty.Width, Dark);
        // Above something tall there is no room to point from.
        if (m_goFinger != null) m_goFinger.Shift = new(0, Math.Min(0, Engine.Stage.Height / 2 - (at.Y + y + Finger)), 0);
        if (dialogPanel != null) StepAside(at, x, y);
    }

    // The coach stands at the left, else at the right or above; where there is no room for him, he becomes smaller.
    void StepAside(Vector3 at, float x, float y)
    {
        var (width, height) = (dialogPanel!.Width, dialogPanel.Height);
        float left = -Stage.Current.Width / 2 + Margin, floor = -Engine.Stage.Height / 2, room = -left - at.X - x;
        bool isUnder = at.X - x < left + width && at.Y - y < floor + height, fitsAbove = at.Y + y + height <= -floor;
        float scale = !isUnder || room >= width || fitsAbove ? 1 : Math.Clamp(room / width, Smallest, 1);
        dialogPanel.LocalScale = new(scale, scale, 1);
        dialogPanel.Shift = !isUnder ? default : room < width && fitsAbove ? new(0, at.Y + y - floor, 0) : new(-2 * left - width * (1 + scale) / 2, height * (scale - 1) / 2, 0);
        if (coach == null || tail == null) return;
        // Only what he says goes up while there is room for himself.
        float raised = dialogPanel.Shift.X == 0 && at.X - x >= left + coach.Width ? dialogPanel.Shift.Y : 0;
        coach.Shift = coach.Shift with { Y = -raised };
        tail.Shift = tail.Shift with { Y = -Math.Min(raised, Tail) };
    }

    /// <summary>Where a node is seen and how large, also in a group that has shrunk.</summary>
    internal static (Vector3 Middle, float Width, float Height) Seen(Node node)
    {
        var pivot = node.Box.Pivot;
        Vector3 low = node.ToWorld(new(-pivot.X * node.Width, (pivot.Y - 1) * node.Height, 0)), high = node.ToWorld(new((1 - pivot.X) * node.Width, pivot.Y * node.Height, 0));
        return ((low + high) / 2, high.X - low.X, high.Y - low.Y);
    }

    protected virtual void OnOkBtnClick()
    {
        Hide();
        m_callback?.Invoke();
    }

    public override void Answer() => OnOkBtnClick();

    protected void OnClickBG()
    {
        if (m_isDestroyOnTouch) Hide();
    }

    /// <summary>The lesson goes on.</summary>
    public override void onBackBtnClick()
    {
        if (!TutorialManager.IsRunning) base.onBackBtnClick();
    }
}

/// <summary>What a deck brings: first the strength before and after, then what it is.</summary>
public sealed class TutorialPopup020 : GMTutorialPopup
{
    [Node] Node m_goDeckSetting = null!, m_goDeckDescription = null!;
    [Node] KivSpriteChanger m_sprChangerPrev = null!, m_sprChangerNew = null!;
    [Node] Label m_lbOverallPrev = null!, _lbDeckDescription = null!;
    [Node] KivExtNumberLabel kivExtNumber = null!;
    [Node] ClipPlayer complateAnimation = null!;

    protected override void OnCreate()
    {
        base.OnCreate();
        kivExtNumber.Finished.Add(OnComplate);
    }

    void OnComplate() => complateAnimation.Play("reached");

    public void SetOverall(int overallPrev, int overallNew, string grade)
    {
        m_lbOverallPrev.Text = KivUtils.ConvertComma(overallPrev);
        m_sprChangerPrev.SetSprite(GameConstant.GetOverallGrade(overallPrev));
        m_sprChangerNew.SetSprite(GameConstant.GetOverallGrade(overallNew));
        kivExtNumber.value = overallPrev;
        KivExtNumberLabel.Begin(kivExtNumber.Node, 1, overallNew);
        _lbDeckDescription.Fill(grade);
        m_goDeckDescription.Active = false;
    }

    public override void ShowSample(JsonNode data) => SetOverall(JsonUtils.GetInt(data, "prev"), JsonUtils.GetInt(data, "new"), "A");

    protected override void OnOkBtnClick()
    {
        if (m_goDeckDescription.Active)
        {
            base.OnOkBtnClick();
            return;
        }
        (m_goDeckSetting.Active, m_goDeckDescription.Active) = (false, true);
    }
}
