import { gui } from '@/game';
import { Component } from '@/ui';

/** A step waits for a number of seconds, or until a condition holds. */
type Wait = number | (() => boolean);
export type Steps = Generator<Wait, void>;

/** Waits until a layer is neither open nor loading. A layer that fails to load therefore holds nothing up. */
export const closed =
  (layer: string): Wait =>
  () =>
    !gui.checkLayer(layer);

/**
 * Plays sequences of steps one after the other. It checks the current wait every frame in place of listening for its
 * end, so no order of events can make it miss one. It rests while its screen is hidden and ends with it.
 */
export class Script extends Component {
  private readonly queue: Steps[] = [];
  private wait: Wait = 0;

  get isPlaying(): boolean {
    return this.queue.length > 0;
  }

  play(steps: Steps): void {
    this.queue.push(steps);
  }

  override update(dt: number): void {
    if (typeof this.wait === 'number') this.wait -= dt;
    while (this.queue[0] && !this.destroyRequested && (typeof this.wait === 'number' ? this.wait <= 0 : this.wait())) {
      const step = this.queue[0].next();
      this.wait = step.value ?? 0;
      if (step.done) this.queue.shift();
    }
  }
}
