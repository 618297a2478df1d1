import { gui } from '@/game';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyGuideLow: {
      /** The line of GLOBAL_GUIDE that the hint begins with. */
      starID: number;
      /** The hint's id, if its completions are counted. */
      weakId?: number;
    };
  }
}

/** Shows a hint, which points at something without blocking input. */
export function openGuideLow(starID: number, weakId?: number): void {
  gui.openLayer('lyGuideLow', { starID, weakId });
}

// Exposed for the developer console.
Object.assign(globalThis, { openGuideLow });
