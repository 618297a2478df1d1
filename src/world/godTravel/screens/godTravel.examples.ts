/*
 * Opening arguments for two god travel layers; the id is read from the player's record at each
 * call.
 */
import { HOUR_MS } from '@/core/time/days';
import type { LayerExamples } from '@/ui/frame/base/layers';
import { shenyouMgr } from '../shenyouMgr';

export default {
  lySYLiLian: () => ({ offlineTs: 3 * HOUR_MS, speed: 380, increase: 1250 }),
  lyBuildingEventShenYou: () => ({ id: (shenyouMgr.data?.id ?? 0) - 1 }),
} satisfies LayerExamples;
