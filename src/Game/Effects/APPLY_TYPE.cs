namespace Game;

/// <summary>What a curve of an effect changes.</summary>
public enum APPLY_TYPE { NONE, POSITION, ROTATION, SCALE, MATERIAL_COLOR, TEXTUREUV, MESH_COLOR, CTRL_ALPHA }
