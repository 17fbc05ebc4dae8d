namespace Game;

/// <summary>The user's own club: each of its starters may attack once.</summary>
public sealed class ClanMatchAttackMyClan : ClanMatchAttackSide
{
    [Node] List<ClanMatchAttackMySlot> m_listSlot = [];
    [Node] Label m_lbHint = null!, lbAttacksLeft = null!;

    public int SelectedSp { get; private set; }

    public void SetInfo(CvCMatchAttackInfo info)
    {
        ShowTeam(info.matchTeam);
        foreach (var (slot, sp) in m_listSlot.Zip(info.mySpInfos)) slot.SetInfo(sp, this);
        Choose(info.mySpInfos.Find(s => s.IsOpen)?.sp ?? 0);
        m_lbHint.Id = SelectedSp == 0 ? "Clan_NoAttacks" : info.otherSpInfos.Exists(s => s.IsOpen) ? "Clan_Choose" : "Clan_AllBeaten";
        lbAttacksLeft.Node.Active = SelectedSp != 0;
        lbAttacksLeft.Fill(info.matchTeam.remainAtkCnt);
    }

    public void Choose(int sp)
    {
        SelectedSp = sp;
        foreach (var slot in m_listSlot) slot.SetMarking(sp != 0 && slot.Sp == sp);
    }

    void OnClickStadium() => CommonLayer.LeaveFrom(this, () => KivNetAPI.GetCvCRoster(this, UILobby.Instance.MoveOtherRoster, UILobby.Instance.ProcessClanError));
}
