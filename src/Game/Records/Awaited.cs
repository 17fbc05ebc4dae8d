// Records that the session already names. Whoever writes one in a file of its own deletes it here.
#pragma warning disable CA1822
namespace Game
{
    public enum PlayerType { NORMAL, SEASON, SPECIAL, MONSTER, PREVIEW, FRANCHISE, ACE, LIVE, FA, CLASSIC, ULTIMATE, ULTIMATE_FA, NONE }

    public sealed class Refillable
    {
        public int currCnt, maxCnt, period, extendMaxCnt;
        public ulong time, extendTime;
        public int getMaxCnt() => extendTime != 0 ? maxCnt + extendMaxCnt : maxCnt;
    }

    public sealed class Team
    {
        public int teamId, ap, cash;
        public readonly Refillable energy = new(), ticket = new();
        public bool IsPurchase() => false;
    }

    public sealed class Account(JsonNode? data)
    {
        public readonly int ap = JsonUtils.GetInt(data, "ap"), cash = JsonUtils.GetInt(data, "cash");
    }

    public sealed class Token
    {
        public ulong GetTokenEndTime() => 0;
    }

    public sealed class TokenInventory(JsonNode? data)
    {
        public JsonNode? Data => data;
        public Token? GetToken(string tokenCode) => null;
    }

    public sealed class TeamRoster;

    public sealed class MainInfo
    {
        public bool isFriendLeagueAvailable;
        public int giftBadgeNum;
    }

    public sealed class InAppProduct
    {
        public string productId = "", price = "";
    }

    public sealed class TraitItem(JsonNode? data)
    {
        public readonly string itemAttrCode = JsonUtils.GetString(data, "itemAttrCode");
    }

    public sealed class PremiumDraftCardSelect;
    public sealed class ScoreBoard;
    public sealed class GameResultHeader;
    public sealed class FriendZundInvite;
    public sealed class CardPackColorInfo : Component;
}

namespace Game.NEOKAZ
{
    public sealed class Reward;
}
