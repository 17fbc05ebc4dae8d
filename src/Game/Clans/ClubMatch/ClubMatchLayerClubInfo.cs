namespace Game;

/// <summary>One of the clans in a club match.</summary>
public sealed class ClubMatchLayerClubInfo : Component
{
    [Node] Label labelTeamName = null!, labelPoint = null!;
    [Node] KivLabelParser labelRank = null!;
    [Node] TextureWidget textureStadium = null!;

    public void SetInfo(Clan clan)
    {
        labelTeamName.Text = clan.clanName;
        labelRank.SetString($"{clan.rank}");
        labelPoint.Fill(KivUtils.ConvertComma(clan.point));
        KivUtils.SetTexture(clan.stadiumImgPath, textureStadium);
    }
}
