namespace Server;

/// <summary>The tokens that greater cards and higher levels take.</summary>
sealed class AdvanceRules
{
    public Source[] RequireItems = [];
    public Kept Keeps = new();
    public Level[] BonusLv = [];

    public sealed class Source
    {
        public string srcPlayerType = "";
        public Token[] items = [];
    }

    public sealed class Token
    {
        public string itemAttrCode = "", calcRefType = "", calcType = "";
        public int baseAmount, baseCost, costMultiplier;

        public int AmountFor(Card card) => baseAmount + Math.Max(0, card.Cost - baseCost) * costMultiplier;
    }

    public sealed class Kept
    {
        public int LevelPercent;
    }

    public sealed class Level
    {
        public string playerType = "";
        public int cost;
        public Count[] itemAttrCnts = [];
    }

    public sealed class Count
    {
        public string itemAttrCode = "";
        public int cnt;
    }
}
