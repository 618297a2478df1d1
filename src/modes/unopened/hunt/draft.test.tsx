/*
 * Plays through the hunt's screen as a player would. One test fills the three slots of a gift pack
 * and buys it; the other moves and taps the map, with a stub in place of the real one.
 */
import { expect, it, vi } from 'vitest';
import { enter, isOpen, layer, open, takeTips } from '#play';
import { give } from '#realm/server/goods';
import { GIFT_VOUCHER } from '@/recharge/rechargeRules';
import { payWithVouchers } from '@/recharge/testing';
import { gui } from '@/game';
import { part } from '@/ui';
import { PfActivityDanXueXunBaoMap } from './pfActivityDanXueXunBaoMap';

it('remembers what was chosen for a pack, and sells it with these goods', async () => {
  await enter('rich', { during: 'dxxb', arrange: (player) => void give(player, [[GIFT_VOUCHER, 100]]) });
  const hunt = await open('lyActivityDanXueXunBao', { idx: 3 });
  await hunt.tap('gift btnBuy');
  // With no slot filled, buying must end in a tip and not in a payment.
  expect(takeTips()).toEqual(['Choose all three first']);
  for (const slot of [0, 1, 2]) {
    await hunt.tap('gift empty', 0);
    const choice = layer('lyActivityCangBaoChoose');
    // Confirming without a choice is tried for the first slot alone; the others go straight to
    // choosing.
    if (!slot) {
      await choice.tap('btnSure');
      expect(takeTips()).toEqual(['Choose one first']);
    }
    await choice.tap('reward', 1);
    await choice.tap('btnSure');
    expect(isOpen('lyActivityCangBaoChoose')).toBe(false);
  }
  gui.closeLayer('lyActivityDanXueXunBao');
  const again = await open('lyActivityDanXueXunBao', { idx: 3 });
  // The layer was closed in between, so the filled slots can only come from the saved choices.
  expect(again.part('gift', 0).has('empty')).toBe(false);
  await again.tap('gift btnBuy');
  await payWithVouchers();
});

it('drags the map within its land, and tells a tap from a drag', async () => {
  await enter('rich');
  const hunt = await open('lyActivityDanXueXunBao', { idx: 0 });
  const map = { setPos: vi.fn(), hitTest: vi.fn(() => true) };
  part(hunt.node, 'pfActivityDanXueXunBaoMap', PfActivityDanXueXunBaoMap).map = map;
  const view = hunt.part('pfActivityDanXueXunBaoMap');
  await view.drag({ x: 100 });
  // The drag must move the map to 100 without counting as a tap, hence no hitTest call yet.
  expect([map.setPos.mock.lastCall, map.hitTest.mock.calls.length]).toEqual([[100, 0], 0]);
  await view.tap();
  expect(map.hitTest).toHaveBeenCalledOnce();
  part(hunt.node, 'pfActivityDanXueXunBaoMap', PfActivityDanXueXunBaoMap).setPos(9000, 0);
  // 9000 lies beyond the land, so x is held at 2590 - 360 = 2230.
  expect(map.setPos).toHaveBeenLastCalledWith(2590 - 360, 0);
});
