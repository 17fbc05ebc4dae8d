namespace Game;

/// <summary>The big pictures of a game's great moments, by name.</summary>
public sealed class StillCutLayer : Component
{
    const float SoundDelay = .2f;               // the bat meets the ball

    readonly Dictionary<string, Node> aniObjs = [];
    readonly Dictionary<string, string> sounds = [];            // the template writes their names
    List<StillCutPosition> m_stillCutPositions = [];

    protected override void OnAuthor()
    {
        foreach (var (name, sound) in sounds.ToArray()) sounds[name] = SoundPlayer.CodeOf(sound);
    }

    public void PlayerAnimation(string name)
    {
        if (!aniObjs.TryGetValue(name, out var cut))
        {
            Stage.LogOnce($"no still cut \"{name}\"", Node);
            return;
        }
        if (sounds.TryGetValue(name, out var sound)) SoundPlayer.Instance.Play(sound, SoundDelay);
        foreach (var player in cut.All<ClipPlayer>()) KivUtils.setAnimationSpeed(player);
        cut.Parent!.Active = cut.Active = true;
        var clips = cut.Get<ClipPlayer>()!;
        clips.Play(clips.Clips.Find(c => c.Name.Split('_')[^1] == "1")?.Name);
    }

    public void hideAll()
    {
        foreach (var cut in aniObjs.Values) cut.Active = false;
    }

    public void SetCallBackTarget() => hideAll();

    /// <summary>Brings one that the template doesn't have.</summary>
    public void loadAnimation(string name)
    {
        if (m_stillCutPositions.Find(p => p.contains(name)) is not { } position || VResources.Load(name) is not Node template) return;
        var cut = template.Copy(position.ObjectFor(name));
        (cut.LocalPosition, cut.LocalScale, cut.Active) = (cut.Position, Vector3.One, false);
        aniObjs[name] = cut;
    }
}
