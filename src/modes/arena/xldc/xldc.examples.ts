import { rowsOf, EXlsName } from '@/game';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { fightDataMgr } from '@/battle/flow/fightDataMgr';
import type { FightResult } from '@/battle/flow/flowTypes';
import { getFightTypeKey } from '@/battle/sim/kinds/fightProto';
import { userMgr } from '@/player/userMgr';
import { exampleResult } from '@/battle/results/results.examples';
import { assign } from '@/core/data/objects';
import type { LayerExamples } from '@/ui/frame/base/layers';
import type { XldcRival } from './xldcProto';
import { openSlots, TEAMS } from './xldcRules';

/** An opponent who hides one team. */
export function exampleRival(rank = 24): XldcRival {
  const ids = rowsOf(EXlsName.CARD_BASE).map(({ id }) => id);
  const perTeam = openSlots().length;
  return {
    rank,
    score: 1186,
    ce: 1_284_500,
    userInfo: { uid: '91010020', name: 'Gushu', lv: 71, sid: 102, icon: 1002, clothes: 1003, gender: 2, title: 1 },
    teams: Array.from({ length: TEAMS }, (_, team) => ({
      ce: 428_000 + 31_000 * team,
      formations: ids.slice(team * perTeam, (team + 1) * perTeam).map((id) => ({ id, lv: 71, star: 7 })),
    })),
  };
}

/** A match that took all three battles. */
export function exampleMatch(isWin: boolean): FightResult {
  const result = exampleResult(EFightType.XLDC, { result: isWin, hideReport: true, mvp: 0 });
  const info = fightDataMgr.getItem(getFightTypeKey(result.fightType, result.subFightType ?? 0))!.getCurInfo()!;
  const bouts = isWin ? [true, false, true] : [true, false, false];
  const { name, lv, icon, headIconFrame } = userMgr.getUserData()!;
  const self = { name, lv, icon, headIconFrame, score: 1151, modScore: isWin ? 21 : -13 };
  const target = { name: 'Gushu', lv: 71, icon: 1002, score: 1172, modScore: isWin ? -14 : 20 };
  return assign(result, {
    ext: { self, target },
    fightResults: bouts.map((win) => ({ result: { ...info, win } })),
  });
}

export default {
  lyXLDCFightReady: () => ({ pkInfo: exampleRival() }),
  lyXLDCRivalInfo: () => ({ info: exampleRival() }),
} satisfies LayerExamples;
