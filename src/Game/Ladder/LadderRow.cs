namespace Game;

/// <summary>A row about another club, which leads to its page.</summary>
public abstract class LadderRow : Component
{
    protected int TeamId;

    /// <summary>The own club has no page of another.</summary>
    protected void OnClickVisit()
    {
        SoundPlayer.Instance.Play("EF_009");
        if (!GameContext.Instance.IsMyTeam(TeamId)) UILobby.Instance.VisitClub(TeamId, LAYER_TYPE.OTHER_TEAMINFO_LADDER);
    }
}

/// <summary>A column with one copy of its row for each entry.</summary>
static class Rows
{
    public static void Fill<TRow, TEntry>(List<TRow> rows, TRow template, IEnumerable<TEntry> entries, Action<TRow, TEntry> show) where TRow : Component
    {
        foreach (var row in rows) row.Node.DestroyNow();
        rows.Clear();
        foreach (var entry in entries)
        {
            var row = template.Node.Copy(template.Node.Parent!).Get<TRow>()!;
            row.Node.Active = true;
            show(row, entry);
            rows.Add(row);
        }
        template.Node.Active = false;
    }
}
