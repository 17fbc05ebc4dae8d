/*
 * Turns a card's codes into the labels that players read, and its ballStr into grades by pitch.
 * GetIdxParserPosName picks one index from the category and the best place or pitching role;
 * GetPosStr and GetPosName look it up in two parallel tables through At. The hand texts come
 * either as fixed Korean syllables or from a parser's numbered label formats. The rest are rules
 * that depend on playerType alone.
 */
namespace Game;

// How a card names its place, its hands and its pitches.
partial class Player
{
    /// <summary>
    /// Both tables share one index: first the six places in DefPos order, then from 6 on the roles
    /// in PitcherPosition order. A change to either enum or table must be made in all of them.
    /// </summary>
    static readonly string[] positionCodes = ["C", "B1", "B2", "B3", "SS", "OF", "SP", "RP", "CP"];
    static readonly string[] positionNames = ["포수", "1루수", "2루수", "3루수", "유격수", "외야수", "선발", "계투", "마무리"];

    public string GetPosStr() => At(positionCodes, GetIdxParserPosName());
    public string GetPosName() => At(positionNames, GetIdxParserPosName());

    /// <summary>The place's number among the labels of positions: fielders 0 to 5, pitchers 6 to 8, else -1.</summary>
    public int GetIdxParserPosName()
    {
        // A category other than pitcher is treated as a fielder here.
        if (playerCategory != PlayerCategory.PLAYER_CATEGORY_PITCHER) return GetTopDefPos() is var pos and >= DefPos.DEF_POS_C and <= DefPos.DEF_POS_OF ? (int)pos : -1;
        // SP, RP and CP are 0 to 2 and so become 6 to 8; NONE is out of range and ends as an empty
        // label.
        return pitPos is >= PitcherPosition.PITCHER_POS_SP and <= PitcherPosition.PITCHER_POS_CP ? 6 + (int)pitPos : -1;
    }

    /// <summary>
    /// PREFER_BO_BL shares the default with an empty or unknown text.
    /// </summary>
    public string GetPreferBOName() => preferBO switch { PREFER_BO_UP => "상위타선", PREFER_BO_DN => "하위타선", PREFER_BO_CU => "클린업", _ => "밸런스" };

    public string GetHandStr()
    {
        // Only L reads as left; THROW_HAND_S is shown as right.
        var throwing = throwHand == ThrowHand.THROW_HAND_L ? "좌" : "우";
        bool isPitcherOfOwnStyle = playerCategory == PlayerCategory.PLAYER_CATEGORY_PITCHER && pitchingType != PitchingType.PITCHING_TYPE_O;
        var batting = battingHand switch { BattingHand.BATTING_HAND_L => "좌타", BattingHand.BATTING_HAND_R => "우타", _ => "교타" };
        // A right-handed pitcher who throws from under and bats left reads "우사좌타"; thrown overhand
        // it would be "우투좌타".
        return throwing + (isPitcherOfOwnStyle ? "사" : "투") + batting;
    }

    public string GetHandFromParser(KivLabelChangerParser changerParser)
    {
        // Pitchers use formats 5 to 7 and others 0 or 1, while batting uses 2 to 4 for both. A
        // left-handed pitcher who bats right gets formats 5 and 3.
        int throwing = playerCategory == PlayerCategory.PLAYER_CATEGORY_PITCHER
            ? throwHand switch { ThrowHand.THROW_HAND_L => 5, ThrowHand.THROW_HAND_R => 6, _ => 7 }
            : throwHand == ThrowHand.THROW_HAND_L ? 0 : 1;
        int batting = battingHand switch { BattingHand.BATTING_HAND_L => 2, BattingHand.BATTING_HAND_R => 3, _ => 4 };
        return changerParser.GetLabelFormat(throwing) + changerParser.GetLabelFormat(batting);
    }

    /// <summary>Grades by pitch, in the order of the repertoire.</summary>
    public OrderedDictionary<string, string> GetBalls()
    {
        var balls = new OrderedDictionary<string, string>();
        // Pieces without a bar or with an empty grade are skipped, only the grade's first
        // character counts, and the first entry of a repeated pitch stays. "FB|A+,FB|B,SL|" gives
        // just FB with A, and an empty ballStr gives no entries.
        foreach (var piece in ballStr.Split(','))
            if (piece.Split('|') is [var pitch, [var grade, ..], ..]) balls.TryAdd(pitch, grade.ToString());
        return balls;
    }

    public bool IsNormalType() => playerType == PlayerType.NORMAL;
    public bool IsUseableOnlyOneSkill() => playerType is PlayerType.SEASON or PlayerType.SPECIAL or PlayerType.CLASSIC;
    public bool IsAvailableExpBoost() => playerType is not (PlayerType.NORMAL or PlayerType.SEASON or PlayerType.LIVE or PlayerType.NONE);
    public static int GetLvOpenFirstSkill(PlayerType playerType) => playerType == PlayerType.PREVIEW ? 1 : 10;
    /// <summary>
    /// FRANCHISE opens both skills at level 10, PREVIEW at 1 and 10, the other kinds at 10 and 20.
    /// </summary>
    public static int GetLvOpenSecondSkill(PlayerType playerType) => playerType is PlayerType.FRANCHISE or PlayerType.PREVIEW ? 10 : 20;

    /// <summary>What lists sort the kinds of cards by.</summary>
    public int GetPriority() => playerType switch
    {
        PlayerType.SEASON => 1,
        PlayerType.SPECIAL => 2,
        PlayerType.PREVIEW or PlayerType.LIVE => 3,
        PlayerType.FRANCHISE or PlayerType.ACE => 4,
        PlayerType.FA => 5,
        PlayerType.MONSTER => 6,
        PlayerType.CLASSIC => 7,
        PlayerType.ULTIMATE_FA => 8,
        PlayerType.ULTIMATE => 9,
        _ => 0
    };

    /// <summary>
    /// Checks only the lower end; GetIdxParserPosName never goes above 8, the last entry of both
    /// tables.
    /// </summary>
    static string At(string[] texts, int index) => index < 0 ? "" : texts[index];
}
