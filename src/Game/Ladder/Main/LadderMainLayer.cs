namespace Game;

/// <summary>The ladder during a season. On the way in it tells what is new, one thing after the other.</summary>
public sealed class LadderMainLayer : LadderMainCommonLayer
{
    public const string USER_DEFAULT_KEY_LADDER_PROTECTED_POPUP = "ladderProtectedPopup", TierWatched = "tierChangewatched_";

    [Node] LadderMainLeft _ladderMainLeft = null!;
    [Node] LadderMainRight _ladderMainRight = null!;

    protected override void ShowPanels(LadderMainInfo info)
    {
        _ladderMainLeft.SetInfo(info);
        _ladderMainRight.SetInfo(info, this);
        OpenProtectedNoticePopup();
    }

    protected override void OnPlay() => GuideMissionManager.Instance.BannerHide();
    protected override void OnMatching() => NuMissionManager.Instance.AddCountMission(new MissionCounterCommon(ActionCode.LADDER_PLAY));

    // ---- once a season each

    string KeyOf(string what) => $"{what}{GameContext.Instance.GetTeam().teamName}{Info.year}{Info.no}";

    void OpenProtectedNoticePopup()
    {
        int safe = Info.pointRewardInfo.maxProtectPoint;
        var key = KeyOf(USER_DEFAULT_KEY_LADDER_PROTECTED_POPUP);
        if (safe == 0 || Info.team.point < safe || Info.mode != nameof(LadderMainInfo.MODE_TYPE.READY) || KivUserDefault.Instance.HasKey(key))
        {
            OnFinishedProtectPoint();
            return;
        }
        KivUserDefault.Instance.SetBoolForKey(key, true);
        CommonOKPopup.create(Texts.Of(LOCALIZINGID.CL_commonPop_LadderMainLayer_004, KivUtils.ConvertComma(safe)), OnFinishedProtectPoint, false);
    }

    void OnFinishedProtectPoint()
    {
        var key = KeyOf(TierWatched);
        bool isOfOther = Info.pointRewardInfo.ladderId is var season and > 0 && SeasonRankId > 0 && season != SeasonRankId;
        if (Tier == PrevTier || KivUserDefault.Instance.GetBoolForKey(key) || isOfOther || !IsSameTierSystem(PrevTier, Tier))
        {
            OnTierChangePopop();
            return;
        }
        KivUserDefault.Instance.SetBoolForKey(key, true);
        TotalRankingTierChangePopup.create(PrevTier, Tier, OnTierChangePopop, false);
    }

    /// <summary>Tiers of three digits belong to another count; only the first tier is part of both.</summary>
    public static bool IsSameTierSystem(int prevTier, int currentTier)
    {
        if (prevTier == 1 || currentTier == 1) return true;
        int before = KivUtils.GetIntLength(prevTier), now = KivUtils.GetIntLength(currentTier);
        return before == now || before != KivTierChanger.NUM_NEW_TIER_LENGTH && now != KivTierChanger.NUM_NEW_TIER_LENGTH;
    }

    void OnTierChangePopop() => CompleteAchvPopup.Announce(CompleteAchvs, OnFinishedAchv);

    static void OnFinishedAchv() => FloatingManager.create([FloatingManager.FLOATING_TYPE.LADDER], null);
}

/// <summary>The same for servers that keep to the earlier rules: without the defence games.</summary>
public sealed class LadderMainLayer_ver2 : LadderMainCommonLayer
{
    [Node] LadderMainLeft_ver2 _ladderMainLeft = null!;
    [Node] LadderMainRight_ver2 _ladderMainRight = null!;

    protected override void ShowPanels(LadderMainInfo info)
    {
        _ladderMainLeft.SetInfo(info);
        _ladderMainRight.SetInfo(info, this);
    }
}
