/*
 * Writes one club's roster as a single JSON object, in one forward pass over the writer. Name,
 * grade and cap come from the club, while cards, places, deck and equipment come from one line-up,
 * the club's own or the one handed in. The local helpers Ids and Records open and close their own
 * arrays, so they may be called only while the object is open and no array is.
 */
namespace Server;

/// <summary>A club's cards and line-up as answers carry them, of today or those of a mode.</summary>
sealed class RosterView(Club club, GameServer server, Lineup? others = null) : IWritten
{
    /// <summary>No game is left for anybody to start.</summary>
    public bool IsOver { get; init; }

    public void Write(Utf8JsonWriter json)
    {
        var lineup = others ?? club.Lineup;
        var cards = new CardWriter(json, server, club.Reader);
        json.WriteStartObject();
        json.WriteNumber("teamId", club.Id);
        json.WriteString("teamName", club.Profile.Name);
        json.WriteNumber("grade", club.Profile.Grade);
        if (CardWriter.CapOf(club, server) is { } cap) json.WriteString("cap", cap);
        json.WriteNumber("nextSpNo", lineup.NextStarter);
        // Written only when true, so a missing field means that games are left.
        if (IsOver) json.WriteBoolean("isOver", true);
        json.WriteNumber("rosterLimit", lineup.Limit);
        // The kept best can lag behind the present line-up, so the larger one is sent: a kept 80
        // and a present 83 give 83. Nothing is stored here.
        json.WriteNumber("highOverall", Math.Max(lineup.HighOverall, lineup.Overall(club.Server)));
        json.WriteStartArray("startings");
        foreach (var (pos, card) in lineup.Startings)
        {
            json.WriteStartObject();
            json.WriteString("pos", pos);
            json.WriteNumber("playerId", card);
            json.WriteEndObject();
        }
        json.WriteEndArray();
        Ids("backupIds", []);              // nobody is tied to the bench
        Ids("spIds", lineup.Starters);
        Ids("rpIds", lineup.Relievers);
        Ids("cpIds", lineup.Closers);
        Ids("corePlayerIds", lineup.Core);
        Ids("collectionPlayerIds", []);
        // With no deck in use the three fields are missing altogether, not empty.
        if (lineup.DeckGrade != "")
        {
            json.WriteNumber("deckYear", lineup.DeckYear);
            json.WriteString("deckTeamCode", lineup.DeckTeam);
            json.WriteString("deckGrade", lineup.DeckGrade);
        }
        json.WriteStartObject("itemBufStats");
        foreach (var (rating, points) in Equipment.Named(lineup.Equipment)) json.WriteNumber(rating, points);
        json.WriteEndObject();
        json.WriteStartArray("players");
        // The world has to know every card of the line-up, since what Find gives is passed on as
        // not null.
        foreach (var own in lineup.Cards) cards.Write(server.World.Find(own.Id)!, own);
        json.WriteEndArray();
        json.WriteStartArray("realRecords");
        foreach (var own in lineup.Cards) cards.WriteRecord(server.World.Find(own.Id)!);
        json.WriteEndArray();
        Records("leagueRecords", club.IsComputer ? null : LeagueLines.Told(club));
        Records("ladderRecords", club.IsComputer ? null : LadderLines.Told(club));
        json.WriteEndObject();

        void Records(string name, Dictionary<int, GameLine>? lines)
        {
            json.WriteStartArray(name);
            // Null, as for computer clubs, gives an empty array. Lines of cards outside this
            // line-up are skipped.
            foreach (var (id, line) in lines ?? []) if (lineup.Find(id) is not null) line.WriteSeason(json, id);
            json.WriteEndArray();
        }

        void Ids(string name, IEnumerable<int> ids)
        {
            json.WriteStartArray(name);
            foreach (var id in ids) json.WriteNumberValue(id);
            json.WriteEndArray();
        }
    }
}
