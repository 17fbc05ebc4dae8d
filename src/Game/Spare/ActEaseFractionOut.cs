namespace Game;

/// <summary>Rolls a number through a cycle, fast at first and slower towards the end, until it lands on the chosen one.</summary>
public sealed class ActEaseFractionOut : Component
{
    public enum ActChangeStringMode { ACT_CHANGE_STRING_MODE_ROUND, ACT_CHANGE_STRING_MODE_FLOOR }

    public delegate void Callback(string number);
    public delegate void FinishCallback();

    Callback? mCallback;
    FinishCallback? mFinishCallback;
    // the slowdown follows multiplier / x + add, while x goes from start to rate
    public float m_fRate = 10, m_start = 1, m_multiplier = 1, m_add;
    public float variation;                     // each start adds a random whole number up to it to the rate
    float m_maxValue, m_minValue;
    public float m_duration_String = 3;         // seconds
    public int m_start_String, m_end_String = 4, m_times_String = 3;               // the cycle, and how often it is passed
    int m_number_String;
    public ActChangeStringMode m_mode_String;
    float m_time, m_timeGap;
    bool bRefresh;

    int Cycle => m_end_String - m_start_String + 1;

    protected override void OnUpdate()
    {
        if (bRefresh) refresh(m_time);
    }

    /// <summary>Reports a number in each frame, and at last that the roll is over.</summary>
    public void startAction(int final, Callback callback, FinishCallback finishCallback)
    {
        (m_number_String, mCallback, mFinishCallback, m_time, bRefresh) = (final, callback, finishCallback, 0, true);
        if (variation > 0) m_fRate = Math.Max(0, m_fRate + (int)(Stage.Current.Random.NextSingle() * variation));
        m_maxValue = ValueAt(m_fRate);
        m_minValue = ValueAt(m_start);
        m_timeGap = Stage.Current.Delta / m_duration_String;
    }

    public void refresh(float progress)
    {
        if (progress >= 1)
        {
            bRefresh = false;
            mFinishCallback?.Invoke();
            return;
        }
        float way = (m_fRate - m_start) * progress, value = way == 0 ? m_minValue : ValueAt(m_start + way);
        float eased = m_maxValue == m_minValue ? progress : (value - m_minValue) / (m_maxValue - m_minValue);
        LegacyLog.Log($"ActEaseFractionOut : {way}, {value}, {eased}, {progress}");
        refresh_String(eased);
    }

    public void refresh_String(float time)
    {
        float steps = (m_number_String + Cycle * m_times_String - m_start_String) * time;
        int step = (int)(m_mode_String == ActChangeStringMode.ACT_CHANGE_STRING_MODE_FLOOR ? MathF.Floor(steps) : MathF.Round(steps));
        int number = m_start_String + step % Cycle;
        LegacyLog.Log($"ActChangeString : setString() called, time = {time}, {number}");
        mCallback?.Invoke(number.ToString());
        m_time += m_timeGap;
    }

    float ValueAt(float x) => x == 0 ? 0 : m_multiplier / x + m_add;
}
