namespace Server;

/// <summary>How things are said: several sentences for each situation, none of them twice in a week.</summary>
static class Wordings
{
    const long week = 7 * ServerClock.OneDay;

    sealed class Wording
    {
        public string Creator = "";
        public LocalText Text, LinkText;
        public Answer[] Answers = [];
    }

    sealed class Answer
    {
        public LocalText Text, Reaction;
        public string Does = "";
    }

    /// <summary>An entry about the situation, or none when all its wordings were used this week. The player speaks where players do.</summary>
    public static NewsEntry? Say(Club club, string situation, int player, params (string Place, LocalText Value)[] places) => Say(club, situation, player, false, places);

    /// <summary>The same for what must be said: then in the words that are the oldest.</summary>
    public static NewsEntry SayAgain(Club club, string situation, int player, params (string Place, LocalText Value)[] places) => Say(club, situation, player, true, places)!;

    static NewsEntry? Say(Club club, string situation, int player, bool isNeeded, (string Place, LocalText Value)[] places)
    {
        var told = club.Part<NewsMemory>().Told;
        foreach (var old in told.Where(t => t.Value < club.Now - week).Select(t => t.Key).ToList()) told.Remove(old);
        var table = club.Tables.Read<Dictionary<string, Wording[]>>("news");
        var all = table[situation];
        string Key(int no) => $"{situation} {no}";
        var fresh = Enumerable.Range(0, all.Length).Where(no => !told.ContainsKey(Key(no))).ToList();
        if (fresh.Count == 0 && !isNeeded) return null;
        int chosen = fresh.Count > 0 ? club.Luck.Pick(fresh) : Enumerable.Range(0, all.Length).MinBy(no => told[Key(no)]);
        told[Key(chosen)] = club.Now;
        var wording = all[chosen];
        LocalText Fill(LocalText text) => places.Aggregate(text, (t, place) => t.Fill(place.Place, place.Value));
        // who and how many stand out; scores and clubs are everywhere
        var bright = places.Where(p => p.Place is "player" or "count" or "rank" or "grade").Aggregate(wording.Text, (t, place) => t.Fill(place.Place, place.Value.Map(value => $"[FFD978]{value}[-]")));
        var entry = new NewsEntry
        {
            Creator = wording.Creator, Player = wording.Creator == "PLAYER" ? player : 0, Text = Fill(bright), LinkText = wording.LinkText, View = "LEAGUE",
            Replies = [.. wording.Answers.Select(a => new NewsReply { Reaction = Fill(a.Reaction), Does = a.Does, Ap = NewsDeeds.Price(club, a.Does, player) })],
        };
        LocalText WithPrice(LocalText answer, int ap) => ap == 0 ? answer : table["price"][0].Text.Fill("answer", answer).Fill("count", LocalText.Same($"{ap:#,0}"));
        foreach (var reply in entry.Replies.Where(r => r.Ap > 0)) entry.Text = table[reply.Does][0].Text.Fill("text", entry.Text);          // what is paid for
        entry.Answers = [.. wording.Answers.Zip(entry.Replies, (a, reply) => WithPrice(Fill(a.Text), reply.Ap))];
        return entry;
    }
}
