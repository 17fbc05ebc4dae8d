namespace Game;

/// <summary>The badge of a record: bright when it counts for the card, dark when not.</summary>
public sealed class TraitSlotItemSlot : Component
{
    public enum SlotShowType { None, showAniOn, showAniOff, noAniOn, noAniOff }

    [Node] KivSwitch rootSwitch = null!;
    MetaTrait? shownTrait;
    string words = "";

    /// <summary>Where every badge is bright, none tells whether its record has been switched on; and a player of others has no page that shows what it takes.</summary>
    public void SetInfo(MetaTrait trait, SlotShowType showType, bool isOffered = false, bool isForShow = false)
    {
        shownTrait = trait;
        words = isForShow ? "Honour_Classic" : isOffered ? "Honour_Once" : showType is SlotShowType.showAniOn or SlotShowType.noAniOn ? "Honour_Counts" : "Honour_Waits";
        rootSwitch.SetCase(showType.ToString());
        var shown = rootSwitch.GetObjectByCase(showType.ToString());
        if (shown == null) return;
        RewardPicture.Show(shown, MetaInfoItem.PictureOf(trait.itemAttrCode));
        if (shown.Get<ClipPlayer>() is var clips && clips != null) clips.Play();
    }

    void OnClick()
    {
        if (shownTrait is null) return;
        var name = MetaInfoItem.NameOf(shownTrait.itemAttrCode) is { Length: > 0 } item ? item : shownTrait.name;
        ToastPopupManager.Instance.create(Texts.Of(words, name));
    }
}
