namespace Game;

/// <summary>The lamp of one stage: dark, open or lit.</summary>
public sealed class PlayerProfilePotentialStatInfoSlotGauge : Component
{
    const string Open = "ef_potential_gaugeOpen", Light = "ef_potential_gaugeActive", Dim = "ef_potential_gaugeDeactive";

    [Node] KivSpriteChanger m_spriteChangeStage = null!;
    int stage;

    /// <summary>Stages count from 1.</summary>
    public void SetInfo(int stage, PotentialStat stat)
    {
        this.stage = stage;
        m_spriteChangeStage.SetSprite(stage > stat.max ? "" : stage > stat.curr ? "0" : $"{stage}");
    }

    public Task PlayOpen() => Play(Open, "0");
    public Task PlayLight() => Play(Light, $"{stage}");
    public Task PlayDim() => Play(Dim, "0", isAfter: true);

    async Task Play(string clip, string picture, bool isAfter = false)
    {
        var clips = Node.Get<ClipPlayer>()!;
        if (!isAfter) m_spriteChangeStage.SetSprite(picture);
        clips.Play(clip);
        await Until(() => !clips.IsPlaying);
        if (isAfter) m_spriteChangeStage.SetSprite(picture);
    }
}
