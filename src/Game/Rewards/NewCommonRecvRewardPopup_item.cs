namespace Game;

/// <summary>Opens record boxes, five at a time.</summary>
public sealed class NewCommonRecvRewardPopup_item : RewardPartPopup
{
    [Node] KivColorWrapper _wrapperBtnConfirm = null!;
    [Node] KivAnimationReceiver _animReceiver = null!;
    [Node] ClipPlayer _recvAnimation = null!;
    [Node] Node _goRecordSlot = null!, _goSlotGrid = null!;
    [Node("goSlotGrid")] RecordRewardGrid _recordRewardGrid = null!;
    [Node] TextureWidget _texImage = null!;
    public int _maxRecvBoxCount = 5;
    List<TraitBox> _currTraitBoxes = [];
    List<TraitBox>? _nextTraitBoxes;            // none on the last page
    readonly List<RewardRecordSlot> _rewardRecordSlots = [];

    public static void create(List<TraitBox> traitBoxes, FinishedCall finished, bool isAccumulate)
    {
        var popup = Open<NewCommonRecvRewardPopup_item>("CommonRecvRewardPopup_itemBox", isAccumulate);
        popup.SetInfo(traitBoxes);
        popup.OnFinished += finished;
    }

    public void SetInfo(List<TraitBox> traitBoxes)
    {
        _animReceiver.SetCallback([_recordRewardGrid.PlayTweenPosition, FadeSlotsOut]);
        Split(traitBoxes);
        foreach (var box in _currTraitBoxes)
        {
            var slot = _goRecordSlot.Copy().Get<RewardRecordSlot>()!;
            _recordRewardGrid.AddChild(slot.Node);
            slot.Node.Active = true;
            slot.SetInfo(box);
            _rewardRecordSlots.Add(slot);
        }
        _goRecordSlot.Active = false;
        ShowPage();
    }

    void Split(List<TraitBox> boxes)
    {
        bool isLast = boxes.Count <= _maxRecvBoxCount;
        (_currTraitBoxes, _nextTraitBoxes) = isLast ? (boxes, null) : (boxes[.._maxRecvBoxCount], boxes[_maxRecvBoxCount..]);
    }

    void ShowPage()
    {
        RewardPicture.Show(_texImage.Node, _currTraitBoxes.FirstOrDefault()?.items.FirstOrDefault()?.imgPath ?? "");
        foreach (var slot in _rewardRecordSlots.Skip(_currTraitBoxes.Count).ToList())
        {
            slot.Node.DestroyNow();
            _rewardRecordSlots.Remove(slot);
        }
        foreach (var (slot, box) in _rewardRecordSlots.Zip(_currTraitBoxes))
        {
            (slot.Node.LocalPosition, slot.Node.LocalScale) = (default, Vector3.One);
            slot.SetInfo(box);
        }
        _recvAnimation.Play();
    }

    void FadeSlotsOut()
    {
        foreach (var slot in _rewardRecordSlots) if (slot != null) slot.EffectFadeOut();
    }

    /// <summary>Only once the button has appeared.</summary>
    public void OnClickConfirm()
    {
        if (_wrapperBtnConfirm.color != new Colour(1, 1, 1)) return;
        if (_nextTraitBoxes is null)
        {
            Finish();
            return;
        }
        Split(_nextTraitBoxes);
        ShowPage();
    }

    public override void onBackBtnClick() => OnClickConfirm();

    public void ShowSample(JsonNode data) => SetInfo(JsonUtils.GetList(data, "traitBoxes", b => new TraitBox(b)));
}
