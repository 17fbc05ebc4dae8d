namespace Game;

/// <summary>How an attempt has ended. A touch goes on, also before the clip has ended.</summary>
public sealed class FANegotiationResultPopup : UIPopup
{
    [Node] KivSwitch _switchResultType = null!;
    Action callback = () => { };
    bool wasHeld = true, isOver;

    public static void create(string resultType, Action callback)
    {
        var popup = Open<FANegotiationResultPopup>("FANegotiationResultPopup", false);
        popup.callback = callback;
        popup._switchResultType.SetCase(resultType);
        popup.Node.Find("results")!.Get<ClipPlayer>()!.Play("ef_FA_scout");
        SoundPlayer.Instance.Play(resultType switch { "GREAT_SUCCESS" => SoundPlayer.SOUND_REPORT_RARE, "SUCCESS" => SoundPlayer.SOUND_REPORT_SPECIAL, _ => SoundPlayer.SOUND_REPORT_NORMAL });
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        bool isHeld = Stage.Current.Touch.IsHeld;
        if (isHeld && !wasHeld) Go();
        wasHeld = isHeld;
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
        if (isOver) return;
        isOver = true;
        Hide();
        callback();
    }

    public override void onBackBtnClick() => Go();
}
