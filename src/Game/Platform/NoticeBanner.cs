namespace Game;

/// <summary>A notice that comes down from the top edge and goes by itself. Touches reach what lies below.</summary>
public sealed class NoticeBanner : Component
{
    [Node] Label m_lbTitle = null!, m_lbMessage = null!;
    [Node] KivSwitch m_switchKind = null!;

    public void ShowSample(JsonNode data) => Show(new(JsonUtils.GetInt(data, "id"), JsonUtils.GetString(data, "title"), JsonUtils.GetString(data, "message"), 0));

    public void Show(LocalNotice notice)
    {
        (m_lbTitle.Text, m_lbMessage.Text) = (notice.Title, notice.Message);
        m_switchKind.SetCase(notice.Id == LocalNotice.Honour ? "honour" : "time");
        SoundPlayer.Instance.Play(SoundPlayer.SOUND_SLIDE);
    }

    [FromClip] void OnGone() => Node.Destroy();
}
