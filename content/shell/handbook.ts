import { EXlsName } from '@/config/xlsName';
import { t, table } from '../table';

interface LineUp {
  id: number;
  name: string;
  source: string;
  desc: string;
  cards: number[];
  artifacts: number[];
}

/** Teams that the handbook recommends. */
const lineUps: LineUp[] = [
  { id: 1,
    name: t('燎原之势', 'Prairie fire'), source: t('四火两圣', '4 Fire, 2 Saint'),
    desc: t('以灼烧铺场，烛九收尾。适合推图与首领。', 'Set the field on fire and let Zhujiu finish it. Good against bosses.'),
    cards: [4301, 7201, 4101, 4201, 4401, 7401], artifacts: [3, 1, 8],
  },
  { id: 2,
    name: t('沧海一潮', 'One tide'), source: t('四水两阳', '4 Water, 2 Yang'),
    desc: t('玄龟守前，洛神续航，拖至敌军力竭。', 'The turtle in front, the goddess behind: outlast them.'),
    cards: [5301, 2301, 5101, 5201, 5401, 2401], artifacts: [2, 4, 10],
  },
  { id: 3,
    name: t('风过无痕', 'Without a trace'), source: t('四风两阴', '4 Wind, 2 Yin'),
    desc: t('先手控场，逐个击破。', 'Strike first, hold them, take them one by one.'),
    cards: [3301, 1301, 3101, 3201, 3401, 1201], artifacts: [6, 7, 9],
  },
  { id: 4,
    name: t('不动如山', 'Like a mountain'), source: t('六地', '6 Earth'),
    desc: t('夔牛守前，山鬼与土地公续航，夸父破阵。', 'Kui holds the front, two supports sustain him, and Kuafu breaks the line.'),
    cards: [6301, 6201, 6101, 6202, 6401, 6402], artifacts: [2, 5, 8],
  },
  { id: 5,
    name: t('阴阳相济', 'Dusk and dawn'), source: t('三阴三阳', '3 Yin, 3 Yang'),
    desc: t('钟馗当关，雷公控场，大羿与夜罗刹收尾。', 'Zhong Kui guards, Lei Gong controls, and two attackers finish the fight.'),
    cards: [1301, 1201, 2101, 2201, 1101, 2401], artifacts: [1, 4, 7],
  },
]; // prettier-ignore

const textOf = (id: number) => 620000 + id;

export default table(
  EXlsName.LINEUP_TEAM,
  lineUps.map(({ id, cards, artifacts }) => ({
    id,
    txtDesc: textOf(id),
    cardid: [cards],
    shenQiid: [artifacts],
  })),
  { txtDesc: EXlsName.TXT_DESC },
);

export const texts = table(
  EXlsName.TXT_DESC,
  lineUps.map(({ id, name, source, desc }) => ({ id: textOf(id), name, source, desc })),
);

/** The handbook's resources and their sources. */
export const resources = table(
  EXlsName.RESOURCE,
  [
    { id: 1, itemId: 201, linkId: [['lyLLZiYuanFuBen', 'lyWJResPool']] },
    { id: 2, itemId: 202, linkId: [['lyRWMain', 'lyCZMain']] },
    { id: 3, itemId: 203, linkId: [['lyDZXLMain']] },
    { id: 4, itemId: 3001, linkId: [['lyLLZiYuanFuBen', 'lyShangHuiMain']] },
    { id: 5, itemId: 3003, linkId: [['lyLLClimbingTower', 'lyZSD:1']] },
    { id: 6, itemId: 1102, linkId: [['lyRWMain', 'lyFLMain']] },
    { id: 7, itemId: 1101, linkId: [['lyShangHuiMain']] },
    { id: 8, itemId: 3002, linkId: [['lyLLClimbingTower', 'lyShangHuiMain']] },
    { id: 9, itemId: 3101, linkId: [['lyShangHuiMain']] },
    { id: 10, itemId: 3104, linkId: [['lyShangHuiMain']] },
  ],
  { itemId: EXlsName.GLOBAL_ITEM },
);
