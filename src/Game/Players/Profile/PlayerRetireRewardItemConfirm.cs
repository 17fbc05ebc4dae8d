namespace Game;

/// <summary>Asks before a great player says farewell, and shows the tickets that he leaves to the club.</summary>
public sealed class PlayerRetireRewardItemConfirm : UIConfirmPopup
{
    [Node] Label m_lbTitle = null!, m_lbLeftCnt = null!, m_lbRightCnt = null!;
    [Node] TextureWidget m_textureLeft = null!, m_textureRight = null!;

    public static void create(JsonNode offer, string playerName, Callback ok)
    {
        var popup = Open<PlayerRetireRewardItemConfirm>("playerRetireRewardItemConfirm", false);
        popup.SetInfo(offer);
        popup.SetInfo(ok, null, true);
        popup.m_lbTitle.Fill(playerName);
    }

    public void SetInfo(JsonNode data)
    {
        m_lbTitle.Fill(JsonUtils.GetText(data, "name"));
        m_lbLeftCnt.Fill(JsonUtils.GetInt(data, "aceWishTicketCnt"));
        m_lbRightCnt.Fill(JsonUtils.GetInt(data, "aceUpgradeTicketCnt"));
        KivUtils.SetTexture(JsonUtils.GetString(data, "aceWishTicketImgPath"), m_textureLeft);
        KivUtils.SetTexture(JsonUtils.GetString(data, "aceUpgradeTicketImgPath"), m_textureRight);
    }
}
