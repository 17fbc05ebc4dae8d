namespace Game;

/// <summary>Who bought a player, and for how much.</summary>
public sealed class PostingHistoryRow : Component
{
    [Node] KivSpriteChanger m_spriteBg = null!;
    [Node] KivLogoChanger m_badge = null!, m_winnerBadge = null!;
    [Node] Label m_lbName = null!, m_lbKind = null!, m_lbAp = null!, m_lbWinner = null!;
    [Node] Node m_goWinner = null!, m_goMine = null!;

    public void SetInfo(JsonNode? lot)
    {
        int ap = JsonUtils.GetInt(lot, "ap");
        var winner = JsonUtils.GetString(lot, "winnerTeamName");
        var type = KivUtils.GetPlayerType(JsonUtils.GetString(lot, "playerType"));
        m_spriteBg.SetSprite(type.ToString().ToLowerInvariant());
        m_badge.SetInfo(JsonUtils.GetString(lot, "teamCode"));
        (m_lbName.Text, m_lbKind.Text) = (JsonUtils.GetText(lot, "name"), $"{PlayerUtils.GetYear(type, JsonUtils.GetInt(lot, "year"), JsonUtils.GetText(lot, "seasonCode"), false)} {Texts.Of("Card_Kind_" + type)}".Trim());
        m_lbAp.Text = ap == 0 ? "-" : KivUtils.ConvertComma(ap);
        m_goWinner.Active = winner != "null";
        m_goMine.Active = JsonUtils.GetBool(lot, "mine");
        if (winner == "null") return;
        m_lbWinner.Text = winner;
        m_winnerBadge.SetInfo(JsonUtils.GetString(lot, "winnerBadgeCode"));
    }
}
