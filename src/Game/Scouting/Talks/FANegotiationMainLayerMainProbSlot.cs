namespace Game;

/// <summary>The dial: gold for a great success, green for a success.</summary>
public sealed class FANegotiationMainLayerMainProbSlot : Component
{
    const float Turning = .5f, Edge = .01f;

    [Node] Sprite _spriteGreatSuccess = null!, _spriteGreatSuccessEffect = null!, _spriteGreatSuccessShadow = null!, _spriteSuccess = null!;
    [Node] KivExtNumberLabel _extNumberLabelProb = null!;
    int great = -1, all = -1;

    public void SetInfo(int greatSuccess, int success)
    {
        int sum = greatSuccess + success;
        if ((great, all) == (greatSuccess, sum)) return;
        if (great >= 0 && greatSuccess > great) Node.Get<ClipPlayer>()!.Play("ef_gaugeEffect");
        bool isFirst = all < 0;
        (great, all) = (greatSuccess, sum);
        if (isFirst) _extNumberLabelProb.value = sum; else _extNumberLabelProb.SetNewNumber(sum);
        Turn(_spriteSuccess, sum / 100f);
        Turn(_spriteGreatSuccess, greatSuccess / 100f);
        Turn(_spriteGreatSuccessEffect, greatSuccess / 100f);
        Turn(_spriteGreatSuccessShadow, greatSuccess == 0 ? 0 : greatSuccess / 100f + Edge);
    }

    static void Turn(Sprite sprite, float share) => Tween.Begin<FillTween>(sprite.Node, Turning).To = share;
}
