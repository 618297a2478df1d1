import { download, Unreachable } from '../assets/files';
import { warnOnce } from '../report';

/** A playable sound. Its samples are fetched by `load` or on first play. */
export class AudioClip {
  /** The length in seconds. It is 0 until loaded, and always 0 without audio support. */
  duration = 0;
  /** Loading has ended, successfully or not. */
  settled = false;
  /** @internal */ _samples: AudioBuffer | null = null;
  private loading: Promise<void> | undefined;

  /** `seconds` is the length of the sound in the middle of the file. Without it, the whole file plays. */
  constructor(
    readonly url: string,
    private readonly seconds?: number,
  ) {}

  /** Rejects if the connection failed. The next call tries again. */
  load(): Promise<void> {
    return (this.loading ??= this.fetch().finally(() => (this.settled = true)));
  }

  /** Frees the samples. A later play fetches them again. */
  unload(): void {
    this._samples = null;
    this.loading = undefined;
    this.settled = false;
  }

  private async fetch(): Promise<void> {
    if (typeof OfflineAudioContext !== 'function') return;
    try {
      const bytes = await download(this.url, (response) => response.arrayBuffer());
      // Decoding needs no permission to play, so this works before the player's first touch.
      const samples = await new OfflineAudioContext(1, 1, 44100).decodeAudioData(bytes);
      this._samples = this.seconds ? middle(samples, this.seconds) : samples;
      this.duration = this._samples.duration;
    } catch (error) {
      warnOnce(`sound "${this.url}" can't be played: ${String(error)}`);
      if (!(error instanceof Unreachable)) return;
      this.loading = undefined;
      throw error;
    }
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
