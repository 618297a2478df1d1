import { EXlsName } from '@/config/xlsName';
import { EXdzdTaskType } from '@/modes/arena/xdzd/xdzdRules';
import { t, table } from '../../table';
import { id } from './define';

const { BET_WIN, JOIN_BET, RECEIVED_RED_PACKET, SEND_CHAT, WATCH_VIDEO } = EXdzdTaskType;

const tasks: [id: number, type: EXdzdTaskType, point: number, coins: number, desc: string][] = [
  [1, JOIN_BET, 1, 50, t('参与1次竞猜', 'Bet on a match')],
  [2, RECEIVED_RED_PACKET, 1, 30, t('领取1个竞猜红包', 'Take a red packet')],
  [3, WATCH_VIDEO, 1, 50, t('观看1场对决', 'Watch a match')],
  [4, SEND_CHAT, 1, 30, t('在看台上说1句话', 'Say something on the stands')],
  [5, JOIN_BET, 3, 100, t('参与3次竞猜', 'Bet on 3 matches')],
  [6, BET_WIN, 1, 100, t('猜中1场对决', 'Win a bet')],
  [7, WATCH_VIDEO, 3, 100, t('观看3场对决', 'Watch 3 matches')],
  [8, BET_WIN, 3, 200, t('猜中3场对决', 'Win 3 bets')],
];

export default [
  table(
    EXlsName.XDZD_TASK,
    tasks.map(([task, type, point, guessingReward]) => ({
      id: task,
      type,
      point,
      guessingReward,
      txtDesc: id(4009 + task),
    })),
    { txtDesc: EXlsName.TXT_DESC },
  ),
  table(
    EXlsName.TXT_DESC,
    tasks.map(([task, , , , desc]) => ({ id: id(4009 + task), desc })),
  ),
];
