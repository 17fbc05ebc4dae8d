namespace Game;

/// <summary>Opens one record box.</summary>
public sealed class CommonRecvRewardPopup_Record : RewardPartPopup
{
    [Node] TextureWidget _texTraitImg = null!;
    [Node] Label _lbTraitItemName = null!;
    [Node] KivColorWrapper _wrapperBtnConfirm = null!;
    [Node] KivAnimationReceiver _animReceiver = null!;
    TraitBox _traitBox = null!;

    public static void create(TraitBox traitBox, FinishedCall finished, bool isAccumulate)
    {
        var popup = Open<CommonRecvRewardPopup_Record>("CommonRecvRewardPopup_Record", isAccumulate);
        popup.SetInfo(traitBox);
        popup.OnFinished += finished;
    }

    public void SetInfo(TraitBox traitBox)
    {
        _traitBox = traitBox;
        RewardPicture.Show(_texTraitImg.Node, traitBox.imgPath);
        _lbTraitItemName.Text = traitBox.items.FirstOrDefault()?.name ?? "";
        _animReceiver.SetCallback(ShowItem, true);
    }

    void ShowItem() => RewardPicture.Show(_texTraitImg.Node, _traitBox.items.FirstOrDefault()?.imgPath ?? "");

    /// <summary>Only once the button has appeared.</summary>
    public void OnClickConfirm()
    {
        if (_wrapperBtnConfirm.color != new Colour(1, 1, 1)) return;
        Finish();
    }

    public override void onBackBtnClick() => OnClickConfirm();

    public void ShowSample(JsonNode data) => SetInfo(new TraitBox(data));
}
