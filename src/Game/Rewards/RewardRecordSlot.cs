namespace Game;

/// <summary>What a record box held.</summary>
public sealed class RewardRecordSlot : Component
{
    [Node] TextureWidget _texTraitImg = null!;
    [Node] Label _lbTraitItemName = null!;
    ClipPlayer? _fadeOutAnimation;

    protected override void OnAuthor() => _fadeOutAnimation = Node.Get<ClipPlayer>();

    public void SetInfo(TraitBox traitBox)
    {
        var item = traitBox.items.FirstOrDefault();
        RewardPicture.Show(_texTraitImg.Node, item?.imgPath ?? "");
        _lbTraitItemName.Text = item?.name ?? "";
        if (_fadeOutAnimation != null) _fadeOutAnimation.Reset();
    }

    public void EffectFadeOut()
    {
        if (_fadeOutAnimation != null) _fadeOutAnimation.Play();
    }
}
