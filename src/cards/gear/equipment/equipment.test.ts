import { describe, expect, it } from 'vitest';
import { equipmentOf, equipmentTiers } from '#content/cards/gear/equipment';
import { jadeOf } from '#content/cards/gear/fuBao';
import { IRON, STONES } from '#content/cards/gear/materials';
import { arrange, isOpen, layer, me, open, refuseNext, takeTips, type View, wait } from '#play';
import { EStatusCode } from '@/core/constants/statusCode';
import { Button } from '@/engine/widgets/button';
import { giveUpCards } from '../../../../realm/cards/ownCards';
import { amountOf } from '../../../../realm/server/goods';
import { SMCARD_PROTO } from '../../cardProto';
import { CardUtilsDetails, ECardTab } from '../../redPoints/cardUtilsDetails';
import { card, enterWith, HERO, heroInBattle, openPage, OTHER, record } from '../armsTesting';
import { withSharedEquipment } from './slotRules';

const [PLAIN, BETTER, ARMOUR] = [equipmentOf(1, 0), equipmentOf(1, 3), equipmentOf(2, 0)];
const hasDot = () => CardUtilsDetails.checkRed(card(), ECardTab.EQUIPMENT);

async function tapTwice(view: View, name: string): Promise<void> {
  for (let taps = 2; taps > 0; taps--) {
    const { node } = view.part(name);
    node.emit('click', node.getComponent(Button)!, undefined as never);
    await wait(0.1);
  }
}

describe('equipment', () => {
  it('is worn from a list of what fits, best first, and reaches the battle', async () => {
    await enterWith([
      [PLAIN, 2],
      [BETTER, 1],
    ]);
    const before = heroInBattle();
    expect(hasDot()).toBe(true);
    await (await openPage('Gear')).tap('tile1 btnFill');
    const list = layer('lySMCardEquipList');
    expect(list.textOf('tName', 0)).toBe('Violet Sky sword');

    refuseNext(SMCARD_PROTO.DFRECRUIT_WEARCARDEQUIP, EStatusCode.INVALID_PARAM);
    await list.tap('btnWear', 0);
    expect(card().equipment).toEqual([]);
    await list.tap('btnWear', 0);
    expect([isOpen('lySMCardEquipList'), amountOf(me(), BETTER), hasDot()]).toEqual([false, 0, false]);
    expect(heroInBattle().attack).toBeGreaterThan(before.attack);
    expect(heroInBattle().power).toBeGreaterThan(before.power);
  });

  it('is strengthened as far as the player can pay, and pays all back when it is taken off', async () => {
    await enterWith(
      [
        [IRON, 3],
        [STONES, 10000],
      ],
      { equipment: [{ id: PLAIN }] },
    );
    const [before, stones] = [heroInBattle(), amountOf(me(), STONES)];
    const page = await openPage('Gear');
    await page.tap('btnStrong1');
    const dialog = layer('lySMCardFuBaoUp');
    await dialog.tap('btnOne');
    await dialog.tap('btnAll');
    expect([dialog.textOf('level'), dialog.textOf('attr value', 0)]).toEqual(['Level 3', '6']);
    expect(heroInBattle().attack).toBeGreaterThanOrEqual(before.attack + 6);
    await dialog.tap('btnClose');

    await page.tap('slot1');
    await layer('lyItemDetail2').tap('txBtn');
    expect([amountOf(me(), PLAIN), amountOf(me(), IRON), amountOf(me(), STONES)]).toEqual([1, 3, stones]);
    expect(heroInBattle().attack).toBeLessThan(before.attack);
  });

  it.each([
    [0, true],
    [equipmentTiers.length - 1, false],
  ])('of tier %d points to fusion at its top level: %s', async (tier, hasFusion) => {
    await enterWith([], { equipment: [{ id: equipmentOf(1, tier), refineLv: 2 + tier }] });
    await (await openPage('Gear')).tap('btnRefine1');
    expect(['btnOne', 'btnFusion'].map((name) => layer('lySMCardFuBaoUp').has(name))).toEqual([false, hasFusion]);
  });

  it("is taken over with its levels, and a jade from either of another card's slots", async () => {
    const jade = { id: jadeOf(2), _id: 'jade', attrSkills: [{ id: 1, num: 50 }] };
    await enterWith(
      [],
      { equipment: [{ id: PLAIN }] },
      { equipment: [{ id: BETTER, strongLv: 4 }, null, null, null, null, jade] },
    );
    await (await open('lySMCardEquipList', { type: 1, cUid: HERO })).tapText('Replace');
    await (await open('lySMCardEquipList', { type: 5, cUid: HERO })).tapText('Wear');
    expect(card().equipment).toEqual([{ id: BETTER, strongLv: 4 }, null, null, null, jade]);
    expect([card(OTHER).equipment.filter(Boolean), amountOf(me(), PLAIN), amountOf(me(), BETTER)]).toEqual([[], 1, 0]);
  });

  it('ignores a hasty second tap, which would hit the button that the reply puts there', async () => {
    await enterWith(
      [
        [IRON, 1],
        [STONES, 10000],
      ],
      { equipment: [{ id: PLAIN }] },
    );
    await tapTwice(await open('lySMCardFuBaoUp', { fbId: PLAIN, cUid: HERO }), 'btnOne');
    expect([card().equipment[0]?.strongLv, isOpen('lyItemSource')]).toEqual([1, false]);
    await tapTwice(await open('lySMCardEquipList', { type: 1, cUid: HERO }), 'btnWear');
    expect(card().equipment.filter(Boolean)).toEqual([]);
  });

  it('explains a closed slot, and leads to the sources from an empty list', async () => {
    await enterWith([[ARMOUR, 1]], { star: 3 });
    const page = await openPage('Gear');
    await page.tap('slot5');
    expect(takeTips()).toContain('At 4 stars this slot opens: Jade');
    await page.tap('slot1');
    await layer('lySMCardEquipList').tap('btnMore');
    expect(isOpen('lyItemSource')).toBe(true);
  });

  it('comes back once, with its state, when its card is given up', async () => {
    const jade = { id: jadeOf(2), _id: 'jade', attrSkills: [{ id: 1, num: 50 }] };
    await enterWith([], {}, { equipment: [{ id: PLAIN, strongLv: 2 }, null, null, null, jade] });
    await arrange((player) => {
      player.data.formations = {};
      giveUpCards(player, [OTHER]);
    });
    expect([record(OTHER), amountOf(me(), PLAIN), amountOf(me(), IRON)]).toEqual([undefined, 1, 2]);
    expect(me().view.bag.jade).toEqual([{ ...jade, num: 1 }]);
  });

  it('is shared in resonance, while jades and the weapon stay the own', () => {
    const own = [{ id: 1 }, { id: 2 }, null, null, { id: 5 }, null, { id: 7 }];
    expect(withSharedEquipment(own, [{ id: 11 }])).toEqual([{ id: 11 }, null, null, null, { id: 5 }, null, { id: 7 }]);
  });
});
