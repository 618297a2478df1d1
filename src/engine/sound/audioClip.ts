import { warnOnce } from '../report';

/** A sound that can be played. Its samples are fetched with the first `load`, which the first play asks for too. */
export class AudioClip {
  /** Seconds; 0 until it has loaded, and always where there is no sound. */
  duration = 0;
  /** Loading has ended, successfully or not. */
  settled = false;
  /** @internal */ _samples: AudioBuffer | null = null;
  private loading: Promise<void> | undefined;

  /** `round`: the seconds in the middle of the file that repeat without a seam; else it is played whole. */
  constructor(
    readonly url: string,
    private readonly round?: number,
  ) {}

  load(): Promise<void> {
    return (this.loading ??= this.fetch());
  }

  /** Gives the samples back; a later play fetches them again. */
  unload(): void {
    this._samples = null;
    this.loading = undefined;
    this.settled = false;
  }

  private async fetch(): Promise<void> {
    if (typeof OfflineAudioContext === 'function') {
      try {
        const response = await fetch(this.url);
        if (!response.ok) throw new Error(String(response.status));
        // Decoding needs no permission to play, so this works before the player's first touch.
        const samples = await new OfflineAudioContext(1, 1, 44100).decodeAudioData(await response.arrayBuffer());
        this._samples = this.round ? middle(samples, this.round) : samples;
        this.duration = this._samples.duration;
      } catch (error) {
        warnOnce(`sound "${this.url}" can't be played: ${String(error)}`);
      }
    }
    this.settled = true;
  }
}

function middle(samples: AudioBuffer, seconds: number): AudioBuffer {
  const { sampleRate, numberOfChannels } = samples;
  const length = Math.min(samples.length, Math.round(seconds * sampleRate));
  const from = (samples.length - length) >> 1;
  const part = new AudioBuffer({ length, sampleRate, numberOfChannels });
  for (let channel = 0; channel < numberOfChannels; channel++)
    part.copyToChannel(samples.getChannelData(channel).subarray(from, from + length), channel);
  return part;
}
