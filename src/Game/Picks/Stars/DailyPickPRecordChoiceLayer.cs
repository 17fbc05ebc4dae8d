namespace Game;

/// <summary>Fills one of the four places: a player, and what he will do tonight.</summary>
public sealed class DailyPickPRecordChoiceLayer : DailyPickPCommonLayer
{
    [Node] KivRadio radioRecords = null!;
    [Node] List<DailyPickPRecordSlot> recordSlot = [];
    [Node] DailyPickPRecordPlayerSlot goPlayerSlot = null!;
    [Node] ScrollView scrollView = null!;
    [Node] DailyPickPRecordSelectedPlayerInfo selectedPlayerInfo = null!;
    [Node] KivButton btnSelect = null!;
    [Node] Node btnSpInfo = null!;
    readonly List<DailyPickPRecordPlayerSlot> players = [];
    DailyPickPFielder? fielder;
    DailyPickPSelectedFielder? replaced;
    int slotIndex;
    string recordType = "";

    /// <summary>For an empty place, or in place of a pick that stays unless another is taken.</summary>
    public static void Open(DailyPickPPlayerSelectInfo info, int slot, DailyPickPSelectedFielder? replaced = null)
    {
        UILobby.Instance.SetLayerType(LAYER_TYPE.DAILY_PICK_P_RECORD_CHOICE);
        var screen = UILobby.Instance.DailyPickPRecordChoiceLayer;
        if (screen == null) return;
        (screen.slotIndex, screen.replaced) = (slot, replaced);
        screen.SetInfo(info);
    }

    public override void SetInfo(DailyPickPPlayerSelectInfo info)
    {
        base.SetInfo(info);
        btnSpInfo.Active = info.vsSp is not null;
        radioRecords.toggleButtons.Clear();
        foreach (var slot in recordSlot) radioRecords.AddToggleButton(slot.Node.Get<KivToggleButton>()!);
        Rows.Fill(players, goPlayerSlot, info.players, (slot, player) => slot.SetInfo(player));
        scrollView.ResetPosition();
        btnSelect.SetEnable(false, "DailyPickPRecordChoiceLayer_popup_003");
        if (info.players.Count > 0) Choose(info.players[0]);
    }

    void Choose(DailyPickPFielder player)
    {
        fielder = player;
        foreach (var slot in players) slot.SetSelectedState(slot.Fielder == player);
        selectedPlayerInfo.SetInfo(player);
        recordType = "";
        foreach (var (slot, type) in recordSlot.Zip(DailyPickPFielder.RecordTypes)) slot.SetInfo(type, player.GetSelectedRecordLp(type), info.IsSelectedRecordType(player.personId, type), player.bestRecords.Contains(type));
        btnSelect.SetEnable(false, "DailyPickPRecordChoiceLayer_popup_003");
    }

    void OnClickPlayerSlot(Node slot)
    {
        if (players.Find(p => p.Node == slot)!.Fielder is var pressed && pressed != fielder) Choose(pressed);
    }

    void OnPressRecord()
    {
        recordType = radioRecords.PressedButtonKey;
        btnSelect.SetEnable(fielder is not null);
    }

    protected override bool HasPicks => replaced is not null || base.HasPicks;

    // Whoever has taken somebody already comes back to the four places.
    protected override void GoBack()
    {
        if (HasPicks) Fill(replaced); else base.GoBack();
    }

    void OnClickSpInfo() => DailyPickPSpInfoPopup.create(info.vsSp!, false);

    void OnClickSelect() => KivUtils.CreateCommonYesNoPopup(LOCALIZINGID.DailyPickPRecordChoiceLayer_popup_002, Save, isAccumulate: false, deed: "Pick_Take");

    void Save() => Fill(new(fielder!, recordType));

    void Fill(DailyPickPSelectedFielder? pick)
    {
        info.slots[slotIndex] = pick;
        UILobby.Instance.Open<DailyPickPPlayerChoiceLayer>(LAYER_TYPE.DAILY_PICK_P_PLAYER_CHOICE, null, screen => screen.SetInfo(info));
    }
}

/// <summary>A candidate.</summary>
public sealed class DailyPickPRecordPlayerSlot : Component
{
    [Node] DailyPickSpCard goDailyPickSpCard = null!;
    [Node] KivSwitch switchPlayed = null!;
    [Node] Node go1StRecord = null!, goSelectSpr = null!;

    public DailyPickPFielder Fielder { get; private set; } = null!;

    public void SetInfo(DailyPickPFielder fielder)
    {
        Fielder = fielder;
        goDailyPickSpCard.SetInfo(fielder);
        switchPlayed.SetCase(fielder.yesterdayAppeared ? "True" : "False");
        go1StRecord.Active = fielder.bestRecords.Count > 0;
    }

    public void SetSelectedState(bool isSelected) => goSelectSpr.Active = isSelected;
}

/// <summary>A deed and its points; what he is already picked for is closed.</summary>
public sealed class DailyPickPRecordSlot : Component
{
    [Node] List<KivLabelChangerParser> lbRecordName = [];
    [Node] List<Label> lbRecordValue = [];
    [Node] Node goBest = null!;

    public void SetInfo(string recordType, int dp, bool isUsed, bool isBest)
    {
        foreach (var name in lbRecordName) name.SetLabel(Array.IndexOf(DailyPickPFielder.RecordTypes, recordType));
        foreach (var value in lbRecordValue) value.Text = KivUtils.ConvertComma(dp);
        goBest.Active = isBest;
        var button = Node.Get<KivToggleButton>()!;
        button.Key = recordType;
        button.SetState(false);
        button.WhyNot = isUsed ? "Pick_DeedTaken" : "";
        button.SetDisabled(isUsed);
    }
}

/// <summary>The chosen player's last week and month.</summary>
public sealed class DailyPickPRecordSelectedPlayerInfo : Component
{
    [Node] DailyPickSpCard goDailyPickSpCard = null!;
    [Node] KivSwitch switchIsJoinedPreMatch = null!;
    [Node] DailyPickPRecordSelectedPlayerRecordInfo recordRecent = null!, recordSeason = null!;

    public void SetInfo(DailyPickPFielder fielder)
    {
        goDailyPickSpCard.SetInfo(fielder);
        switchIsJoinedPreMatch.SetCase(fielder.yesterdayAppeared ? "True" : "False");
        recordRecent.SetRecord(fielder.pRecord);
        recordRecent.ShowBest(fielder.bestRecords);
        recordSeason.SetRecord(fielder.pTotalRecord);
    }
}

public sealed class DailyPickPRecordSelectedPlayerRecordInfo : Component
{
    [Node] Label lbRecordG = null!, lbRecordAB = null!, lbRecordH = null!, lbRecordHR = null!, lbRecordRBI = null!, lbRecordBB = null!, lbRecordSB = null!, lbRecordBA = null!, lbRecordOBP = null!, lbRecordSLG = null!;
    [Node] Node go1StRecordHIT = null!, go1StRecordHR = null!, go1StRecordBB = null!, go1StRecordSB = null!;

    public void SetRecord(DailyPickFielderRecord record)
    {
        (lbRecordG.Text, lbRecordAB.Text, lbRecordRBI.Text) = ($"{record.game}", $"{record.ab}", $"{record.rbi}");
        (lbRecordH.Text, lbRecordHR.Text, lbRecordBB.Text, lbRecordSB.Text) = ($"{record.Of("HIT")}", $"{record.Of("HR")}", $"{record.Of("BB")}", $"{record.Of("SB")}");
        (lbRecordBA.Text, lbRecordOBP.Text, lbRecordSLG.Text) = (record.avg, record.obp, record.slg);
    }

    /// <summary>Lights the deeds at which he is the best of those who play.</summary>
    public void ShowBest(HashSet<string> types)
    {
        foreach (var (mark, type) in new[] { go1StRecordHIT, go1StRecordHR, go1StRecordBB, go1StRecordSB }.Zip(DailyPickPFielder.RecordTypes)) mark.Active = types.Contains(type);
        foreach (var (label, type) in new[] { lbRecordH, lbRecordHR, lbRecordBB, lbRecordSB }.Zip(DailyPickPFielder.RecordTypes)) label.Node.Get<KivColorChanger>()!.SetColor(types.Contains(type) ? 1 : 0);
    }
}
