namespace Game;

/// <summary>Founds a clan: its ballpark, name and greeting, and whether anyone may join.</summary>
public sealed class ClanCreateLayer : CommonLayer
{
    sealed record Draft(int StadiumId, string Name, string Greeting, bool IsOpen);

    const string Begun = "begun";

    [Node] Node m_goStadium = null!;
    [Node] KivCoverPageScroll m_pageScroll = null!;
    [Node] Label m_lbClanName = null!, m_lbIntroduce = null!, lbCreateAp = null!;
    [Node] KivToggleButton m_toggleDirectJoin = null!;
    ClanCreateInfo m_clanCreateInfo = new(null);
    StadiumWheel wheel = null!;

    public override void SetInfo(JsonNode data)
    {
        m_clanCreateInfo = new(data);
        lbCreateAp.Text = KivUtils.ConvertComma(m_clanCreateInfo.createAp);
        var begun = GetPreObj(Begun, true) as Draft ?? new(0, "", "", true);
        m_toggleDirectJoin.SetState(begun.IsOpen);
        (m_lbClanName.Text, m_lbIntroduce.Text) = (begun.Name, begun.Greeting);
        wheel = new(m_pageScroll, m_goStadium, m_clanCreateInfo.stadiums, begun.StadiumId);
        SetUpdateJob();
    }

    public override bool CommonUpdateJob()
    {
        SetObjForParam(Begun, new Draft(wheel.Chosen?.stadiumId ?? 0, m_lbClanName.Text, m_lbIntroduce.Text, m_toggleDirectJoin.GetState()));
        return base.CommonUpdateJob();
    }

    void OnChangeTextFieldClanName() => m_lbClanName.Text = OneLine(m_lbClanName.Text);
    void OnChangeTextFieldClanIntroduce() => m_lbIntroduce.Text = OneLine(m_lbIntroduce.Text);
    // What a clan can't be called, nor greet with.
    internal static string OneLine(string text) => UIInputUtils.ReplaceEmojis(text, "").Replace("\n", "").Replace("[", "");

    void OnClickCreateClan()
    {
        var name = m_lbClanName.Text;
        if (name.Length > m_clanCreateInfo.maxClanNameLength || name.Length < m_clanCreateInfo.minClanNameLength) UIAlertPopup.create("invalidClanNameLengthPopup", null, false);
        else if (name.Contains(' ') || name.Contains('\u3000')) KivUtils.CreateCommonOkPopup(LOCALIZINGID.E_INVALID_CHARACTER, null, false);
        else ClanCommonConfirm.create("clanCreateConfirmPopup", KivUtils.ConvertComma(m_clanCreateInfo.createAp), onCreateConfirm);
    }

    void onCreateConfirm() =>
        KivNetAPI.CreateClan(this, m_lbClanName.Text, wheel.Chosen?.stadiumId ?? 0, m_lbIntroduce.Text, m_toggleDirectJoin.GetState(), ProcessCreateClan, UILobby.Instance.ProcessClanError);

    void ProcessCreateClan(JsonNode data)
    {
        GuideMissionManager.Instance.AddCountMission(new MissionCounterCommon(ActionCode.CLAN_JOIN));
        GameContext.Instance.TakeTeam(data);
        if (JsonUtils.GetNode(data, "info") is not { } info) return;
        UILobby.BackToMainOnly();
        LayerBackHelper.Instance.Add(LAYER_TYPE.CLAN_MAIN_LAYER);
        UILobby.Instance.SetLayerType(LAYER_TYPE.CLAN_INFO_MAIN, info);
        ClanMainLayer.Welcome();
    }
}
