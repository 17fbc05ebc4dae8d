namespace Game;

// The screen that is shown, for those who opened it and have more to tell it; none when it is another.
public sealed partial class UILobby
{
    public LoginLayer? LoginLayer => currentLayer as LoginLayer;
    public TitleLoading? TitleLoading => currentLayer is StartupController title && title != null ? title.Node.Get<TitleLoading>() : null;
    public FoundTeamSelectLayer? m_foundTeamSelectLayer => currentLayer as FoundTeamSelectLayer;
    public CorePlayerSelectLayer? m_corePlayerSelectLayer => currentLayer as CorePlayerSelectLayer;
    public RegisterLineupLayer? m_registerLineupLayer => currentLayer as RegisterLineupLayer;
    public NewsLayer? NewsLayer => currentLayer as NewsLayer;
    public PlayerRankLayer? PlayerRankLayer => currentLayer as PlayerRankLayer;
    public OtherTeamRosterLayer? _otherTeamRosterLayer => currentLayer as OtherTeamRosterLayer;
    public PlayerProfileLayer? PlayerProfileLayer => currentLayer as PlayerProfileLayer;
    public PlayerListLayer? PlayerListLayer => currentLayer as PlayerListLayer;
    public KeyPlayerLayer? KeyPlayerLayer => currentLayer as KeyPlayerLayer;
    public TeamInfoLayer? TeamInfoLayer => currentLayer as TeamInfoLayer;
    public TeamInfoLayer? GetTeamInfoLayer() => TeamInfoLayer;
    public OtherTeamInfoLayer? OtherTeamInfoLayer => currentLayer as OtherTeamInfoLayer;
    public ShopPackageProductLayer? ShopPackageProductLayer => currentLayer as ShopPackageProductLayer;
    public TournamentApplyLayer? TournamentApplyLayer => currentLayer as TournamentApplyLayer;
    public TournamentRoundLayer? TournamentRoundLayer => currentLayer as TournamentRoundLayer;
    public TournamentFinalLayer? TournamentFinalLayer => currentLayer as TournamentFinalLayer;
    public TournamentResultLayer? TournamentResultLayer => currentLayer as TournamentResultLayer;
    public FriendMainLayer? FriendMainLayer => currentLayer as FriendMainLayer;
    public GameLoadingLayer? GameLoadingLayer => currentLayer as GameLoadingLayer;
    public SkillBookLayer? SkillBookLayer => currentLayer as SkillBookLayer;
    public TrainingLayer? TrainingLayer => currentLayer as TrainingLayer;
    public DailyPickPRecordChoiceLayer? DailyPickPRecordChoiceLayer => currentLayer as DailyPickPRecordChoiceLayer;
    public DailyPickPPlayerChoiceLayer? DailyPickPPlayerChoiceLayer => currentLayer as DailyPickPPlayerChoiceLayer;
    public PlayerAdvanceMainLayer? PlayerAdvanceMainLayer => currentLayer as PlayerAdvanceMainLayer;
    public LiveTotalLayer? LiveTotalLayer => currentLayer as LiveTotalLayer;
}
