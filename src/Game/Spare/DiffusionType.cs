namespace Game;

/// <summary>In which directions copies fly apart.</summary>
public enum DiffusionType { None, Cone, Hemishpere, Sphere }
