namespace Server;

/// <summary>What managers do for a club while nobody asks: when they are there they answer its requests, ask it themselves, or come to play.</summary>
static class FriendLife
{
    const int longest = 30, waits = 7, mostRequests = 3, mostLetters = 8;
    const string friends = "FRIENDS", requests = "FRIEND_REQUESTS";
    // Of a visit, in percent: some forty managers come twice a day.
    const double asks = 1.2, plays = 4;

    public static void Pass(Club club, long from, long until)
    {
        var server = club.Server;
        if (from / Managers.Step == until / Managers.Step || server.Clubs.IsGuest(club)) return;
        ChampionPoints.Pass(club);
        club.Part<FriendTies>().Received.RemoveAll(r => ComputerClubs.Has(r.Club) && until - r.Time > waits * ServerClock.OneDay);
        ClearLetters(club);
        var visits = Managers.Clubs(server).SelectMany(id => Managers.Visits(server, id, Math.Max(from, until - longest * ServerClock.OneDay), until).Select(time => (Time: time, Manager: id)));
        foreach (var (time, manager) in visits.OrderBy(v => v.Time)) Visit(club, manager, new(Dice.Mix(server.Seed + (uint)(club.Id * 1000 + manager), (uint)(time / Managers.Step))), time);
    }

    static void Visit(Club club, int manager, Luck luck, long time)
    {
        var ties = club.Part<FriendTies>();
        Club Other() => club.Server.Clubs.Get(manager);
        if (ties.Sent.Find(r => r.Club == manager) is { } asked)
        {
            if (time < asked.Time) return;
            if (!Friends.IsFull(club) && luck.Chance(Welcome(Managers.Of(Other()).Temperament))) Friends.Befriend(club, Other(), time);
            else Friends.Forget(club, manager);
        }
        else if (ties.Find(manager) is not null)
        {
            if (luck.Chance(plays) && ties.VisitDay != ServerClock.Day(time) && SingleGame.CanPlay(club)) Play(club, Other(), luck, time);
        }
        else if (luck.Chance(asks) && ties.Received.Count < mostRequests && !Friends.IsFull(club) && !ties.Received.Exists(r => r.Club == manager))
        {
            ties.Received.Add(new() { Club = manager, Time = time });
            Write(club, Other(), "friendRequest", luck, time, [], requests);
        }
    }

    // How many of a hundred requests he accepts.
    static int Welcome(string temperament) => temperament switch { "warm" => 95, "keen" => 90, "dreamy" => 80, "exact" => 75, "dry" => 65, _ => 50 };

    static void Play(Club club, Club other, Luck luck, long time)
    {
        club.Part<FriendTies>().VisitDay = ServerClock.Day(time);
        var (runs, against) = QuickGame.Play(other.Overall, club.Overall, luck);
        Friendlies.Note(club, other, against, runs, time);
        Write(club, other, runs > against ? "friendlyWon" : "friendlyLost", luck, time, Friendlies.Words(club, runs, against));
    }

    /// <summary>A letter that asks for friendship goes with its request.</summary>
    public static void ClearLetters(Club club)
    {
        var waiting = club.Part<FriendTies>().Received.ConvertAll(r => club.Server.Clubs.Get(r.Club).Name);
        club.Part<Post>().Mails.RemoveAll(m => m.Link == requests && !waiting.Contains(m.Title));
    }

    // Only the latest letters stay. The club's name is filled in when they are read: it may have changed by then.
    static void Write(Club club, Club other, string occasion, Luck luck, long time, (string, LocalText)[] places, string link = friends)
    {
        var mails = club.Part<Post>().Mails;
        if (Managers.Say(other, occasion, luck, club.Part<FriendTies>().Heard, time, [.. places, ("club", LocalText.Same("{club}"))]) is not { } said) return;
        PostBox.Send(club, new Mail { Title = other.Name, Text = said.Text(club.Tables), Link = link, Size = "SMALL" });
        foreach (var old in mails.FindAll(m => m.Link is friends or requests).Skip(mostLetters)) mails.Remove(old);
    }
}
