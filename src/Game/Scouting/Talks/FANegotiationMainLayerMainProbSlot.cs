namespace Game;

/// <summary>The dial: gold for a great success, green for a success.</summary>
public sealed class FANegotiationMainLayerMainProbSlot : Component
{
    const float Turning = .5f, Edge = .01f;

    [Node] Sprite _spriteGreatSuccess = null!, _spriteGreatSuccessEffect = null!, _spriteGreatSuccessShadow = null!, _spriteSuccess = null!;
    [Node] KivExtNumberLabel _extNumberLabelProb = null!, _extNumberLabelGreatSuccessProb = null!;
    int great, all;

    public void SetInfo(int greatSuccess, int success)
    {
        int sum = greatSuccess + success;
        if ((great, all) == (greatSuccess, sum)) return;
        if (greatSuccess > great) Node.Get<ClipPlayer>()!.Play("ef_gaugeEffect");
        (great, all) = (greatSuccess, sum);
        _extNumberLabelProb.SetNewNumber(sum);
        _extNumberLabelGreatSuccessProb.SetNewNumber(greatSuccess);
        Turn(_spriteSuccess, sum / 100f);
        Turn(_spriteGreatSuccess, greatSuccess / 100f);
        Turn(_spriteGreatSuccessEffect, greatSuccess / 100f);
        Turn(_spriteGreatSuccessShadow, greatSuccess == 0 ? 0 : greatSuccess / 100f + Edge);
    }

    static void Turn(Sprite sprite, float share) => Tween.Begin<FillTween>(sprite.Node, Turning).To = share;
}
