namespace Game;

/// <summary>Won, lost or drawn, and the score.</summary>
public sealed class GameFinishResult : Component
{
    [Node] KivSwitch m_switchResult = null!;
    [Node] KivAnimationSpeed m_aniWin = null!, m_aniLose = null!, m_aniDraw = null!, m_aniOthers = null!;
    [Node] GameFinishMvp m_gameFinishMvp = null!;
    [Node] KivSpriteChanger m_spriteChangerAwayScore1 = null!, m_spriteChangerAwayScore2 = null!, m_spriteChangerHomeScore1 = null!, m_spriteChangerHomeScore2 = null!;
    GameResultHeader m_pGameResult = null!;
    LiveResultLayer m_liveResultLayer = null!;
    KivAnimationSpeed m_ani = null!;

    /// <summary>Only a win has a man of the match.</summary>
    public bool HasMvp => m_pGameResult is { winStatus: WinStatus.WIN, momPlayerId: not 0 };

    protected override void OnCreate() => m_ani = Node.Get<KivAnimationSpeed>()!;

    public void SetInfo(GameResultHeader game, LiveResultLayer screen)
    {
        (m_pGameResult, m_liveResultLayer) = (game, screen);
        SetScore(game.awayScore, m_spriteChangerAwayScore1, m_spriteChangerAwayScore2);
        SetScore(game.homeScore, m_spriteChangerHomeScore1, m_spriteChangerHomeScore2);
        if (HasMvp) m_gameFinishMvp.SetInfo(game);
    }

    /// <summary>Tens and ones.</summary>
    public static void SetScore(int score, KivSpriteChanger tens, KivSpriteChanger ones)
    {
        tens.SetSprite($"{score / 10}");
        ones.SetSprite($"{score % 10}");
    }

    public void PlayAnimation()
    {
        Play(m_ani, "gameFinish_result");
        var name = m_pGameResult.Outcome;
        var outcome = name switch { "win" => m_aniWin, "lose" => m_aniLose, "draw" => m_aniDraw, _ => m_aniOthers };
        m_switchResult.SetCase(name);
        outcome.Node.Get<GameFinishAnimationEventFinished>()!.m_callBackTarget = this;
        Play(outcome, "gameFinish_result_" + name);
        m_gameFinishMvp.Node.Active = HasMvp && m_gameFinishMvp.HasPlayer;
        if (m_gameFinishMvp.Node.Active) m_gameFinishMvp.PlayAnimation();
    }

    static void Play(KivAnimationSpeed animation, string name)
    {
        KivUtils.setKivAnimationMaxSpeed(animation);
        animation.Play(name);
    }

    public void showApReward() => m_liveResultLayer.showApReward();
}
