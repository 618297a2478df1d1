import { assets } from '@/engine/assets/assets';

const INTERVAL = 10000;

/** Frees unused assets some time after a layer was closed, not at each close. */
class GarbageCollection {
  /** Whether a layer has closed since the last collection. */
  dirty = false;

  constructor() {
    const timer: unknown = setInterval(() => this.tick(), INTERVAL);
    // Under Node.js the timer alone must not keep a process running.
    (timer as Partial<NodeJS.Timeout>).unref?.();
  }

  do(): void {
    this.dirty = true;
  }

  private tick(): void {
    if (!this.dirty) return;
    this.dirty = false;
    assets.collect();
  }
}

export const gc = new GarbageCollection();
