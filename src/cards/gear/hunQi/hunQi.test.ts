import { describe, expect, it } from 'vitest';
import { weapons } from '#content/cards/gear/hunQi';
import { JADE, SOUL_STONE, STONES, WEAPON_SHARD } from '#content/cards/gear/materials';
import { alert, arrange, enter, isOpen, layer, me, open, takeTips, wait } from '#play';
import type { Goods } from '@/config/tables';
import { EBagType } from '@/core/constants/bagTypes';
import { bagMgr } from '@/items/bag/bagMgr';
import { ITEM_DETAIL_TYPE } from '@/items/itemTypes';
import { stowPiece } from '../../../../realm/cards/gear/pieces';
import { amountOf } from '../../../../realm/server/goods';
import { card, enterWith, HERO, heroInBattle, openPage } from '../armsTesting';
import type { EquipmentEntry } from '../gearTypes';
import { getForgeInfo, talentAt } from './hunQiRules';

const weaponOf = (cardId: number) => weapons.find(({ card }) => card.id === cardId)!.id;
const [OWN, FOREIGN] = [weaponOf(2301), weaponOf(1401)];
const FUNDS: Goods[] = [
  [SOUL_STONE, 2000],
  [STONES, 1_000_000],
];
const wearing = (more: EquipmentEntry) => ({
  equipment: [null, null, null, null, null, null, { id: OWN, _id: 'worn', ...more }],
});
const openForge = () => open('lySMSBUp', { idx: 0, data: { cardUid: HERO } });
const weapon = () => card().equipment[6];

describe('a weapon', () => {
  it.each([
    [50, 0, 0],
    [51, 1, 1],
    [55, 5, 1],
    [56, 1, 2],
    [60, 5, 2],
  ])('of level %i is at step %i of round %i', (level, forgeNum, forgeCount) => {
    expect(getForgeInfo(level)).toEqual({ forgeNum, forgeCount });
  });

  it('is offered to its own card only, and raised from its details', async () => {
    await enterWith([[OWN, 1], [FOREIGN, 1], ...FUNDS]);
    const page = await openPage('Gear');
    await page.tap('pfSMCardDeTailEquipment weaponSlot slot');
    expect(layer('lySMCardEquipList').parts('btnWear')).toHaveLength(1);
    await layer('lySMCardEquipList').tap('btnWear');
    const before = heroInBattle();
    await page.tap('pfSMCardDeTailEquipment weaponSlot slot');
    await layer('lyItemDetail2').tap('btnYZ');
    await layer('lySMSBUp').tap('btnUp');
    expect(layer('lySMSBUp').textOf('tLevel')).toBe('Tier 1');
    expect(heroInBattle().attack).toBeGreaterThan(before.attack);
  });

  it('breaks through with a fragment in place of a copy, and never uses up a raised copy', async () => {
    await enterWith([[WEAPON_SHARD, 1], ...FUNDS], wearing({ lv: 9 }));
    await arrange((player) => void stowPiece(player, { id: OWN, _id: 'raised', lv: 3 }));
    await (await openForge()).tapText('Break through');
    await alert.confirm();
    expect([weapon()?.lv, amountOf(me(), OWN), amountOf(me(), WEAPON_SHARD)]).toEqual([10, 1, 0]);
    expect(heroInBattle().skills).toContain(talentAt(OWN, 10));
  });

  it.each([
    [50, true],
    [51, false],
  ])('forged from level %i opens the result: %s', async (lv, opens) => {
    await enterWith(FUNDS, wearing({ lv }));
    await (await openForge()).tap('btnUp');
    expect([weapon()?.lv, isOpen('lySQForgeResult')]).toEqual([lv + 1, opens]);
  });

  it('gains the attributes and the talent that smelting promises', async () => {
    await enterWith(
      [
        [OWN, 1],
        [SOUL_STONE, 55],
        [STONES, 100_000],
      ],
      wearing({ strongLv: 9 }),
    );
    const before = heroInBattle();
    await (await openForge()).tap('btnSmelt');
    const dialog = layer('lySMSBDetail');
    await dialog.tap('btnYZ');
    expect(dialog.textOf('attr value', 0)).toBe('10/65');
    expect(heroInBattle().attack).toBeGreaterThan(before.attack);
    expect(heroInBattle().skills).toContain(talentAt(OWN, 10));
    await dialog.tap('btnYZ');
    expect(takeTips()).toContain('Not enough material: Advance');
  });

  it('lets the player read on while cultivation grows', async () => {
    await enter('rich');
    const levels = (await open('lySMSBDetail')).part('list');
    await levels.drag({ y: 300 });
    const { text } = levels;
    await wait(12);
    expect(levels.text).toBe(text);
  });

  it.each([
    [{ lv: 20, strongLv: 1 }, 50 + 1150 + 10],
    [{ lv: 0, strongLv: 20 }, 50 + 1150],
  ])(
    '%o is recycled for a fee and returns its materials, but few fragments for copies of a plain weapon',
    async (levels, soulStones) => {
      await enterWith([[JADE, 50]], wearing(levels));
      const jade = amountOf(me(), JADE);
      await (await openForge()).tap('btnRecycle');
      await layer('lyHunQiRecycle').tap('btnGo');
      expect([weapon(), isOpen('lySMSBUp'), isOpen('lyHunQiRecycle')]).toEqual([null, false, false]);
      expect([JADE, SOUL_STONE, WEAPON_SHARD].map((id) => amountOf(me(), id))).toEqual([jade - 50, soulStones, 1]);
    },
  );

  it('is recycled from the bag, without a fee at level 0', async () => {
    await enterWith([[OWN, 1]]);
    const [bagInfo] = bagMgr.getBagList(EBagType.WEAPON);
    await (await open('lyItemDetail2', { id: OWN, bagInfo, detailType: ITEM_DETAIL_TYPE.BAG })).tap('recycleBtn');
    await layer('lyHunQiRecycle').tap('btnGo');
    expect([OWN, SOUL_STONE].map((id) => amountOf(me(), id))).toEqual([0, 50]);
  });
});
