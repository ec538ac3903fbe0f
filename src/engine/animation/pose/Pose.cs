/*
 * Keeps one channel for each target that clips name below the owner, and carries their mix to the
 * scene. Bind finds a channel or makes it through Find. For each mix, Clear sets the channels to
 * rest with no weight, and after weights and values have been filled in, Apply writes those with
 * weight and lets go of those that lost it.
 */
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Everything below one object that its clips move. Each target is looked up once.</summary>
internal sealed class Pose(Component owner)
{
    /// <summary>
    /// Holds null for a target that was not found, so the search is not repeated, even if the
    /// object appears later.
    /// </summary>
    private readonly Dictionary<string, Channel?> m_ByTarget = [];
    private readonly List<Channel> m_Channels = [];

    /// <summary>
    /// A view of the list's own storage: do not keep it across a Bind, which may grow the list.
    /// </summary>
    public ReadOnlySpan<Channel> Channels => CollectionsMarshal.AsSpan(m_Channels);

    public Channel? Bind(string target)
    {
        if (!m_ByTarget.TryGetValue(target, out var channel))
        {
            m_ByTarget[target] = channel = Find(target);
            if (channel == null)
            {
                Logger.ErrorOnce($"[{owner.GetType().Name}] {owner.Name} has nothing to animate at \"{target}\"");
            }
            else
            {
                m_Channels.Add(channel);
            }
        }

        return channel;
    }

    /// <summary>Starts a new mix.</summary>
    public void Clear()
    {
        foreach (var channel in Channels)
        {
            (channel.Value, channel.Weight) = (channel.Rest, 0f);
        }
    }

    /// <summary>Writes the mix to the scene; it stops when what it switches on or off stops the owner.</summary>
    /// <param name="restoreRest">Whether values that are no longer animated go back to rest, or stay where they are.</param>
    public void Apply(bool restoreRest)
    {
        // The owner is asked again before each channel, because a write may switch it off.
        // Channels after that one keep their scene values and their IsHeld.
        for (int i = 0; i < m_Channels.Count && owner.IsActiveAndEnabled; i++)
        {
            var channel = m_Channels[i];
            if (channel.Weight > 0f)
            {
                channel.IsHeld = true;
                channel.Write(channel.Value);
            }
            else if (channel.IsHeld)
            {
                // Reached once after a channel loses its weight, since IsHeld is cleared below;
                // later calls leave the member alone for other code to set.
                if (restoreRest)
                {
                    channel.Write(channel.Rest);
                }

                channel.IsHeld = false;
                channel.Forget();
            }
        }
    }

    public void Forget()
    {
        foreach (var channel in Channels)
        {
            channel.Forget();
        }
    }

    private Channel? Find(string target)
    {
        var (path, property) = ClipTrack.Split(target);
        // An empty path means the owner's own object.
        var place = path.Length == 0 ? owner.Transform : owner.Transform.Find(path);
        if (place == null)
        {
            return null;
        }

        var item = place.SceneObject;
        // The accessors capture the place found now, so the channel stays with that object even if
        // it is renamed or moved. Any other property needs the "Class.Member" form.
        return property switch
        {
            "position" =>
                new(item, ChannelKind.Numbers, () => place.LocalPosition.AsVector4(), v => place.LocalPosition = v.AsVector3()),
            "rotation" =>
                new(item, ChannelKind.Rotation, () => place.LocalRotation.AsVector4(), v => place.LocalRotation = v.AsQuaternion()),
            "scale" =>
                new(item, ChannelKind.Numbers, () => place.LocalScale.AsVector4(), v => place.LocalScale = v.AsVector3()),
            "active" =>
                new(item, ChannelKind.Flag, () => item.ActiveSelf ? Vector4.One : default, v => item.SetActive(v.X > 0.5f)),
            _ => MemberChannels.Find(item, property),
        };
    }
}
