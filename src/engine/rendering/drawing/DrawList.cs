/*
 * Collects the meshes and canvases for one camera, sorts them by a packed 64-bit key and joins
 * equal neighbours into batches. Both Gather methods start with Begin, which copies the camera's
 * settings into fields, then let drawables call back into Sees, Add and AddShadow, and end with
 * Finish. Until Finish runs, batches point into m_Unsorted; it then makes them point into
 * m_Instances and m_Shadows. The public spans look straight into the lists, so read them after one
 * Gather and before the next clears them.
 */
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// What one camera sees, as few draw calls in the right order: solid things that are near, backdrops, then other solid things, each by
/// material and mesh, then see-through things from far to near. It keeps its memory from frame to frame.
/// </summary>
public sealed class DrawList
{
    /// <summary>The most shadows that fall on one mesh; those nearest to the camera win.</summary>
    public const int MaxShadows = 12;

    /// <summary>
    /// Stays in the order of adding. Only m_Order is sorted, alongside m_Keys, and holds indices
    /// into this list.
    /// </summary>
    private readonly List<(DrawBatch Batch, Bounds Bounds)> m_Entries = [];
    private readonly List<DrawInstance> m_Unsorted = [];
    private readonly List<ulong> m_Keys = [];
    private readonly List<int> m_Order = [];
    /// <summary>
    /// Runs in step with m_CasterDistances, which is its sort key.
    /// </summary>
    private readonly List<ShadowSpot> m_Casters = [];
    private readonly List<float> m_CasterDistances = [];
    private readonly List<DrawBatch> m_Batches = [];
    private readonly List<DrawInstance> m_Instances = [];
    private readonly List<ShadowSpot> m_Shadows = [];
    private Frustum m_Frustum;
    private float m_DrawDistance;
    private float m_ClearDistance;
    private float m_PassingDistance;
    private bool m_Orthographic;
    private string m_Pass = "";
    private ShaderReplacement? m_Replacement;

    public ReadOnlySpan<DrawBatch> Batches => CollectionsMarshal.AsSpan(m_Batches);

    public ReadOnlySpan<DrawInstance> Instances => CollectionsMarshal.AsSpan(m_Instances);

    public ReadOnlySpan<ShadowSpot> Shadows => CollectionsMarshal.AsSpan(m_Shadows);

    internal Vector3 Eye { get; private set; }

    internal Quaternion EyeRotation { get; private set; }

    /// <summary>Fills the list with everything that the camera sees; if it is covered, only with what it was given to draw once.</summary>
    public void Gather(Camera camera)
    {
        Begin(camera);
        m_Replacement = camera.Replacement;

        // During a boot no scene shows but the still behind the title, and the others' meshes are still in the workshop.
        bool booting = World.Doors.Workshop is { Pace: not WorkshopPace.Usual };
        if (!camera.IsCovered && !camera.IsSceneHidden && (!booting || camera.IsStill))
        {
            // Layers are tested here, but each drawable must call Sees itself, because Add does no
            // culling by frustum or occluder.
            AddScene(camera);
        }

        if (!camera.IsSceneHidden)
        {
            foreach (var (mesh, material, world) in camera.Extras)
            {
                // Only the centre is known, so sorting and shadows treat the mesh as a point.
                Add(mesh, material, new Bounds { Centre = world.Translation }, [new DrawInstance(world, Vector4.One)]);
            }
        }

        // Marks keep their own materials even under a replacement, though a camera's pass still
        // applies to them.
        m_Replacement = null;
        foreach (var (mesh, material, instance) in camera.Marks)
        {
            Add(mesh, material, new Bounds { Centre = instance.World.Translation }, [instance]);
        }

        Finish();
    }

    /// <summary>Fills the list with the parts of one figure alone, whatever their layers.</summary>
    public void Gather(Camera camera, ReadOnlySpan<Drawable> figure)
    {
        // Begin leaves the replacement at none, so a figure shows its own materials.
        Begin(camera);
        foreach (Drawable part in figure)
        {
            part.AddTo(this);
        }

        Finish();
    }

    /// <summary>
    /// In perspective the length is the distance to the eye, which Add compares with a material's
    /// reach. An orthographic camera gives one direction of length 1 for all points.
    /// </summary>
    internal Vector3 ToEye(Vector3 point) => m_Orthographic ? EyeRotation.Rotate(-Vector3.UnitZ) : Eye - point;

    /// <summary>
    /// The occluder loop comes last, so boxes that are too far away or outside the frustum never
    /// pay for it.
    /// </summary>
    internal bool Sees(in Bounds box) =>
        GapTo(box) <= m_DrawDistance && m_Frustum.Touches(box) && !IsHidden(box);

    internal void Add(Mesh mesh, Material material, in Bounds bounds, ReadOnlySpan<DrawInstance> instances, ShaderValues? values = null, Canvas? canvas = null)
    {
        bool outOfReach = material.Reach > 0 && ToEye(bounds.Centre).Length() > material.Reach;
        // Reach and quality are judged on the material as given; only then does a named pass swap
        // in its own material, or drop the mesh if there is none.
        if (instances.IsEmpty || outOfReach || Quality.Level < material.LeastQuality || m_Pass != "" && !material.Passes.TryGetValue(m_Pass, out material!))
        {
            return;
        }

        // The replaced material's values take the place of the caller's, so values set on a single
        // renderer do not reach the new look. Canvases are left out.
        if (m_Replacement != null)
        {
            if (canvas != null || m_Replacement.For(material) is not { } look)
            {
                return;
            }

            (material, values) = (look, material.Values);
        }

        // The first instance decides for all whether they are mirrored, so callers must not mix
        // both kinds in one call.
        var batch = new DrawBatch(mesh, material, values, instances[0].IsMirrored)
        {
            Canvas = canvas,
            FirstInstance = m_Unsorted.Count,
            InstanceCount = instances.Length,
        };
        float distance = Vector3.Distance(bounds.Centre, Eye);
        // What is this close to the eye sorts from far to near, just before the usual see-through
        // order. Its blend stays opaque, so it still receives shadows.
        bool dissolves = material.Blend == Blending.Opaque && !material.IsBackdrop && GapTo(bounds) < m_PassingDistance;
        // The whole box must lie within the clear distance: a centre 10 away with extents (3, 4,
        // 0) counts as 15.
        bool first = !dissolves && distance + bounds.Extents.Length() < m_ClearDistance && values == null && material.Covers && mesh.IsOpaque && AreOpaque(instances);
        m_Keys.Add(dissolves ? SeeThroughKey(Material.TransparentOrder - 1, distance) : SortKey(batch, first ? 0 : material.DrawOrder, distance));
        m_Order.Add(m_Entries.Count);
        m_Entries.Add((batch, bounds));
        m_Unsorted.AddRange(instances);
    }

    internal void AddShadow(in ShadowSpot shadow)
    {
        if (m_Pass == "" && shadow.Radius > 0 && Sees(shadow.Column))
        {
            m_Casters.Add(shadow);
            m_CasterDistances.Add(Vector3.DistanceSquared(shadow.Origin, Eye));
        }
    }

    /// <summary>
    /// Distance from the eye to the nearest point of the box, zero inside it. A centre 10 away
    /// along x with an extent of 2 gives 8, so a big box stays while any part is in range.
    /// </summary>
    private float GapTo(in Bounds box) => Vector3.Max(Vector3.Abs(box.Centre - Eye) - box.Extents, Vector3.Zero).Length();

    private bool IsHidden(in Bounds box)
    {
        foreach (var occluder in Occluder.Running.Settle())
        {
            if (!m_Orthographic && occluder.Hides(box, Eye))
            {
                return true;
            }
        }

        return false;
    }

    private void AddScene(Camera camera)
    {
        foreach (var drawable in Drawable.Running.Settle())
        {
            if (camera.Mask.Contains(drawable.SceneObject.Layer))
            {
                drawable.AddTo(this);
            }
        }

        foreach (Canvas canvas in Canvas.InTheScene)
        {
            if (camera.Mask.Contains(canvas.SceneObject.Layer))
            {
                canvas.AddTo(this);
            }
        }
    }

    private void Begin(Camera camera)
    {
        Eye = camera.Transform.Position;
        EyeRotation = camera.Transform.Rotation;
        m_Frustum = new Frustum(camera.View * camera.Projection);
        m_DrawDistance = camera.DrawDistance;
        m_ClearDistance = camera.ClearDistance;
        m_PassingDistance = camera.PassingDistance;
        m_Orthographic = camera.Orthographic;
        m_Pass = camera.Pass;
        m_Replacement = null;
        m_Entries.Clear();
        m_Unsorted.Clear();
        m_Keys.Clear();
        m_Order.Clear();
        m_Casters.Clear();
        m_CasterDistances.Clear();
        m_Batches.Clear();
        m_Instances.Clear();
        m_Shadows.Clear();
    }

    private static bool AreOpaque(ReadOnlySpan<DrawInstance> instances)
    {
        foreach (ref readonly var instance in instances)
        {
            if (instance.Tint.W < 1)
            {
                return false;
            }
        }

        return true;
    }

    /// <summary>
    /// From the top: 13 bits of order, 16 of material, 16 of mesh, 1 for mirrored and 18 of depth.
    /// Depth only decides within one material and mesh, so batches stay whole and run from near to
    /// far.
    /// </summary>
    private ulong SortKey(in DrawBatch batch, int drawOrder, float distance)
    {
        if (batch.Material.Blend != Blending.Opaque)
        {
            return SeeThroughKey(drawOrder, distance);
        }

        // Ids that agree in their low bits only split a batch, nothing worse.
        return OrderKey(drawOrder) | (ulong)(batch.Material.Id & 0xFFFF) << 35 | (ulong)(batch.Mesh.Id & 0xFFFF) << 19
            | (batch.Mirrored ? 1ul << 18 : 0) | DepthKey(distance) >> 14;
    }

    /// <summary>
    /// Inverting the depth puts far things first: 2.0 is 0x40000000 and becomes 0xBFFFFFFF, below
    /// the 0xC07FFFFF of 1.0. The low 19 bits keep equal distances in the order of adding.
    /// </summary>
    private ulong SeeThroughKey(int drawOrder, float distance) =>
        OrderKey(drawOrder) | (ulong)~DepthKey(distance) << 19 | (uint)m_Entries.Count & 0x7FFFF;

    /// <summary>
    /// Orders beyond 0 to 8191 would spill out of the top 13 bits, so they are clamped and tie at
    /// the ends.
    /// </summary>
    private static ulong OrderKey(int drawOrder) => (ulong)Math.Clamp(drawOrder, 0, 8191) << 51;

    // The bits of a positive float sort like its value.
    private static uint DepthKey(float distance) => BitConverter.SingleToUInt32Bits(distance);

    private void Finish()
    {
        CollectionsMarshal.AsSpan(m_Keys).Sort(CollectionsMarshal.AsSpan(m_Order));
        // Nearest first, because AddShadowsOn takes the first casters that fit and stops counting
        // at MaxShadows.
        CollectionsMarshal.AsSpan(m_CasterDistances).Sort(CollectionsMarshal.AsSpan(m_Casters));
        var entries = CollectionsMarshal.AsSpan(m_Entries);
        foreach (int index in m_Order)
        {
            ref var batch = ref entries[index].Batch;
            // Must be read before FirstInstance is overwritten with the place in the sorted list.
            var instances = CollectionsMarshal.AsSpan(m_Unsorted).Slice(batch.FirstInstance, batch.InstanceCount);
            batch.FirstInstance = m_Instances.Count;
            batch.FirstShadow = m_Shadows.Count;
            batch.ShadowCount = batch.Material.Blend == Blending.Opaque ? AddShadowsOn(entries[index].Bounds) : 0;
            m_Instances.AddRange(instances);
            if (m_Batches.Count > 0 && Batches[^1].CanJoin(batch))
            {
                // The instances were just appended behind those of the last batch, so a longer
                // count covers both. Writing through the span changes the stored struct, not a
                // copy.
                CollectionsMarshal.AsSpan(m_Batches)[^1].InstanceCount += batch.InstanceCount;
            }
            else
            {
                m_Batches.Add(batch);
            }
        }
    }

    private int AddShadowsOn(in Bounds box)
    {
        // A thing does not lie in the shadow at its own foot.
        const float Foot = 0.15f;
        int count = 0;
        foreach (ref readonly var caster in CollectionsMarshal.AsSpan(m_Casters))
        {
            // Negative where the centre lies over the box, so the test below asks whether the box
            // comes within a radius on x and z. For a caster at height 2 with reach 3, the box
            // must start below 1.85 and end above -1.
            var gap = Vector3.Abs(caster.Origin - box.Centre) - box.Extents;
            if (gap.Z < caster.Radius && gap.X < caster.Radius && count < MaxShadows
                && box.Min.Y < caster.Origin.Y - Foot && box.Max.Y > caster.Origin.Y - caster.Reach)
            {
                // Copied once for each mesh it falls on, so that a batch's shadows form one
                // unbroken stretch.
                m_Shadows.Add(caster);
                count++;
            }
        }

        return count;
    }
}
