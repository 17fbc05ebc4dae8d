namespace Game;

/// <summary>Calls back with its key when a moment of the server's clock is reached.</summary>
public sealed class KivSimpleTimer
{
    Action<string>? _callback;
    Routine? _timer;
    ulong _endTime;
    string _key = "";

    public static KivSimpleTimer Create(string key, ulong endTime, Action<string>? callback)
    {
        var timer = new KivSimpleTimer();
        timer.SetInfo(key, endTime, callback);
        return timer;
    }

    /// <summary>Begins to wait; a correction of the clock meanwhile changes nothing.</summary>
    public void SetInfo(string key, ulong endTime, Action<string>? callback)
    {
        StopTimer();
        (_key, _endTime, _callback) = (key, endTime, callback);
        var host = KivUtils.Instance;
        double left = CalcRemainTimeSeconds();
        _timer = host.Begin(async () =>
        {
            await host.Until(() => (left -= Stage.Current.Elapsed) <= 0);           // hurried games don't shorten it, nor does the machine's sleep make it longer
            FinishedTimer();
        });
    }

    public void StopTimer() => _timer?.Stop();
    public void FinishedTimer() => _callback?.Invoke(_key);

    public bool IsTimeOver() => CalcRemainTime() < 1;
    /// <summary>Milliseconds.</summary>
    public long CalcRemainTime() => (long)_endTime - GameData.Instance.ServerTime;
    public double CalcRemainTimeSeconds() => CalcRemainTime() / 1000.0;
}
