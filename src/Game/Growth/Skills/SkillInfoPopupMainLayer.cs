using static Game.PlayerSkillSlot;

namespace Game;

/// <summary>A player's skills: what they do, and all that can be done with them.</summary>
public sealed class SkillInfoPopupMainLayer : UIPopup
{
    /// <summary>In place of a skill's number: the one that was in hand before the popup was filled anew.</summary>
    public const int Exchange = -2;
    const int TextReady = 3, TextForSale = 8, TextNotYet = 12;

    [Node] Label _lbSkillName = null!, _lbDscr = null!, skillMileageLabel = null!;
    [Node] KivLabelChangerParser _lbChangerParserDscr = null!;
    [Node] Node _btnExchange_1 = null!, _btnExchange_2 = null!, _goSkillLabel_1 = null!, _goSkillLabel_2 = null!, btnWish = null!;
    [Node] KivSwitch _switchStateChangeBtn = null!, switchHaveMileages = null!;
    [Node] List<PlayerSkillSlot> _listSkillSlot = [];
    [Node] SkillInfoPopupMileageBar mileageBar = null!;
    TeamPlayer _teamPlayer = null!;
    PlayerSkillController _target = null!;
    int _noSelectedSkill, _usingSkillSlot;

    public static void create(TeamPlayer teamPlayer, PlayerSkillController target, int selectedSkillNo, bool isAccumulate) =>
        Open<SkillInfoPopupMainLayer>("SkillInfoPopup", isAccumulate).SetInfo(teamPlayer, target, selectedSkillNo);

    public void ShowSample(JsonNode data)
    {
        _teamPlayer = new(JsonUtils.GetNode(data, "player"));
        Show(JsonUtils.GetInt(data, "selected"));
        mileageBar.SetInfo(new(data));
    }

    public void SetInfo(TeamPlayer teamPlayer, PlayerSkillController target, int selectedSkillNo)
    {
        (_teamPlayer, _target) = (teamPlayer, target);
        target.SetSkillInfoPopup(this);
        if (selectedSkillNo == Exchange) target.SetSelectedSkillNo(selectedSkillNo = _usingSkillSlot);
        Show(selectedSkillNo);
        SetSkillMileageBar();
        RequestMileageReward();
    }

    void Show(int selectedSkillNo)
    {
        for (int i = 0; i < _listSkillSlot.Count; i++)
        {
            _listSkillSlot[i].SetInfo(_teamPlayer, i, this);
            _listSkillSlot[i].SetSelectedSlot(i == selectedSkillNo);
        }
    }

    // ---- one place in detail

    public void OnSelectedSlot(PlayerSkillSlot slot)
    {
        foreach (var other in _listSkillSlot) other.SetSelectedSlot(other == slot);
        _target.SetSelectedSkillNo((int)slot.Location);
    }

    public void SetSelectedSkillInfo(PlayerSkillSlot slot)
    {
        _noSelectedSkill = (int)slot.Location;
        var state = slot.GetState();
        bool isActive = state == SKILL_STATE.ACTIVE, hasFirst = Has(0), hasSecond = Has(1);
        _lbSkillName.Node.Active = isActive;
        btnWish.Active = state is SKILL_STATE.ACTIVE or SKILL_STATE.AVAILABLE;
        switchHaveMileages.SetCase(isActive && !SkillChangeUtils.IsMileageZeroPlayer(_teamPlayer) ? "true" : "false");     // only a skill that is changed earns some
        skillMileageLabel.Text = $"{SkillChangeUtils.GetSkillExchangeMileage(slot.GetSkill(), _teamPlayer)}";
        if (isActive)
        {
            (_lbSkillName.Text, _lbDscr.Text) = (slot.GetSkill().title, slot.GetSkill().descr);
            if (slot.Location <= SKILL_LOCATION.RIGHT) _usingSkillSlot = _noSelectedSkill;
        }
        else _lbChangerParserDscr.SetLabel(state switch { SKILL_STATE.AVAILABLE => TextReady, SKILL_STATE.ENABLE_BUY => hasFirst || hasSecond ? TextForSale : TextNotYet, _ => TextClosed(slot.Location) });
        _switchStateChangeBtn.SetCase(state switch
        {
            SKILL_STATE.ACTIVE => "change",
            SKILL_STATE.AVAILABLE => "openSkill",
            SKILL_STATE.ENABLE_BUY when hasFirst || hasSecond => "buy",
            _ => null,
        });
        // a franchise player's spare skills belong to one place each
        bool isFranchise = _teamPlayer.playerType == PlayerType.FRANCHISE, isBench = isActive && slot.Location >= SKILL_LOCATION.INVENTORY;
        Offer(_btnExchange_1, _goSkillLabel_1, isBench && hasFirst && (!isFranchise || slot.Location == SKILL_LOCATION.INVENTORY));
        Offer(_btnExchange_2, _goSkillLabel_2, isBench && hasSecond && (!isFranchise || slot.Location == SKILL_LOCATION.ADD_INVENTORY));
    }

    bool Has(int location) => _teamPlayer.skills.ElementAtOrDefault(location) is { isEmpty: false };

    static void Offer(Node button, Node label, bool isOffered) => (button.Active, label.Active) = (isOffered, !isOffered);

    int TextClosed(SKILL_LOCATION location) => (_teamPlayer.playerType, location) switch
    {
        _ when !Exists(_teamPlayer, location) => 10,
        (_, SKILL_LOCATION.LEFT) or (PlayerType.PREVIEW, SKILL_LOCATION.RIGHT) => 0,
        (PlayerType.FRANCHISE, SKILL_LOCATION.RIGHT) => 5,
        (_, SKILL_LOCATION.RIGHT) => 1,
        (PlayerType.FRANCHISE, SKILL_LOCATION.INVENTORY) => 6,
        (_, SKILL_LOCATION.INVENTORY) => 2,
        (PlayerType.FRANCHISE, _) => 9,
        _ => 7,
    };

    // ---- buttons

    void OnClickExchangeSkill_1() => Swap(0);
    void OnClickExchangeSkill_2() => Swap(1);
    void OnClickChangeSkill() => _target.onSkillChangeBtnClick();
    void OnClickBuyInven() => _target.OnBuySkillSlot(_noSelectedSkill);
    void OnClickOpenSkill() => _target.onSkillActivateBtnClick(_noSelectedSkill);
    void ShowSelectSkillPopup() => _target.showSelectSkillPopup();

    void Swap(int with)
    {
        _usingSkillSlot = with;
        _target.OnExchangeSkill(with, _noSelectedSkill);
    }

    void OnClickMoveSkillAlbum()
    {
        var forget = StackContext2.Instance.Remember();
        _target.RememberPopup();
        var code = SkillChangeUtils.GetSkillCode(_target.GetSkill()?.imgPath ?? "");
        KivNetAPI.Watch(forget, () =>
            LinkController.Instance.MoveSelectedSkillAlbum(code, _teamPlayer, _target.GetSelectedSkillNo() == 0 && _teamPlayer.playerType == PlayerType.CLASSIC, LinkController.CALL_BACK_TYPE.HIDE_POPUP_ALL));
    }

    // ---- mileage

    public void SetSkillMileageBar()
    {
        if (GameContext.Instance.TokenInventory is { } tokens) mileageBar.SetInfo(tokens);
    }

    void RequestMileageReward()
    {
        if (GameContext.Instance.TokenInventory is not { } tokens || tokens.GetToken(TokenInventory.TOKEN_SKILL_MILEAGE) is not { } mileage) return;
        int low = GameConstant.skillChangeRewardMileages.Min(), high = GameConstant.skillChangeRewardMileages.Max();
        bool hasLow = tokens.IsContainTokenCode(TokenInventory.TOKEN_SKILL_MILEAGE_50_REWARD), hasHigh = tokens.IsContainTokenCode(TokenInventory.TOKEN_SKILL_MILEAGE_100_REWARD);
        if (mileage.cnt >= high ? !hasLow && !hasHigh : mileage.cnt < low || !hasLow) return;
        KivNetAPI.GetSkillMileageReward(this, data =>
        {
            MileageRewardPopup.create(mileage.cnt < high ? low : high, new NEOKAZ.Reward(JsonUtils.GetNode(data, "reward")).content, null, true);
            tokens.SetSkillMileageTokens(data);
            SetSkillMileageBar();
        }, OnRewardRefused);
    }

    // It was given before, and the answer was lost: the tokens here are old.
    bool OnRewardRefused(string code, JsonNode? errorParams)
    {
        if (code != "INVALID_REQUEST" || JsonUtils.GetBool(errorParams, "quit")) return false;
        KivNetAPI.GetTokenInventory(this, data =>
        {
            GameContext.Instance.OnProcessTokenInventory(data);
            SetSkillMileageBar();
        }).Forget();
        return true;
    }
}
