import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import type { XdzdParams } from '@/modes/arena/arenaRows';
import { COIN } from '@/modes/arena/xdzd/xdzdRules';
import { items } from '../../items/items';
import { t, table } from '../../table';
import { jade, stones } from '../trials/define';

/** What a hundred coins are exchanged for when a contest ends. */
const exchange: Goods[] = [jade(5), stones(3000)];

const parameters: XdzdParams = {
  xdzdOpenDay: [[3, 6]],
  xdzdOpenTime: [[10, 0]],
  xdzdStageTime: [[60, 29 * 60, 30 * 60]],
  xdzdVictoryPoints: 100,
  xdzdInitialRatio: 1000,
  xdzdGuessingFreeNumber: 500,
  xdzdGuessingNumber: 2,
  xdzdGuessingRedPacketItem: COIN,
  xdzdGuessingRedPacket: 50,
  xdzdGuessingRedPacketTime: 15 * 60,
  xdzdGuessingRewards: exchange,
  xdzdContactsNumber: 128,
  xdzdRobot: 1,
  xdzdRewardPreview: [[202, 3003, 1102]],
};

export default [
  table(
    EXlsName.XDZD_PARA,
    Object.entries(parameters).map(([key, content]) => ({ id: key as keyof XdzdParams, content })),
  ),
  ...items([
    {
      id: COIN,
      type: 0,
      icon: 'coins.gold',
      quality: 4,
      name: t('竞猜筹', 'Wager chip'),
      desc: t(
        '仙道之巅的竞猜之筹，一届终了便折为奖励。',
        'Staked on the tournament. What is left at its end is paid out.',
      ),
    },
  ]),
];
