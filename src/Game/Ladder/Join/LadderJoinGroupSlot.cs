namespace Game;

/// <summary>A group that can be joined, or why it can't.</summary>
public sealed class LadderJoinGroupSlot : Component
{
    [Node] Label _lbCondition = null!;
    [Node] Node _goSelect = null!, _goBlackCover = null!;
    [Node] KivSwitch _switchCondition = null!, _switchClassType = null!;
    [Node] KivSpriteChanger _sprChangerBg = null!;
    [Node] List<KivLabelParser> _listLbClassName = [];
    Action<LadderJoinGroupSlot>? _callback;
    int _version;

    public LadderGroup Group { get; private set; } = new(null);
    public bool IsSelected { get; private set; }
    public bool IsJoinable => Group.joinable;

    public void SetInfo(LadderGroup group, int version, Action<LadderJoinGroupSlot> callback)
    {
        (Group, _version, _callback) = (group, version, callback);
        _lbCondition.Text = group.condDescr;
        _switchCondition.SetCase(group.groupState);
        _goBlackCover.Active = !group.joinable;
        _sprChangerBg.SetSprite(group.joinable ? "1" : "2");
        group.ShowName(_switchClassType, _listLbClassName);
        SetSelected(false);
    }

    public void SetSelected(bool isSelected) => _goSelect.Active = IsSelected = isSelected;

    void OnClickSlot() => _callback?.Invoke(this);

    void OnClickInfoRewardPoint() => LayerChangeHelper.Create<LadderRewardLayerJoinChangeHelper>().ChangeLayer(new() { ["strGroupCode"] = Group.ladderGroupCode });

    void OnClickInfoRewardRanking() => LadderRewardInfoPopup_ver2.create(Group, _version, false);
}
