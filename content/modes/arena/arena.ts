import { EXlsName } from '@/config/xlsName';
import { EResourceId } from '@/core/constants/goods';
import { items } from '../../items/items';
import { t, table } from '../../table';
import { jade, lanterns, starSouls, stones } from '../trials/define';
import { arenaParameters, DUEL_LETTER, RENOWN, renown } from './define';

export default [
  arenaParameters({
    liLianChallCount: 5,
    liLianChallBuy: 5,
    liLianChallPrice: [[EResourceId.XIAN_YU, 40]],
    liLianItemSpend: [[DUEL_LETTER, 1]],
    liLianKuaFuTime: 4,
    liLianWinReward: [renown(12), stones(2000)],
    liLianLoseReward: [renown(5), stones(800)],
    liLianRewardTime: 21,
    purpleAddLimit: [[14, 16]],
    liLianAttackAdd: 15,
    winAddLimit: [[10, 20]],
    liLianAttackReduce: -10,
    loseReduceLimit: [[-15, -5]],
  }),
  table(EXlsName.ARENA_REWARD, [
    { id: 1, num: 3, reward: [renown(60), stones(10_000)] },
    { id: 2, num: 8, reward: [renown(90), [DUEL_LETTER, 2]] },
    { id: 3, num: 15, reward: [renown(120), jade(50)] },
    { id: 4, num: 25, reward: [renown(160), lanterns(2)] },
    { id: 5, num: 35, reward: [renown(240), starSouls(10), jade(100)] },
  ]),

  ...items([
    {
      id: DUEL_LETTER,
      type: 1,
      icon: 'envelope.gold',
      quality: 4,
      name: t('战书', 'Duelling letter'),
      desc: t('一纸战书，可再约一场论剑。', 'One more duel, whenever you like.'),
    },
    {
      id: RENOWN,
      type: 1,
      icon: 'crossed-swords.gold',
      quality: 5,
      name: t('剑名', 'Renown'),
      desc: t('论剑台上赢得的声名，可在论剑铺换物。', 'Won on the duelling terrace. The duellists’ shop takes it.'),
    },
  ]),
];
