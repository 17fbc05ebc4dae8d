namespace Game;

/// <summary>The player pick begins with a game and the club whose players are picked.</summary>
public sealed class DailyPickPTeamChoiceLayer : DailyPickCommonTeamChoiceLayer
{
    [Node] KivButton btnPredict = null!;

    public override void SetInfo(JsonNode data)
    {
        base.SetInfo(data);
        Show(new DailyPickPTeamSelectInfo(data));
    }

    protected override void ShowGame()
    {
        base.ShowGame();
        btnPredict.SetEnable(IsOpen, Game.IsCanceled ? "Pick_Cancelled" : "E_BETTING_TIMEOUT");
    }

    void OnClickPredict()
    {
        if (teamSelect.Current is not { } team) return;
        KivNetAPI.GetLiveRpPlayerList(this, Game.no, team.teamCode, data =>
        {
            HandOver();
            DailyPickPRecordChoiceLayer.Open(new(data) { gameNo = Game.no, teamCode = team.teamCode }, 0);
        });
    }

    /// <summary>For whoever comes back from the players. What the team pick keeps isn't for this one.</summary>
    protected override object? Handed { get => Stage.Current.One<HandedClub>().Club; set => Stage.Current.One<HandedClub>().Club = value; }
    sealed class HandedClub { public object? Club; }

    protected override void Refresh() => KivNetAPI.GetDailyPickPMain(this, SetInfo, UILobby.Instance.ProcessErrorDailyPick);
    protected override void AskAgain() => UILobby.Instance.GetDailyPickPMain();
}
