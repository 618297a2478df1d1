import { assign } from '@/core/data/objects';
import type { Player } from '#realm/server/player';
import guideSystem from '#realm/shell/guide.system';

/** Marks every guide as done, before the login. */
export function skipGuides({ data }: Player): void {
  assign(data, guideSystem.start!({ ...data, rich: true }));
}
