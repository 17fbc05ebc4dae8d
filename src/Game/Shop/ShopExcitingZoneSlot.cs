namespace Game;

/// <summary>A prize of the lucky machine, in its capsule until the machine turns.</summary>
public sealed class ShopExcitingZoneSlot : Component
{
    [Node] Node m_goStart = null!, m_goSelect = null!, m_goDecide = null!, m_goItem = null!, m_sprWaiting = null!;
    [Node] TextureWidget m_texItem = null!;
    string m_imgPath = "";
    bool m_isFinished;

    public void Init()
    {
        Node.Get<ClipPlayer>()!.Reset();
        foreach (var part in new[] { m_goStart, m_goSelect, m_goDecide, m_goItem }) part.Active = false;
        m_sprWaiting.Active = true;
    }

    public async Task Open(string imgPath)
    {
        (m_imgPath, m_isFinished) = (imgPath, false);
        Init();
        m_goStart.Active = true;
        Node.Get<ClipPlayer>()!.Play("open");
        await Until(() => m_isFinished);
        m_goStart.Active = false;
    }

    public async Task Decide()
    {
        SetSelected(false);
        (m_isFinished, m_goDecide.Active) = (false, true);
        Node.Get<ClipPlayer>()!.Play("decide");
        await Until(() => m_isFinished);
    }

    public void SetSelected(bool isSelected) => m_goSelect.Active = isSelected;

    [FromClip] void SetChangeItem()
    {
        (m_goItem.Active, m_sprWaiting.Active) = (true, false);
        KivUtils.SetTexture(m_imgPath, m_texItem);
    }

    [FromClip] void animationFinished() => m_isFinished = true;
}
