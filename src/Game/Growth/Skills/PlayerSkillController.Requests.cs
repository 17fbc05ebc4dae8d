namespace Game;

// What the server is asked for, and what its answers open.
partial class PlayerSkillController
{
    const string PopupMileage = "popup_skillChangeMileage", PopupResult = "popup_skillChangeResult", PopupBuyPlace = "buySkillInvenConfirm";

    List<CompleteAchv> _listCompleteAchvs = [];

    int PlaceNo => _idxSelectedSkill + 1;               // as the server counts them

    // ---- changing

    public void onSkillActivateBtnClick(int skillNo)
    {
        _idxSelectedSkill = skillNo;
        CommonYesNoPopup.create(Texts.Of("Skill_OpenText"), () => onSkillChangeConfirm(0), CreatePopupSkillInfo, false, false, "Skill_Open");
    }

    public void onSkillChangeBtnClick() => WithPrice(showSkillChangePopup);

    public void showSkillChangePopup()
    {
        if (m_pSkillPrice!.hasNoOther) CommonOKPopup.create(Texts.Of("Skill_NoOther"), null, true);
        else if (GetSkill() is { } skill && SkillChangeUtils.LevelOf(skill) == SkillChangeUtils.HighestLevel) CommonYesNoPopup.create(Texts.Of("Skill_LoseBest", skill.title), Pay, null, true, true, "Skill_Change");
        else Pay();

        void Pay() => PopupSkillChange.create("popup_skillChange", m_pSkillPrice, this, true);
    }

    /// <summary>Back without having paid.</summary>
    public void checkSelectSkillItem()
    {
        Popup.Instance.HideAll();
        WithPrice(CreatePopupSkillInfo);
    }

    void WithPrice(Action then)
    {
        if (m_pSkillPrice is not null && _idxSkillPrice == _idxSelectedSkill)
        {
            then();
            return;
        }
        FetchPrice(then);
    }

    void FetchPrice(Action then)
    {
        int location = _idxSelectedSkill;
        Ask(() => KivNetAPI.GetSkillChangeInfo(this, m_teamPlayer.playerId, PlaceNo, data =>
        {
            KeepPrice(location, data);
            then();
        }));
    }

    // What the popup asks for can be asked for again there.
    void Ask(Action send) => KivNetAPI.Repeat(m_popupSkillInfo != null ? m_popupSkillInfo : this, send);

    // A price goes with the place that it is for.
    void KeepPrice(int location, JsonNode? data) => (_idxSkillPrice, m_pSkillPrice) = (location, data is null ? null : new(data));

    public void onSkillChangeConfirm(int ticketNo)
    {
        Popup.Instance.HideAll();
        KivNetAPI.ChangeSkill(this, m_teamPlayer.playerId, PlaceNo, ticketNo, processChangeSkill, m_playerProfileInfo.processError);
    }

    void processChangeSkill(JsonNode data)
    {
        GuideMissionManager.Instance.AddCountMission(new MissionCounterCorePlayerSkillChange(m_teamPlayer.playerId));
        var old = Change(data);
        Present(old);
    }

    // ---- a skill of one's choice

    public void showSelectSkillPopup() => Ask(() => KivNetAPI.GetAvailableSkills(this, m_teamPlayer.playerId, PlaceNo, data =>
        PopupSkillSelect.create("Popup_skillChangeConfirm_selectWishSkill", new(data), m_teamPlayer.playerCategory == PlayerCategory.PLAYER_CATEGORY_FIELDER, this, true), m_playerProfileInfo.processError));

    public void onSelectSkill(string skillCode) => KivNetAPI.SelectSkill(this, m_teamPlayer.playerId, PlaceNo, skillCode, processSelectSkill, m_playerProfileInfo.processError);

    void processSelectSkill(JsonNode data)
    {
        Popup.Instance.HideAll();
        var old = Change(data);
        m_playerProfileInfo.updatePlayer(m_teamPlayer, true, true);
        Present(old);
    }

    // ---- the bench

    public void OnExchangeSkill(int noSkill, int noInven) =>
        KivNetAPI.ExchangeSkillSlot(this, m_teamPlayer.playerId, noSkill + 1, noInven + 1, data => ShowAgain(data, noSkill, null), m_playerProfileInfo.processError);

    public void OnBuySkillSlot(int noInven)
    {
        _idxSelectedSkill = noInven;
        FetchPrice(() => BuySkillInvenConfirm.create(m_pSkillPrice!, this, true));
    }

    public void OnBuySkillSlotConfirm(bool useTicket) =>
        KivNetAPI.BuySkillSlot(this, m_teamPlayer.playerId, PlaceNo, useTicket, data => ShowAgain(data, _idxSelectedSkill, PopupBuyPlace), m_playerProfileInfo.processError);

    void ShowAgain(JsonNode data, int location, string? closes)
    {
        Take(data, location);
        m_playerProfileInfo.updatePlayer(m_teamPlayer, true, true);
        if (closes is not null) Popup.Instance.HideSelect(closes);
        if (m_popupSkillInfo != null) m_popupSkillInfo.SetInfo(m_teamPlayer, this, closes is null ? SkillInfoPopupMainLayer.Exchange : location);
        else CreatePopupSkillInfo();
        Announce();
    }

    // ---- answers

    // Counts as a change, and gives the skill that was at the place before.
    Skill Change(JsonNode data)
    {
        NativeManager.Instance.IncrementAchievements(Achievements.Skills);
        GuideMissionManager.Instance.Follow(ActionCode.PLAYER_SKILL);
        return Take(data, _idxSelectedSkill);
    }

    Skill Take(JsonNode data, int location)
    {
        GameContext.Instance.TakeTeam(data);
        if (JsonUtils.GetNode(data, "completeAchvs") is { } achievements) _listCompleteAchvs.AddRange(CompleteAchv.getList(achievements));
        var old = new Skill(GetSkill() ?? new());
        if (JsonUtils.GetNode(data, "player") is { } player) m_teamPlayer.SetData(player, false);
        GameContext.Instance.GetRoster().Join(m_teamPlayer);
        KeepPrice(location, JsonUtils.GetNode(data, "skillChangeInfo"));
        GameContext.Instance.TokenInventory?.SetSkillMileageTokens(data);
        if (m_popupSkillInfo != null) m_popupSkillInfo.SetSkillMileageBar();
        return old;
    }

    void Present(Skill old)
    {
        int mileage = SkillChangeUtils.GetSkillExchangeMileage(old, m_teamPlayer);
        if (mileage < 1) PopupSkillChangeResult.create(PopupResult, GetSkill()!, this, true);
        else PopupSkillChangeMileage.create(old, GetSkill()!, mileage, onSkillChangeFinished, false);
    }

    /// <summary>The new skill has been seen.</summary>
    public void onSkillChangeFinished()
    {
        m_playerProfileInfo.updatePlayer(m_teamPlayer, true, true);
        SkillInfoPopupMainLayer.create(m_teamPlayer, this, _idxSelectedSkill, true);
        Announce();
        OffManager.Instance.AddFun(_ =>
        {
            Popup.Instance.HideSelect(PopupMileage);
            Popup.Instance.HideSelect(PopupResult);
        });
    }

    void Announce()
    {
        if (_listCompleteAchvs.Count > 0) CompleteAchvPopup.create(_listCompleteAchvs, null, true);
        _listCompleteAchvs = [];
    }
}
