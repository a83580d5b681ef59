using System.Text.Json;
using System.Text.Json.Serialization;
using Festoria.Engine;

namespace Festoria;

/// <summary>Stands in for the engine's tables until they are merged; then this file goes.</summary>
public static class TablesStandIn
{
    extension(World world) { public Reader Tables => new(world.Host.Content); }

    public readonly record struct Reader(string Content)
    {
        private static readonly JsonSerializerOptions Strict = new()
        {
            UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
            RespectNullableAnnotations = true,
            RespectRequiredConstructorParameters = true,
            Converters = { new JsonStringEnumConverter() },
        };

        public T Read<T>(string path)
        {
            try { return JsonSerializer.Deserialize<T>(File.ReadAllText(System.IO.Path.Combine(Content, "tables", path + ".json")), Strict)!; }
            catch (JsonException problem) { throw new InvalidDataException($"tables/{path}.json: {problem.Message}", problem); }
        }
    }
}
