using System.Globalization;

namespace Game;

partial class PlayerList
{
    public enum SORT_TYPE
    {
        NONE, OVERALL, NAME, POSITION, LEVEL, CONTACT, POWER, BATTING_EYE, SPEED, DF,
        BAT_AVG, BAT_G, BAT_AB, BAT_OBP, BAT_SLG, BAT_OPS, BAT_RISP, BAT_HIT, BAT_2B, BAT_3B, BAT_HR, BAT_SH, BAT_RBI, BAT_R, BAT_SO, BAT_BB, BAT_BBK,
        BAT_SB, BAT_CS, BAT_E, BAT_GDP, MOVEMENT, CONTROL, OSLG, MT, STAMINA,
        PIT_ERA, PIT_G, PIT_IP, PIT_W, PIT_L, PIT_H, PIT_S, PIT_R, PIT_ER, PIT_K, PIT_BB, PIT_HIT, PIT_HR, PIT_WHIP, PIT_QS, PIT_OAVG, PIT_OSLG,
        PIT_ORISP, PIT_KPERG, PIT_BBPERG, PIT_BS
    }

    /// <summary>The order of the list: the greatest first and names from A to Z, or with desc the other way round. In the
    /// order of a record, who hasn't played always comes last.</summary>
    public sealed class SortOn : IComparer<IReuseCellData>
    {
        static readonly string[] positions = ["B1", "B2", "B3", "C", "CP", "OF", "RP", "SP", "SS"];

        public bool desc;
        public SORT_TYPE sortType;

        /// <summary>Reads each card once, as its figures are worked out anew each time.</summary>
        public void Sort(List<IReuseCellData> items)
        {
            if (sortType == SORT_TYPE.NONE) return;
            var collation = sortType == SORT_TYPE.NAME ? LanguageManager.Instance.Collation : null;
            foreach (var entry in items)
            {
                var item = (PlayerListItem)entry;
                var player = item.m_Player;
                item.HasNoRecord = PlayerFigures.IsMissing(sortType, item.GetPlayerRecord());
                item.Name = collation?.GetSortKey(player.name);
                (item.First, item.Second) = sortType switch
                {
                    SORT_TYPE.OVERALL => (player.GetOverall(StatType.STAT_TYPE_NORMAL), player.GetPriority()),
                    SORT_TYPE.NAME => (player.year, player.cost),
                    SORT_TYPE.POSITION => (Array.IndexOf(positions, player.GetPosStr()), Strength(player)),
                    SORT_TYPE.LEVEL => (player.lv, player.exp),
                    _ => (PlayerFigures.Value(sortType, player, item.GetPlayerRecord()), Strength(player)),
                };
            }
            items.Sort(this);
        }

        // Of equals the stronger comes first, whichever way the list is turned.
        int Strength(Player player) => player.GetOverall(StatType.STAT_TYPE_NORMAL) * (desc ? -1 : 1);

        int IComparer<IReuseCellData>.Compare(IReuseCellData? x, IReuseCellData? y)
        {
            PlayerListItem a = (PlayerListItem)x!, b = (PlayerListItem)y!;
            if (a.HasNoRecord != b.HasNoRecord) return a.HasNoRecord ? 1 : -1;
            int order = a.Name is null ? 0 : SortKey.Compare(a.Name, b.Name!);
            if (order == 0) order = b.First.CompareTo(a.First);
            if (order == 0) order = b.Second.CompareTo(a.Second);
            if (order == 0) order = a.m_Player.playerId.CompareTo(b.m_Player.playerId);
            return desc ? -order : order;
        }
    }
}
