namespace Game;

/// <summary>A tab of a KivTabGroup, with the looks "normal", "select" and "press".</summary>
public sealed class KivTabButton : BaseButton<KivTabButton>
{
    /// <summary>What follows each change, with the new state.</summary>
    public sealed class TabEvent : Handlers<bool>;

    bool isOn;
    /// <summary>What the group's callback gets.</summary>
    public string tabKey = "";
    [Node("normal", Optional = true, Below = true)] Node? normalObject;
    [Node("select", Below = true)] Node selectObject = null!;
    [Node("press", Optional = true, Below = true)] Node? pressObject;
    /// <summary>Of the selected look while the tab is held and has no pressed one.</summary>
    public Vector3 pressingScale = Vector3.One;
    public TabEvent onValueChanged = new();

    public Node? Normal { get => normalObject; set => normalObject = value; }
    public Node Select { get => selectObject; set => selectObject = value; }
    public Node? Press { get => pressObject; set => pressObject = value; }

    /// <summary>Its own node is active, whatever is above it.</summary>
    public bool IsActive => Node.Active;

    /// <summary>A change reaches the group, which may turn it back, and then the listeners.</summary>
    public new bool IsOn
    {
        get => isOn;
        set
        {
            if (value != isOn)
            {
                isOn = value;
                if (Thing.Lives(controller) && IsActive) NotifyToController();
                onValueChanged.Run(isOn);
            }
            SetObjectsActive();
        }
    }

    protected override void OnAuthor() => SetObjectsActive();

    protected override void OnStart()
    {
        SetObjectsActive();
        TriggerInit();
    }

    public void TriggerInit() => ButtonTouch.Listen(Node, OnPressing, OnRelease, OnDragOut);

    public void SetObjectsActive() => SetButtonObjectActive(!isOn, isOn, false);

    public void SetButtonObjectActive(bool normal, bool select, bool press)
    {
        if (normalObject != null) normalObject.Active = normal;
        selectObject.Active = select;
        if (pressObject != null) pressObject.Active = press;
    }

    void OnClick() => OnClickButton();
    public void OnClickButton() => InternalTabIsOn();

    public void InternalTabIsOn()
    {
        if (IsActive) IsOn = !isOn;
    }

    public void OnPressing()
    {
        if (pressObject == null) selectObject.LocalScale = pressingScale;
        SetButtonObjectActive(false, pressObject == null, true);
    }

    public void OnRelease()
    {
        selectObject.LocalScale = Vector3.One;
        SetObjectsActive();
    }

    public void OnDragOut() => OnRelease();
}
