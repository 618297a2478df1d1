import { EXlsName } from '@/config/xlsName';
import { EStatusCode } from '@/core/constants/statusCode';
import { t, table } from '../table';

export default table(EXlsName.RC, [
  { id: EStatusCode.CARD_NO_ROOM, type: 0, txt: t('神魔容量已满', 'There is no room for more cards') },
  { id: EStatusCode.CARD_CAPACITY_AT_LIMIT, type: 0, txt: t('神魔容量已达上限', 'Your card capacity is at its limit') },
  {
    id: EStatusCode.CARD_PROTECTED,
    type: 0,
    txt: t(
      '已锁定、上阵或共鸣中的神魔不可消耗',
      'A card that is locked, in a formation or in resonance cannot be given up',
    ),
  },
  {
    id: EStatusCode.CARD_LEVEL_FIXED,
    type: 0,
    txt: t('请先解除该神魔的锁定或共鸣', 'Unlock this card or take it out of resonance first'),
  },
  { id: EStatusCode.CARD_NO_REWARD, type: 0, txt: t('暂无可领取的传记奖励', 'No biography reward is waiting') },
]);
