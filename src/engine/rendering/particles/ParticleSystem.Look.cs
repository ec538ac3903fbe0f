using System.Runtime.InteropServices;

namespace Engine;

public sealed partial class ParticleSystem
{
    public EmitterShape Shape;
    public float Radius = 0.5f;

    /// <summary>Of a cone: degrees from its axis to its side.</summary>
    public float Angle = 25;

    /// <summary>The size of a box.</summary>
    public Vector3 Box = Vector3.One;
    public FloatRange Size = new(0.3f, 0.3f);

    /// <summary>Degrees a second. Particles that spin also start at any angle.</summary>
    public FloatRange Spin;

    /// <summary>Downwards, in units a second squared.</summary>
    public float Gravity;

    /// <summary>How quickly the starting speed dies away, per second.</summary>
    public float Drag;

    /// <summary>How far a particle sways about its path.</summary>
    public float Wander;

    /// <summary>Draws a particle out along its way, by the distance that it flies in this many seconds.</summary>
    public float Stretch;

    /// <summary>Whether particles lie flat on the ground in place of facing the camera.</summary>
    public bool Flat;

    /// <summary>Over the life from 0 to 1. None: the size stays.</summary>
    public Curve? SizeOverLife;

    /// <summary>Over the life from 0 to 1. None: a quick fade in and a slow fade out.</summary>
    public Curve? AlphaOverLife;
    public Material? Material;

    private static readonly List<DrawInstance> s_Quads = [];

    internal override void AddTo(DrawList list)
    {
        if (m_Particles.Count == 0 || Material == null)
        {
            return;
        }

        var world = Transform.LocalToWorld;
        var space = WorldSpace ? Matrix4x4.Identity : world;
        var facing = Flat ? Matrix4x4.CreateRotationX(MathF.PI / 2) : Matrix4x4.CreateFromQuaternion(list.EyeRotation);
        float scale = world.X.Length();
        s_Quads.Clear();
        foreach (ref readonly var particle in CollectionsMarshal.AsSpan(m_Particles))
        {
            var quad = Quad(particle, space, facing, scale);
            if (list.Sees(new Bounds { Centre = quad.World.Translation, Extents = new Vector3(quad.World.Y.Length()) }))
            {
                s_Quads.Add(quad);
            }
        }

        list.Add(QuadMesh.Shared, Material, new Bounds { Centre = world.Translation }, CollectionsMarshal.AsSpan(s_Quads));
    }

    private DrawInstance Quad(in Particle particle, in Matrix4x4 space, in Matrix4x4 facing, float scale)
    {
        var dice = particle.Dice;
        float age = particle.Age, life = age / particle.Lifetime;
        float slowed = MathF.Exp(-Drag * age);
        var position = Vector3.Transform(particle.Start + particle.Velocity * (Drag > 0 ? (1 - slowed) / Drag : age), space);
        position.Y -= Gravity * scale * age * age / 2;
        if (Wander > 0)
        {
            var phase = dice.InCube() * MathF.PI;
            position += Wander * scale * (Sin(phase + (dice.InCube() + new Vector3(2)) * age) - Sin(phase));
        }

        float width = dice.Within(Size) * scale * (SizeOverLife?.Evaluate(life) ?? 1), height = width;
        float angle = Spin.Min != 0 || Spin.Max != 0 ? (dice.Next() * 360 + dice.Within(Spin) * age) * Maths.Deg2Rad : 0;
        if (Stretch > 0)
        {
            var velocity = Vector3.TransformNormal(particle.Velocity * slowed, space) - new Vector3(0, Gravity * scale * age, 0);
            var seen = Vector3.TransformNormal(velocity, Matrix4x4.Transpose(facing)).AsVector2();
            angle = MathF.Atan2(-seen.X, seen.Y);
            height += seen.Length() * Stretch;
        }

        var quad = Matrix4x4.CreateScale(width, height, 1) * Matrix4x4.CreateRotationZ(angle) * facing;
        quad.Translation = position;
        float alpha = AlphaOverLife?.Evaluate(life) ?? Maths.Clamp01(MathF.Min(0.2f + life * 10, (1 - life) * 2.5f));
        return new DrawInstance(quad, particle.Colour * new Vector4(1, 1, 1, alpha));

        // Not the runtime's own, for the reason that Rotations.Euler gives.
        static Vector3 Sin(Vector3 angles) => new(MathF.Sin(angles.X), MathF.Sin(angles.Y), MathF.Sin(angles.Z));
    }

    private (Vector3 Position, Vector3 Direction) PlaceInShape(ref Scatter dice)
    {
        var (sin, cos) = MathF.SinCos(dice.Next() * MathF.Tau);
        var outwards = new Vector3(cos, 0, sin);
        switch (Shape)
        {
            case EmitterShape.Circle:
                return (outwards * Radius, outwards);
            case EmitterShape.Box:
                return (dice.InCube() * Box / 2, Vector3.UnitY);
            case EmitterShape.Cone:
                float fromAxis = MathF.Sqrt(dice.Next());
                var (lean, rise) = MathF.SinCos(fromAxis * Angle * Maths.Deg2Rad);
                return (outwards * fromAxis * Radius, outwards * lean + Vector3.UnitY * rise);
            default:
                float y = dice.Next() * 2 - 1;
                var direction = outwards * MathF.Sqrt(1 - y * y) + Vector3.UnitY * y;
                return (Shape == EmitterShape.Sphere ? direction * Radius * MathF.Cbrt(dice.Next()) : Vector3.Zero, direction);
        }
    }
}
