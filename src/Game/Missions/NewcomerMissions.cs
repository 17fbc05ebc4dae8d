namespace Game;

/// <summary>A newcomer's missions as tickets, and the leagues and strengths to reach.</summary>
public sealed class NewcomerMissions : Component
{
    [Node] MissionTicket newbieFinal = null!, newbieTicket = null!;
    [Node] GrowthMissionSlot leagueSlot = null!, overallSlot = null!;
    readonly List<MissionTicket> newbieTickets = [];
    readonly List<GrowthMissionSlot> leagueSlots = [], overallSlots = [];

    /// <summary>Each reward that was taken ends with a refresh.</summary>
    public void Show(Action refresh)
    {
        var newcomer = NuMissionManager.Instance;
        var all = newcomer.Missions.Find(m => m.isAllClearMission);
        newbieFinal.Node.Active = all is not null;
        if (all is not null) Fill(newbieFinal, all, refresh);
        Rows.Fill(newbieTickets, newbieTicket, newcomer.Missions.Where(m => !m.isAllClearMission), (ticket, mission) => Fill(ticket, mission, refresh));
        Climb(leagueSlots, leagueSlot, newcomer.LeagueGradeMissions, refresh);
        Climb(overallSlots, overallSlot, newcomer.HighOverallMissions, refresh);
    }

    static void Climb(List<GrowthMissionSlot> slots, GrowthMissionSlot model, List<MissionGrowth> steps, Action refresh)
    {
        Rows.Fill(slots, model, steps, (slot, mission) => slot.SetInfo(mission, refresh));
        if (steps.FindIndex(m => !m.isReceived) is >= 0 and var next) slots[next].RowStart = slots[0].Node;
    }

    static void Fill(MissionTicket ticket, MissionNewbie mission, Action refresh)
    {
        ticket.SetInfo(mission, mission.GetTitleString(), () => MissionRewards.Take(mission, refresh));
        ticket.SetText(mission.missionId, mission.GetTitleString(), mission.link);
        ticket.SetRewards((mission.imgPath, mission.amount));
        ticket.SetLevels(mission.isReceived ? mission.maxLv : mission.lv - 1, mission.maxLv);
    }
}
