namespace Game;

/// <summary>How a run has ended. It plays once; later visits find it as it stands.</summary>
public abstract class ArenaResultEffect : Component
{
    Action? end;

    public void Play(ArenaMainLayerData data, bool isPlayed, Action end)
    {
        Node.Active = true;
        Show(data, isPlayed);
        this.end = isPlayed ? null : end;
        Node.Get<ClipPlayer>()!.Play(isPlayed ? Clip + "0" : Clip);
        if (isPlayed) end();
    }

    protected abstract string Clip { get; }
    protected virtual void Show(ArenaMainLayerData data, bool isPlayed) { }

    protected void End()
    {
        var call = end;
        end = null;
        call?.Invoke();
    }
}

/// <summary>Some rounds were won.</summary>
public sealed class ArenaMainLayerWinEffect : ArenaResultEffect
{
    [Node] KivExtNumberLabel _extNumberWinCount = null!;
    [Node] Label m_lbWins = null!;
    [Node] Sprite _sprGauge = null!;

    protected override string Clip => "Arena_Nwin";

    protected override void Show(ArenaMainLayerData data, bool isPlayed)
    {
        int wins = ArenaUtils.GetCurrentRoundNumber(data) - 1;
        _extNumberWinCount.SetFloatUpdateCallback(value => _sprGauge.Fill = value / data.listRoundRewards.Count);
        _extNumberWinCount.SetNumber(isPlayed ? wins : 0);
        _extNumberWinCount.SetNewNumber(wins);
        m_lbWins.Fill(wins);
    }

    [FromClip] void GoToNextArenaAnimPeriod() => End();
    void OnWinSound() => SoundPlayer.Instance.Play(SoundPlayer.SOUND_WIN);
}

/// <summary>Every round was won.</summary>
public sealed class ArenaMainLayerPerfectEffect : ArenaResultEffect
{
    [Node] KivLogoChanger _logoChanger = null!;
    [Node] Label _lbTeamName = null!, _lbOverall = null!;

    protected override string Clip => "Arena_12win";

    protected override void Show(ArenaMainLayerData data, bool isPlayed)
    {
        if (data.myTeamNameCard is not { } own) return;
        _logoChanger.SetInfo(own.badgeCode);
        (_lbTeamName.Text, _lbOverall.Text) = (own.teamName, KivUtils.ConvertComma(own.overall));
    }

    [FromClip] void OnPerfectAnimEnd() => End();
    void OnPerfectSound() => SoundPlayer.Instance.Play(SoundPlayer.SOUND_VICTORY);
}

/// <summary>No round was won, or none was played.</summary>
public sealed class ArenaMainLayerLoseEffect : ArenaResultEffect
{
    [Node] Label m_lbNoWin = null!;

    protected override string Clip => "ef_lose";

    protected override void Show(ArenaMainLayerData data, bool isPlayed) => m_lbNoWin.Id = data.listArenaGames.Count > 0 ? "Contest_ArenaNoWin" : "Contest_ArenaNoGame";

    [FromClip] void OnLoseAnimEnd() => End();
    void OnLoseSound() => SoundPlayer.Instance.Play(SoundPlayer.SOUND_LOSS);
}
