namespace Zimbler.Online;

/// <summary>The year in which a phone as strong as this machine was a good one.</summary>
public static class YearClass
{
    private const int GB = 1024;

    public enum Class
    {
        CLASS_UNKNOWN = -1,
        CLASS_2008 = 2008,
        CLASS_2009,
        CLASS_2010,
        CLASS_2011,
        CLASS_2012,
        CLASS_2013,
        CLASS_2014,
        CLASS_2015,
        CLASS_2016,
        CLASS_2017,
        CLASS_2018,
    }

    /// <summary>In megabytes.</summary>
    public static int RAMSize => Device.MemoryMegabytes;

    public static int CPUCount => Device.ProcessorCount;

    /// <summary>In megahertz; 0 when unknown.</summary>
    public static int CPUFreq => Device.ProcessorMegahertz;

    /// <summary>The system has no opinion of its own.</summary>
    public static int CalculateNative() => (int)Class.CLASS_UNKNOWN;

    public static int Calculate() => RAMSize switch
    {
        < GB * 3 / 4 => CPUCount > 1 ? 2010 : 2009,
        <= GB => CPUFreq >= 1300 ? 2012 : 2011,
        <= GB * 3 / 2 => CPUFreq >= 1800 ? 2013 : 2012,
        <= 2 * GB => 2013,
        <= 3 * GB => 2014,
        _ when CPUCount < 8 => RAMSize > 4 * GB ? 2016 : 2015,
        _ => RAMSize > 6 * GB ? 2018 : 2017,
    };

    public static string GetReport() => $"({(Class)Calculate()}) {CPUCount}@{CPUFreq}MHz, {RAMSize / (float)GB}GB";
}
