import { gxls } from '@/game';
import { addBattleMode } from '@/battle/flow/battleModes';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { purchaseKinds } from '@/items/shop/buy/purchaseKinds';
import { ELySHOpenParmType } from '@/items/shop/shopTypes';

addBattleMode(EFightType.DYZS, {
  controller: async () => (await import('./team/daYuZhiShuiFightController')).DaYuZhiShuiFightController,
});

purchaseKinds[ELySHOpenParmType.DYZS] = ({ maxNum }) => ({
  items: gxls.getter.getGlobalParamById('dyzsPoisonItem') ?? [],
  price: gxls.getter.getGlobalParamById('dyzsPoisonSpend'),
  maxNum: maxNum ?? gxls.getter.getGlobalParamById('dyzsPoisonMax'),
  bought: 0,
  isTries: true,
});
