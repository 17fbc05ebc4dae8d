namespace Game;

/// <summary>A club in its clan's order, with the game that it played.</summary>
public sealed class ClubMatchLayerMemberSlot : Component
{
    [Node] KivSpriteChanger spritePlace = null!, spriteChangerGrade = null!;
    [Node] KivLogoChanger logoChangerBadge = null!, logoChangerOther = null!;
    [Node] Label labelOverall = null!, labelTeamName = null!, labelOther = null!, labelMyScore = null!, labelOtherScore = null!;
    [Node] KivSwitch switchResult = null!;
    [Node] Widget slide = null!, panelLose = null!;
    [Node] Node goSelectEffect = null!, tableOther = null!, tableScore = null!;
    ClubMatchLayer? clubMatchLayer;
    ClanPlayTeam clanPlayTeam = new(null);
    int place;
    bool isFirstTime;

    public void SetInfo(ClubMatchLayer? screen, ClanPlayTeam team, int place, bool isFirst)
    {
        (clubMatchLayer, clanPlayTeam, this.place, isFirstTime) = (screen, team, place, isFirst);
        spritePlace.SetSprite($"{place}");
        logoChangerBadge.SetInfo(team.team.badgeCode ?? "");
        spriteChangerGrade.SetSprite(TeamRoster.GetOverallGrade(team.overall));
        labelOverall.Text = KivUtils.ConvertComma(team.overall);
        labelTeamName.Text = team.team.teamName ?? "";
        tableOther.Active = tableScore.Active = team.otherTeam is not null;
        switchResult.SetCase(team.IsBeaten ? "lose" : "inProgressing");
        (slide.Alpha, panelLose.Alpha) = (isFirst ? 0 : 1, 0);              // until its clip
        ButtonTouch.Enable(Node, !team.IsBeaten);
        if (team.otherTeam is not { } other) return;
        labelOther.Fill(other.teamName ?? "");
        logoChangerOther.SetInfo(other.badgeCode);
        bool isOwn = screen != null;
        labelMyScore.Text = $"{(isOwn ? team.homeScore : team.awayScore)}";
        labelOtherScore.Text = $"{(isOwn ? team.awayScore : team.homeScore)}";
    }

    public void PlayAnimation()
    {
        if (clanPlayTeam.IsBeaten) Node.Get<ClipPlayer>()!.Play("lose");
        else if (isFirstTime) Node.Get<ClipPlayer>()!.Play("appear");
    }

    void OnAnimationEventLoseClipFinished() { }

    public void OnOffSelectEffect(bool isOn) => goSelectEffect.Active = isOn;

    void OnClickTeam()
    {
        if (clubMatchLayer != null) clubMatchLayer.OnClickSelectMyTeam(place);
    }
}
