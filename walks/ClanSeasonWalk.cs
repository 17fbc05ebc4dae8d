using Server;

namespace Walks;

/// <summary>
/// A newcomer who becomes a deputy and then the master: he admits a club, submits his line-up again, sees how a day's battle ended, and
/// is paid when the week and the season are over.
/// </summary>
public sealed class ClanSeasonWalk : Walk
{
    protected override void Go()
    {
        Enter();
        ToTime("a Thursday evening of a season's last week", now => ServerClock.SeasonEnd(now) + 28 * ServerClock.OneDay - 3 * ServerClock.OneDay - 5 * ServerClock.OneHour);
        Do("join a clan", () => KivNetAPI.JoinClan(null, Server.With(Club, club => Clans.All(club.Server).First(c => c.Recruits && c.Immediate && c.Members.Count < 18).Id), _ => { }));
        Do("he came some days ago", () => Server.With(Club, club => Clans.Own(club).Find(club.Id)!.Joined -= 5 * ServerClock.OneDay));
        ToClubhouse();
        Tap("btnInfo");
        Until("a newcomer manages nothing", () => IsShown(LAYER_TYPE.CLAN_INFO_MAIN) && Shown("goBtnManagement") == null);
        Chat();
        Manage(ClanMember.Submaster, LAYER_TYPE.CLAN_MANAGEMENT_MEMBER_SUB, LAYER_TYPE.CLAN_MANAGEMENT_RECEIVE_SUB);
        Manage(ClanMember.Master, LAYER_TYPE.CLAN_MANAGEMENT_INFO, LAYER_TYPE.CLAN_MANAGEMENT_RECEIVE);
        Back();
        SeeResult();
        TakeSeason();
    }

    void ToTime(string what, Func<long, long> when)
    {
        Do(what, () => { });
        Leave(TimeSpan.FromMilliseconds(when(Server.Clock.Now) - Server.Clock.Now));
        GoHome("the main screen is back");
    }

    void ToClubhouse()
    {
        Tap("btnClan");
        TakeRewards("the clubhouse", () => IsShown(LAYER_TYPE.CLAN_MAIN_LAYER) && Shown("btnInfo") != null);
        CloseOffers();
    }

    void Chat()
    {
        Tap("btnChat");
        Pass(.5f);
        Tap("inputTextField");
        Type("Good evening!");
        Do("press Enter", () => Stage.Keyboard.Press(Key.Enter));
        Until("it was sent", () => Stage.Root.All<ClanChatSlot>().Any(s => s.Node.ActiveInTree && s.Node.All<Label>().Any(l => l.Text == "Good evening!")));
        Do("touch beside it", () => Stage.Touch.Tap(60, 400));
        Pass(.5f);
        Check("the chat is closed, and nothing else was pressed", IsShown(LAYER_TYPE.CLAN_INFO_MAIN) && Shown("goActiveBg") == null);
    }

    void Manage(string role, LAYER_TYPE first, LAYER_TYPE applicants)
    {
        int guest = 0;
        Do($"he is {role}, and somebody applies", () => Server.With(Club, club =>
        {
            var clan = Clans.Own(club);
            if (role == ClanMember.Master) clan.Members.Find(m => m.Role == role)!.Role = ClanMember.Plain;
            clan.Find(club.Id)!.Role = role;
            guest = Enumerable.Range(1, ComputerClubs.Count).First(id => !Clans.All(club.Server).Any(c => c.Find(id) is not null));
            clan.Applicants.Add(new() { Club = guest, Sent = club.Now, Expires = club.Now + ServerClock.OneDay });
            return guest;
        }));
        Back();
        ToClubhouseAgain();
        Tap("btnInfo");
        Until("his page", () => IsShown(LAYER_TYPE.CLAN_INFO_MAIN) && Shown("goBtnManagement") != null);
        Tap("goBtnManagement");
        Until("he may manage", () => IsShown(first) && !Popup.Instance.IsPopupActivating());
        Tap("tabReceive");
        Until("the applicants", () => IsShown(applicants) && First("btnAccept") != null);
        TapFirst("btnVisit");
        Until("a visit", () => !IsShown(applicants));
        Back();
        Until("the applicants again", () => IsShown(applicants) && First("btnAccept") != null);
        TapFirst("btnAccept");
        Until("he is welcomed", () => Popup.Instance.IsPopupActivating());
        Back();
        Check("he belongs to the clan", Server.With(Club, club => Clans.Own(club).Find(guest) is not null));
        Back();
        Until("the clan's page again", () => IsShown(LAYER_TYPE.CLAN_INFO_MAIN));
    }

    void ToClubhouseAgain()
    {
        Until("the clubhouse again", () => IsShown(LAYER_TYPE.CLAN_MAIN_LAYER));
        CloseOffers();
    }

    void SeeResult()
    {
        ToClubhouseAgain();
        ToTime("the last hour of Friday", now => ServerClock.Midnight(now) + ServerClock.OneDay - ServerClock.OneHour / 2);
        ToClubhouse();
        Tap("btnCvC");
        Until("the battle is over", () => IsShown(LAYER_TYPE.CLAN_MATCH_LAYER) && Shown("btnResult") != null || Popup.Instance.IsPopupActivating());
        if (Popup.Instance.IsPopupActivating()) Back();
        Tap("btnResult");
        Until("how it ended", () => Popup.Instance.Contains("clanMatchResultPopup"));
        Back();
        Tap("btnResultSummary");
        Until("the week so far", () => IsShown(LAYER_TYPE.CLAN_MATCH_RESULT_SUMMARY_LAYER));
        Leave(TimeSpan.FromHours(1));
        Until("the next battle takes its place", () => IsShown(LAYER_TYPE.CLAN_MATCH_LAYER));
        if (Popup.Instance.IsPopupActivating()) Back();
        Back();
        Until("from there it leads to the clubhouse", () => IsShown(LAYER_TYPE.CLAN_MAIN_LAYER));
    }

    void TakeSeason()
    {
        Do("the clan has won club matches", () => Server.With(Club, club => (Clans.Own(club).Matches.Wins, Clans.Own(club).Matches.Point) = (9, 9000)));
        ToTime("the next season", now => ServerClock.SeasonEnd(now) + ServerClock.OneHour);
        Check("the main screen tells of rewards", Server.With(Club, ClanLobby.IsRewardWaiting));
        ToClubhouse();
        Tap("btnClubMatch");
        TakeRewards("the season's reward waits", () => Shown("btnRankReward") != null);
        Tap("btnRankReward");
        TakeRewards("then the badge", () => Shown("btnBadgeReward") != null);
        Check("for which the album asks no attacks any more", Server.With(Club, club => !$"{Badges.View(club, "badge-clan")}".Contains("/150")));
        Tap("btnBadgeReward");
        TakeRewards("and a new season", () => Shown("btnStart") != null);
        Check("the badge is his", Server.With(Club, club => Badges.Owned(club).Contains("badge-clan")));
    }
}
