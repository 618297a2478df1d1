import { expect, it } from 'vitest';
import { closeAll, enter, isOpen, layer, me, open, requestsTo } from '#play';
import { amountOf } from '#realm/server/goods';
import { EResourceId, EXlsName, gxls } from '@/game';
import { WanJieProto } from '../worldProto';

it('opens only the entries that were found, and claims their rewards once', async () => {
  await enter('new', {
    arrange({ data }) {
      const [first, second] = Object.values(gxls.getter.getConfigByName(EXlsName.EVENT_COLLECT)!);
      data.worldEvents.collects = [{ id: first!.id }, { id: second!.id, isReward: true }];
    },
  });
  const jade = amountOf(me(), EResourceId.XIAN_YU);
  const journal = await open('lyTJMain');
  await journal.tap('pfTJMainItem', 2);
  expect(isOpen('lyTJDetail')).toBe(false);
  await journal.tap('pfTJMainItem', 0);
  expect(layer('lyTJDetail').textOf('lbName')).toBe('Clearheart Spring');
  await layer('lyTJDetail').tap('btnOk');

  expect(journal.textOf('lbSpendNum')).toBe('30');
  await journal.tap('btnLingQu');
  await closeAll();
  await (await open('lyTJMain')).tap('btnLingQu');
  expect(requestsTo(WanJieProto.GET_EVENT_COLLECTION_REWARD)).toHaveLength(1);
  expect([layer('lyTJMain').textOf('lbSpendNum'), amountOf(me(), EResourceId.XIAN_YU)]).toEqual(['0', jade + 30]);
});
