// The items of the alliance war, and what its battles pay.
import { EXlsName } from '@/config/xlsName';
import { EBagType } from '@/core/constants/bagTypes';
import { EBagUseType } from '@/items/itemTypes';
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
/** The title of the winners, and the item that gives it. */
export const CHAMPION = id(4004);
const WEEK = 7 * 86_400;

export const title = [
  table(EXlsName.ACTOR_TITLE, [
    { id: CHAMPION, img: 'bg_6', txtTitle: CHAMPION, priority: 5, link: WAR_LINK, time: WEEK, attr: [[1, 80], [2, 800]] },
  ]),
  table(EXlsName.TXT_TITLE, [
    { id: CHAMPION, name: t('万盟之主', 'First Banner'), desc: t('万盟争霸夺魁之盟所得。', 'For the sect that wins the war of the alliances.') },
  ]),
]; // prettier-ignore

export default [
  ...items([
    {
      id: CHAMPION, type: EBagType.PROP, icon: 'ribbon-medal', quality: 6, effect: EBagUseType.TITLE, effectPara: CHAMPION, link: [WAR_LINK],
      name: t('称号·万盟之主', 'Title: First Banner'),
      desc: t('使用后获得称号，为期七日。', 'Use it to hold this title for seven days.'),
    },
    {
      id: DRUM, type: EBagType.ACTIVITY, icon: 'drum.ember', quality: 4, link: [WAR_LINK],
      name: t('催阵鼓', 'Drum of advance'),
      desc: t('三通鼓罢，再战一回。万盟争霸中，免费攻城次数用尽后以此出战。', 'Three rolls, and the tired rise again. Pays for an attack in the war of the alliances when no free one is left.'),
    },
    {
      id: THUNDER, type: EBagType.ACTIVITY, icon: 'lightning-storm.azure', quality: 5, link: [WAR_LINK],
      name: t('天雷符', 'Thunder charm'),
      desc: t('焚之则九天雷动。万盟争霸中用于引动天雷。', 'Burn it, and the sky answers. Pays for a thunder strike in the war of the alliances.'),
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
