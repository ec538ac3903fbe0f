/*
 * Finds a collection by name, then a sound in it, and leaves the playing to that sound's
 * AudioPoolRandomClip. OnCreate and AddCollection build each collection's lookup, so later
 * searches by name need not walk its sounds. QzSoundMarker is the caller that respects SoundsOn;
 * Play itself does not check it.
 */
namespace Zimbler.Presentation;

/// <summary>Plays sounds by the names of their collection and their entry.</summary>
public sealed class QzSoundManager : SceneSingleton<QzSoundManager>
{
    [Authored] private List<QzSoundCollection> m_Collections = [];

    /// <summary>While it is off, markers play nothing.</summary>
    public bool SoundsOn { get; set; }

    /// <summary>Answers the source that plays, or the given one when nothing does.</summary>
    public AudioSource? Play(string? collectionName, string? soundName, AudioSource? source = null)
    {
        // Missing names count as no sound chosen and are passed over without an error, unlike in
        // GetSound.
        if (string.IsNullOrEmpty(collectionName) || string.IsNullOrEmpty(soundName))
        {
            return source;
        }

        QzSoundCollection? collection = GetCollection(collectionName);
        QzSound? sound = collection?[soundName];
        if (sound == null)
        {
            Logger.Error(collection == null
                ? $"Unable to locate sound collection with name '{collectionName}'"
                : $"Collection '{collectionName}' does not contain sound entry with name '{soundName}'");
        }

        // A sound that the pool drops gives null, and the caller gets its own source back, just as
        // when the sound is unknown.
        return sound?.Audio.PlayClip(source) ?? source;
    }

    /// <summary>
    /// Returns the first match, or null without logging, so callers report a miss themselves.
    /// </summary>
    public QzSoundCollection? GetCollection(string? name)
    {
        foreach (QzSoundCollection collection in m_Collections)
        {
            if (collection.Name == name && name != "")
            {
                return collection;
            }
        }

        return null;
    }

    public QzSound? GetSound(string? collectionName, string? soundName)
    {
        if (string.IsNullOrEmpty(collectionName) || string.IsNullOrEmpty(soundName))
        {
            Logger.Error("Collection or sound name provided was null or empty.");
            return null;
        }

        QzSoundCollection? collection = GetCollection(collectionName);
        if (collection == null)
        {
            Logger.Error($"Failed to locate collection: {collectionName}");
        }

        // An unknown sound in a known collection gives null with no message here;
        // QzSoundMarker.GetClip logs that case.
        return collection?[soundName];
    }

    public bool IsCollectionRegistered(string name) => GetCollection(name) != null;

    public bool IscollectionRegistered(QzSoundCollection collection) => m_Collections.Contains(collection);

    /// <summary>Takes the place of any collection of that name.</summary>
    public void AddCollection(QzSoundCollection collection)
    {
        // Removing first keeps the new collection from being hidden behind an older one of the
        // same name, since GetCollection stops at the first match. Adding the same collection
        // again leaves it in the list once.
        RemoveCollection(collection.Name);
        m_Collections.Add(collection);
        collection.OptimizeLookup();
    }

    public void RemoveCollection(QzSoundCollection collection) => m_Collections.Remove(collection);

    /// <summary>
    /// Drops every collection of that name, whereas the overload above takes out one given
    /// instance.
    /// </summary>
    public void RemoveCollection(string name) => m_Collections.RemoveAll(collection => collection.Name == name);

    protected override void OnCreate()
    {
        base.OnCreate();
        SoundsOn = true;
        // Collections set up in the scene do not pass through AddCollection, so their lookups are
        // built here.
        m_Collections.ForEach(collection => collection.OptimizeLookup());
    }
}
