namespace Game;

/// <summary>
/// The players on the field and the ball. A pitch and what comes of it are clips of the ball's: "ball", "strike", "foul", and those
/// of each result code, such as "HIT_LF" and "HIT_CF" by who fields the ball; without his place they take turns.
/// </summary>
public sealed class LiveField : Component
{
    [Node] List<FieldFigure> m_fielder = [], m_pitcher = [], m_batter = [];
    [Node] Node m_batterPlace = null!;
    [Node] ClipPlayer m_ball = null!, m_mound = null!, m_swing = null!;
    readonly Dictionary<string, string[]> clips = [];
    int plays;

    protected override void OnCreate()
    {
        foreach (var group in m_ball.Clips.GroupBy(c => c.Name.Split('_')[0])) clips[group.Key] = [.. group.Select(c => c.Name)];
    }

    /// <summary>Both sides change places.</summary>
    public void SetSides(Colour fielding, Colour batting, bool isHomeInField)
    {
        foreach (var (i, figure) in m_fielder.Concat(m_pitcher).Index()) figure.SetInfo(fielding, isHomeInField, i);
        foreach (var figure in m_batter) figure.SetInfo(batting, !isHomeInField, 0);
        HideBatter();
    }

    public void ShowPitcher(Player pitcher)
    {
        foreach (var figure in m_pitcher) figure.SetPhoto(pitcher.imgPath);
        m_mound.Node.LocalScale = new(pitcher.throwHand == ThrowHand.THROW_HAND_L ? -1 : 1, 1, 1);
    }

    public void ShowBatter(Colour club, bool isHome, Player batter, bool isLeft)
    {
        foreach (var figure in m_batter)
        {
            figure.SetInfo(club, isHome, batter.playerId);
            figure.SetPhoto(batter.imgPath);
        }
        m_swing.Reset();
        m_batterPlace.Active = true;
        Turn(isLeft);
    }

    public void HideBatter() => m_batterPlace.Active = false;

    /// <summary>Who bats left stands to the right of the plate.</summary>
    public void Turn(bool isLeft) => m_batterPlace.LocalScale = new(isLeft ? -1 : 1, 1, 1);

    /// <summary>By its letter in the replay: the batter swings at S and F.</summary>
    public void Pitch(string letter) => Play(letter switch { "B" => "ball", "F" => "foul", _ => "strike" }, letter is "S" or "F" ? "swing" : null);

    /// <summary>The last pitch, by the code of what came of it.</summary>
    public void Finish(string code, string? place) => Play(code, code switch { "SO" => place == "C" ? null : "swing", "BB" or "HBP" or "SH" => "walk", _ => "swingAndRun" }, place);

    void Play(string outcome, string? batter, string? place = null)
    {
        if (!clips.TryGetValue(outcome, out var variants)) return;
        int known = Array.IndexOf(variants, $"{outcome}_{place}");
        Play(m_ball, variants[known < 0 ? plays++ % variants.Length : known]);
        Play(m_mound, "throw");
        if (batter is not null) Play(m_swing, batter); else m_swing.Reset();          // he has stopped following his last swing
    }

    static void Play(ClipPlayer player, string name)
    {
        KivUtils.setAnimationSpeed(player);
        player.Play(name);
    }
}
