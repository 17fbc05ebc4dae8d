namespace Game;

/// <summary>A ballpark to choose.</summary>
public sealed class PopupClanLeaderboardFilterSlot : Component
{
    [Node] KivSpriteChanger m_sprChangerStadiumImg = null!;
    [Node] Node m_goSelected = null!;
    [Node] Label labelStadiumName = null!;
    PopupClanLeaderboardFilter owner = null!;
    Stadium m_info = new(null);

    public void SetInfo(Stadium stadium, PopupClanLeaderboardFilter owner)
    {
        (m_info, this.owner) = (stadium, owner);
        labelStadiumName.Text = stadium.stadiumName;
        m_sprChangerStadiumImg.SetSprite(stadium.stadiumId == PopupClanLeaderboardFilter.TOTAL_STADIUM_ID ? null : $"{stadium.stadiumId:00}");
    }

    public int GetStadiumId() => m_info.stadiumId;
    public void SetSelectState(bool isSelected) => m_goSelected.Active = isSelected;

    void OnClickSlot() => owner.SetSlotList(m_info.stadiumId);
}
