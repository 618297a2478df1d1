import type { RoadPlace } from '../map/roadModel';
import { HealingStation } from './healingStation';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyQXFuHuo: RoadPlace;
  }
}

/** Brings the fallen back. */
export class LyQXFuHuo extends HealingStation {
  protected readonly host = 1101;
  protected readonly title = 'QX_REVIVAL';
}
