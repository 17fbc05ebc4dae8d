namespace Game;

// What the next one to open shows.
public sealed partial class PremiumDraftCardSelectLayer
{
    sealed class State
    {
        public int draftId;
        public string packCode = "";
        public PremiumDraft? premiumDraft;
        public bool isPackOpened, isBackForced;
        /// <summary>The next deal opens before the last one has gone.</summary>
        public PremiumDraftCardSelectLayer? latest;
    }

    static State Now => Stage.Current.One<State>();

    public static int _draftId { get => Now.draftId; set => Now.draftId = value; }
    public static string _packCode { get => Now.packCode; set => Now.packCode = value; }
    public static PremiumDraft? _premiumDraft { get => Now.premiumDraft; set => Now.premiumDraft = value; }
    /// <summary>Its cards lie open at once.</summary>
    public static bool _bDraftPackOpened { get => Now.isPackOpened; set => Now.isPackOpened = value; }
    /// <summary>The player came straight to the cards: the way back leads over the packs all the same.</summary>
    public static bool _bBackButtonLayerForceEdit { get => Now.isBackForced; set => Now.isBackForced = value; }
}
