/*
 * Plays the clan's part of a day: Clan finds a clan if there is none, attacks in the clan battle
 * through Attack, plays club matches through PlayClubMatch, collects what is due and on weekday 7
 * goes to Shop. State is read with See and changed by requests sent through Try, where a null
 * answer counts as a refusal and often ends a step or a loop. Results are tallied in battles and
 * matches, which keep adding up over the days.
 */
using Server;

namespace Walks;

// The clan, from the fifth day on.
public sealed partial class MonthWalk
{
    const int JoinsClan = 5, MostMatchGames = 12;

    readonly int[] battles = new int[3], matches = new int[2];         // won, drawn, lost; won, lost

    void Clan()
    {
        if (day < JoinsClan) return;
        if (See(c => Clans.Of(c) is null))
        {
            int clan = See(c => Clans.All(c.Server).First(o => o.Recruits && o.Immediate && o.Members.Count < Clans.Table(c.Server).Most.Teams).Id);
            if (Try((ok, no) => KivNetAPI.JoinClan(null, clan, ok, no)) == null) return;
            if (See(c => !c.Part<ClanTies>().HadPresent)) Try((ok, _) => KivNetAPI.ReceiveFirstJoinReward(null, ok));
            Try((ok, no) => KivNetAPI.ApplyCvCRoster(null, ok, no));
        }
        Try((ok, no) => KivNetAPI.GetClanLobby(null, ok, no));
        // The sign of the difference in stars becomes an index: 5 against 3 gives 1 - 1 = 0, won;
        // equal stars give 1, drawn; 3 against 5 gives 2, lost.
        if (See(c => Battles.Week(c.Server, Clans.Own(c), c.Now).Battles.Find(b => b.No == ServerClock.Weekday(c.Now) - 1)) is { } yesterday) battles[1 - Math.Sign(yesterday.Stars - yesterday.OtherStars)]++;
        for (int i = 0; i < (IsShort ? 1 : 3) && Attack(); i++) { }
        if (See(c => Clans.Own(c) is var clan && Battles.On(c.Server, clan, c.Now) is { } battle && ClanBattle.CanTakeAttackReward(c, clan, battle))) Try((ok, no) => KivNetAPI.ReceiveCvCOffenseReward(null, ok, no));
        if (!IsShort) while (PlayClubMatch()) { }
        while (See(c => ClanRewards.Waiting(c, Clans.Own(c), c.Now) is [var stage, ..] && ClanRewards.HasRoom(c, stage.Goods))) Try((ok, _) => KivNetAPI.ReceiveClanActivityReward(null, ok));
        if (See(c => c.Part<ClanTies>().DueWeek > 0)) Try((ok, no) => KivNetAPI.ReceiveCvCReward(null, ok, no));
        if (See(c => c.Part<ClanTies>().DueSeason > 0)) Try((ok, no) => KivNetAPI.ReceiveCvCSeasonReward(null, ok, no));
        if (ServerClock.Weekday(Now) == 7) Shop();
    }

    bool Attack()
    {
        // A team of 0 means there is nothing to attack. Otherwise it is the opponent with the
        // lowest overall that still has a target. Target and starter are sent counting from 1, so
        // index 0 becomes 1, and a starter of 0 means that all have thrown.
        var (team, target, starter) = See(c =>
        {
            if (Battles.On(c.Server, Clans.Own(c), c.Now) is not { } battle || battle.Own.Find(f => f.Club == club) is not { AttacksLeft: > 0 } own) return (0, 0, 0);
            var other = battle.Others.Where(f => f.Next is not null).MinBy(f => c.Server.Clubs.Get(f.Club).Overall);
            return other is null ? (0, 0, 0) : (other.Club, other.Targets.IndexOf(other.Next!) + 1, c.Lineup.Starters.FindIndex(s => !own.Thrown.Contains(s)) + 1);
        });
        if (team == 0 || Try((ok, no) => KivNetAPI.MatchCvC(null, team, target, starter, 0, 0, ok, no)) == null) return false;
        Try((ok, _) => KivNetAPI.SetCvCKeyPlayer(null, 1, ok));
        Try((ok, _) => KivNetAPI.GetCvCResult(null, ok));
        Try((ok, _) => KivNetAPI.ProceedCvCGame(null, ok));
        return true;
    }

    bool PlayClubMatch()
    {
        if (Try((ok, no) => KivNetAPI.PostClanWarPlay(null, ok, no)) == null) return false;
        Skip(TimeSpan.FromSeconds(3));
        for (int i = 0; i < MostMatchGames && See(c => c.Part<ClubMatchGames>().Current) is { Finished: false } match; i++)
        {
            // The first of his own who isn't beaten, counted from 1.
            int place = match.Own.FindIndex(s => !s.IsBeaten) + 1;
            Try((ok, no) => KivNetAPI.PostClanWarTeamSelect(null, place, ok, no));
            Try((ok, no) => KivNetAPI.PostClanWarKeyMemberSelect(null, 1, ok, no));
            Try((ok, no) => KivNetAPI.PostProceedClanWar(null, ok, no));
        }
        // A finished match without a Next goes to index 0, won. It has to be read before the
        // requests below move the match on.
        if (See(c => c.Part<ClubMatchGames>().Current) is { Finished: true } ended) matches[ended.Next is null ? 0 : 1]++;
        Try((ok, no) => KivNetAPI.PostProceedClanWar(null, ok, no));
        Try((ok, no) => KivNetAPI.GetClanWar(null, ok, no));
        return true;
    }

    // The monster is worth waiting for; records and new potential are bought each week.
    void Shop()
    {
        var shop = See(c => Clans.Table(c.Server).Shop);
        int week = ServerClock.Week(Now), monster = shop.Players[^1].Cp;
        // Where the clan does too little for a monster, reports are better than a full purse.
        bool isFull = See(c => c.Count(Good.ClanPoint)) >= monster && Try((ok, no) => KivNetAPI.GetClanShopPlayer(null, week, shop.Players[^1].SlotNo, ok, no)) == null;
        // isFull is true only if the points would pay for the last player of the shop and the
        // request for him was still refused; then two reports are bought too. With a count of 0
        // the loop ends before shop.Items[no] is looked at.
        foreach (var (code, count) in new[] { ("TRAIT_BOX_TH", 1), ("RESET_POTENTIAL", 3), ("SCOUT_REPORT_S", isFull ? 2 : 0) })
            for (int i = 0, no = Array.FindIndex(shop.Items, o => o.ItemAttrCode == code); i < count && See(c => c.Count(Good.ClanPoint)) >= shop.Items[no].Cp; i++)
                Try((ok, error) => KivNetAPI.GetClanShopItem(null, week, no + 1, ok, error));
    }
}
