namespace Game;

/// <summary>The club under attack: its pitchers are beaten one after the other.</summary>
public sealed class ClanMatchAttackOtherClan : ClanMatchAttackSide
{
    [Node] List<ClanMatchAttackOtherSlot> m_listSlot = [];
    [Node] KivSwitch switchBallType = null!;
    [Node] List<Sprite> spritesBallGOLD = [], spritesBallNORMAL = [];
    int teamId;

    public int SelectedSp { get; private set; }

    public void SetInfo(CvCMatchAttackInfo info)
    {
        teamId = info.otherMatchTeam.teamId;
        ShowTeam(info.otherMatchTeam);
        var next = info.otherSpInfos.Find(s => s.IsOpen);
        SelectedSp = next?.sp ?? 0;
        foreach (var (slot, sp) in m_listSlot.Zip(info.otherSpInfos)) slot.SetInfo(sp, sp == next && info.mySpInfos.Exists(s => s.IsOpen));
        bool isGold = info.otherMatchTeam.specialStar;
        switchBallType.SetCase(isGold ? "GOLD" : "NORMAL");
        int beaten = info.otherSpInfos.Count(s => !s.IsOpen);
        var balls = isGold ? spritesBallGOLD : spritesBallNORMAL;
        for (int i = 0; i < balls.Count; i++) balls[i].Node.Active = i >= beaten;
    }

    void OnClickStadium() => CommonLayer.LeaveFrom(this, () =>
    {
        StackContext2.Instance.PushParam(LAYER_TYPE.CLAN_CVC_ROSTER_LAYER, teamId);
        KivNetAPI.GetCvCOtherTeamRoster(this, UILobby.Instance.MoveOtherRoster, teamId);
    });
}
