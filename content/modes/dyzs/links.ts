import { EXlsName } from '@/config/xlsName';
import { ERankingType } from '@/core/constants/rankings';
import { layer, layers, links } from '../../shell/link';
import { t, table } from '../../table';
import { id, LINK } from './supplies';

const rule = t(
  '每轮选五名神魔，逐一单挑水妖，双方生命均不恢复。\n击败水妖可开启其两侧的奇遇，击败首领可前往下一层。\n每三日重置，未领的目标奖励随信寄出。重置后可扫荡至最高层数的一半。',
  'Choose five cards. They fight the monsters one at a time, and both sides keep their wounds.\nA dead monster opens the events beside it, and the boss opens the way on.\nThe run and its targets reset every three days, and rewards that are left come by mail. You can then sweep half of your best floor.',
);

export default [
  ...links([
    {
      id: LINK,
      key: 'lyDYZSMain',
      opening: {
        id: 15,
        icon: 'big-wave',
        name: t('大禹治水', 'Taming the flood'),
        desc: t('洪水滔天，步步是抉择。', 'The waters rise, and every step is a choice.'),
        door: [
          'lyLLMain',
          'battlefield',
          t('上古战场发了水，去帮大禹一把。', 'The old battlefield is under water. Go and lend Yu a hand.'),
        ],
      },
      name: t('大禹治水', 'Taming the flood'),
      level: 38,
      rule,
    },
    {
      id: 2051,
      key: 'lyDFDaDaoShu',
      name: t('治水榜', 'Flood ranking'),
      param: JSON.stringify({ idx: 0, data: { type: ERankingType.DYZS } }),
    },
  ]),
  layers([layer('lyDYZSMain', LINK)]),
  table(EXlsName.SHANG_GU_ZHAN_CHANG, [
    { id: 2, type: 2, linkId: LINK, txtDesc: id(100), reward: [[3003, 1102, 202]] },
  ]),
  table(EXlsName.TXT_DESC, [{ id: id(100), source2: t('五将轮战，疏通九河', 'Five cards, one duel at a time') }]),
];
