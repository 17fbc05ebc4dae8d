namespace Game;

/// <summary>The ranking of the clans of one ballpark.</summary>
public sealed class ClanStadiumLeaderboardLayer : StadiumRankingLayer
{
    protected override string[] SeasonOf(CvCLeaderboardInfo info) => [$"{info.header.year}", $"{info.header.seasonNo}", $"{info.header.weekNo}"];

    protected override void Ask(int stadiumId)
    {
        if (stadiumId == PopupClanLeaderboardFilter.TOTAL_STADIUM_ID) KivNetAPI.GetCvCLeaderboard(this, UILobby.Instance.processCvCLeaderboard, UILobby.Instance.ProcessClanError);
        else KivNetAPI.GetClanLeaderboard(this, stadiumId, data =>
        {
            StackContext2.Instance.PushParam(LAYER_TYPE.CLAN_STADIUM_LEADERBOARD, stadiumId);
            SetInfo(data);
        });
    }
}
