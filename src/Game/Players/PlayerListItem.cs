using System.Globalization;

namespace Game;

/// <summary>One player in the list, with what the list is sorted by.</summary>
public sealed class PlayerListItem(TeamPlayer player, PlayerList list) : IReuseCellData
{
    public TeamPlayer m_Player = player;
    public readonly PlayerList m_PlayerList = list;
    internal SortKey? Name;
    internal float First, Second;
    internal bool HasNoRecord;

    public int Index { get; set; }

    public PlayerRecord? GetPlayerRecord()
    {
        var roster = GameContext.Instance.GetRoster();
        return roster.GetRecord(m_Player.playerId, m_PlayerList.RecordType == PlayerList.RECORD_TYPE.LADDER);
    }
}
