import type { LayerExamples } from '@/ui/frame/base/layers';
import { shenyouMgr } from '../shenyouMgr';

export default {
  lySYLiLian: () => ({ offlineTs: 3 * 3600_000, speed: 380, increase: 1250 }),
  lyBuildingEventShenYou: () => ({ id: (shenyouMgr.data?.id ?? 0) - 1 }),
} satisfies LayerExamples;
