import { EXlsName } from '@/config/xlsName';
import { EXiuLianAddType } from '@/growth/cultivation/cultivationCodes';
import { idsOf } from '../../ids';
import { layer, layers, links, tab } from '../../shell/link';
import { t, table, type LinkId } from '../../table';

export const MEDITATION = 4010;
export const PILL_PANEL = 7500;

export default links([
  {
    id: MEDITATION,
    key: 'lyDZXLMain',
    name: t('打坐', 'Meditation'),
    rule: t(
      '修为每十秒自行增长，离线亦不停歇。修为圆满即可突破。\n每个境界有四项试炼，全部达成并领取奖励后，方可渡劫进入下一境界。',
      'Cultivation grows every ten seconds, also while you are away. When it is full, you can advance.\nEach realm has four tasks. Complete them and claim their rewards to face the tribulation that leads to the next realm.',
    ),
  },
  { id: PILL_PANEL, key: 'lyDZXLMain', name: t('服用丹药', 'Take pills'), param: tab(1) },
]);

export const frames = layers([layer('lyDZXLMain', MEDITATION)]);

const bonuses: [type: EXiuLianAddType, link: LinkId, name: string, desc: string][] = [
  [EXiuLianAddType.JM, 'lyZMMain', t('界盟', 'Sect'), t('界盟等级越高，加成越多', 'Grows with the level of your sect')],
  [EXiuLianAddType.WORLD_AVG, 0, t('天道', 'Catching up'), t('境界低于众修士时获得', 'While you are behind the world')],
  [
    EXiuLianAddType.XIAN_SHU,
    'lyXianShuMain',
    t('仙术', 'Spells'),
    t('来自仙术天赋与灵宝', 'From spell talents and treasures'),
  ],
  [EXiuLianAddType.NPC, 'lyWJMain', t('仙缘', 'Immortals'), t('在万界中结识仙友', 'From those you meet in the world')],
  [EXiuLianAddType.BATTLE_PASS, 'lyBattlePassMain', t('战令', 'Passes'), t('来自境界战令', 'From the realm pass')],
];

const textOf = (type: number) => idsOf('growth')(type);

export const bonusTables = [
  table(
    EXlsName.LEVEL_ADDITION,
    bonuses.map(([id, link]) => ({ id, txtDesc: textOf(id), ...(link && { link }) })),
    { link: EXlsName.LINK_TABLE },
  ),
  table(
    EXlsName.TXT_DESC,
    bonuses.map(([type, , name, desc]) => ({ id: textOf(type), name, desc })),
  ),
];

/** The shortest absence, in seconds, whose gains are reported. */
export const offline = table(EXlsName.WORLD_BASE, [{ id: 'xiuWeiShowTime', content: 1800 }]);
