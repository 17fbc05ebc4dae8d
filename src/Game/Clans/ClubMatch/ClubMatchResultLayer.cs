namespace Game;

/// <summary>A finished club match, game by game, then victory or defeat.</summary>
public sealed class ClubMatchResultLayer : CommonLayer
{
    /// <summary>A game with the clubs that played it.</summary>
    public sealed record Result(int roundNo, ClanPlayTeam? homeTeam, ClanPlayTeam? awayTeam, int homeScore, int awayScore)
    {
        /// <summary>A draw belongs to the other clan.</summary>
        public bool isHomeWin => homeScore > awayScore;
    }

    [Node] KivNumberChangeEffect myFinalScore = null!, otherFinalScore = null!;
    [Node] ClubMatchResultLayerClubInfo myClubInfo = null!, otherClubInfo = null!;
    [Node] Node goResultSlot = null!, gridResults = null!, btnProcess = null!;
    [Node] ScrollView scrollResults = null!;
    readonly List<ClubMatchResultSlot> slots = [];

    public override void SetInfo(JsonNode data)
    {
        btnProcess.Active = false;
        var playInfo = new ClubMatchPlayInfo(data);
        var resultList = playInfo.games.Select((g, i) => new Result(i + 1, playInfo.myTeams.Find(t => t.team.teamId == g.homeTeamId), playInfo.otherTeams.Find(t => t.team.teamId == g.awayTeamId), g.homeScore, g.awayScore)).ToList();
        int homeWinScore = resultList.Count(r => r.isHomeWin), awayWinScore = resultList.Count - homeWinScore;
        bool isHomeClanWin = homeWinScore > awayWinScore;
        myFinalScore.SetInfo("{0}", 0, homeWinScore, .2f, false, null);
        otherFinalScore.SetInfo("{0}", 0, awayWinScore, .2f, false, null);
        myClubInfo.SetInfo(playInfo.myClan, isHomeClanWin, playInfo.myClanPointDelta);
        otherClubInfo.SetInfo(playInfo.otherClan, !isHomeClanWin, playInfo.otherClanPointDelta);
        Present(resultList, isHomeClanWin).Forget(this);
    }

    async Task Present(List<Result> results, bool isHomeClanWin)
    {
        Rows.Fill(slots, goResultSlot, gridResults, results, (slot, result) => slot.SetInfo(result));
        foreach (var slot in slots) slot.Node.Active = false;
        foreach (var slot in slots)
        {
            slot.Node.Active = true;
            SoundPlayer.Instance.Play(SoundPlayer.SOUND_CLUBMATCH_RESUT_1);
            slot.PlayAnimation();
            scrollResults.SetDragAmount(0, 1, false);               // the newest one is always seen
            await Seconds(.2f);
        }
        SoundPlayer.Instance.Play(SoundPlayer.SOUND_CLUBMATCH_RESUT_2);
        Node.Get<ClipPlayer>()!.Play(isHomeClanWin ? "win" : "lose");
        await Seconds(1);
        btnProcess.Active = true;
        StatusBar.Return();
    }

    [FromClip] void OnAnimationEventScoreChange()
    {
        otherClubInfo.StartNumberAnimation();
        myClubInfo.StartNumberAnimation();
    }

    void OnClickProcess() => KivNetAPI.PostProceedClanWar(this, UILobby.Instance.ChangeClubMatchView, UILobby.Instance.ProcessClanError);

    // It has been seen.
    internal override void OnRefused() { }

    // The match has to be closed first.
    public override void OnClickBack() { }
}
