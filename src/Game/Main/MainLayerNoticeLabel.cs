namespace Game;

/// <summary>The notices of the main screen, one after the other. Those that fit stand for a while instead of running.</summary>
public sealed class MainLayerNoticeLabel : KivNoticeLabel
{
    const float Stay = 6;

    int _index;
    float stood;
    List<string> _listNotices = [];

    public void SetInfo(List<string> notices)
    {
        if (notices.Count > 0) (_listNotices, _index, stood) = (notices, 0, 0);
        if (_listNotices.Count > 0) InitNoticeLabel(_listNotices[0]);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (_listNotices.Count < 2 || !IsFixed() || (stood += Stage.Current.Delta) < Stay) return;
        ArrivedLimitPos();
    }

    public override void ArrivedLimitPos()
    {
        if (_listNotices.Count == 0) return;
        (_index, stood) = ((_index + 1) % _listNotices.Count, 0);
        SetText(_listNotices[_index]);
        Reposition();
    }
}
