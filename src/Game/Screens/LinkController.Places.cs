using static Game.LAYER_TYPE;

namespace Game;

// The places that need more than a screen and its answer.
public sealed partial class LinkController
{
    static void OpenShop(string link, JsonNode data)
    {
        UILobby.KeepShop(data);
        if (link.Contains("CASH")) Lobby.gotoShopCash(null);
        else if (link.Contains("TEAM") || link.Contains("SPECIAL")) Lobby.gotoShopTeam(null);
        else if (link.Contains("EQUIPMENT")) Lobby.gotoShopEquipment(null);
    }

    void OpenRoster(bool isPitcher)
    {
        HidePopup();
        var category = isPitcher ? PlayerCategory.PLAYER_CATEGORY_PITCHER : PlayerCategory.PLAYER_CATEGORY_FIELDER;
        if (isPitcher) StackContext2.Instance.PushParam(ROSTER, category);
        LayerChangeHelper.Create<DefaultRosterLayerChangeHelper>().ChangeLayer(new() { ["PlayerCategory"] = category });
    }

    /// <summary>Friends need an account.</summary>
    public static void OfferAccount() => CommonYesNoPopup.create(AccountOffer, () => NexoManager.Instance.acquireNexoUid(forFriends: true), null, true, true, "Set_Link");

    /// <summary>Why a guest should link an account, and what he gets for it, if anything: an account with a club has had it.</summary>
    public static string AccountOffer => AccountOfferWith(Texts.Of(LOCALIZINGID.Pop_Zund_Common_002));

    public static string AccountOfferWith(string reason) => reason + (!NexoManager.HasAccountClub && GameContext.Instance.getNexoAuthCash() is > 0 and var cash
        ? "\n\n" + Texts.Of(LOCALIZINGID.Pop_Zund_Common_003, cash) : "");

    public static void OnConfirmNexoLogin() => NexoManager.Instance.acquireNexoUid();

    /// <summary>The album of the month that the player looked at last, else the current one.</summary>
    internal static void RequestSeasonAlbum(Component handler, KivNetAPI.SuccessCallback success)
    {
        int year = KivUserDefault.Instance.GetIntForKey(SeasonPlayerAlbumLayer.YearKey), month = KivUserDefault.Instance.GetIntForKey(SeasonPlayerAlbumLayer.MonthKey);
        if (year != 0 && month != 0) KivNetAPI.GetSeasonPlayerAlbum(handler, year, month, success); else KivNetAPI.GetSeasonPlayerAlbum(handler, success);
    }

    public void GoToChangeLayer(JsonNode data, bool isFielder)
    {
        UILobby.SetRoster(data);
        UILobby.OpenPlayerChange(isFielder ? PlayerCategory.PLAYER_CATEGORY_FIELDER : PlayerCategory.PLAYER_CATEGORY_PITCHER);
    }

    public void ProcessGetFreeRewards(JsonNode data) => FreeRewardPopup.create(new(data), false);

    // ---- skill book

    public void ProcessLinkSkillAlbum(JsonNode data)
    {
        if (_strSelectedSkillName is not { } skill) Lobby.processSkillBook(data);
        else Lobby.OpenSkillBook(data, GetSkillCategory(), skill == "" ? null : skill);
    }

    public SkillBookLayer.SkillCategory GetSkillCategory() => _teamPlayer?.playerType switch
    {
        PlayerType.CLASSIC => SkillBookLayer.SkillCategory.SKILL_CATEGORY_TEAM,
        PlayerType.FRANCHISE => GetFranchiseSkillCategory(),
        _ => IsFielder ? SkillBookLayer.SkillCategory.SKILL_CATEGORY_FIELDER : SkillBookLayer.SkillCategory.SKILL_CATEGORY_PICTCHER,
    };

    public SkillBookLayer.SkillCategory GetFranchiseSkillCategory() =>
        IsFielder ? SkillBookLayer.SkillCategory.SKILL_CATEGORY_FIELDER_ACE : SkillBookLayer.SkillCategory.SKILL_CATEGORY_PICTCHER_ACE;

    bool IsFielder => _teamPlayer?.playerCategory == PlayerCategory.PLAYER_CATEGORY_FIELDER;

    // ---- the profile of a core player

    static void OpenProfile(string link, JsonNode roster)
    {
        UILobby.SetRoster(roster);
        KivNetAPI.GetRosterEvents(null, data => ProcessGetRosterEvents(link, data));
    }

    static void ProcessGetRosterEvents(string link, JsonNode data)
    {
        UILobby.KeepRosterEvents(data);
        var roster = GameContext.Instance.GetRoster();
        if ((link.Contains("FIELDER") ? roster.GetCoreFielder() : roster.GetCorePitcher()) is not { } player) return;
        switch (link)
        {
            case LINK_OPERATIONAL_POLICY: UnitTutoroialPopupOperationalPolicy(player); break;
            case LINK_SKILL_FIELDER or LINK_SKILL_PITCHER: PlayerProfileMoveLayer(player, 0); break;
            case LINK_STATS_FIELDER or LINK_STATS_PITCHER: PlayerProfileMoveLayer(player, 1); break;
            case LINK_POTENTIAL_FIELDER or LINK_POTENTIAL_PITCHER: PlayerProfileMoveLayer(player, 2); break;
        }
    }

    /// <summary>Where a player's points from new levels are spent.</summary>
    public static void OpenTraining(int playerId) => KivNetAPI.GetRoster(null, data =>
    {
        UILobby.SetRoster(data);
        if (GameContext.Instance.GetRoster().FindPlayer(playerId) is { } player) PlayerProfileMoveLayer(player, (int)PlayerProfileLayer.PANEL_TYPE.TRAINING);
    });

    public static void PlayerProfileMoveLayer(TeamPlayer teamPlayer, int tabIndex) =>
        Lobby.OpenProfile(teamPlayer, teamPlayer.playerCategory, new() { Page = (PlayerProfileLayer.PANEL_TYPE)tabIndex });

    // The profile explains the game plan when it starts, once for each club.
    static void UnitTutoroialPopupOperationalPolicy(TeamPlayer player)
    {
        Lobby.OpenProfile(player, player.playerCategory);
        StackContext2.Instance.PushParam(NONE, new ParamsForLayer { DicBool = { ["unitTutorialOperationalPolicy"] = true } });
    }

    // ---- any card that can do it; where none can, the roster shows who there is, and a word tells which cards can

    /// <summary>Who has a free place for a skill comes first, then who is nearest to one.</summary>
    static void OpenSkills(JsonNode roster)
    {
        var best = OpenBest(roster, PlayerProfileLayer.PANEL_TYPE.INFO, "Profile_NoSkills", p => p.playerType != PlayerType.NORMAL && p.skills.Count > 0,
            p => p.lv >= Player.GetLvOpenFirstSkill(p.playerType) && p.skills is not [{ isEmpty: false }, ..]);
        if (best is not null && Player.GetLvOpenFirstSkill(best.playerType) is var level && best.lv < level) ToastPopupManager.Instance.create(Texts.Of("Profile_FirstSkill", level));
    }

    /// <summary>Who has a record for which the club has the item comes first, then who has one whose item the shop's boxes hold.</summary>
    static void OpenRecords(JsonNode items, JsonNode roster)
    {
        RecordExchangeMainLayer.Take(items);
        OpenBest(roster, PlayerProfileLayer.PANEL_TYPE.RECORD, "Profile_WhoHasRecords", p => p.HasRecords,
            p => p.GetRecordList().Exists(r => !p.IsActive(r) && GameContext.Instance.GetOwnTraitItem(r.itemAttrCode) is { cnt: > 0 }), p => p.GetRecordList().Exists(r => !p.IsActive(r) && r.IsInBoxes));
    }

    static TeamPlayer? OpenBest(JsonNode data, PlayerProfileLayer.PANEL_TYPE page, string none, Func<TeamPlayer, bool> isMeant, params Func<TeamPlayer, bool>[] wishes)
    {
        UILobby.SetRoster(data);
        var roster = GameContext.Instance.GetRoster();
        var best = roster.players.Where(isMeant).OrderBy(p => Array.FindIndex(wishes, w => w(p)) is >= 0 and var first ? first : wishes.Length)
            .ThenByDescending(p => roster.IsFirstPlayer(p.playerId)).ThenByDescending(p => p.lv).ThenByDescending(p => p.GetOverall(StatType.STAT_TYPE_NORMAL)).FirstOrDefault();
        if (best is not null)
        {
            PlayerProfileMoveLayer(best, (int)page);
            return best;
        }
        LayerChangeHelper.Create<DefaultRosterLayerChangeHelper>().ChangeLayer(null);
        ToastPopupManager.Instance.create(Texts.Of(none));
        return null;
    }

    // ---- places on the main screen; the lobby waits for it, as the popup with the link may be gone by then

    public void OpenArena() => OnMain(isAlwaysNew: false, () =>
    {
        if (TutorialManager.IsRunning) return;
        LiveContentsPopup.create(false);
    });

    /// <summary>Who comes from his missions returns there.</summary>
    public void OpenLiveEvent()
    {
        var way = Lobby.GetCurrentLayer() is MissionTotalLayer ? LayerBackHelper.Instance.Remember() : null;
        OnMain(isAlwaysNew: false, () =>
        {
            if (LiveEventManager.Instance.mainLiveEventSlot is var slot && slot == null) return;
            slot.ChangeMainSlot();
            slot.WayBack = way is null ? null : () => Lobby.OpenOnOtherWay(way, () => Lobby.moveBackScene(MISSION_TOTAL, null));
        });
    }

    public void OpenAdvertising() => OnMain(isAlwaysNew: true, () =>
    {
        var shown = Lobby.GetCurrentLayer();
        if (shown is MainLayer main && main != null) main.OnClickAdvertise();
        else LegacyLog.LogWarning($"OpenAdvertising : {(shown == null ? "" : shown.Node.Name)}");
    });

    void OnMain(bool isAlwaysNew, Action act)
    {
        HidePopup();
        Lobby.WhenOnMain(isAlwaysNew, act);
    }
}
