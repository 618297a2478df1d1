// The items of the alliance war, and what its battles pay.
import { EXlsName } from '@/config/xlsName';
import { EBagType } from '@/core/constants/bagTypes';
import { idsOf } from '../../../ids';
import { items } from '../../../items/items';
import { CORE, LANTERN, STAR_SOUL, STONES } from '../../../recharge/goods';
import { t, table } from '../../../table';

const id = idsOf('sectWar');
export const WAR_LINK = 1088;
/** Pays for an attack when no free one is left. */
export const DRUM = id(4001);
/** Calls down a strike. */
export const THUNDER = id(4002);
export const WAR_BAR = id(4003);

export default [
  ...items([
    {
      id: DRUM, type: EBagType.ACTIVITY, icon: 'drum.ember', quality: 4, link: [WAR_LINK],
      name: t('催阵鼓', 'Drum of advance'),
      desc: t('三通鼓罢，再战一回。万盟争霸中，免费攻城次数用尽后以此出战。', 'Three rolls, and the tired rise again. Pays for an attack in the war of the alliances when no free one is left.'),
    },
    {
      id: THUNDER, type: EBagType.ACTIVITY, icon: 'lightning-storm.azure', quality: 5, link: [WAR_LINK],
      name: t('天雷符', 'Thunder charm'),
      desc: t('焚之则九天雷动。万盟争霸中用于施展天雷震荒。', 'Burn it, and the sky answers. Pays for a thunder strike in the war of the alliances.'),
    },
  ]),
  table(EXlsName.ITEM_MONITOR, [{ id: WAR_BAR, items: [DRUM, THUNDER], pos: [[0, 0]] }], { items: EXlsName.GLOBAL_ITEM }),
]; // prettier-ignore

/** From here on the ids of WMZB_REWARD are free for the other parts of the war. */
export const FIRST_SIDE_REWARD = 10;
export const KILL_POOL = 1;

/** What beaten defenders drop, with its weights. */
export const pool = table(EXlsName.WMZB_REWARD, [
  {
    id: KILL_POOL,
    reward: [
      [STONES, 6000, 40],
      [CORE, 60, 25],
      [DRUM, 1, 14],
      [THUNDER, 1, 8],
      [LANTERN, 1, 9],
      [STAR_SOUL, 1, 4],
    ],
  },
]);
