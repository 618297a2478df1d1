/*
 * Plays the handbook from a new character with two found entries, one of them already rewarded,
 * through viewing, claiming and reopening.
 */
import { expect, it } from 'vitest';
import { closeAll, enter, hasDot, isOpen, layer, me, open, requestsTo, startAtLevel } from '#play';
import { amountOf } from '#realm/server/goods';
import { EResourceId, EXlsName, gxls } from '@/game';
import { WanJieProto } from '../worldProto';

it('opens only the entries that were found, and claims their rewards once', async () => {
  await enter('new', {
    arrange(player) {
      startAtLevel(player, 6);
      const { data } = player;
      const [first, second] = Object.values(gxls.getter.getConfigByName(EXlsName.EVENT_COLLECT)!);
      data.worldEvents.collects = [{ id: first!.id }, { id: second!.id, isReward: true }];
    },
  });
  // Read before the claim, so that the last check measures only what the claim adds.
  const jade = amountOf(me(), EResourceId.XIAN_YU);
  const journal = await open('lyTJMain');
  // Only the first two entries were found, so index 2 is an empty tile and must open nothing.
  await journal.tap('pfTJMainItem', 2);
  expect(isOpen('lyTJDetail')).toBe(false);
  await journal.tap('pfTJMainItem', 0);
  expect(layer('lyTJDetail').textOf('lbName')).toBe('Clearheart Spring');
  await layer('lyTJDetail').tap('btnOk');

  // The 30 comes from the first entry alone, as the second is already rewarded.
  expect([journal.textOf('lbSpendNum'), hasDot('lyTJMain')]).toEqual(['30', true]);
  await journal.tap('btnLingQu');
  expect(hasDot('lyTJMain')).toBe(false);
  await closeAll();
  // With nothing left to claim, this tap must not send a second request.
  await (await open('lyTJMain')).tap('btnLingQu');
  expect(requestsTo(WanJieProto.GET_EVENT_COLLECTION_REWARD)).toHaveLength(1);
  expect([layer('lyTJMain').textOf('lbSpendNum'), amountOf(me(), EResourceId.XIAN_YU)]).toEqual(['0', jade + 30]);
});
