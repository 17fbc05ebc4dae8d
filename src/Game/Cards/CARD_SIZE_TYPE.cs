namespace Game;

/// <summary>The forms of a card. Each has its own elements, which a layout file lists.</summary>
public enum CARD_SIZE_TYPE { SMALL, LARGE, BIGFRONT, BIGBACK, ALBUM }
