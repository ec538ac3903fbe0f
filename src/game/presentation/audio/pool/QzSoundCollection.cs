/*
 * Keeps the sounds in a list and, once OptimizeLookup has run, also in a dictionary by name. Until
 * then a search by name walks the list. AddClip changes both, so that they give the same answers.
 */
namespace Zimbler.Presentation;

/// <summary>Sounds by name. The <see cref="QzSoundManager"/> knows a collection by the name of its file.</summary>
public sealed class QzSoundCollection : Asset
{
    [Authored] private List<QzSound> m_Sounds = [];

    private Dictionary<string, QzSound>? m_Lookup;

    public int Count => m_Sounds.Count;

    public QzSound? this[string name] => m_Lookup != null ? m_Lookup.GetValueOrDefault(name) : Search(name);

    /// <summary>
    /// Gives null outside the list. Positions are not fixed: AddClip moves a replaced sound to the
    /// end.
    /// </summary>
    public QzSound? this[int index] => m_Sounds.ElementAtOrDefault(index);

    public bool ContainsSound(string name) => this[name] != null;

    public bool ContainsSound(AudioPoolRandomClip clip) => m_Sounds.Exists(sound => sound.Audio == clip);

    public string[] GetSoundNames() => [.. m_Sounds.Select(sound => sound.Name)];

    /// <summary>Takes the place of any sound of that name.</summary>
    public void AddClip(string name, AudioPoolRandomClip clip)
    {
        var added = new QzSound { m_SoundName = name, m_Audio = clip };
        m_Sounds.RemoveAll(sound => sound.Name == name);
        m_Sounds.Add(added);
        m_Lookup?[name] = added;
    }

    /// <summary>
    /// Builds the dictionary once. DistinctBy keeps the first sound of a name, the same one that
    /// Search finds, and spares ToDictionary a duplicate key.
    /// </summary>
    public void OptimizeLookup() => m_Lookup ??= m_Sounds.DistinctBy(sound => sound.Name).ToDictionary(sound => sound.Name);

    protected override void OnLoaded()
    {
        // A lookup built before loading could hold entries that are no longer in the list.
        m_Lookup = null;
        ContentException.Unless(GetSoundNames().Distinct().Count() == Count, "m_Sounds: two sounds have the same name");
    }

    private QzSound? Search(string name) => m_Sounds.Find(sound => sound.Name == name);
}
