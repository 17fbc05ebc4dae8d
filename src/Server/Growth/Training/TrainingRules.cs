namespace Server;

/// <summary>How long training takes, what it costs and what it may bring.</summary>
sealed class TrainingRules
{
    public string[] Slots = [];
    public int ExtendCash, NormalTime, NormalAp, SpecialTime, SpecialAp, MonsterTime, MonsterAp, AceTime, AceAp, ClassicTime, ClassicAp;
    public int FinishTimeUnit, FinishAp, ResetAp, SpecialResetAp, MaxInstructStat, RetryCash, MaxRetryCnt;
    /// <summary>How often so many points come.</summary>
    public Dictionary<int, double> Points = [];

    public static TrainingRules Of(Club club) => club.Tables.Read<TrainingRules>("training");

    public (int Seconds, int Ap) For(Card card) => card.Kind switch
    {
        CardKind.Normal => (NormalTime, NormalAp),
        CardKind.Monster or CardKind.Fa or CardKind.Ultimate or CardKind.UltimateFa => (MonsterTime, MonsterAp),
        CardKind.Ace or CardKind.Franchise => (AceTime, AceAp),
        CardKind.Classic => (ClassicTime, ClassicAp),
        _ => (SpecialTime, SpecialAp),
    };

    /// <summary>A price for each unit of whole minutes left, begun ones included.</summary>
    public int FinishPrice(TrainingSlot slot, long now)
    {
        long minutes = Math.Max(0, slot.End - now) / 60_000;
        return (int)((minutes + FinishTimeUnit - 1) / FinishTimeUnit) * FinishAp;
    }
}
