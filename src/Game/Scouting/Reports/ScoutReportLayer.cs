namespace Game;

/// <summary>A board of players: one is looked at, one or all are signed, and a place more costs cash.</summary>
public abstract class ScoutReportLayer : CommonLayer
{
    const int Places = 4;

    [Node] Node m_goSlot = null!, m_goSlotExtend = null!, m_goSlotEmpty = null!, m_goCardEmpty = null!, m_goToggleAll = null!;
    [Node("refBigPlayerCard")] KivRefPrefab m_cardPlace = null!;
    [Node] KivSwitch m_switchScoutButton = null!;
    [Node] Label m_lbPrice = null!, m_lbAllPrice = null!;
    [Node] KivToggleButton m_toggleAll = null!;
    [Node] KivButton m_btnScoutAll = null!;
    [Node] TradePlayerCount m_tradePlayerCount = null!;
    PlayerCardBig m_bigCard = null!;
    readonly List<ScoutReportSlot> slots = [];
    readonly List<Node> places = [];            // without a player
    readonly List<PlayerGet> signed = [];
    JsonNode? left;                             // the report after the last signing
    List<CompleteAchv> achievements = [];       // what the last refresh has completed
    CommonScoutingReport report = null!;
    int selected;
    bool isBusy, isSkipped;
    bool isAgreed;                              // that not all can be signed

    /// <summary>Signing and extending; the answer goes to the callback.</summary>
    protected abstract void Sign(int slotNo, bool isAll, KivNetAPI.SuccessCallback success, KivNetAPI.ErrorCallback error);
    protected abstract void Extend(KivNetAPI.SuccessCallback success, KivNetAPI.ErrorCallback error);
    /// <summary>Asks for the report again.</summary>
    protected abstract void Fetch();
    protected abstract CommonScoutingReport Read(JsonNode? data);

    protected virtual string AllKey => "allScoutToggleState_" + GameContext.Instance.GetTeam().teamId;
    protected internal override bool IsBusy => isBusy;
    IEnumerable<SrPlayer> Wanted => report.players.Where(p => !p.isOwned);

    protected override void OnCreate()
    {
        base.OnCreate();
        m_cardPlace.OnCreate += card => m_bigCard = card.Get<PlayerCardBig>()!;
    }

    public override void SetInfo(JsonNode data)
    {
        base.SetInfo(data);
        m_toggleAll.SetState(KivUserDefault.Instance.GetBoolForKey(AllKey));
        if (GetPreTabType(true) is >= 0 and var chosen) selected = chosen;          // before a look at the shop
        ShowReport(data);
        SetTabTypeForParam(() => selected);
        SetUpdateJob();
    }

    internal override void OnRewarded() => WhenFree(Fetch);

    /// <summary>Once a run it is said that those on the board go, and whenever another kind of ticket than before would be used.</summary>
    protected void AskToReplace(Action refresh, string ticket = "")
    {
        string before = GameConstant.AgreedReportTicket;
        bool isEmpty = report.players.Count == 0, isSame = ticket == "" || ticket == before || isEmpty && before == "";
        if (isSame && (isEmpty || !GameConstant.isResetReportPopupCreate)) Send();
        else CommonYesNoPopup.create(ticket + Texts.Of(isEmpty ? "Report_Send" : "Report_Replace"), () =>
        {
            GameConstant.isResetReportPopupCreate &= isEmpty;
            Send();
        }, null, true, false, "Report_Refresh");

        void Send()
        {
            if (ticket != "") GameConstant.AgreedReportTicket = ticket;
            refresh();
        }
    }

    /// <summary>The answer to a refresh. What it has completed is announced once the players have been seen.</summary>
    protected void ShowRefreshed(JsonNode data, bool isSpecial)
    {
        GuideMissionManager.Instance.AddCountMission(new MissionCounterCommon(ActionCode.SCOUT_REPORT_USE));
        achievements = CompleteAchv.Of(data);
        ShowReport(JsonUtils.GetNode(data, "report") ?? data, isSpecial);
    }

    /// <summary>Puts the players on the board, one after the other when they are new.</summary>
    protected virtual void ShowReport(JsonNode? data, bool isSpecial = false)
    {
        report = Read(data);
        m_tradePlayerCount.SetInfo(report.playerCnt, report.maxPlayerCnt);
        foreach (var old in m_goSlot.Parent!.Children.Where(c => c.Active)) old.Destroy();
        slots.Clear();
        foreach (var player in report.players.Take(Places))
        {
            var slot = Rows.Add<ScoutReportSlot>(m_goSlot);
            slot.SetInfo(player);
            slots.Add(slot);
        }
        int more = Math.Min(report.remainExtendedCnt, Places - slots.Count);
        places.Clear();
        for (int i = slots.Count; i < Places; i++) places.Add(Rows.Add(i < Places - more ? m_goSlotEmpty : m_goSlotExtend));
        if (report.isNew && slots.Count > 0 && UILobby.Exists) Reveal(isSpecial).Forget(this);
        else SelectFirst(selected);
    }

    // ---- the show of new names

    async Task Reveal(bool isSpecial)
    {
        Select(-1);
        (isBusy, isSkipped) = (true, false);
        var shown = slots.ToArray();
        foreach (var slot in shown) slot.Hide();
        foreach (var place in places) place.LocalScale = default;
        try
        {
            using var blocker = EmptyPopup.create();
            foreach (var slot in shown)
            {
                if (isSkipped) break;
                slot.PlayAppearAnim(isSpecial);
                await Until(() => isSkipped || slot.HasAppeared);
            }
        }
        finally
        {
            isBusy = false;
        }
        foreach (var slot in shown) slot.ShowAtOnce();
        foreach (var place in places) place.LocalScale = Vector3.One;
        SelectFirst(0);
    }

    // All lie on the board.
    void SelectFirst(int index)
    {
        Select(index);
        CompleteAchvPopup.Announce(achievements, null);
        achievements = [];
    }

    // A touch anywhere shows the rest at once.
    protected override void OnUpdate()
    {
        if (isBusy && Stage.Current.Touch.WentDown) isSkipped = true;
    }

    // ---- choosing

    internal void OnSelectSlot(ScoutReportSlot slot)
    {
        if (isBusy) return;
        SetAll(false);
        Select(slots.IndexOf(slot));
    }

    void Select(int index)
    {
        selected = Math.Clamp(index, -1, slots.Count - 1);
        if (selected < 0 && index >= 0 && slots.Count > 0) selected = 0;
        for (int i = 0; i < slots.Count; i++) slots[i].ActiveSelect(i == selected);
        (m_goCardEmpty.Active, m_cardPlace.Node.Active) = (selected < 0, selected >= 0);
        if (selected >= 0) m_bigCard.SetInfo(new(report.players[selected].player, CardMode.Native, -128, true, true));
        ShowPrice();
    }

    void ShowPrice()
    {
        m_goToggleAll.Active = selected >= 0;
        m_switchScoutButton.SetCase(selected < 0 ? null : m_toggleAll.IsSelected ? "all" : "scout");
        if (selected < 0) return;
        m_lbPrice.Text = KivUtils.ConvertComma(report.players[selected].contractAp);
        m_lbAllPrice.Text = Wanted.Any() ? KivUtils.ConvertComma(Wanted.Sum(p => p.contractAp)) : "-";
        m_btnScoutAll.SetEnable(Wanted.Any(), "Report_AllSigned");
    }

    void SetScoutToggleButton()
    {
        SetAll(m_toggleAll.IsSelected);
        ShowPrice();
    }

    void SetAll(bool isAll)
    {
        m_toggleAll.SetState(isAll);
        KivUserDefault.Instance.SetBoolForKey(AllKey, isAll);
    }

    // ---- signing

    void OnClickScout()
    {
        if (isBusy || selected < 0) return;
        signed.Clear();
        isAgreed = false;
        if (!m_toggleAll.IsSelected) Sign(report.players[selected], false);
        else if (Wanted.Any()) SignAll(Possible(), [.. Wanted]);
    }

    // Those whom points and places are enough for, the strongest first.
    List<SrPlayer> Possible()
    {
        var (left, possible) = (GameContext.getAp(), new List<SrPlayer>());
        foreach (var player in Wanted.OrderByDescending(Strength))
        {
            if (player.contractAp > left || report.playerCnt + possible.Count >= report.maxPlayerCnt) continue;
            left -= player.contractAp;
            possible.Add(player);
        }
        return possible;
    }

    static int Strength(SrPlayer player) => player.player.GetOverall(StatType.STAT_TYPE_NATIVE);

    // If it is nobody, the server says what is missing.
    void SignAll(List<SrPlayer> possible, List<SrPlayer> wanted)
    {
        if (possible.Count == 0 || possible.Count == wanted.Count) Sign(wanted[0], true);
        else CommonYesNoPopup.create(Texts.Of("Report_SignSome", possible.Count, wanted.Count, KivUtils.ConvertComma(possible.Sum(p => p.contractAp)))
            + "\n" + Texts.List(possible.Select(p => PlayerUtils.getLastName(p.player.name))), () =>
        {
            isAgreed = true;
            Sign(possible[0], true);
        }, null, true, false);
    }

    // With all of them the next follows while money and room last. What goes wrong ends the chain, and shows who has signed.
    void Sign(SrPlayer player, bool isAll)
    {
        isBusy = true;
        KivNetAPI.Watch(isRefused =>
        {
            isBusy = false;
            if (isRefused && signed.Count > 0) Finish();          // a lost answer is asked for again
        }, () =>
        {
            Sign(player.slotNo, isAll, data =>
            {
                isBusy = false;
                GameContext.Instance.TakeTeam(data);
                signed.Add(new(JsonUtils.GetNode(data, "playerGet")));
                NativeManager.Instance.IncrementAchievements(Achievements.Players);
                left = JsonUtils.GetNode(data, "report");
                var now = Read(left);
                var others = now.players.FindAll(p => isAll && !p.isOwned && p.contractAp <= GameContext.getAp());
                var next = isAgreed ? others.MaxBy(Strength) : others.FirstOrDefault();
                if (next is not null && now.playerCnt < now.maxPlayerCnt) Sign(next, isAll);
                else Finish(isAll && !isAgreed && now.players.Exists(p => !p.isOwned));
            }, ProcessError);
        });
    }

    // Asked for the others once more, the server says what they lack.
    void Finish(bool asksOnce = false)
    {
        // Who is left is in the club already, and can only be signed alone.
        if (Read(left).players is { Count: > 0 } others && others.TrueForAll(p => p.isOwned)) SetAll(false);
        ShowReport(left);
        Stage.Current.Touch.Renew();            // the button signs somebody else now
        ScoutShow.PresentSigned(signed, asksOnce ? OnClickScout : null);
    }

    internal void ExtendSlot()
    {
        if (isBusy) return;
        var text = Texts.Of("Report_Extend", KivUtils.ConvertComma(report.extendCash));
        CommonYesNoPopup.create(text, () => Extend(data =>
        {
            GameContext.Instance.TakeTeam(data);
            selected = slots.Count;
            ShowReport(JsonUtils.GetNode(data, "report"));
            if (slots.Count > 0) slots[^1].PlaySoundPlayerType();
        }, ProcessError), null, true, false, "Report_More");
    }

    /// <summary>The server says so, whatever the clock of the report shows.</summary>
    protected virtual void ShowExpired() { }

    protected bool ProcessError(string code, JsonNode? values)
    {
        void Tell(string id) => CommonOKPopup.create(Texts.Of(id), () =>
        {
            Popup.Instance.HideAll();
            Fetch();
        }, false);
        switch (code)
        {
            case "EXCEED_EXTEND_SR_SLOT": Fetch(); return true;
            case "NOT_EXIST_SR_SLOT": Tell("Pop_Scout_Common_003"); return true;
            case "SCOUTING_REPORT_EXPIRED":
                ShowExpired();
                Tell("Pop_Scout_Common_002");
                return true;
            default: return false;
        }
    }

    protected void OnClickHelp() => HelpPopup.create("CL_HelpScoutTap_001", false);

    public override void OnClickBack()
    {
        if (!isBusy) base.OnClickBack();
    }
}
