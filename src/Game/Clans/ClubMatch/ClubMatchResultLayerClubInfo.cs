namespace Game;

/// <summary>A clan at the end of a club match, with what it won or lost.</summary>
public sealed class ClubMatchResultLayerClubInfo : Component
{
    [Node] Label labelTeamName = null!, labelDeltaPoint = null!;
    [Node] KivNumberChangeEffect numberPoint = null!;
    [Node] KivSwitch switchFinalResult = null!;
    [Node] KivSpriteChanger listSpriteChangerStadium = null!;
    [Node] KivLabelParser labelRank = null!;
    int point, clubMatchDeltaPoint;

    public void SetInfo(Clan clan, bool isWin, int pointDelta)
    {
        (point, clubMatchDeltaPoint) = (clan.point, pointDelta);
        labelTeamName.Text = clan.clanName;
        numberPoint.text = KivUtils.ConvertComma(point - pointDelta);
        labelRank.SetString($"{clan.rank}");
        switchFinalResult.SetCase(isWin ? "win" : "lose");
        labelDeltaPoint.Text = pointDelta < 0 ? $"({pointDelta})" : $"(+{pointDelta})";
        if (pointDelta < 0) labelDeltaPoint.Colour = new(.94f, .42f, .33f);
        listSpriteChangerStadium.SetSprite(Clan.GetClanStadiumImgName(clan.stadiumBadgeCode));
    }

    public void StartNumberAnimation() => numberPoint.SetInfo("{0}", point - clubMatchDeltaPoint, point, .05f, true, null);
}
