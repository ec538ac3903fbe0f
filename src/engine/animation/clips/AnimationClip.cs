namespace Engine;

/// <summary>Values of an object and its children over time, and events along the way.</summary>
[ContentFile(".clip")]
public sealed class AnimationClip : Asset
{
    /// <summary>Seconds. Left out, the clip ends with its last key or event.</summary>
    public float Length;

    public bool Loop;

    /// <summary>Keys by what they move: "Child/Path:scale", "Child/Path:Component.Member".</summary>
    public Dictionary<string, string> Tracks = [];

    public ClipEvent[] Events = [];

    internal ClipTrack[] ReadTracks { get; private set; } = [];

    /// <summary>Where in the clip a time since its start falls.</summary>
    internal float Wrap(float time, bool loop) => loop && Length > 0f ? Maths.Repeat(time, Length) : Maths.Clamp(time, 0f, Length);

    /// <summary>Does on any thread what the first frame of the clip would otherwise have to do.</summary>
    internal void Prepare()
    {
        foreach (ClipTrack track in ReadTracks)
        {
            MemberChannels.Prepare(ClipTrack.Split(track.Target).Property);
        }
    }

    protected override void OnLoaded()
    {
        ReadTracks = [.. Tracks.Select(track => new ClipTrack(track.Key, track.Value))];
        Events = [.. Events.OrderBy(clipEvent => clipEvent.Time)];
        if (Length <= 0f)
        {
            Length = ReadTracks.Select(track => track.End).Concat(Events.Select(clipEvent => clipEvent.Time)).DefaultIfEmpty().Max();
        }
    }
}
