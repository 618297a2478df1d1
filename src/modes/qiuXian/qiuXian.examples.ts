import { goodsOf } from '@/game';
import type { LayerExamples } from '@/ui/frame/base/layers';
import { roadPlaceOf, updateRoutes } from './map/roadModel';
import { qiuXianMgr } from './qiuXianMgr';
import { roadBoxes, roadEventOf } from './qiuXianRules';
import { EQiuXianEventType as Type, ERelicDifficulty } from './qiuXianTypes';

/** The first station of a kind on this floor, as if the player stood before it. */
function placeOf(type: Type) {
  const run = qiuXianMgr.getQuiXianInfo() ?? {};
  const rows = run.rowList ?? [];
  const row = rows.findIndex(({ events }) => events.some(({ eventId }) => roadEventOf(eventId)?.eventType === type));
  const idx = rows[row]?.events.findIndex(({ eventId }) => roadEventOf(eventId)?.eventType === type) ?? 0;
  return { ...roadPlaceOf(run, updateRoutes(run), Math.max(row, 0), idx), bCanSel: true };
}

export default {
  lyQXFangShi: () => placeOf(Type.SHOP),
  lyQXZhaoXian: () => placeOf(Type.HIRE),
  lyQXFuHuo: () => placeOf(Type.REVIVE),
  lyQXZhiYu: () => placeOf(Type.RECOVER),
  lyBoxItemShow: () => ({ rewards: goodsOf(roadBoxes()[0]?.reward), tip: 'LYQXMAIN_22' }),
  lyQXDifficultyPop: { difficulty: ERelicDifficulty.HARD },
} satisfies LayerExamples;
