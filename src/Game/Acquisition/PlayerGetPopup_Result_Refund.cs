namespace Game;

/// <summary>A card that the club has in full already: it becomes AP or an item, and the popup ends with its clip.</summary>
public sealed class PlayerGetPopup_Result_Refund : PlayerGetPopup_Result_Single
{
    public delegate void FinishedCall();

    const float Strike = 2.5f;                  // seconds into the clip of an item

    [Node] KivSwitch m_switchRefundType = null!;
    [Node] TextureWidget m_texItem = null!;
    [Node] Label m_lbAp = null!, m_lbItemCount = null!;
    bool m_isShowMonsterRefund, isFinished;

    public event FinishedCall? OnFinished;

    public static void create(OkHandler okHandler, Player player, int ap, FinishedCall finishedCall, bool isShowMonsterRefund, string imgPath, int itemCnt, bool isAccumulate)
    {
        var popup = Open<PlayerGetPopup_Result_Refund>("playerGetPopup_result_refund", okHandler, null, isAccumulate);
        popup.OnFinished += finishedCall;
        popup.SetInfo(player, ap, isShowMonsterRefund, imgPath, itemCnt);
    }

    public void SetInfo(Player player, int ap, bool isShowMonsterRefund, string imgPath, int itemCnt)
    {
        m_isShowMonsterRefund = isShowMonsterRefund;
        LegacyLog.Log($"[REFUND] : imgPath : {imgPath} / player Name : {player.name}");
        if (isShowMonsterRefund)
        {
            SoundPlayer.Instance.Play(SoundPlayer.SOUND_REFUND, Strike);
            VibrationPlayer.Instance.PlayVibration(Strike);
            RewardPicture.Show(m_texItem.Node, imgPath);
            ShowCount(m_lbItemCount, itemCnt);
        }
        else m_lbAp.Text = KivUtils.ConvertComma(ap);
        m_switchRefundType.SetCase(isShowMonsterRefund ? "monster" : "default");
        ShowCard(player);
    }

    public void ShowSample(JsonNode data) => SetInfo(new Player(data), JsonUtils.GetInt(data, "ap"), JsonUtils.GetBool(data, "isItem"), JsonUtils.GetString(data, "item"), JsonUtils.GetInt(data, "itemCnt"));

    /// <summary>One item needs no number.</summary>
    internal static void ShowCount(Label label, int count)
    {
        label.Node.Active = count > 1;
        label.Fill(count);
    }

    protected override void ShowAnim() => Node.Get<ClipPlayer>()!.Play(m_isShowMonsterRefund ? "item" : "ap");

    [FromClip] public void OnAnimationFinishedDefault()
    {
        if (!m_isShowMonsterRefund) Finish();
    }

    [FromClip] public void OnAnimationFinishedMonster()
    {
        if (m_isShowMonsterRefund) Finish();
    }

    void Finish()
    {
        if (isFinished) return;
        isFinished = true;
        OnFinished?.Invoke();
    }

    public override void onBackBtnClick() { }
}
