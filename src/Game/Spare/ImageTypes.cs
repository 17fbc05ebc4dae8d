namespace Game;

/// <summary>What an ImageChanger shows its pictures with.</summary>
public enum ImageTypes { None, Sprite, Texture }
