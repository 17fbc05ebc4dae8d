namespace Server;

/// <summary>The last lines of a clan's chat, oldest first.</summary>
public sealed class ClanChat
{
    const int most = 150;

    public List<Line> Lines = [];
    /// <summary>When a manager last used a wording, so that nobody hears it again soon.</summary>
    public Dictionary<string, long> Said = [];

    public long LastTime => Lines.Count == 0 ? 0 : Lines[^1].Time;

    /// <summary>One line: typed by a player, said by a manager, or a notice about a member.</summary>
    public sealed class Line
    {
        public int Club;
        public long Time;
        public string Typed = "";
        public Saying? Said;
        /// <summary>ACCEPT, LEAVE, KICK_OUT, TRANSFER, APPOINT or DISMISS.</summary>
        public string Notice = "";
    }

    internal void Add(Line line)
    {
        line.Time = Math.Max(line.Time, LastTime);
        Lines.Add(line);
        if (Lines.Count > most) Lines.RemoveRange(0, Lines.Count - most);
    }
}
