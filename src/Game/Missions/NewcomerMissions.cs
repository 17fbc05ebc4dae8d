namespace Game;

/// <summary>A newcomer's missions as tickets, and the leagues and strengths to reach.</summary>
public sealed class NewcomerMissions : Component
{
    [Node] MissionTicket newbieFinal = null!, newbieTicket = null!;
    [Node] GrowthMissionSlot leagueSlot = null!, overallSlot = null!;
    readonly List<MissionTicket> newbieTickets = [];
    readonly List<GrowthMissionSlot> leagueSlots = [], overallSlots = [];

    /// <summary>Each reward that was taken ends with a refresh. Who comes back finds the tickets where they were.</summary>
    public void Show(Action refresh, bool isBack = false)
    {
        var newcomer = NuMissionManager.Instance;
        var all = newcomer.Missions.Find(m => m.isAllClearMission);
        newbieFinal.Node.Active = all is not null;
        if (all is not null) Fill(newbieFinal, all, refresh);
        var steps = newcomer.Missions.FindAll(m => !m.isAllClearMission);
        bool isOpening = newbieTickets.Count == 0;
        Rows.Fill(newbieTickets, newbieTicket, steps, (ticket, mission) => Fill(ticket, mission, refresh));
        int next = steps.FindIndex(m => m.CanRecvReward());
        if (!isBack) RowOpening.With(newbieTickets, next >= 0 || !isOpening ? next : steps.FindIndex(m => !m.IsEndMission()));        // after the last reward it stays where it is
        Climb(leagueSlots, leagueSlot, newcomer.LeagueGradeMissions, refresh);
        Climb(overallSlots, overallSlot, newcomer.HighOverallMissions, refresh);
    }

    static void Climb(List<GrowthMissionSlot> slots, GrowthMissionSlot model, List<MissionGrowth> steps, Action refresh)
    {
        Rows.Fill(slots, model, steps, (slot, mission) => slot.SetInfo(mission, refresh));
        RowOpening.With(slots, steps.FindIndex(m => !m.isReceived));
    }

    static void Fill(MissionTicket ticket, MissionNewbie mission, Action refresh)
    {
        ticket.SetInfo(mission, mission.GetTitleString(), () => MissionRewards.Take(mission, refresh));
        ticket.SetText(mission.missionId, mission.GetTitleString(), mission.link);
        ticket.SetRewards((mission.imgPath, mission.amount));
        ticket.SetLevels(mission.isReceived ? mission.maxLv : mission.lv - 1, mission.maxLv);
    }
}
