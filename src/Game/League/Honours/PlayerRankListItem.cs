namespace Game;

/// <summary>One of the leaders behind the first.</summary>
public sealed class PlayerRankListItem : Component
{
    [Node] KivSwitch _switchIsMyPlayer = null!;
    [Node] List<Label> _listLbRank = [], _listLbPlayerName = [], _listLbRecord = [], _listLbTeamName = [];
    [Node] KivLogoChanger _logoChangerTeamLogo = null!;

    public void SetInfo(PlayerRecordRank leader, bool bDeleteZero)
    {
        _switchIsMyPlayer.SetCase(leader.myPlayer ? "1" : "0");
        if (leader.rank != 0) Fill(_listLbRank, leader.rank.ToString());
        Fill(_listLbPlayerName, leader.player is { } player ? NameOf(player) : "");
        Fill(_listLbRecord, bDeleteZero ? KivUtils.GetStringRecordDeleteZero(leader.recordStr) : leader.recordStr);
        Fill(_listLbTeamName, leader.teamName);
        _logoChangerTeamLogo.SetInfo(leader.badgeCode);
    }

    static string NameOf(Player player) => (PlayerUtils.GetYear(player, false) == "" ? "" : PlayerUtils.GetYear(player, true) + " ") + PlayerUtils.getLastName(player.name);

    static void Fill(List<Label> labels, string text) => labels.ForEach(l => l.Text = text);
}
