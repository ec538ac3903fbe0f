namespace Engine;

/// <summary>Where a cast met a collider: how far it had come, the point on the surface and the normal out of it.</summary>
public readonly record struct CastHit(Collider Collider, float Distance, Vector3 Point, Vector3 Normal);
