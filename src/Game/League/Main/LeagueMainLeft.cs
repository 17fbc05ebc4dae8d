namespace Game;

/// <summary>The standings beside the next game.</summary>
public sealed class LeagueMainLeft : Component
{
    [Node] Node goSlot = null!;
    [Node] PennantRace pennantRace = null!;
    [Node] KivGrid grid = null!;
    readonly List<LeagueMainListslot> listLeagueMainListSlot = [];
    LeagueTeamList pTeamList = new(null);

    public void SetInfo(LeagueTeamList teamList)
    {
        pTeamList = teamList;
        GenerateSlot();
        pennantRace.SetLeagueRankingInfo(pTeamList, listLeagueMainListSlot, isPostVisible: true);
    }

    public void GenerateSlot()
    {
        ClearList();
        goSlot.Active = true;
        foreach (var _ in pTeamList.teams) listLeagueMainListSlot.Add(goSlot.Copy(grid.Node).Get<LeagueMainListslot>()!);
        goSlot.Active = false;
    }

    public void ClearList()
    {
        foreach (var slot in listLeagueMainListSlot) slot.Node.DestroyNow();
        listLeagueMainListSlot.Clear();
    }
}
