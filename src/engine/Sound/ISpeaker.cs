namespace Festoria.Engine;

/// <summary>Plays sound files. The window has one for the machine's sound device; the tests have one that only notes what it was to play.</summary>
public interface ISpeaker
{
    /// <summary>Reads a file, so that it can be played without delay. This is not called on the game's thread.</summary>
    /// <returns>The sound, or none on a machine without a sound device.</returns>
    IRecording? Read(string file);
}

/// <summary>A sound that was read from its file. It can be played several times at once.</summary>
public interface IRecording : IDisposable
{
    /// <param name="speed">Above 1 it is faster and higher, below 1 slower and lower.</param>
    IVoice Play(float volume, float speed, bool loops);
}

/// <summary>A sound that is being played.</summary>
public interface IVoice
{
    /// <summary>The loudness, 0 to 1.</summary>
    float Volume { set; }
    bool IsOver { get; }
    void Pause();
    void Resume();
    /// <summary>Ends the sound, and gives the voice back to the speaker, which may use it for another. To be called also when the sound is over.</summary>
    void Stop();
}
