/*
 * Runs battles between hand-picked cards and logs who wins, and separately looks for skills with
 * broken performance references. Both card lists are turned into teams once; each battle of the
 * run then takes those same two teams with a seed of its own. The outcomes are appended to the
 * caller's array, logged together after the last battle and returned.
 */
import { battleTeam } from '@/battle/attributes/battleTeam';
import { gxls } from '@/config/gxls';
import { rowsOf } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { env } from '@/core/start/env';
import { FightManager } from '../fightManager';
import type { RoleRecord, TeamRecord } from '../terms/battleInput';

/** A card of a test battle. */
export interface TestCard {
  id: number;
  lv: number;
  star: number;
  pos: number;
}

interface TestResult {
  win: boolean;
  line: string;
}

/** Battles between plain cards, for balancing: `testFight([{ id: 1401, lv: 10, star: 3, pos: 1 }], […], 100)` in the console. */
export function testFight(
  self: readonly TestCard[],
  target: readonly TestCard[],
  times = 1,
  debug = true,
  results: TestResult[] = [],
): TestResult[] {
  env.GAME_DEBUG = debug;
  const options = gxls.getter.getByIdAndName(EXlsName.FIGHT_PARA, 1)!;
  const [selfTeam, targetTeam] = [teamOf(self), teamOf(target)];
  // Several battles end within a millisecond.
  const first = Date.now();
  // Counting up from the clock keeps the seeds distinct: a start of 1000 and three battles give
  // 1000, 1001 and 1002.
  for (let seed = first; seed < first + times; seed++) {
    // The seed and `isPvp` follow the spread so that they win over fields of the same name in the
    // row.
    const battle = new FightManager(selfTeam, targetTeam, { ...options, seed, isPvp: false });
    battle.autoRun();
    const { win } = battle.getCurInfo();
    results.push({ win, line: `随机种子${seed}   ${win ? '左边胜利' : '右边胜利'}` });
  }
  const rule = '='.repeat(44);
  const lines = [
    rule,
    results.map(({ line }) => line).join('\n'),
    `左边胜利次数：${results.filter(({ win }) => win).length}`,
    `${rule}\n`,
  ];
  for (const line of lines) console.log('[utils]', line);
  return results;
}

function teamOf(cards: readonly TestCard[]): TeamRecord {
  // A neutral role: no combat power, attributes or skills are added to the cards.
  const role: RoleRecord = { ce: 0, baseAttr: {}, skillConfigs: [] };
  return battleTeam(
    cards.map(({ id, lv, star, pos }) => gxls.getter.getCard(id, { lv, star, position: pos })),
    role,
  );
}

/** Reports skills that refer to a missing performance row. */
export function validSkillPerformXls(): void {
  // The ids sit in an inner array, hence `[0]`. A skill without performances is passed over, as is
  // an id of 0.
  for (const { id, performs } of rowsOf(EXlsName.SKILL_BASE)) {
    for (const perform of performs?.[0] ?? []) {
      if (perform && !gxls.getter.getByIdAndName(EXlsName.SKILL_PERFORM, perform)) {
        console.log('[utils]', `can't find perform config ${perform} of skill ${id}`);
      }
    }
  }
}

/** Exposed to the console in debug runs only. */
if (env.GAME_DEBUG) Object.assign(globalThis, { testFight, validSkillPerformXls });
