namespace Game;

/// <summary>A ballpark on the wheel.</summary>
public sealed class ClanManagementInfoStadiumSlot : Component
{
    [Node] TextureWidget m_texStadium = null!;
    [Node] Label m_lbNameStadium = null!;
    [Node] Node m_goSelectEff = null!;

    public void SetInfo(Stadium stadium)
    {
        m_lbNameStadium.Text = stadium.stadiumName;
        KivUtils.SetTexture(stadium.clientImgPath, m_texStadium);
        SetIsSelected(false);
    }

    public void SetIsSelected(bool isSelected) => m_goSelectEff.Active = isSelected;
}
