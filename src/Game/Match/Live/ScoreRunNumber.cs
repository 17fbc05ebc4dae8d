namespace Game;

/// <summary>A digit on a plate; its clip changes it while the plate is turned away.</summary>
public sealed class ScoreRunNumber : Component
{
    [Node] KivSpriteChanger m_spriteChangerScore1 = null!, m_spriteChangerScore2 = null!;
    int m_number;

    public void SetInfo(int number) => m_number = number;

    public void Show(int number, bool isAnimated)
    {
        SetInfo(number);
        if (!isAnimated)
        {
            SetScore();
            return;
        }
        var player = Node.Get<ClipPlayer>()!;
        KivUtils.setAnimationSpeed(player);
        player.Play("scoreRunNumber");
    }

    [FromClip] public void SetScore()
    {
        m_spriteChangerScore1.SetSprite($"{m_number}");
        m_spriteChangerScore2.SetSprite($"{m_number}");
    }
}
