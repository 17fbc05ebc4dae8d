namespace Game;

/// <summary>A notice that comes down from the top edge and goes by itself. Touches reach what lies below.</summary>
public sealed class NoticeBanner : Component
{
    [Node] Label m_lbTitle = null!, m_lbMessage = null!;

    public void ShowSample(JsonNode data) => Show(JsonUtils.GetString(data, "title"), JsonUtils.GetString(data, "message"));

    public void Show(string title, string message)
    {
        (m_lbTitle.Text, m_lbMessage.Text) = (title, message);
        SoundPlayer.Instance.Play(SoundPlayer.SOUND_SLIDE);
    }

    [FromClip] void OnGone() => Node.Destroy();
}
