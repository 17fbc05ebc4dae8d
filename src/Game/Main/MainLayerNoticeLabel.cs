namespace Game;

/// <summary>The notices of the main screen, one after the other.</summary>
public sealed class MainLayerNoticeLabel : KivNoticeLabel
{
    int _index;
    List<string> _listNotices = [];

    public void SetInfo(List<string> notices)
    {
        if (notices.Count > 0) (_listNotices, _index) = (notices, 0);
        if (_listNotices.Count > 0) InitNoticeLabel(_listNotices[0]);
    }

    public override void ArrivedLimitPos()
    {
        if (_listNotices.Count == 0) return;
        _index = (_index + 1) % _listNotices.Count;
        SetText(_listNotices[_index]);
    }
}
