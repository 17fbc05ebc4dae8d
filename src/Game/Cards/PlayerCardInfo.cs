namespace Game;

/// <summary>What a card shows and how: each element reads the same record, and the card writes its place into it.</summary>
public sealed class PlayerCardInfo
{
    public Node? parent;
    public Player? player;
    public string mode = CardMode.All;
    public int priority;
    public bool isEffectVisible, isTouchable = true;
    /// <summary>Shown in place of the player's own position; empty for that.</summary>
    public string? fixedPosition = "";

    public PlayerCardInfo() { }
    public PlayerCardInfo(Player? player) => this.player = player;
    public PlayerCardInfo(Player? player, string mode) => (this.player, this.mode) = (player, mode);
    public PlayerCardInfo(Player? player, string mode, bool isTouchable) : this(player, mode) => this.isTouchable = isTouchable;
    public PlayerCardInfo(Player? player, string mode, string? playerPos) : this(player, mode) => fixedPosition = playerPos;

    public PlayerCardInfo(Player? player, string mode, string? fixedPos, bool isShowEffect) : this(player, mode, fixedPos) => isEffectVisible = isShowEffect;

    public PlayerCardInfo(Player? player, string mode, int priority, bool isEffectVisible, bool isTouchable) : this(player, mode, isTouchable) =>
        (this.priority, this.isEffectVisible) = (priority, isEffectVisible);

    public PlayerCardInfo(Node? parent, Player? player, string mode, int priority, bool isEffectVisible, bool isTouchable)
        : this(player, mode, priority, isEffectVisible, isTouchable) => this.parent = parent;

    public PlayerCardInfo(Node? parent, Player? player, string mode, int priority, bool isEffectVisible, bool isTouchable, string? fixedPosition) =>
        SetInfo(parent, player, mode, priority, isEffectVisible, isTouchable, fixedPosition);

    public Node? Parent { get => parent; set => parent = value; }
    public Player MyPlayer => player!;
    public string Mode => mode;
    public int Priority => priority;
    public bool IsEffectVisible => isEffectVisible;
    public bool IsTouchable { get => isTouchable; set => isTouchable = value; }
    public string? FixedPosition { get => fixedPosition; set => fixedPosition = value; }

    public void SetInfo(Node? parent, Player? player, string mode, int priority, bool isEffectVisible, bool isTouchable, string? fixedPosition) =>
        (this.parent, this.player, this.mode, this.priority, this.isEffectVisible, this.isTouchable, this.fixedPosition) =
        (parent, player, mode, priority, isEffectVisible, isTouchable, fixedPosition);

    public override string ToString() =>
        "[PlayerCardInfo] : " + (parent == null ? "" : " / parent : " + parent.Name) + (player is null ? "" : $" / player : {player}")
        + $" / mode  : {mode} / priority  : {priority} / isEffectVisible  : {isEffectVisible} / isTouchable  : {isTouchable} / fixedPosition  : {fixedPosition}";
}
