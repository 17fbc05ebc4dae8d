namespace Game;

/// <summary>An item that helps in an attack; grey when there is none.</summary>
public sealed class ClanMatchUpItemSlot : Component
{
    [Node] TextureWidget m_texItem = null!;
    [Node] List<KivColorChanger> m_colorChangerItem = [];
    [Node] Label m_lbAmount = null!;
    [Node] Node m_sprMarking = null!, _goEffBox = null!;
    CvCMatchAttackItemInfo m_info = new(null);
    Action<int> choose = _ => { };

    public int No => m_info.no;

    public void SetInfo(CvCMatchAttackItemInfo info, Action<int> choose)
    {
        (m_info, this.choose) = (info, choose);
        KivUtils.SetTexture(info.itemImgPath, m_texItem);
        m_lbAmount.Text = info.amount.ToString();
        foreach (var changer in m_colorChangerItem) changer.SetColor(info.amount < 1 ? 1 : 0);
    }

    public void SetSelected(bool isSelected)
    {
        if (isSelected && !m_sprMarking.Active) Node.Get<ClipPlayer>()!.Play();
        m_sprMarking.Active = _goEffBox.Active = isSelected;
    }

    void OnClickItemSlot()
    {
        if (m_info.amount > 0) choose(m_info.no); else ToastPopupManager.Instance.create(Texts.Of("E_NOT_HAVE"));
    }
}
