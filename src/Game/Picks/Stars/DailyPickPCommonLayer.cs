namespace Game;

/// <summary>The base of the screens of a player pick in the making: who leaves is asked first, and comes to the first page.</summary>
public abstract class DailyPickPCommonLayer : CommonLayer
{
    [Node] protected DailyPickHeader dailyPickHeader = null!;
    protected DailyPickPPlayerSelectInfo info = null!;

    /// <summary>Whether leaving would lose anything.</summary>
    protected virtual bool HasPicks => info.slots.Any(s => s is not null);

    /// <summary>Whoever opens it without data fills it afterwards.</summary>
    public override void SetInfo(JsonNode? data)
    {
        base.SetInfo(data!);
        if (data is not null) SetInfo(new DailyPickPPlayerSelectInfo(data));
    }

    public virtual void SetInfo(DailyPickPPlayerSelectInfo info)
    {
        this.info = info;
        dailyPickHeader.SetInfo(info.date, info.betFinishTime);
        GameContext.Instance.cancelAllJobs();
        if (!info.IsChoosing) return;
        GameContext.Instance.pushJob(UpdateJob, false);
        // It may have begun behind the last question.
        AskAfter(info.betFinishTime == 0 ? 0 : Math.Max(info.betFinishTime, (ulong)GameData.Instance.ServerTime), AskWhetherOpen);
    }

    // Whoever is still choosing when the game begins hears it now, not after his last player.
    void AskWhetherOpen() => KivNetAPI.GetLiveRpPlayerList(this, info.gameNo, info.teamCode, data =>
    {
        if (new DailyPickPPlayerSelectInfo(data).betFinishTime == info.betFinishTime) AskAfter(info.betFinishTime, AskWhetherOpen);
        else OnRefused("BETTING_TIMEOUT", null);                // another evening
    }, OnRefused);

    // Before the first pick the player comes back to the clubs.
    protected override void GoBack()
    {
        if (HasPicks) GameContext.Instance.pushJob(BackJob, true); else base.GoBack();
    }

    static bool BackJob()
    {
        PickErrors.GoToDailyPickMain();
        return true;
    }

    // Whatever leads away waits behind the question.
    bool UpdateJob()
    {
        if (!info.IsChoosing || !HasPicks) return true;
        KivUtils.CreateCommonYesNoPopup(LOCALIZINGID.DailyPickPRecordChoiceLayer_popup_001, GameContext.Instance.runJob, () =>
        {
            GameContext.Instance.cancelAllJobs();
            GameContext.Instance.pushJob(UpdateJob, false);
        }, isAccumulate: false, deed: "Pick_Leave");
        return false;
    }

    protected bool OnRefused(string code, JsonNode? values) => PickErrors.Handle(code, UILobby.Instance.GetDailyPickPMain);
}

/// <summary>A real player's face, name and club.</summary>
public sealed class DailyPickSpCard : Component
{
    [Node] PersonPhoto texPlayerPhoto = null!;
    [Node] Label lbPlayerName = null!;
    [Node] KivLogoChanger logoChangerTeamLogo = null!;
    [Node(Optional = true)] KivLogoChanger? logoChangerTeamLogoShadow;

    public void SetInfo(DailyPickPlayer player)
    {
        texPlayerPhoto.SetInfo(player.imgPath);
        lbPlayerName.Text = player.name;
        logoChangerTeamLogo.SetInfo(player.teamCode);
        if (logoChangerTeamLogoShadow != null) logoChangerTeamLogoShadow.SetInfo(player.teamCode);
    }
}
