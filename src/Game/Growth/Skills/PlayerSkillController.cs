namespace Game;

/// <summary>A player's skills on the first page of his profile. All that the skill popups decide comes back here and goes to the server.</summary>
public sealed partial class PlayerSkillController : Component
{
    const string CaseHave = "have", CaseLowLevel = "Deactivated", CaseAvailable = "available", CaseEmpty = "empty";
    const string KeyOpenSkillPopup = "createdSkillPopup", KeySelectedSkill = "idxSelectedSkill", KeyPlayer = "skillPopupPlayer";

    [Node] KivSwitch m_switchSkill1 = null!, m_switchSkill2 = null!;
    [Node] TextureWidget m_texSkill1 = null!, m_texSkill2 = null!;
    [Node] Node _goSkillLeft = null!;
    TeamPlayer m_teamPlayer = null!;
    PlayerProfileInfo m_playerProfileInfo = null!;
    int _idxSelectedSkill, _idxSkillPrice = -1;     // the place in hand, and the one whose price is known
    SkillPrice? m_pSkillPrice;
    SkillInfoPopupMainLayer? m_popupSkillInfo;

    public void SetInfo(TeamPlayer teamPlayer, PlayerProfileInfo playerProfileInfo)
    {
        (m_pSkillPrice, m_teamPlayer, m_playerProfileInfo) = (null, teamPlayer, playerProfileInfo);
        var type = teamPlayer.playerType;
        ShowSkill(m_switchSkill1, m_texSkill1, 0, type != PlayerType.NORMAL, Player.GetLvOpenFirstSkill(type));
        ShowSkill(m_switchSkill2, m_texSkill2, 1, type != PlayerType.NORMAL && !teamPlayer.IsUseableOnlyOneSkill(), Player.GetLvOpenSecondSkill(type));
        ReturnFromSkillBook();
    }

    void ShowSkill(KivSwitch state, TextureWidget picture, int location, bool hasPlace, int opensAt)
    {
        var skill = m_teamPlayer.skills.ElementAtOrDefault(location);
        state.SetCase(!hasPlace ? CaseEmpty : skill is { isEmpty: false } ? CaseHave : m_teamPlayer.lv < opensAt ? CaseLowLevel : CaseAvailable);
        if (skill is { isEmpty: false }) KivUtils.SetTexture(skill.imgPath, picture);
    }

    /// <summary>A tap on one of the two.</summary>
    public void OnClickSkill(Node skillBtn)
    {
        if (m_teamPlayer.skills.Count == 0 || m_teamPlayer.playerType == PlayerType.NORMAL)
        {
            ToastPopupManager.Instance.create(Texts.Of("Profile_NoSkills"));
            return;
        }
        _idxSelectedSkill = skillBtn == _goSkillLeft ? 0 : 1;
        CreatePopupSkillInfo();
    }

    public void CreatePopupSkillInfo() => SkillInfoPopupMainLayer.create(m_teamPlayer, this, _idxSelectedSkill, false);

    // ---- what the popups ask

    public void SetSkillInfoPopup(SkillInfoPopupMainLayer popup) => m_popupSkillInfo = popup;
    public TeamPlayer GetTeamPlayer() => m_teamPlayer;
    public void SetSelectedSkillNo(int skillNo) => _idxSelectedSkill = skillNo;
    public int GetSelectedSkillNo() => _idxSelectedSkill;
    public Skill? GetSkill() => m_teamPlayer.skills.ElementAtOrDefault(_idxSelectedSkill);
    public bool IsSelectTeamSkill() => m_teamPlayer.playerType == PlayerType.FRANCHISE && _idxSelectedSkill == 1;

    /// <summary>The sale that the selected place has now; none in ordinary times.</summary>
    public SaleEvent? Sale
    {
        get
        {
            var sale = IsSelectTeamSkill() ? RosterEvents.Current?.skillChangeAtSale : RosterEvents.Current?.skillChangeSale;
            return sale is not null && sale.IsSaleTime() && (IsSelectTeamSkill() || sale.IsAvailablePlayerType(m_teamPlayer.playerType)) ? sale : null;
        }
    }

    public bool IsSkillSale() => Sale is not null;

    // ---- to the skill book and back

    /// <summary>Notes for the way back that the popup was open.</summary>
    public void RememberPopup()
    {
        var kept = StackContext2.Instance.FindParams(LAYER_TYPE.PLAYER_PROFILE);
        if (kept is null) StackContext2.Instance.PushParam(LAYER_TYPE.PLAYER_PROFILE, kept = new ParamsForLayer());
        (kept.DicBool[KeyOpenSkillPopup], kept.DicInt[KeySelectedSkill], kept.DicInt[KeyPlayer]) = (true, _idxSelectedSkill, m_teamPlayer.playerId);
    }

    void ReturnFromSkillBook()
    {
        if (StackContext2.Instance.FindParams(LAYER_TYPE.PLAYER_PROFILE) is not { } kept || !kept.GetBoolValue(KeyOpenSkillPopup) || kept.GetIntValue(KeyPlayer) != m_teamPlayer.playerId) return;
        _idxSelectedSkill = kept.GetIntValue(KeySelectedSkill);
        StackContext2.Instance.DelParam(LAYER_TYPE.PLAYER_PROFILE, typeof(ParamsForLayer));
        NextFrame(CreatePopupSkillInfo);                // the screen is still being filled
    }
}
