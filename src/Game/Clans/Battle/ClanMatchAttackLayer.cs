namespace Game;

/// <summary>An attack: the pitcher to beat now, and the own one who is to do it.</summary>
public sealed class ClanMatchAttackLayer : CommonLayer
{
    [Node] ClanMatchAttackOtherClan m_clanMatchAttackOtherClan = null!;
    [Node] ClanMatchAttackMyClan m_clanMatchAttackMyClan = null!;
    [Node] ClipPlayer m_animStartBtn = null!;
    CvCMatchAttackInfo m_info = new(null);

    public override void SetInfo(JsonNode data)
    {
        m_info = new(data);
        m_clanMatchAttackOtherClan.SetInfo(m_info);
        m_clanMatchAttackMyClan.SetInfo(m_info);
        if (GetPreTabType(true) is var chosen && m_info.mySpInfos.Exists(s => s.sp == chosen && s.IsOpen)) m_clanMatchAttackMyClan.Choose(chosen);
        SetTabTypeForParam(() => m_clanMatchAttackMyClan.SelectedSp);
        SetUpdateJob();
        AskAfter(m_info.endDate, OnRefused);
        m_animStartBtn.Node.Active = m_info.otherSpInfos.Exists(s => s.IsOpen) && m_info.mySpInfos.Exists(s => s.IsOpen);
        if (m_info.otherSpInfos.Concat(m_info.mySpInfos).All(s => s.IsOpen))
        {
            SoundPlayer.Instance.Play(SoundPlayer.SOUND_CLAN_BATTLE, .5f);
            Node.Get<ClipPlayer>()!.Play("open");
        }
        else m_animStartBtn.Play("open");
    }

    [FromClip] void OnFinishClanMatchAnim() => m_animStartBtn.Play("open");

    // An attack that has begun goes on. Else the next pitcher may be another one, or the battle may be over.
    internal override void OnRefused() => WhenFree(() => KivNetAPI.GetCvC(this, state =>
    {
        var battle = new CvCMatchMainInfo(state);
        if (JsonUtils.GetString(state, "type") == "PLAYING") UILobby.Instance.processCvC(state);
        else if (battle.header.isplayAvailableTime && battle.otherMatchTeams.Exists(t => t.teamId == m_info.otherMatchTeam.teamId)) base.OnRefused();
        else UILobby.Instance.gotoBack();
    }, UILobby.Instance.ProcessClanError));

    // Nobody chooses items against a pitcher whom others of the clan have beaten meanwhile.
    void OnClickMatchStart()
    {
        KivNetAPI.GetCvCMatch(this, m_info.otherMatchTeam.teamId, data =>
        {
            var (otherSp, mySp) = (m_clanMatchAttackOtherClan.SelectedSp, m_clanMatchAttackMyClan.SelectedSp);
            var now = new CvCMatchAttackInfo(data);
            if (now.otherSpInfos.Find(s => s.IsOpen)?.sp == otherSp) ClanMatchUpItemPopup.create(now, otherSp, mySp);
            else Refuse("INVALID_CVC_STATUS", null);
        }, Refuse);
    }

    bool Refuse(string code, JsonNode? values)
    {
        OnRefused();
        return UILobby.Instance.ProcessClanError(code, values);
    }
}
