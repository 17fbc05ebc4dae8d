namespace Game;

/// <summary>Keeps one of its tabs on and reports its key.</summary>
public sealed class KivTabGroup : BaseButtonController<KivTabButton>, INotifier<KivTabButton>
{
    public delegate void CallbackClickTabButton(string tabKey);

    /// <summary>There may be no tab that is on.</summary>
    public bool allowSwitchOff;
    public string startWithKey = "";
    public CallbackClickTabButton? callbackClickTabButton;

    public bool AnyTabIsOn => listButtons.Exists(t => t.IsOn);
    public IEnumerable<KivTabButton> ActiveTabButtons => listButtons.Where(t => t.IsOn);
    public bool IsPossibleButtonChanged => AnyTabIsOn || allowSwitchOff;

    protected override void OnStart() => Init();

    /// <summary>Opens the first tab, then the one to start with. Screens call it again after they have changed the tabs.</summary>
    public void Init()
    {
        if (listButtons.Count > 0 && listButtons.Count == Node.Children.Count) foreach (var tab in listButtons) tab.controller = this;
        else foreach (var tab in Node.All<KivTabButton>(inactive: false)) ReRegisterButton(tab);
        if (listButtons.Count == 0) return;
        listButtons[0].IsOn = true;
        SetTab(listButtons[0]);
        if (startWithKey == "") return;
        OpenTabWithKey(startWithKey);
        startWithKey = "";
    }

    /// <summary>The tab that the next Init opens.</summary>
    public void StartWithKey(string key) => startWithKey = key;

    public bool OpenTabWithKey(string key)
    {
        var tab = listButtons.Find(t => t.tabKey == key);
        if (tab == null || !tab.IsActive) return false;
        tab.IsOn = true;
        SetTab(tab);
        return true;
    }

    /// <summary>Also a tab of another group reports its key, but changes none here.</summary>
    public void SetTab(KivTabButton button)
    {
        if (ValidateTabInInGroup(button)) foreach (var tab in listButtons.ToArray()) tab.IsOn = tab == button;
        callbackClickTabButton?.Invoke(button.tabKey);
    }

    public void SetCallbackSetTabButton(CallbackClickTabButton? callback) => callbackClickTabButton = callback;

    public KivTabButton? FindSelectedTab() => listButtons.Find(t => t.IsOn);

    public string GetSelectedTabKey() => FindSelectedTab() is var tab && tab != null && tab.IsActive ? tab.tabKey : "";

    /// <summary>The only tab that is on can't be switched off.</summary>
    public void Notify(KivTabButton button)
    {
        if (!IsPossibleButtonChanged) button.IsOn = !button.IsOn;
        else if (button.IsOn) SetTab(button);
    }

    // ---- its tabs

    public void RegisterTabButton(KivTabButton button)
    {
        button.controller = this;
        if (!listButtons.Contains(button)) listButtons.Add(button);
        if (!IsPossibleButtonChanged) SetTab(button);
    }

    public void UnRegisterTabButton(KivTabButton button)
    {
        listButtons.Remove(button);
        if (!IsPossibleButtonChanged && listButtons.Count > 0) SetTab(listButtons[0]);
    }

    public void ReRegisterButton(KivTabButton button)
    {
        UnRegisterTabButton(button);
        RegisterTabButton(button);
        if (button.IsOn) SetTab(button);
    }

    public void ClearAndDestroy()
    {
        foreach (var tab in listButtons) tab.Node.Destroy();
        listButtons.Clear();
    }

    public bool ValidateTabInInGroup(KivTabButton button)
    {
        if (listButtons.Contains(button)) return true;
        LegacyLog.LogError($"Tab {button.Node.Name} is not part of tabGroup {Node.Name}");
        return false;
    }
}
