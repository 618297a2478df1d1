import type { EFanPaiType, FlipRecord } from './fanPaiTypes';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** `ext` is the festival's level. The daily games pass their record. */
    lyFanPai: { type: EFanPaiType; ext?: number; data?: FlipRecord };
  }
}
