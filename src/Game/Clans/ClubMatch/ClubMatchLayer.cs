namespace Game;

/// <summary>A club match before its next game: who of the own clubs plays it?</summary>
public sealed class ClubMatchLayer : CommonLayer
{
    [Node] ClubMatchLayerClubInfo myClubInfo = null!, otherClubInfo = null!;
    [Node] Node goMyTeamSlot = null!, goOtherTeamSlot = null!, gridMyTeams = null!, gridOtherTeams = null!;
    [Node] KivLabelParser labelRoundNo = null!, labelSpNo = null!;
    readonly List<ClubMatchLayerMemberSlot> myTeamMemberSlots = [], otherTeamMemberSlots = [];
    ClubMatchPlayInfo playInfo = new(null);
    int selectTeamIndex;

    public override void SetInfo(JsonNode data)
    {
        playInfo = new(data);
        labelSpNo.SetString($"{playInfo.spNo}");
        labelRoundNo.SetString($"{playInfo.roundNo}");
        myClubInfo.SetInfo(playInfo.myClan);
        otherClubInfo.SetInfo(playInfo.otherClan);
        bool isFirst = playInfo.games.Count == 0;
        Rows.Fill(myTeamMemberSlots, goMyTeamSlot, gridMyTeams, playInfo.myTeams.Index(), (slot, team) => slot.SetInfo(this, team.Item, team.Index + 1, isFirst));
        Rows.Fill(otherTeamMemberSlots, goOtherTeamSlot, gridOtherTeams, playInfo.otherTeams.Index(), (slot, team) => slot.SetInfo(null, team.Item, team.Index + 1, isFirst));
        int next = playInfo.otherTeams.FindIndex(t => !t.IsBeaten);
        foreach (var (i, slot) in otherTeamMemberSlots.Index()) slot.OnOffSelectEffect(i == next);
        // The first one who hasn't played; else whoever is still in.
        int own = playInfo.myTeams.FindIndex(t => !t.IsBeaten && t.otherTeam is null);
        OnClickSelectMyTeam(1 + Math.Max(0, own >= 0 ? own : playInfo.myTeams.FindIndex(t => !t.IsBeaten)));
        Popup.Instance.HideAll();
        if (isFirst && Node.Get<ClipPlayer>() is var opening && opening != null)
        {
            SoundPlayer.Instance.Play(SoundPlayer.SOUND_EF_CLUBMATCH_2);
            opening.Play("open");
        }
        else MemberSlotsAnimationPlay().Forget(this);
    }

    void OnAnimationFinished() => MemberSlotsAnimationPlay().Forget(this);

    // Both sides come in pair by pair.
    async Task MemberSlotsAnimationPlay()
    {
        for (int i = 0; i < Math.Max(myTeamMemberSlots.Count, otherTeamMemberSlots.Count); i++)
        {
            if (i < otherTeamMemberSlots.Count) otherTeamMemberSlots[i].PlayAnimation();
            if (i < myTeamMemberSlots.Count) myTeamMemberSlots[i].PlayAnimation();
            await Seconds(.2f);
        }
        StatusBar.Return();
    }

    public void OnClickSelectMyTeam(int teamIndex)
    {
        selectTeamIndex = teamIndex;
        foreach (var (i, slot) in myTeamMemberSlots.Index()) slot.OnOffSelectEffect(i == teamIndex - 1);
    }

    // A match that is under way.
    internal override void OnRefused() { }

    void OnClickClubMatchStart() => KivNetAPI.PostClanWarTeamSelect(null, selectTeamIndex, UILobby.Instance.ChangeClubMatchView, UILobby.Instance.ProcessClanError);

    public override void OnClickBack()
    {
        SoundPlayer.Instance.Play(SoundPlayer.SOUND_TAP);
        KivNetAPI.GetClanWar(null, UILobby.Instance.ChangeClubMatchView, UILobby.Instance.ProcessClanError);
    }
}
