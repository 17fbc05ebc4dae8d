namespace Game;

/// <summary>A button of a filter list: a text or a picture, or the one for all.</summary>
public sealed class PlayerFilterBtnSlot : Component
{
    [Node] KivToggleButton m_toggle = null!;
    [Node(Optional = true)] List<TextureWidget> m_listTexture = [];
    [Node(Optional = true)] List<Label> m_listLabel = [];
    [Node(Optional = true)] KivSwitch? m_switchKind;
    Action<KivToggleButton>? callBack;

    public void SetInfo(LIST_TYPE type, string? value, bool isTotalSlot, Action<KivToggleButton>? callBack)
    {
        if (isTotalSlot) foreach (var texture in m_listTexture) texture.Node.Active = false;
        else if (type == LIST_TYPE.TEXTURE) KivUtils.SetTexList(m_listTexture, value!);
        else if (type == LIST_TYPE.LABEL) foreach (var label in m_listLabel) label.Text = value!;
        if (m_switchKind != null) m_switchKind.SetCase(isTotalSlot ? "all" : "one");
        this.callBack = callBack;
        if (callBack is not null) m_toggle.onPress += OnPressed;
    }

    void OnPressed(KivToggleButton button) => callBack?.Invoke(button);

    public void SetKey(string key) => m_toggle.Key = key;
    public void SetObjName(string name) => Node.Name = name;
    public KivToggleButton GetKivToggleBtn() => m_toggle;
}
