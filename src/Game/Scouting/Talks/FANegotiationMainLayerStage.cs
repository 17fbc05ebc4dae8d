namespace Game;

/// <summary>The five rounds and how far the talks have come.</summary>
public sealed class FANegotiationMainLayerStage : Component
{
    public const int MAX_STAGE_COUNT = 5;

    [Node] Label _lbStage = null!;
    [Node] KivLabelChangerParser _labelChangerParserStageInfo = null!;
    [Node] Node _goStageSlot = null!;
    readonly List<FANegotiationMainLayerStageSlot> slots = [];
    int current;

    public bool IsLastStage => current == MAX_STAGE_COUNT - 1;

    public void SetInfo(int stage)
    {
        while (slots.Count < MAX_STAGE_COUNT)
        {
            slots.Add(Rows.Add<FANegotiationMainLayerStageSlot>(_goStageSlot));
        }
        current = stage;
        for (int i = 0; i < slots.Count; i++) slots[i].SetInfo(i < current ? i + 1 : 0);
        ShowLabels();
    }

    void ShowLabels()
    {
        if (current >= MAX_STAGE_COUNT) return;
        _lbStage.Fill(current + 1);
        _labelChangerParserStageInfo.SetLabel(current);
    }

    /// <summary>New markers light up one after the other; after a refusal all of them fall.</summary>
    public async Task Move(int stage, bool isDecline)
    {
        SoundPlayer.Instance.Play(SoundPlayer.SOUND_ENERGY);
        int before = current;
        current = stage;
        if (isDecline) foreach (var slot in slots) slot.Play("ef_stageFadeOut", 0);
        else for (int i = before; i < stage; i++) slots[i].Play(i == before ? "ef_stageFadeIn" : "ef_stageFadeIn2", i + 1);
        await Until(() => slots.TrueForAll(s => !s.IsPlaying));
        ShowLabels();
    }
}
