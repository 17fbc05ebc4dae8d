namespace Game;

/// <summary>The fixed texts that code shows; each name is the id of its text.</summary>
public enum LOCALIZINGID
{
    PlayerChangeLayer_012 = 243, PlayerChangeLayer_013, PlayerChangeLayer_014, PlayerChangeLayer_015, PlayerChangeLayer_016,
    PlayerChangeLayer_018, PlayerChangeLayer_019, PlayerChangeLayer_020, PlayerChangeLayer_021, PlayerChangeLayer_022
}
