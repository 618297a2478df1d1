import { game } from '../game';

/** A playing clip. */
export interface Voice {
  volume: number;
  rate: number;
  stop(): void;
}

let context: AudioContext | undefined;

/** Browsers allow audio only after a touch or key press. Until then, playback is silent. */
function unlock(): void {
  context ??= new AudioContext();
  if (context.state !== 'running') void context.resume();
}

if (typeof AudioContext === 'function') {
  for (const event of ['pointerdown', 'pointerup', 'touchend', 'keydown'])
    addEventListener(event, unlock, { capture: true, passive: true });
  // Even in silence, a running context keeps the processor busy.
  game.on('hide', () => void context?.suspend());
  game.on('show', () => void context?.resume());
}

export const canSound = (): boolean => context?.state === 'running';

/** Seconds in which a sound that is cut off fades. Without that, it would end with a click. */
const FADE = 0.03;

/** Starts playback `offset` seconds into the samples. Call it only while `canSound` is true. */
export function startVoice(samples: AudioBuffer, offset: number, loop: boolean): Voice {
  const source = context!.createBufferSource();
  const gain = context!.createGain();
  source.buffer = samples;
  source.loop = loop;
  source.connect(gain).connect(context!.destination);
  source.addEventListener('ended', () => gain.disconnect());
  source.start(0, offset);
  return {
    set volume(value: number) {
      gain.gain.value = value;
    },
    set rate(value: number) {
      source.playbackRate.value = value;
    },
    stop() {
      const now = context!.currentTime;
      gain.gain.setTargetAtTime(0, now, FADE / 5);
      source.stop(now + FADE);
    },
  };
}
