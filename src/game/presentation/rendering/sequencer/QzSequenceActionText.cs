/*
 * Turns sequence actions into text and back through one shared serializer. MakeSerializer limits
 * which types a text may name and adds converters for float ranges and for the receiver types. The
 * receiver converters write null and read null, so whoever reads an action must set its Receiver
 * afterwards.
 */
namespace Zimbler.Presentation;

/// <summary>A sequence's action as compact JSON, without its receiver. The text can name only the seven kinds.</summary>
internal static class QzSequenceActionText
{
    private static readonly GraphSerializer s_Serializer = MakeSerializer();

    /// <summary>
    /// A failed write gives an empty text and no exception, unlike Read, which throws when it gets
    /// no action.
    /// </summary>
    public static string Write(QzSequenceAction action) => s_Serializer.TryWrite(action, out string text).Succeeded ? text : "";

    public static QzSequenceAction Read(string text)
    {
        JsonResult result = s_Serializer.TryRead(text, out QzSequenceAction? action);
        // The action decides, not the result: only a null action throws, and the result then
        // serves as the message.
        return action ?? throw new ContentException($"m_SerialisedData: {result}");
    }

    private static GraphSerializer MakeSerializer()
    {
        var serializer = new GraphSerializer();
        // A new kind of action has to be listed here before a text can name it.
        serializer.AllowTypes(
            typeof(QzSequenceAction_Animation), typeof(QzSequenceAction_SceneObject), typeof(QzSequenceAction_Component),
            typeof(QzSequenceAction_Message), typeof(QzSequenceAction_Particle), typeof(QzSequenceAction_Playsound),
            typeof(QzSequenceAction_ShakeScreen));
        serializer.AddConverter(new RangeConverter());
        foreach (Type receiver in (Type[])[typeof(SceneObject), typeof(Component), typeof(ClipPlayer), typeof(ParticleSystem), typeof(AudioSource)])
        {
            serializer.AddConverter(new ReceiverConverter(receiver));
        }

        return serializer;
    }

    private sealed class RangeConverter : JsonValueConverter
    {
        public override Type ModelType => typeof(FloatRange);

        public override object CreateValue() => default(FloatRange);

        public override JsonResult TryRead(object json, out object? value)
        {
            // Reads through a plain struct whose field names match the keys that TryWrite puts
            // out, then builds the range from its two ends.
            JsonResult result = s_Serializer.TryReadParsed(json, out Ends ends);
            value = new FloatRange(ends.min, ends.max);
            return result;
        }

        public override JsonResult TryWrite(object value, out object? json)
        {
            json = new Dictionary<string, object?> { ["min"] = ((FloatRange)value).Min, ["max"] = ((FloatRange)value).Max };
            return JsonResult.Success;
        }

        private struct Ends
        {
            public float min;
            public float max;
        }
    }

    /// <summary>Whatever a text says about a receiver, it makes no object or component.</summary>
    private sealed class ReceiverConverter(Type type) : JsonValueConverter
    {
        public override Type ModelType => type;

        /// <summary>
        /// Reading hands back null without needing an instance, so none is ever made here.
        /// </summary>
        public override object CreateValue() => throw new NotSupportedException();

        public override JsonResult TryRead(object json, out object? value)
        {
            value = null;
            return JsonResult.Success;
        }

        /// <summary>
        /// Borrows TryRead for its null output: whatever the receiver is, null is written and
        /// success reported.
        /// </summary>
        public override JsonResult TryWrite(object value, out object? json) => TryRead(value, out json);
    }
}
