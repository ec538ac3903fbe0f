namespace Engine;

/// <summary>Where two solid colliders met. The normal points out of the other one.</summary>
public sealed record Contact(Collider Other, Vector3 Point, Vector3 Normal);
