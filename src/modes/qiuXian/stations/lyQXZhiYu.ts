/*
 * Supplies the host number and title that HealingStation works with, and registers the layer with
 * a RoadPlace parameter.
 */
import type { RoadPlace } from '../map/roadModel';
import { HealingStation } from './healingStation';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyQXZhiYu: RoadPlace;
  }
}

/** Heals everybody who still stands. */
export class LyZhiYu extends HealingStation {
  protected readonly host = 5401;
  protected readonly title = 'QX_HEALER';
}
