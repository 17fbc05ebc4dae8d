namespace Game;

/// <summary>A record lights up: from now on it counts, or counts for more.</summary>
public sealed class TraitActivePopup : UIPopup
{
    public delegate void Callback();

    [Node] TextureWidget _texTrait = null!;
    [Node] Label words = null!;
    Callback? _callback;

    public static void create(int lv, string imgPath, Callback? callback, bool isAccumulate, bool isUpgrade = false) =>
        Open<TraitActivePopup>("TraitActivePopup", isAccumulate).SetInfo(lv, imgPath, callback, isUpgrade);

    public void SetInfo(int lv, string imgPath, Callback? callback, bool isUpgrade = false)
    {
        _callback = callback;
        if (isUpgrade) words.Id = "Record_IsBetter";
        KivUtils.SetTexture(imgPath, _texTrait);
        Node.Get<ClipPlayer>()!.Play(lv switch { <= 2 => "ef_recordActive_01", 3 => "ef_recordActive_02", 4 => "ef_recordActive_03", _ => "ef_recordActive_04" });
    }

    [FromClip]
    void OnFinishedEff()
    {
        Hide();
        _callback?.Invoke();
    }

    public override void onBackBtnClick() { }

    public void ShowSample(JsonNode data) => SetInfo(JsonUtils.GetInt(data, "lv"), JsonUtils.GetString(data, "imgPath"), null);
}
