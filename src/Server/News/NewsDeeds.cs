namespace Server;

/// <summary>What answers in the news do for the players, and what they cost.</summary>
static class NewsDeeds
{
    const int rest = 40, dinner = 500, contractStep = 300, boosted = 5;
    static readonly string[] feelings = ["B3", "B2", "B1", "N", "G1", "G2"];

    /// <summary>A contract costs more for a better player; it lifts his mood and lets him learn twice as much for a while.</summary>
    public static int Price(Club club, string does, int player) => does switch
    {
        "DINNER" => dinner,
        "STAY" when club.World.Find(player) is { } card => contractStep * card.Cost,
        _ => 0,
    };

    public static void Do(Club club, NewsReply reply, int player)
    {
        var speaker = club.Lineup.Find(player);
        if (speaker is null && reply.Does != "DINNER") return;          // he has left meanwhile, and nobody pays for him
        if (reply.Ap > 0) club.Charge(new Good(Good.Ap, reply.Ap));
        if (reply.Does == "DINNER") foreach (var own in club.Lineup.Cards) Cheer(own, 1);
        if (speaker is null) return;
        switch (reply.Does)
        {
            case "REST":
                speaker.Tiredness = Math.Max(0, speaker.Tiredness - rest);
                if (speaker.Injury > 1) speaker.Injury--;
                break;
            case "STAY":
                Cheer(speaker, feelings.Length);
                speaker.ExpBoost += boosted;
                break;
            case "CHEER": Cheer(speaker, 1); break;
        }
    }

    static void Cheer(OwnCard own, int steps) => own.Feeling = feelings[Math.Min(feelings.Length - 1, Math.Max(0, Array.IndexOf(feelings, own.Feeling)) + steps)];
}
