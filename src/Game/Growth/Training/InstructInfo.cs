namespace Game;

/// <summary>The club's training: its slots, prices and items.</summary>
public sealed partial class InstructInfo
{
    public const string INSTRUCT_SLOT_STATUS_EMPTY = "EMPTY", INSTRUCT_SLOT_STATUS_DOING = "DOING", INSTRUCT_SLOT_STATUS_EXTENDABLE = "EXTENDABLE",
        INSTRUCT_SLOT_STATUS_INSTRUCTED = "INSTRUCTED";
    public const string INSTRUCT_ITEM_CODE_TRAINING_COMPLETE = "TRAINING_COMPLETE", INSTRUCT_ITEM_CODE_TRAINING_RESET = "TRAINING_RESET",
        INSTRUCT_ITEM_CODE_TRAINING_RESET_S = "TRAINING_RESET_S", INSTRUCT_ITEM_CODE_TRAINING_TRAINING = "PLAYER_TRAINING";

    /// <summary>What training has done to a card.</summary>
    public enum STATE { NONE, NO_TRY, INSTRUCTED, SPECIAL_RESET }

    // in the order of the slots that show them
    public readonly string[] m_arrStat_picther = ["MOVEMENT", "CONTROL", "OSLG", "MT", "STAMINA"];
    public readonly string[] m_arrStat_fielder = ["CONTACT", "POWER", "BATTING_EYE", "SPEED", "DF"];

    public readonly TeamRoster? roster;
    readonly bool wasEvent;
    readonly ulong eventEnd = KivUtils.Tomorrow;
    public bool isEvent => wasEvent && !KivUtils.IsEndRemainTime(eventEnd);
    public readonly int trainingSaleRatio, trainingTicketCnt;
    public readonly int normalTime, normalAp, specialTime, specialAp, aceTime, aceAp, monsterTime, monsterAp;
    public readonly int ultimateTime, ultimateAp, franchiseTime, franchiseAp, classicAp, classicTime;
    public readonly int extendCash, resetAp, specialResetAp, finishAp;
    /// <summary>The minutes that one finishAp pays for.</summary>
    public readonly int finishTimeUnit;
    public readonly int maxInstructStat, resetTicketCnt, finishTicketCnt;
    public readonly List<InstructSlot> slots = [];
    public readonly List<InstructItem> items = [];
    /// <summary>Of the points that a training brings.</summary>
    public readonly List<DrawOdds> odds = [];

    public InstructInfo() { }

    public InstructInfo(JsonNode? data)
    {
        int Int(string key) => JsonUtils.GetInt(data, key);

        roster = JsonUtils.GetNode(data, "roster") is { } node ? new(node) : null;
        slots = JsonUtils.GetList(data, "slots", s => new InstructSlot(s));
        items = JsonUtils.GetList(data, "trainingItems", i => new InstructItem(i));
        odds = DrawOdds.ListOf(data);
        (wasEvent, trainingSaleRatio, trainingTicketCnt) = (JsonUtils.GetBool(data, "event"), Int("trainingSaleRatio"), Int("trainingTicketCnt"));
        (normalTime, normalAp, specialTime, specialAp) = (Int("normalTime"), Int("normalAp"), Int("specialTime"), Int("specialAp"));
        (ultimateTime, ultimateAp) = (monsterTime, monsterAp) = (Int("monsterTime"), Int("monsterAp"));
        (franchiseTime, franchiseAp) = (aceTime, aceAp) = (Int("aceTime"), Int("aceAp"));
        (extendCash, resetAp, specialResetAp) = (Int("extendCash"), Int("resetAp"), Int("specialResetAp"));
        (finishTimeUnit, finishAp, maxInstructStat) = (Int("finishTimeUnit"), Int("finishAp"), Int("maxInstructStat"));
        (resetTicketCnt, finishTicketCnt, classicAp, classicTime) = (Int("resetTicketCnt"), Int("finishTicketCnt"), Int("classicAp"), Int("classicTime"));
    }

    /// <summary>Whether a player is free for another training; who has had one needs a reset first.</summary>
    public bool CanTrain(TeamPlayer player) => player.instructState != STATE.INSTRUCTED && player.totalInstructStat < maxInstructStat;

    /// <summary>Of the points that a training brings this player: no more than he has room for.</summary>
    public List<DrawOdds> OddsFor(TeamPlayer player) =>
        [.. odds.GroupBy(o => Math.Min(o.no, maxInstructStat - player.totalInstructStat)).Select(g => new DrawOdds(g.Key, g.Sum(o => o.prob)))];

    /// <summary>What training the card costs, by its kind.</summary>
    public (int Seconds, int Ap) CostOf(Player player) => player.playerType switch
    {
        PlayerType.NORMAL => (normalTime, normalAp),
        PlayerType.MONSTER or PlayerType.FA => (monsterTime, monsterAp),
        PlayerType.ACE => (aceTime, aceAp),
        PlayerType.FRANCHISE => (franchiseTime, franchiseAp),
        PlayerType.CLASSIC => (classicTime, classicAp),
        PlayerType.ULTIMATE or PlayerType.ULTIMATE_FA => (ultimateTime, ultimateAp),
        _ => (specialTime, specialAp),
    };

    /// <summary>The AP to finish the slot at this time: one price for each unit of whole minutes left, begun ones included.</summary>
    public int getFinishPrice(InstructSlot slot, ulong now)
    {
        long left = (long)(slot.endDate - now);
        if (left < 1) return 0;
        int minutes = (int)(left / 60000);
        int units = finishTimeUnit == 0 ? Math.Min(1, minutes) : (minutes + finishTimeUnit - 1) / finishTimeUnit;
        return units * finishAp;
    }

    public int getStatNo(string stat) => stat switch
    {
        "CONTACT" or "MOVEMENT" => 1,
        "POWER" or "CONTROL" => 2,
        "BATTING_EYE" or "OSLG" => 3,
        "SPEED" or "MT" => 4,
        _ => 5
    };

    public int calcEventAP(int normalPrice, int saleRatio, bool isSale) => saleRatio > 0 && isSale ? (100 - saleRatio) * normalPrice / 100 : normalPrice;

    /// <summary>The node that shows a slot in this state.</summary>
    public string? FindNameSlot(string type)
    {
        switch (type)
        {
            case INSTRUCT_SLOT_STATUS_DOING: return "Go_trainingMain_slot_doing";
            case INSTRUCT_SLOT_STATUS_EMPTY: return "Go_trainingMain_slot_empty";
            case INSTRUCT_SLOT_STATUS_EXTENDABLE: return "Go_trainingMain_slot_extendable";
            default:
                LegacyLog.LogError("Error, there is no such type. type : " + type);
                return null;
        }
    }

    public bool HasItem(string itemName) => items.Exists(i => i.itemAttrCode == itemName && i.count > 0);
    public InstructItem? GetInstructItem(string itemCode) => items.Find(i => i.itemAttrCode == itemCode);

    public override string ToString() =>
        $"[InstructInfo] :  /  isEvent: {isEvent} /  trainingSaleRatio : {trainingSaleRatio} /  trainingTicketCnt : {trainingTicketCnt}"
        + $" /  normalTime : {normalTime} /  normalAp : {normalAp} /  specialTime : {specialTime} /  specialAp : {specialAp}"
        + $" /  aceTime : {aceTime} /  aceAp : {aceAp} /  monsterTime : {monsterTime} /  monsterAp : {monsterAp}"
        + $" /  ultimateTime : {ultimateTime} /  ultimateAp : {ultimateAp} /  franchiseTime : {franchiseTime} /  franchiseAp : {franchiseAp}"
        + $" /  classicAp : {classicAp} /  classicTime : {classicTime} /  extendCash : {extendCash} /  resetAp : {resetAp}"
        + $" /  specialResetAp : {specialResetAp} /  finishAp : {finishAp} /  finishTimeUnit : {finishTimeUnit} /  maxInstructStat : {maxInstructStat}";
}
