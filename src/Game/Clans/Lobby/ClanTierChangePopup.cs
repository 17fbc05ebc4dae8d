namespace Game;

/// <summary>Shows that the clan has risen or fallen, and closes by itself.</summary>
public sealed class ClanTierChangePopup : UIPopup
{
    public float DestroyDelayTime = 5;

    [Node] KivSwitch switchTierStatus = null!, switchRankStatus = null!;
    [Node] KivSpriteChanger prevClanTier = null!, currentClanTier = null!;
    [Node] KivLabelParser labelRank = null!, labelPoint = null!;
    [Node] Label labelChangeRank = null!;
    [Node] Node rays = null!, labelHalved = null!;
    Action? callback;

    public static void create(CVCRecord record, CVCRecord seen, bool isNewSeason, Action onClose) => Open<ClanTierChangePopup>("ClanTierChangePopup", isAccumulate: true).SetInfo(record, seen.rank, isNewSeason, onClose);

    public void SetInfo(CVCRecord record, int rankBefore, bool isNewSeason, Action? onClose)
    {
        callback = onClose;
        switchTierStatus.SetCase(record.tier < record.prevTier ? "tierDown" : record.tier > record.prevTier ? "tierUp" : "tierRetain");
        rays.Active = record.tier > record.prevTier;
        labelHalved.Active = isNewSeason && record.tier < record.prevTier;
        if (rays.Active) SoundPlayer.Instance.Play(SoundPlayer.SOUND_BADGE);
        switchRankStatus.SetCase(record.rank < rankBefore ? "rankUp" : record.rank > rankBefore ? "rankDown" : "rankRetain");
        prevClanTier.SetSprite(ClanTier.GetClanTierType(record.prevTier).ToString());
        currentClanTier.SetSprite(ClanTier.GetClanTierType(record.tier).ToString());
        labelRank.SetString(KivUtils.ConvertComma(record.rank));
        labelPoint.SetString(KivUtils.ConvertComma(record.point));
        labelChangeRank.Node.Active = record.rank != rankBefore;
        KivUtils.StartLabelNumberAnimation(labelChangeRank, 0, Math.Abs(record.rank - rankBefore), .2f);
        CloseLater().Forget(this);
    }

    /// <summary>For the sample.</summary>
    public void SetInfo(JsonNode data) => SetInfo(new(data), JsonUtils.GetInt(data, "prevRank"), JsonUtils.GetBool(data, "newSeason"), null);

    async Task CloseLater()
    {
        await Seconds(DestroyDelayTime);
        SoundPlayer.Instance.Play(SoundPlayer.SOUND_CLOSE);
        onCloseClick();
    }

    public override void onCloseClick()
    {
        Hide();
        callback?.Invoke();
        callback = null;
    }

    public override void onBackBtnClick() => onCloseClick();
}
