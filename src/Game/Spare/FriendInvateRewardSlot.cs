namespace Game;

/// <summary>A reward for so many friends invited by a social network.</summary>
public sealed class FriendFacebookInviteReward(JsonNode? data)
{
    public readonly int inviteCnt = JsonUtils.GetInt(data, "inviteCnt"), amount = JsonUtils.GetInt(data, "amount");
    public readonly string itemAttrCode = JsonUtils.GetString(data, "itemAttrCode"), imgPath = JsonUtils.GetString(data, "imgPath"), name = JsonUtils.GetString(data, "name");
}

/// <summary>Shows it: dark until enough are invited, then lit and ticked.</summary>
public sealed class FriendInvateRewardSlot : Component
{
    [Node] TextureWidget m_texItem = null!, m_texItemNoneActive = null!;
    [Node] Label m_lbItemName = null!, m_lbItemNameNoActive = null!;
    [Node] Node m_goCheckIcon = null!;

    public void SetInfo(JsonNode? data) => SetInfo(new(data), JsonUtils.GetInt(data, "invitedCnt"));

    public void SetInfo(FriendFacebookInviteReward reward, int invitedCnt)
    {
        foreach (var picture in new[] { m_texItem, m_texItemNoneActive }) KivUtils.SetTexture(reward.imgPath, picture);
        m_lbItemName.Text = m_lbItemNameNoActive.Text = reward.name;
        bool isReached = invitedCnt >= reward.inviteCnt;
        m_texItem.Node.Active = m_lbItemName.Node.Active = m_goCheckIcon.Active = isReached;
        m_texItemNoneActive.Node.Active = m_lbItemNameNoActive.Node.Active = !isReached;
    }
}
