namespace Game;

/// <summary>Where a logo comes from: downloaded badges, item pictures and club logos, or a bundle for each kind of ground.</summary>
public enum LogoType
{
    Admin_Badge, Admin_ItemAttr, Admin_Team,
    AssetBundle_Team, AssetBundle_Light, AssetBundle_Dark, AssetBundle_Card, AssetBundle_Big, AssetBundle_Fa, AssetBundle_KAZDark, AssetBundle_Classic, AssetBundle_CardPack
}
