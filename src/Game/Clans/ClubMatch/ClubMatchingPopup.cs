namespace Game;

/// <summary>Looks for an opponent: ballparks fly by until the server has found one.</summary>
public sealed class ClubMatchingPopup : UIPopup
{
    /// <summary>How often to ask.</summary>
    public sealed class PopupData(JsonNode? data)
    {
        public readonly int checkDelay = JsonUtils.GetInt(data, "checkDelay");
    }

    static readonly string[] parks = ["01", "02", "03", "04", "05", "06"];

    [Node] KivTextureChanger textureChangerStadium = null!;
    [Node] TextureWidget textureOtherStadium = null!;
    [Node] Label labelClanName = null!, labelClanPoint = null!;
    [Node] KivLabelParser labelClanRank = null!;
    float changeDelayTime = .5f, untilChange = .5f;
    int changeIndex = 1;
    bool IsMatched;

    public static void Create(PopupData data, bool isAccumulate) => Open<ClubMatchingPopup>("ClubMatchingPopup", isAccumulate).SetInfo(data);

    public void SetInfo(PopupData data)
    {
        SoundPlayer.Instance.Play(SoundPlayer.SOUND_MATCHING);
        Ask(data.checkDelay).Forget(this);
    }

    /// <summary>For the sample.</summary>
    public void SetInfo(JsonNode data) => ShowOpponent(data);

    async Task Ask(float delay)
    {
        await Seconds(delay);
        KivNetAPI.GetClanWarPlay(this, ProcessClanWarPlay, (code, _) => code != "" && Leave(), _ => Leave());
    }

    void ProcessClanWarPlay(JsonNode data)
    {
        if (JsonUtils.GetString(data, "type") != "PLAY")
        {
            Ask(1 + JsonUtils.GetInt(data, "checkDelay")).Forget(this);
            return;
        }
        GameData.Instance.CurrentClubMatchData = data;
        ShowOpponent(data);
        Node.Get<ClipPlayer>()!.Play("search");
    }

    void ShowOpponent(JsonNode data)
    {
        IsMatched = true;
        var clan = new ClubMatchPlayInfo(data).otherClan;
        KivUtils.SetTexture(clan.stadiumImgPath, textureOtherStadium);
        labelClanName.Text = clan.clanName;
        labelClanRank.SetString($"{clan.rank}");
        labelClanPoint.Fill(clan.point);
    }

    // Without an opponent the search begins anew, with one it goes on to the end.
    [FromClip] void LoopAnimationFinished()
    {
        if (!IsMatched) Node.Get<ClipPlayer>()!.Play("search");
    }

    [FromClip] protected override void PopupAnimationFinished()
    {
        if (IsMatched) UILobby.Instance.ChangeClubMatchView(GameData.Instance.CurrentClubMatchData);
    }

    // Nobody else can close it.
    bool Leave()
    {
        if (this != null) Hide();
        UILobby.Instance.RefreshClanLobby();
        return true;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if ((untilChange -= Stage.Current.Delta) > 0 || textureOtherStadium.FinalAlpha == 1) return;
        changeDelayTime = Math.Max(changeDelayTime - 4 * Stage.Current.Delta, .1f);
        untilChange = changeDelayTime;
        textureChangerStadium.SetTexture(parks[changeIndex - 1]);
        changeIndex = changeIndex % parks.Length + 1;
    }

    // The search can't be left.
    public override void onCancelClick() { }
    public override void onBackBtnClick() { }
}
