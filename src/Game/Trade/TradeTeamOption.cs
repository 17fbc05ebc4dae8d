namespace Game;

/// <summary>The clubs that a trade's new card may come from.</summary>
public sealed class TradeTeamOption
{
    const string SlotKey = "TeamSaveSlot_", SavedKey = "TeamOptionUserDefault_", OldKey = "TeamOptionUserDefault";

    public readonly List<string> selectTeamOptions;
    readonly int selectMinCount;

    /// <summary>Too few clubs mean all of them.</summary>
    public TradeTeamOption(List<string> selected, int min) =>
        (selectTeamOptions, selectMinCount) = (selected.Count < min ? [.. GameConstant.filterTeamCodes] : selected, min);

    public static List<string> ConvertSelectTeamCodesToList(string codes) => [.. codes.Split([',', ' '], StringSplitOptions.RemoveEmptyEntries)];

    public string GetSelectTeamCodes() => string.Join(", ", selectTeamOptions);
    public int GetSelectCount() => selectTeamOptions.Count;
    public int GetSelectMinCount() => selectMinCount;
    public bool IsSelect(string code) => selectTeamOptions.Contains(code);

    public void SetSelect(string code, bool isSelect)
    {
        if (!isSelect) selectTeamOptions.Remove(code);
        else if (!IsSelect(code)) selectTeamOptions.Add(code);
    }

    /// <summary>The dearest of the cards sets the price.</summary>
    public int GetPrice(List<TeamPlayer> players, TradeOptionPriceInfo prices) => players.Select(p => prices.GetPrice(GetSelectCount(), p.playerType)).DefaultIfEmpty().Max();

    // ---- choices that stay on this machine, three for each club

    static int TeamId => GameContext.Instance.GetRoster().teamId;

    /// <summary>The choice that was confirmed last.</summary>
    public static int SavedSlot
    {
        get => KivUserDefault.Instance.GetIntForKey(SlotKey + TeamId);
        set => KivUserDefault.Instance.SetIntForKey(SlotKey + TeamId, value);
    }

    public static TradeTeamOption Load(int slot, int min) => new(SavedCodes(slot), min);
    public static List<string> SavedCodes(int slot) => ConvertSelectTeamCodesToList(KivUserDefault.Instance.GetStringForKey($"{SavedKey}{TeamId}_{slot}"));
    public void SaveSelectTeamCodes(int slot) => KivUserDefault.Instance.SetStringForKey($"{SavedKey}{TeamId}_{slot}", GetSelectTeamCodes());

    /// <summary>Earlier versions kept a single choice.</summary>
    public static void TakeOverOldChoice()
    {
        var (store, old) = (KivUserDefault.Instance, OldKey + TeamId);
        if (!store.HasKey(old)) return;
        store.SetStringForKey($"{SavedKey}{TeamId}_0", store.GetStringForKey(old));
        store.Clear(old);
    }
}
