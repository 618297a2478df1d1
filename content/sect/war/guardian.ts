import { EXlsName } from '@/config/xlsName';
import { idsOf } from '../../ids';
import { t, table } from '../../table';

/** The beast that guards every gate: its monster, team and text have one id. It is as strong as the attacker's level asks. */
export const GUARDIAN = idsOf('sectWar')(1500);

export const names = table(EXlsName.TXT_MONSTER, [{ id: GUARDIAN, name: t('守阵灵兽', 'Guardian of the gate') }]);

export const monster = table(
  EXlsName.GLOBAL_MONSTER,
  // Attack and hit points, in parts of 10000.
  [{ id: GUARDIAN, card: 6101, txtmonster: GUARDIAN, attr: [[1, 20_000], [2, 5_000_000]] }], // prettier-ignore
  { card: EXlsName.CARD_BASE },
);

export default table(
  EXlsName.MONSTER_TEAM,
  [{ id: GUARDIAN, lv: -1, star: 0, rate: 10_000, isBoss: 1, cards: [0, GUARDIAN, 0, 0, 0, 0], bossId: GUARDIAN }],
  { cards: EXlsName.GLOBAL_MONSTER, bossId: EXlsName.GLOBAL_MONSTER },
);
