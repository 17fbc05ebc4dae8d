namespace Game;

/// <summary>How an attempt has ended. A touch goes on, once that can be read.</summary>
public sealed class FANegotiationResultPopup : UIPopup
{
    const float Appears = .5f;

    [Node] KivSwitch _switchResultType = null!;
    [Node("results")] ClipPlayer clips = null!;
    [Node] List<Label> _lbNext = [];
    Action callback = () => { };
    bool isOver;

    /// <summary>After the last round there is none to go on to.</summary>
    public static void create(string resultType, bool isSigned, Action callback)
    {
        var popup = Open<FANegotiationResultPopup>("FANegotiationResultPopup", false);
        popup.callback = callback;
        popup._switchResultType.SetCase(resultType);
        if (isSigned) foreach (var label in popup._lbNext) label.Id = "Talks_SignedText";
        popup.clips.Play("ef_FA_scout");
        SoundPlayer.Instance.Play(resultType switch { "GREAT_SUCCESS" => SoundPlayer.SOUND_REPORT_RARE, "SUCCESS" => SoundPlayer.SOUND_REPORT_SPECIAL, _ => SoundPlayer.SOUND_REPORT_NORMAL });
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (Stage.Current.Touch.WentDown) Go();
    }

    // Closed in whatever way, the talks go on.
    protected override void OnDestroy()
    {
        base.OnDestroy();
        if (!isOver) OffManager.Instance.AddFun(_ => callback());
        isOver = true;
    }

    void Go()
    {
        if (isOver || clips.Time < Appears) return;
        isOver = true;
        Hide();
        callback();
    }

    public override void onBackBtnClick() => Go();
}
