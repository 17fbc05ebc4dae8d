namespace Game;

/// <summary>What somebody said, or what happened to a member.</summary>
public sealed class ClanChatSlot : Component
{
    [Node] Node m_goNew = null!;
    [Node] Label m_lbMsg = null!;
    [Node] KivColorChanger m_colorChangerMsg = null!;
    [Node] KivLabelChangerParser m_changerParserSendTime = null!;
    [Node] KivSwitch m_switchType = null!;
    [Node] KivLogoChanger m_listLogoChangerLogo = null!;
    [Node] Label m_listLbTeamName = null!;
    [Node] KivColorChanger m_listColorChangerTeamName = null!;
    ulong sendTime;
    int minutes;

    public void SetInfo(ClanChatContent content, ulong lastReadTime, List<string> lines)
    {
        bool isOwn = GameContext.Instance.IsMyTeam(content.teamId), isNew = !isOwn && lastReadTime < content.sendTime;
        m_switchType.SetCase(content.isMaster ? "master" : "normal");
        m_listLbTeamName.Text = content.teamName;
        m_listLogoChangerLogo.SetInfo(content.badgeCode);
        m_listColorChangerTeamName.SetColor(isOwn ? 1 : 0);
        m_goNew.Active = isNew;
        sendTime = content.sendTime;
        ShowTime(Ago);
        // Nobody paints his words with colour marks.
        m_lbMsg.HasMarks = false;
        m_lbMsg.Text = string.Join('\n', lines);
        m_colorChangerMsg.SetColor(lines.Count == 1 ? content.GetClanChatContentType(isNew) : isNew ? 0 : 5);
    }

    TimeSpan Ago => TimeSpan.FromMilliseconds(Math.Max(0, GameData.Instance.ServerTime - (long)sendTime));

    protected override void OnUpdate()
    {
        if (sendTime != 0 && Ago is var ago && (int)ago.TotalMinutes != minutes) ShowTime(ago);
    }

    void ShowTime(TimeSpan ago)
    {
        minutes = (int)ago.TotalMinutes;
        if (ago.Days > 0) m_changerParserSendTime.SetLabel(0, $"{ago.Days}", $"{ago.Hours}", $"{ago.Minutes}");
        else if (ago.Hours > 0) m_changerParserSendTime.SetLabel(1, $"{ago.Hours}", $"{ago.Minutes}");
        else if (ago.Minutes > 0) m_changerParserSendTime.SetLabel(2, $"{ago.Minutes}");
        else m_changerParserSendTime.SetLabel(3);
    }
}
