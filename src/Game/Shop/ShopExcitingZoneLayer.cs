namespace Game;

/// <summary>The lucky machine: it shows five prizes and gives one.</summary>
public sealed class ShopExcitingZoneLayer : ShopCommonLayer
{
    const int Rounds = 3;

    [Node] Label m_lbMaxCnt = null!, m_lbCurrCnt = null!, m_lbBtnPriceNormal = null!, lbHint = null!, lbPrizes = null!;
    [Node] KivButton m_BtnPlay = null!;
    [Node] KivSwitch m_listSwitchBtn = null!;
    [Node] List<ShopExcitingZoneSlot> m_listSlot = [];
    int? turnsBefore;                           // the turn that waits for its answer

    Ezone Zone => m_shopData.ezone ?? new(null);

    protected override void Show()
    {
        m_lbBtnPriceNormal.Text = KivUtils.ConvertComma(Zone.ap);
        m_lbMaxCnt.Text = $"{Zone.dailyLimit}";
        m_lbCurrCnt.Text = $"{Zone.cnt}";
        m_listSwitchBtn.SetCase(Zone.isBonus ? "bonus" : "ap");
        m_BtnPlay.SetEnable(Zone.IsPlayable);
        lbHint.Id = !Zone.IsPlayable ? "Shop_ZoneOver" : Zone.bonusEvery > 0 ? "Shop_ZoneHint" : "Shop_ZoneTurn";         // not every server tells it
        lbHint.Fill(Zone.bonusEvery);
        lbPrizes.Text = Zone.prizes;
        foreach (var slot in m_listSlot) slot.Init();
        TellLost();
    }

    // The machine was turned, but the answer was lost.
    void TellLost()
    {
        if (!(turnsBefore < Zone.turns) || Zone.lastPrize is not { } prize) return;
        turnsBefore = null;
        CommonRecvRewardPopup.create("DEFAULT", null, null, new(prize), null, null, 1, false);
    }

    public override void OnClickBack()
    {
        LiveEventManager.Instance.returnsToList = IsAvailableBack() && LayerBackHelper.Instance.GetToLayer() == LAYER_TYPE.MAIN;
        base.OnClickBack();
    }

    void OnClickPlay()
    {
        turnsBefore = Zone.turns;
        KivNetAPI.UseExcitingZone(this, data => Play(data).Forget(this), ProcessError);
    }

    static bool ProcessError(string errorCode, JsonNode? errorParams)
    {
        if (errorCode != "EXCEED_DAILY_EZONE_LIMIT") return false;
        KivUtils.CreateCommonOkPopup(LOCALIZINGID.Pop_Shop_Common_003);
        return true;
    }

    async Task Play(JsonNode data)
    {
        turnsBefore = null;
        GameContext.Instance._bCallShopMainApi = true;
        if (!Zone.isBonus) Pay();
        if (JsonUtils.GetNode(data, "result") is not { } result) return;
        GameData.Instance.CurrentEzoneData = JsonUtils.GetNode(result, "teamEzone") ?? GameData.Instance.CurrentEzoneData;
        Takings.Keep(Node, data);
        using (EmptyPopup.create())
        {
            await Present(JsonUtils.GetList(result, "imgPaths", p => $"{p}"), JsonUtils.GetInt(result, "selectedIndex"));
        }
        CommonRecvRewardPopup.create("DEFAULT", data, Refill, reward: JsonUtils.GetNode(result, "reward"));
    }

    // The price goes at once, the prize comes after the show.
    void Pay()
    {
        var team = GameContext.Instance.GetTeam();
        team.ap = Math.Max(0, team.ap - Zone.ap);
        GameContext.Instance.SetTeam(team);
        m_lbCurrCnt.Text = $"{Math.Min(Zone.cnt + 1, Zone.dailyLimit)}";
    }

    // The capsules open one by one, the light runs around them, ever slower, and the prize jumps.
    async Task Present(List<string> pictures, int prize)
    {
        foreach (var (slot, picture) in m_listSlot.Zip(pictures)) await Own(slot.Open(picture));
        int steps = Rounds * m_listSlot.Count + prize;
        for (int i = 0; i <= steps; i++)
        {
            foreach (var (place, slot) in m_listSlot.Index()) slot.SetSelected(place == i % m_listSlot.Count);
            SoundPlayer.Instance.Play(SoundPlayer.SOUND_TAB);
            await Seconds(.04f + .22f * MathF.Pow((float)i / steps, 3));
        }
        await Own(m_listSlot[prize].Decide());
    }

    void Refill() => SetInfo(null);
}
