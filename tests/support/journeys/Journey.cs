using System.Reflection;
using System.Text.RegularExpressions;

namespace Tests;

/// <summary>A method marked as a journey, with one row of its arguments.</summary>
internal sealed record Journey(MethodInfo Method, object[] Arguments)
{
    /// <summary>PopupJourneys.RateMe is "Popup.RateMe"; arguments follow after dots. It can be the name of a folder.</summary>
    public string Name => Regex.Replace(
        string.Join('.', [Regex.Replace(Method.ReflectedType!.Name, "(Journeys|Tests)$", ""), Method.Name, .. Arguments]), @"[^\w.-]+", "-");

    public IEnumerable<Variant> Variants => Method.GetCustomAttribute<JourneyAttribute>()!.Variants;
}
