namespace Game;

/// <summary>A pack on the wheel.</summary>
public sealed class PremiumDraftPackSelectSlot : Component
{
    [Node] Node _textureBg = null!, _goDraftPackOpened = null!;
    [Node] Label _lbName = null!;

    public void SetInfo(DraftPack pack, bool isOpened)
    {
        RewardPicture.Show(_textureBg, pack.clientImgPath);
        _lbName.Text = pack.packName;
        _goDraftPackOpened.Active = isOpened;
    }
}
