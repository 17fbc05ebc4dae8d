namespace Game;

/// <summary>The shop of card packs: a shelf for each category, and the mileage below.</summary>
public sealed class ScoutCardPackMainLayer : CommonLayer
{
    const string LastPack = "ScoutCardPackMainUI_lastSelectedClassicPackCode";

    [Node] ScoutCardPackMainUI m_scoutCardPackMainUI = null!;
    ScoutCardPackMainInfo info = null!;

    public override void SetInfo(JsonNode data)
    {
        base.SetInfo(data);
        info = new(data);
        var category = DataParameter.GetStringParam(ScoutCardPackUtils.CARDPACK_CATEGORY_PARAM_KEY, true);
        var left = GetPreStrTabType(false);
        if (category == "") category = left ?? "";
        category = info.TutorialCategory ?? category;
        SetStrTabTypeForParam(() => m_scoutCardPackMainUI.Category);
        SetUpdateJob();
        AskAfter(KivUtils.Tomorrow, () => UILobby.Instance.Reopen());           // with other sales
        m_scoutCardPackMainUI.SetInfo(info, info.cardPacks.ContainsKey(category) ? category : info.cardPacks.Keys.FirstOrDefault(""));
        // Back from a pack the shelf stands where it stood.
        if (left == m_scoutCardPackMainUI.Category) GetPreScPos(m_scoutCardPackMainUI.Shelf, false);
        GetPreStrTabType(true);
        SetScrollForParam(m_scoutCardPackMainUI.Shelf);
    }

    internal override void OnRewarded() => m_scoutCardPackMainUI.ShowClub();
    internal override void OnRefused() => WhenFree(UILobby.Instance.Reopen);

    internal void OnClickCardPack(string itemAttrCode)
    {
        KivUserDefault.Instance.SetStringForKey(LastPack, ScoutCardPackUtils.GetCardPackCode(itemAttrCode));
        Leave(() => LayerChangeHelper.Create<ScoutCardPackPlayerListLayerChangeHelper>().ChangeLayer(new()
        {
            ["scoutCardPackInfoPack"] = info.Find(itemAttrCode), [ScoutCardPackUtils.CARDPACK_CATEGORY_PARAM_KEY] = m_scoutCardPackMainUI.Category,
            [ScoutCardPackUtils.CARDPACK_MILEAGE_PARAM_KEY] = info.mileageInfo,
        }));
    }

    void OnClickHelpPopup() => HelpPopup.create("CL_HelpScoutTap_001", false);
}
