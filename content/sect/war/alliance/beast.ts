// The beast that comes when all cities of a group have fallen. Nobody fights it with cards: it has a name and a figure.
import { EXlsName } from '@/config/xlsName';
import { idsOf } from '../../../ids';
import { t, table } from '../../../table';

export const BEAST_TEAM = idsOf('sectWar')(4010);
const YINGLONG = 7201;

export default table(
  EXlsName.MONSTER_TEAM,
  [
    {
      id: BEAST_TEAM,
      lv: 100,
      star: 10,
      rate: 10_000,
      isBoss: 1 as const,
      cards: [0, BEAST_TEAM, 0, 0, 0, 0],
      bossId: BEAST_TEAM,
    },
  ],
  { cards: EXlsName.GLOBAL_MONSTER, bossId: EXlsName.GLOBAL_MONSTER },
);
export const monster = table(
  EXlsName.GLOBAL_MONSTER,
  [{ id: BEAST_TEAM, card: YINGLONG, txtmonster: BEAST_TEAM, attr: [[1, 16_000], [2, 1]] }],
  { card: EXlsName.CARD_BASE, txtmonster: EXlsName.TXT_MONSTER },
); // prettier-ignore
export const name = table(EXlsName.TXT_MONSTER, [{ id: BEAST_TEAM, name: t('焚城魔龙', 'Dragon of ashes') }]);
