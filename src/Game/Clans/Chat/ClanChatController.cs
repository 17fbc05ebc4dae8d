namespace Game;

/// <summary>The clan's chat, which slides in from the right.</summary>
public sealed class ClanChatController : Component
{
    public enum ClanChatMenuState { Close = -1, Moving, Open }

    public int m_clanChatMaxLen = 75, m_clanChatLineWidth = 330;

    [Node] Node _goEffNewMessage = null!, m_goSlotList = null!, m_goSlot1Line = null!, m_goSlot2Line = null!, m_goSlot3Line = null!, m_goActiveBg = null!, chatEmptyLabel = null!;
    [Node] Label m_lbTitle = null!, m_lbMsg = null!, m_lbCreateSlot = null!;
    [Node] ScrollView m_scrollView = null!;
    [Node] PositionTween m_tpMovePanel = null!;
    [Node] KivButton btnSend = null!;
    readonly List<Node> slots = [];
    int m_clanId;
    ulong m_lastChatTime, m_savedLastClanChatTime;
    bool isOpening;

    public ClanChatMenuState CurrentClanChatMenuState { get; private set; }

    string SavedKey => $"CLAN_CHAT_{m_clanId}_{GameContext.Instance.GetTeam().teamId}";

    /// <summary>A panel that was never given a clan does nothing.</summary>
    public void SetInfo(int clanId, ulong lastChatTime, string clanName)
    {
        (m_clanId, m_lastChatTime) = (clanId, lastChatTime);
        m_lbTitle.Fill(clanName);
        _ = ulong.TryParse(KivUserDefault.Instance.GetStringForKey(SavedKey), out m_savedLastClanChatTime);
        if (clanId != 0 && CurrentClanChatMenuState != ClanChatMenuState.Open) CurrentClanChatMenuState = ClanChatMenuState.Close;
        chatEmptyLabel.Active &= CurrentClanChatMenuState == ClanChatMenuState.Open;
        ShowState();
    }

    void ShowState()
    {
        if (CurrentClanChatMenuState != ClanChatMenuState.Moving)
            _goEffNewMessage.Active = CurrentClanChatMenuState == ClanChatMenuState.Close && m_savedLastClanChatTime < m_lastChatTime;
    }

    // ---- in and out

    /// <summary>For the back key: false when nothing was open.</summary>
    public bool Close()
    {
        if (CurrentClanChatMenuState != ClanChatMenuState.Open) return false;
        SoundPlayer.Instance.Play(SoundPlayer.SOUND_TAP);
        Move(false);
        return true;
    }

    void OnChatBtnClick()
    {
        if (CurrentClanChatMenuState == ClanChatMenuState.Close) KivNetAPI.GetClanChatList(this, ProcessClanChatList);
        else if (CurrentClanChatMenuState == ClanChatMenuState.Open) Move(false);
    }

    void OnClickActiveBg() => Close();

    void Move(bool opens)
    {
        (isOpening, CurrentClanChatMenuState) = (opens, ClanChatMenuState.Moving);
        m_goActiveBg.Active = opens;
        if (opens) m_tpMovePanel.PlayForward(); else m_tpMovePanel.PlayReverse();
    }

    void OnFinishedMovePanel()
    {
        CurrentClanChatMenuState = isOpening ? ClanChatMenuState.Open : ClanChatMenuState.Close;
        if (!isOpening) m_lbMsg.Text = "";
        ShowState();
    }

    // ---- reading

    void OnRefreshClanChatList()
    {
        if (CurrentClanChatMenuState != ClanChatMenuState.Moving) KivNetAPI.GetClanChatList(this, ProcessClanChatList);
    }

    void ProcessClanChatList(JsonNode data)
    {
        ShowLines(JsonUtils.GetList(data, c => new ClanChatContent(c)));
        if (CurrentClanChatMenuState == ClanChatMenuState.Close) Move(true);
    }

    // What is new counts from the last visit, so the time is noted after the lines were made.
    void ShowLines(List<ClanChatContent> chats)
    {
        foreach (var old in slots) old.DestroyNow();
        slots.Clear();
        chatEmptyLabel.Active = chats.Count == 0;
        foreach (var content in chats)
        {
            var lines = SplitMsg(content.msg);
            var slot = (lines.Count switch { 2 => m_goSlot2Line, 3 => m_goSlot3Line, _ => m_goSlot1Line }).Copy(m_goSlotList);
            slot.Active = true;
            slot.Get<ClanChatSlot>()!.SetInfo(content, m_savedLastClanChatTime, lines);
            slots.Add(slot);
        }
        m_scrollView.ResetPosition();
        if (chats.Count > 0) m_lastChatTime = chats[0].sendTime;
        m_savedLastClanChatTime = m_lastChatTime;
        KivUserDefault.Instance.SetStringForKey(SavedKey, $"{m_lastChatTime}");
    }

    /// <summary>At most three lines, cut between characters; the last one takes what is left.</summary>
    public List<string> SplitMsg(string msg)
    {
        var lines = new List<string>();
        int start = 0, ended = -1;
        // The longest messages have wider lines, in smaller letters, so that the last one holds its share alone.
        float width = Math.Max(m_clanChatLineWidth, m_lbCreateSlot.SizeOf(msg).X / 3 + 20);
        var places = System.Globalization.StringInfo.ParseCombiningCharacters(msg);
        for (int i = 0; i < places.Length && lines.Count < 2; i++)
        {
            int end = i + 1 < places.Length ? places[i + 1] : msg.Length;
            bool fits = m_lbCreateSlot.SizeOf(msg[start..end]).X <= width;
            if (msg[places[i]] == ' ' || fits && "。！？、，".Contains(msg[places[i]])) ended = places[i];
            if (fits) continue;
            // Words and phrases stay whole where there are any and the lines below have room for the rest.
            bool isWhole = ended > start && m_lbCreateSlot.SizeOf(msg[(ended + 1)..]).X <= width * (2 - lines.Count);
            int cut = isWhole ? ended + 1 : Math.Max(places[i], start + 1);
            lines.Add(msg[start..cut].TrimEnd());
            (start, ended) = (cut, -1);
        }
        lines.Add(msg[start..]);
        return lines;
    }

    // ---- writing

    protected override void OnUpdate() => btnSend.Follow(m_lbMsg.Text.Trim() != "");

    void OnChangeMsg() => m_lbMsg.Text = UIInputUtils.ReplaceEmojis(m_lbMsg.Text, "");              // no font has them

    void OnClanChatRegister()
    {
        var text = m_lbMsg.Text.Replace("\n", "").Trim();
        if (CurrentClanChatMenuState == ClanChatMenuState.Moving) return;
        m_lbMsg.Text = "";
        if (text != "") KivNetAPI.Watch(TakeBack, () => KivNetAPI.RegisterClanChatList(this, Show, UILobby.Instance.ProcessClanError, text));

        void Show(JsonNode data)
        {
            if (m_lbMsg.Text == text) m_lbMsg.Text = "";            // it was sent again
            ProcessClanChatList(data);
        }

        // What couldn't be sent needn't be typed again.
        void TakeBack()
        {
            if (this != null && m_lbMsg.Text == "") m_lbMsg.Text = text;
        }
    }
}
