namespace Game;

/// <summary>Tabs, shelf and mileage of the pack shop.</summary>
public sealed class ScoutCardPackMainUI : Component
{
    [Node] UIDataDictionary dataDictCardPackInfos = null!;
    [Node] SlotGenerator slotGeneratorTabs = null!;
    [Node] Node shelf = null!, packSlot = null!;
    [Node] KivTabGroup cardPackTabGroup = null!;
    [Node] ScrollView scrollViewCardPackList = null!;
    /// <summary>The name of each category.</summary>
    public Dictionary<string, string> dictLocalizingKey = [];
    ScoutCardPackMainInfo info = null!;

    public string Category { get; private set; } = "";
    internal ScrollView Shelf => scrollViewCardPackList;

    public void SetInfo(ScoutCardPackMainInfo info, string category)
    {
        this.info = info;
        ShowClub();
        dataDictCardPackInfos["categoryNames"] = info.cardPacks.Keys.Select(k => dictLocalizingKey.GetValueOrDefault(k, k)).ToList();
        var tabs = slotGeneratorTabs.CloneSlots();
        foreach (var (tab, (key, packs)) in tabs.Zip(info.cardPacks))
        {
            tab.Get<KivTabButton>()!.tabKey = key;
            tab.Get<ScoutCardPackTabButtonSlot>()!.SetInfo(packs);
        }
        cardPackTabGroup.StartWithKey(category);
        ChangeCategory(category);
        // The group opens its first tab before the wanted one; neither is a choice of the player.
        NextFrame(() => cardPackTabGroup.SetCallbackSetTabButton(OnClickCategory));
    }

    internal void ShowClub()
    {
        var (data, roster, mileage) = (dataDictCardPackInfos, GameContext.Instance.GetRoster(), info.mileageInfo);
        (data["currentPlayerCount"], data["maxPlayerCount"]) = (roster.players.Count, roster.rosterLimit);
        (data["mileageRatio"], data["currentMileage"], data["goalMileage"]) = (mileage.Share, KivUtils.ConvertComma(mileage.mileage), KivUtils.ConvertComma(mileage.goalMileage));
        (data["mileageStage"], data["canRecvMileage"]) = (mileage.Level, mileage.CanReceive);
    }

    void OnClickCategory(string category)
    {
        if (category == Category) return;
        ChangeCategory(category);
    }

    void ChangeCategory(string category)
    {
        Category = category;
        // The tab that is open does nothing, and so it makes no sound.
        foreach (var tab in cardPackTabGroup.Node.All<KivTabButton>()) tab.Node.Get<EventTrigger>()!.Sound = tab.tabKey == category ? PressSound.None : PressSound.Tab;
        ShowPacks();
        scrollViewCardPackList.ResetPosition();
        scrollViewCardPackList.Enabled = !TutorialManager.IsRunning;            // the lit pack stays where it is
    }

    void ShowPacks()
    {
        var shown = info.cardPacks.GetValueOrDefault(Category, []).ConvertAll(p => (Pack: p, Offer: ScoutCardPackUtils.ComputeDisplayScoutCardPackInfo(p)!));
        shown.RemoveAll(s => s.Offer is null);
        // The own club's pack stands in front, but for a newcomer's first one.
        var own = GameContext.Instance.GetTeam().teamCode;
        int front = shown.Exists(s => s.Pack.itemAttrCode == ScoutCardPackUtils.Tutorial) ? 1 : 0, at = shown.FindIndex(s => ScoutCardPackUtils.GetCardPackCode(s.Pack.itemAttrCode) == own);
        if (at > front) (shown[front], shown[at]) = (shown[at], shown[front]);
        foreach (var old in shelf.Children) old.Destroy();
        foreach (var (pack, offer) in shown)
        {
            Rows.Add<ScoutCardPackSlot>(packSlot, shelf).SetInfo(pack, offer, ShowPacks);
        }
    }

    // ---- mileage

    void OnClickMileage()
    {
        if (info.mileageInfo.CanReceive) KivNetAPI.RecvScoutMileageReward(this, ProcessRecvScoutMileageReward);
    }

    void ProcessRecvScoutMileageReward(JsonNode data)
    {
        if (JsonUtils.GetNode(data, "reward") is not null)
        {
            CommonRecvRewardPopup.create("DEFAULT", data, OnRecvMileageRewardFinished, true);
            return;
        }
        // It asks which club, so it waits in the post box.
        GameContext.Instance.TakeTeam(data);
        ToastPopupManager.Instance.create(Texts.Of("Packs_RewardInPost"));
        OnRecvMileageRewardFinished();
    }

    void OnRecvMileageRewardFinished()
    {
        info.mileageInfo.Advance();
        ShowClub();
    }

    void OnClickRewardInfo() => ScoutMileageRewardInfoPopup.create(info.mileageInfo);
}
