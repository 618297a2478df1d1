import { gui } from '@/game';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyGuideLow: {
      /** The line of GLOBAL_GUIDE that the hint begins with. */
      starID: number;
      /** The hint, when it is one that is counted. */
      weakId?: number;
    };
  }
}

/** Points at something, and lets the player do as they like. */
export function openGuideLow(starID: number, weakId?: number): void {
  gui.openLayer('lyGuideLow', { starID, weakId });
}

// For developers' consoles.
Object.assign(globalThis, { openGuideLow });
