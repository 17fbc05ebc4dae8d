namespace Game;

/// <summary>Takes the rewards of guide missions, newcomers' missions and growing, and presents them.</summary>
static class MissionRewards
{
    /// <summary>Some ask for a choice first; then the same request goes out again with it. Afterwards the lists are new.</summary>
    public static void Take(MissionInfo mission, Action? then)
    {
        if (mission is MetaGuideMissionInfo guide)
        {
            KivNetAPI.RequestGuideMissionReward(null, guide.guideMissionStep, guide.lv, data =>
            {
                if (Choice(data) is { } option) KivNetAPI.RequestGuideMissionReward(null, guide.guideMissionStep, guide.lv, option, ShowGuide, Refused(then)).Forget();
                else ShowGuide(data);
            }, Refused(then)).Forget();
            void ShowGuide(JsonNode data) => Show(data, guide.isAllClearMission, guide.rewardItems.FirstOrDefault()?.ImgPath ?? "", then);
        }
        else if (mission is MissionNewbie newbie)
        {
            KivNetAPI.GetRewardMissionsNu(null, data =>
            {
                if (Choice(data) is { } option) KivNetAPI.GetRewardMissionsNu(null, ShowNewbie, newbie.missionId, newbie.lv, option, Refused(then));
                else ShowNewbie(data);
            }, newbie.missionId, newbie.lv, Refused(then));
            void ShowNewbie(JsonNode data)
            {
                if (JsonUtils.GetNode(data, "rewardItemAttr") is JsonObject { Count: > 0 } item) Show(data, newbie.isAllClearMission, JsonUtils.GetText(item, "imgPath"), then);
                else
                {
                    GameContext.Instance.TakeTeam(data);            // nothing to present
                    Renew(then);
                }
            }
        }
    }

    /// <summary>All others that wait follow by themselves, without another stamp.</summary>
    public static void Take(MissionGrowth mission, Action? then, bool isStamped = true)
    {
        KivNetAPI.GetRewardMissionsNuGrowth(null, data => Show(data, !isStamped, mission.imgPath, () =>
        {
            then?.Invoke();
            if (NuMissionManager.Instance.GrowthMissions.FirstOrDefault(m => m.CanGetReward) is { } next) Take(next, then, isStamped: false);
        }, isGrowth: true), mission.missionID, Refused(then));
    }

    /// <summary>By its place on the list of newcomers' missions, which has a stamp of its own; the one for all others is 0.</summary>
    public static void Take(NewbieMission mission, int number, Action? then)
    {
        KivNetAPI.GetRewardNuMission(null, data =>
        {
            if (Choice(data) is { } option) KivNetAPI.GetRewardNuMission(null, ShowNewbie, mission.missionId, option);
            else ShowNewbie(data);
        }, mission.missionId);
        void ShowNewbie(JsonNode data)
        {
            var paid = JsonUtils.GetNode(data, "reward");
            Show(data, JsonUtils.GetNode(paid, "reward"), number, number == 0 ? SoundPlayer.SOUND_ALL_MISSIONS : SoundPlayer.SOUND_MISSION, JsonUtils.GetText(paid, "rewardImgPath"), then);
        }
    }

    static string? Choice(JsonNode data) => JsonUtils.GetBool(data, "IsOptionRequire") ? JsonUtils.GetString(data, "option") : null;

    static void Show(JsonNode data, bool isAllClear, string imgPath, Action? then, bool isGrowth = false) => Show(data, JsonUtils.GetNode(data, "reward"),
        (int)(isAllClear ? NewbieMissionGetRewardPopup.TYPE_MISSION.FINAL : NewbieMissionGetRewardPopup.TYPE_MISSION.TOTAL), isAllClear || isGrowth ? SoundPlayer.SOUND_ALL_MISSIONS : SoundPlayer.SOUND_MISSION, imgPath, then);

    static void Show(JsonNode data, JsonNode? reward, int stamp, string sound, string imgPath, Action? then)
    {
        SoundPlayer.Instance.Play(sound);
        NewbieMissionGetRewardPopup.create(stamp, new(reward), JsonUtils.GetObject(data, "team", t => new Team(t)), JsonUtils.GetObject(data, "roster", r => new TeamRoster(r)), imgPath, () => Renew(then), true);
    }

    // The pipeline says so. What was taken already, with an answer that was lost, isn't offered again.
    static KivNetAPI.ErrorCallback Refused(Action? then) => (code, _) =>
    {
        if (code is "ALREADY_RECV_REWARD" or "CANNOT_RECV_REWARD") Renew(then);
        return false;
    };

    // What was taken must not look as if it still waited.
    static void Renew(Action? then)
    {
        KivNetAPI.Repeat(GuideMissionManager.Instance, () => Ask().Forget());

        async Task Ask()
        {
            await Task.WhenAll(GuideMissionManager.Instance.RefreshMissionInfo(), NuMissionManager.Instance.RequestMissionInfo());
            then?.Invoke();
        }
    }
}
