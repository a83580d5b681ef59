namespace Festoria.Engine;

/// <summary>The music: one tune at a time. The next fades in over the last once it is read; until then the last goes on.</summary>
internal sealed class Music(World world)
{
    private sealed class Tune(string name, string file, bool isFirst)
    {
        public string Name => name;
        public string File => file;
        public float Volume { get; set; }
        public Fader Presence { get; } = new(CrossFade, CrossFade, isFirst ? 1 : 0);
        public IRecording? Recording { get; set; }
        /// <summary>None as long as it is being read.</summary>
        public IVoice? Voice { get; set; }
    }

    private const float CrossFade = 1;

    private readonly List<Tune> tunes = [];
    private readonly Fader loudness = new(.04f, .04f), room = new(fall: .15f, rise: 1.5f);
    private Tune? current;
    private bool paused;

    public float Volume { set { if (tunes.Exists(static t => t.Voice != null)) loudness.Goal = value; else loudness.Jump(value); } }

    public bool IsPlaying(string name) => current?.Name == name;

    /// <summary>Music that can still be heard goes on; other music starts from its beginning.</summary>
    public void Play(string name, string file, float volume)
    {
        current = tunes.Find(t => t.File == file);
        if (current == null) Read(current = new(name, file, isFirst: tunes.Count == 0));
        else if (current.Voice != null) Lead();
        current.Volume = volume;
    }

    public void Stop(string name)
    {
        if (!IsPlaying(name)) return;
        current = null;
        Lead();
    }

    public void Pause() { paused = true; foreach (var tune in tunes) tune.Voice?.Pause(); }
    public void Resume() { paused = false; foreach (var tune in tunes) tune.Voice?.Resume(); }

    /// <param name="hasFanfare">Lets the music sink a little, and come back softly afterwards.</param>
    public void Step(float delta, bool hasFanfare)
    {
        room.Goal = hasFanfare ? .5f : 1;
        var level = loudness.Step(delta) * room.Step(delta);
        for (var i = tunes.Count - 1; i >= 0; i--)
        {
            var tune = tunes[i];
            if (tune.Voice == null) continue;
            tune.Voice.Volume = level * tune.Volume * MathF.Sqrt(tune.Presence.Step(delta)); // by the root, so that two half-present tunes are as loud as one
            if (tune.Presence.IsOut) Drop(tune);
        }
    }

    private void Read(Tune tune)
    {
        tunes.Add(tune);
        if (world.Host.Speaker is { } speaker) world.Jobs.Run(() => speaker.Read(tune.File), (recording, problem) =>
        {
            if (problem != null) world.Log($"the music {tune.Name} could not be read: {problem.Message}");
            tune.Recording = recording;
            if (tune == current) Begin(tune); else Drop(tune); // other music was asked for meanwhile
        });
    }

    private void Begin(Tune tune)
    {
        tune.Voice = tune.Recording?.Play(0, speed: 1, loops: true);
        if (paused) tune.Voice?.Pause();
        Lead();
    }

    /// <summary>Brings in the current tune, if there is one, and lets the others go.</summary>
    private void Lead()
    {
        foreach (var tune in tunes) tune.Presence.Goal = tune == current ? 1 : 0;
    }

    private void Drop(Tune tune)
    {
        tune.Voice?.Stop();
        tune.Recording?.Dispose();
        tunes.Remove(tune);
    }
}
