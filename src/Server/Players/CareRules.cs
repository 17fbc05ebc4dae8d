namespace Server;

/// <summary>What a club pays to look after its cards and to make them better.</summary>
sealed class CareRules
{
    public Dictionary<string, int> Retire = [];
    public RecoverRule Recover = new();
    public Good[] ResetTraining = [];
    public BoosterRule Booster = new();
    public UpgradeRule Upgrade = new();

    public sealed class RecoverRule
    {
        public int Tired, InjuryPerGame;
    }

    public sealed class BoosterRule
    {
        public int CASH, Ratio;
        public string Item = "";
    }

    /// <summary>The price by kind, the odds by how many upgrades the card has, and tickets by the number that the client gives them.</summary>
    public sealed class UpgradeRule
    {
        public Dictionary<string, int> Cash = [];
        public int[] Success = [];
        public Dictionary<string, string> Items = [];
        public string[] Sure = [];
    }
}
