namespace Game;

/// <summary>How the player has signed in.</summary>
public enum AuthType { AUTH_TYPE_USER, AUTH_TYPE_GUEST, AUTH_TYPE_UDID, AUTH_TYPE_TEST }
