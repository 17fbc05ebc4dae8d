namespace Game;

/// <summary>Marks whoever hears messages.</summary>
public class MsgListener;
