import type { AdviceBandRow } from '@/battle/results/defeat/advice';
import { EXlsName } from '@/config/xlsName';
import { idsOf } from '../../ids';
import { t, table, type LinkId } from '../../table';

const textId = (advice: number) => idsOf('battleScreens')(50_000 + advice);

/** Ways to grow stronger. Each has the icon of its number. */
const ways: [id: number, linkId: LinkId, name: string, desc: string][] = [
  [1, 'lySMMain', t('神魔升级', 'Level your cards'), t('等级越高，攻击与生命越高', 'Each level adds attack and health')],
  [2, 'lyDFRecruit', t('招募神魔', 'Summon cards'), t('阵容未满，或可觅得更强的同伴', 'Fill your team, or find stronger companions')],
  [3, 'lyXLMain', t('修炼突破', 'Cultivate'), t('自身境界提升，全队受益', 'Your own progress strengthens the whole team')],
  [4, 'lySMMain', t('神魔升星', 'Raise their stars'), t('升星可解锁天赋与神通', 'Stars unlock talents and stronger skills')],
  [5, 'lyMakeMain:1', t('炼制装备', 'Forge equipment'), t('好的装备可扭转战局', 'Good gear can turn a battle')],
  [6, 'lySQMain', t('祭炼神器', 'Refine artifacts'), t('神器每回合助你一击', 'An artifact strikes for you every round')],
  [7, 'lyXianShuMain', t('参悟仙术', 'Study spells'), t('仙术可永久提升属性', 'Spells raise your attributes for good')],
]; // prettier-ignore

/**
 * A band lists only what is open at its lowest level. Levels come first in each, since nothing else makes up for cards that
 * have fallen behind.
 */
const bands: AdviceBandRow[] = [
  { id: 1, max: [[1, 8]], road: [[1, 2, 3]] },
  { id: 2, max: [[9, 21]], road: [[1, 2, 4, 3]] },
  { id: 3, max: [[22, 27]], road: [[1, 4, 5, 6]] },
  { id: 4, max: [[28, 100]], road: [[1, 4, 5, 7]] },
];

export default [
  table('beStrong', bands),
  table(
    'beStrongBase',
    ways.map(([id, linkId]) => ({ id, icon: id, txtDesc: textId(id - 1), linkId })),
    { txtDesc: EXlsName.TXT_DESC, linkId: EXlsName.LINK_TABLE },
  ),
  table(
    EXlsName.TXT_DESC,
    ways.map(([id, , name, desc]) => ({ id: textId(id - 1), name, desc })),
  ),
];
