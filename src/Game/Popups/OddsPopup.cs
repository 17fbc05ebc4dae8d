using System.Globalization;

namespace Game;

/// <summary>The chances of all that a draw may bring, as the server draws it.</summary>
public sealed class OddsPopup : UIPopup
{
    /// <summary>What may come and how often, in percent; cards have a kind.</summary>
    public readonly record struct Row(string Name, double Chance, PlayerType? Kind = null);

    const int Gap = 7;                          // between the rows

    [Node] Label m_lbSubject = null!, m_lbHint = null!;
    [Node] Node m_goRow = null!, m_frame = null!, m_list = null!;

    public static void create(string subject, string hintId, IEnumerable<Row> rows) => Open<OddsPopup>("OddsPopup", true).SetInfo(subject, hintId, rows);

    /// <summary>For draws that end in a number: points, a level, a step. The format's label names it.</summary>
    public static void create(string subjectId, string hintId, string formatId, IEnumerable<DrawOdds> odds) =>
        create(Texts.Of(subjectId), hintId, odds.Select(o => new Row(Texts.Of(formatId, o.no), o.prob)));

    public static void create(string pack, List<PackOdds> odds) =>
        create(pack, "Odds_Cards", odds.OrderBy(o => o.prob).Select(o => new Row(Texts.Find("Card_Kind_" + o.playerType) ?? "", o.prob, o.playerType)));

    public void ShowSample(JsonNode data) => SetInfo(Texts.Of("Training_Title"), "Odds_Training", DrawOdds.ListOf(data).Select(o => new Row(Texts.Of("Odds_Points", o.no), o.prob)));

    void SetInfo(string subject, string hintId, IEnumerable<Row> rows)
    {
        m_lbSubject.Text = subject;
        m_lbHint.Id = hintId;
        float free = m_list.Height;
        foreach (var (name, chance, kind) in rows)
        {
            var row = Rows.Add(m_goRow);
            free -= row.Height + Gap;
            row.Find("spriteKind")!.Active = kind is not null;
            if (kind is not null) row.Find("spriteKind")!.Get<KivSpriteChanger>()!.SetSprite($"{kind}".ToLowerInvariant());
            row.Find("lbKind")!.Get<Label>()!.Text = name;
            row.Find("lbOdds")!.Get<Label>()!.Text = chance.ToString("0.##", CultureInfo.InvariantCulture) + "%";
        }
        if (free > 0) m_frame.SetSize(m_frame.Width, m_frame.Height - free);
    }
}
