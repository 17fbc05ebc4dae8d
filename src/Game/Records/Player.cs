/*
 * Holds the printed data of one player card and fills it from a server answer or from another
 * card. SetData with a node reads each value by its key, turns codes into enums and joins the two
 * trait halves into traitFlag. SetData with a Player copies public fields by reflection through
 * CopyFields, so a public field added to this class is copied and printed by ToString without
 * further code, but must be read from the answer by hand. The fields are public and mutable, and
 * the rating and label methods of the class compute from them on each call.
 */
using System.Reflection;

namespace Game;

/// <summary>A player card: who is on it, its kind and season, and its printed ratings.</summary>
public partial class Player
{
    public const int EMPTY_PLAYER_ID = 0;
    public const string PREFER_BO_UP = "UP", PREFER_BO_DN = "DN", PREFER_BO_BL = "BL", PREFER_BO_CU = "CU";
    public const int PLAYER_STATE_NORMAL = 0, PLAYER_STATE_TIRED = 1, PLAYER_STATE_SP = 2, PLAYER_STATE_INJURY = 3;
    /// <summary>
    /// LevelOf translates these into numbers from 1 to 6.
    /// </summary>
    public const string FEELING_G2 = "G2", FEELING_G1 = "G1", FEELING_N = "N", FEELING_B1 = "B1", FEELING_B2 = "B2", FEELING_B3 = "B3";

    // the letters by which the server names the kinds of cards; ACE and LIVE have none
    public const string PLAYER_TYPE_STR_NORMAL = "N", PLAYER_TYPE_STR_SEASON = "J", PLAYER_TYPE_STR_SPECIAL = "S", PLAYER_TYPE_STR_MONSTER = "M",
        PLAYER_TYPE_STR_PREVIEW = "P", PLAYER_TYPE_STR_FRANCHISE = "A", PLAYER_TYPE_STR_FA = "F", PLAYER_TYPE_STR_CLASSIC = "C",
        PLAYER_TYPE_STR_ULTIMATE = "U", PLAYER_TYPE_STR_ULTIMATE_FA = "V";

    /// <summary>
    /// Unlike the letters, the full names include ACE and LIVE.
    /// </summary>
    public const string PLAYER_TYPE_FULLSTR_NORMAL = "normal", PLAYER_TYPE_FULLSTR_SPECIAL = "special", PLAYER_TYPE_FULLSTR_MONSTER = "monster",
        PLAYER_TYPE_FULLSTR_SEASON = "season", PLAYER_TYPE_FULLSTR_ACE = "ace", PLAYER_TYPE_FULLSTR_PREVIEW = "preview",
        PLAYER_TYPE_FULLSTR_FRANCHISE = "franchise", PLAYER_TYPE_FULLSTR_LIVE = "live", PLAYER_TYPE_FULLSTR_FA = "fa",
        PLAYER_TYPE_FULLSTR_CLASSIC = "classic", PLAYER_TYPE_FULLSTR_ULTIMATE = "ultimate", PLAYER_TYPE_FULLSTR_ULTIMATE_FA = "ultimate_fa";

    public int playerId, personId;
    public string teamCode = "";
    public PlayerType playerType;
    /// <summary>
    /// This cost is the one the answer sends; GetCost computes its own from the overall and doesn't
    /// read it.
    /// </summary>
    public int cost, year, age;
    public ThrowHand throwHand;
    public BattingHand battingHand;
    public PitchingType pitchingType;
    public int power, contact, speed, battingEye, battingEyeL, battingEyeR;
    /// <summary>
    /// df is the rating that enters the overall, while the others belong to single places and
    /// decide GetTopDefPos.
    /// </summary>
    public int df, dfC, dfB1, dfB2, dfB3, dfSS, dfOF;
    public int stamina, movement, control, oslg, mt;
    /// <summary>
    /// Means something only for pitchers, as SetData gives fielders a role too.
    /// </summary>
    public PitcherPosition pitPos;
    /// <summary>Pitches and their grades: "FB|A,SL|B".</summary>
    public string ballStr = "";
    public string name = "", imgPath = "";
    public PlayerCategory playerCategory;
    public string preferBO = "";
    public int maxLv;
    public int contactR, contactL, contactS, powerR, powerL, powerS;
    public int controlR, controlL, movementR, movementL, oslgR, oslgL;
    public string seasonCode = "";
    public Skill? teamSkill;
    /// <summary>Sixteen levels of four bits, the first one on top.</summary>
    public ulong traitFlag;
    /// <summary>
    /// The halves as the answer sends them, eight levels each. They are joined only in SetData, so
    /// changing one later leaves traitFlag as it was.
    /// </summary>
    public int traitFlag1, traitFlag2;
    /// <summary>
    /// Neither way of filling the card touches this, so it keeps its value until other code sets
    /// it.
    /// </summary>
    public PlayerStatusType playerStatusType;
    public int lv, bonusMaxLv;

    public Player() { }

    /// <summary>
    /// The call is virtual: a subclass's override runs before the body of that subclass's
    /// constructor, though after its field initializers, so it can't rely on anything the body sets
    /// up.
    /// </summary>
    public Player(JsonNode? data) => SetData(data, false);

    /// <summary>Fills the card from an answer; what is missing there becomes its default.</summary>
    public virtual void SetData(JsonNode? data, bool includeItemBufStats)
    {
        // These two helpers turn a missing key into 0 or an empty text, so filling a used card
        // again leaves no old values behind in the fields read here.
        int Number(string key) => data.GetOrDefault(key, 0);
        string Text(string key) => data.GetOrDefault(key, "");

        (lv, age, playerId, personId) = (Number("lv"), JsonUtils.GetInt(data, "age"), Number("playerId"), Number("personId"));
        (teamCode, playerType) = (Text("teamCode"), KivUtils.GetPlayerType(Text("playerType")));
        (cost, year) = (Number("cost"), Number("year"));
        // A missing or unknown letter counts as S, here and for the batting hand.
        throwHand = Text("throwHand") switch { "R" => ThrowHand.THROW_HAND_R, "L" => ThrowHand.THROW_HAND_L, _ => ThrowHand.THROW_HAND_S };
        battingHand = Text("battingHand") switch { "R" => BattingHand.BATTING_HAND_R, "L" => BattingHand.BATTING_HAND_L, _ => BattingHand.BATTING_HAND_S };
        // Only O and U are recognised; a missing type becomes S, which GetHandStr shows for
        // pitchers as not overhand.
        pitchingType = Text("pitchingType") switch { "O" => PitchingType.PITCHING_TYPE_O, "U" => PitchingType.PITCHING_TYPE_U, _ => PitchingType.PITCHING_TYPE_S };

        (power, contact, speed) = (Number("power"), Number("contact"), Number("speed"));
        (battingEye, battingEyeL, battingEyeR) = (Number("battingEye"), Number("battingEyeL"), Number("battingEyeR"));
        (df, dfC, dfB1, dfB2) = (Number("df"), Number("dfC"), Number("dfB1"), Number("dfB2"));
        (dfB3, dfSS, dfOF) = (Number("dfB3"), Number("dfSS"), Number("dfOF"));
        (stamina, movement, control, oslg, mt) = (Number("stamina"), Number("movement"), Number("control"), Number("oslg"), Number("mt"));

        // A missing or unknown role becomes CP, also on a fielder's card, so check playerCategory
        // before using pitPos.
        pitPos = Text("pitPos") switch { "SP" => PitcherPosition.PITCHER_POS_SP, "RP" => PitcherPosition.PITCHER_POS_RP, _ => PitcherPosition.PITCHER_POS_CP };
        (ballStr, name, imgPath) = (Text("ballStr"), Text("name"), Text("imgPath"));
        // Anything but the exact text "FIELDER" makes a pitcher, a missing value included.
        // GetOverall then weighs the pitching ratings.
        playerCategory = Text("playerCategory") == "FIELDER" ? PlayerCategory.PLAYER_CATEGORY_FIELDER : PlayerCategory.PLAYER_CATEGORY_PITCHER;
        // Must follow the category, which chooses between the two default pictures.
        if (imgPath == "") imgPath = playerCategory == PlayerCategory.PLAYER_CATEGORY_FIELDER ? "person/0/0_1.png" : "person/0/0_2.png";

        (preferBO, maxLv, seasonCode) = (Text("preferBO"), Number("maxLv"), Text("seasonCode"));
        (contactR, contactL, contactS) = (Number("contactR"), Number("contactL"), Number("contactS"));
        (powerR, powerL, powerS) = (Number("powerR"), Number("powerL"), Number("powerS"));
        (controlR, controlL, movementR, movementL) = (Number("controlR"), Number("controlL"), Number("movementR"), Number("movementL"));
        (oslgR, oslgL) = (Number("oslgR"), Number("oslgL"));
        // Set to null when the answer has no skill, so a refilled card doesn't keep the skill of
        // the one before.
        teamSkill = JsonUtils.GetNode(data, "teamSkill") is { } skill ? new(skill) : null;
        (traitFlag1, traitFlag2, bonusMaxLv) = (JsonUtils.GetInt(data, "traitFlag1"), JsonUtils.GetInt(data, "traitFlag2"), JsonUtils.GetInt(data, "bonusMaxLv"));
        // Needs both halves read first. With traitFlag1 0x12000000 and traitFlag2 -1 it gives
        // 0x12000000FFFFFFFF: the levels begin 1, 2, then come six zeros and eight times 15.
        // Without the cast to uint in Join, a negative low half would overwrite the high one.
        traitFlag = Join(traitFlag1, traitFlag2);
    }

    /// <summary>Takes over another card, except its record traits and its status.</summary>
    public void SetData(Player player) => CopyFields(typeof(Player), player, nameof(traitFlag), nameof(traitFlag1), nameof(traitFlag2), nameof(playerStatusType));

    /// <summary>
    /// Asks typeof(Player), not the actual type, so a subclass's own fields don't appear. Constants
    /// are static fields to reflection and are filtered out; age is left out, and teamSkill shows
    /// only when present.
    /// </summary>
    public override string ToString() => "[Player] : " + string.Concat(typeof(Player).GetFields()
        .Where(f => !f.IsStatic && f.Name != nameof(age) && (f.Name != nameof(teamSkill) || teamSkill is not null))
        .Select(f => $" / {f.Name} : [{f.GetValue(this)}]"));

    /// <summary>Copies the fields that the class itself declares.</summary>
    protected void CopyFields(Type type, Player from, params ReadOnlySpan<string> except)
    {
        // DeclaredOnly leaves out inherited fields, so a subclass has to call this once for each
        // level it wants copied, and the source card must be of that type or reflection throws.
        // The copy is shallow: an object held in a field, such as a list, is then shared by both
        // cards. Names in except keep the target's own value.
        foreach (var field in type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly))
            if (!except.Contains(field.Name)) field.SetValue(this, field.GetValue(from));
    }

    /// <summary>Two halves of a flag; a negative one fills its own 32 bits only.</summary>
    protected static ulong Join(int high, int low) => (ulong)(uint)high << 32 | (uint)low;
}
