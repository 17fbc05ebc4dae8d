namespace Game;

/// <summary>The day of the games, and how long one can still pick.</summary>
public sealed class DailyPickHeader : Component
{
    const int Weekdays = 7;

    [Node] Label lbDay = null!;
    [Node] KivRemainTimer remainTimer = null!;
    [Node] Node remainTimerRow = null!;

    /// <summary>Without an end, or after it, only the day is shown.</summary>
    public void SetInfo(DailyPickLobbyDateInfo date, ulong endTime = 0, Action? callback = null)
    {
        lbDay.Fill(date.year, date.month, date.day, Texts.Of($"DailyPick_common_00{(date.dayOfWeek is >= 1 and <= Weekdays ? date.dayOfWeek : 1)}"));
        remainTimerRow.Active = !KivUtils.IsEndRemainTime(endTime);
        if (remainTimerRow.Active) remainTimer.SetInfo(endTime, () =>
        {
            remainTimerRow.Active = false;
            callback?.Invoke();
        });
    }
}
