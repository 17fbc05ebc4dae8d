namespace Game;

/// <summary>The club match's ranking of one ballpark.</summary>
public sealed class ClubStadiumLeaderboardLayer : StadiumRankingLayer
{
    protected override string[] SeasonOf(CvCLeaderboardInfo info) => [$"{info.year}", $"{info.no}"];
    protected override void Ask(int stadiumId) => KivNetAPI.GetClanWarLeaderboards(this, stadiumId, SetInfo, UILobby.Instance.ProcessClanError);
}
