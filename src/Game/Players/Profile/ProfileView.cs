namespace Game;

/// <summary>How the player looks at a card. The way back shows it so again.</summary>
sealed record ProfileView
{
    public PlayerProfileLayer.PANEL_TYPE Page { get; init; }
    /// <summary>What he is at on that page: the rating whose lamps he trains, or the record he has chosen.</summary>
    public object? Work { get; init; }
    /// <summary>Who stood in the list that he came from.</summary>
    public int[]? Listed { get; init; }
    public bool IsBack { get; init; }
    /// <summary>Whose games he chose to see; none until he did.</summary>
    public bool? ShowsLadder { get; init; }

    public static ProfileView? Last => StackContext2.Instance.FindParam(LAYER_TYPE.PLAYER_PROFILE, typeof(ProfileView)) as ProfileView;

    public void Keep()
    {
        StackContext2.Instance.DelParam(LAYER_TYPE.PLAYER_PROFILE, typeof(ProfileView));
        StackContext2.Instance.PushParam(LAYER_TYPE.PLAYER_PROFILE, this);
    }
}
