/*
 * Plays the spell layers from end to end against a test realm. Each test enters with a prepared
 * player, taps through the layers and compares what they show with the realm's own record, the
 * requests sent, the tips and the red dots. Refused and lost replies are set up before the tap
 * whose request they are to hit. The last test asks the manager and the rules directly, without a
 * layer.
 */
import { expect, it } from 'vitest';
import {
  alert,
  arrange,
  counted,
  enter,
  hasDot,
  isOpen,
  layer,
  loseNextReply,
  me,
  open,
  refuseNext,
  requestsTo,
  takeTips,
  wait,
} from '#play';
import { amountOf, give } from '#realm/server/goods';
import { EResourceId } from '@/core/constants/goods';
import { EStatusCode } from '@/core/constants/statusCode';
import { userMgr } from '@/player/userMgr';
import { EPointKey } from '@/shell/points/pointKeys';
import { gainOf, spellRow } from './spellRules';
import { type LearnedSpell, XianShuProto } from './spellTypes';
import { talentLineText } from './talentTexts';
import { xianShuMgr } from './xianShuMgr';

/**
 * Replaces the spells of the player and empties `point` before entering, so that no spell or count
 * of the prepared player carries over into a test.
 */
const withSpells = (...spells: LearnedSpell[]) =>
  enter('rich', { arrange: ({ data }) => Object.assign(data, { spells, point: {} }) });

it('learns a spell once its conditions and its cost are met', async () => {
  await enter('rich', {
    arrange({ data }) {
      Object.assign(data, { spells: [], bag: {} });
      data.userInfo.lv = 28;
    },
  });
  const main = await open('lyXianShuMain');
  // At level 28 the two refusals have different reasons: this spell fails a condition, while the
  // next one meets its conditions and fails only because the bag is empty.
  await main.part('spell', 'Body of bedrock').tap('name');
  await layer('lyXianShuDetails').tap('btnUnlock');
  expect(takeTips()).toEqual(['Not all conditions are met']);
  await layer('lyXianShuDetails').tap('btnClose');

  await main.part('spell', 'Riding the wind').tap('name');
  const details = layer('lyXianShuDetails');
  await details.tap('btnUnlock');
  expect(takeTips()).toEqual(['Not enough items']);
  // Both refusals are decided on the client, so nothing may have been sent yet.
  expect(requestsTo(XianShuProto.UNLOCK)).toHaveLength(0);

  const { spend } = spellRow(1)!;
  // Exactly the cost is given: the dot must come on, go out again once the spell is learned, and
  // none of the first item may be left.
  await arrange((player) => give(player, spend));
  expect(hasDot('lyXLMain_lyXianShuMain_notActive')).toBe(true);
  await details.tap('btnUnlock');
  expect(hasDot('lyXLMain_lyXianShuMain_notActive')).toBe(false);
  expect(amountOf(me(), spend[0]![0])).toBe(0);
  await details.tap('btnGo');
  expect(layer('lyXianShuXiuLian').textOf('progress')).toBe('Tier 1 · 1/8');
});

// Spell 4 has 8 levels at star 1 and 9 at star 2, so passing the last one leads to level 1 of the
// next star. Star 4 is the end: its progress stays at 9/9 and the spell becomes perfect. The first
// case unlocks no talent.
it.each([
  { from: { star: 1, lv: 8 }, progress: 'Tier 2 · 1/9', talent: undefined, isLost: false },
  { from: { star: 2, lv: 9 }, progress: 'Tier 3 · 1/8', talent: 'Cultivation pills a day +1', isLost: false },
  { from: { star: 4, lv: 9 }, progress: 'Tier 4 · 9/9', talent: 'Effect of cultivation pills +10%', isLost: false },
  { from: { star: 4, lv: 9 }, progress: 'Tier 4 · 9/9', talent: 'Effect of cultivation pills +10%', isLost: true },
])('passes the last level of star $from.star (reply lost: $isLost)', async ({ from, progress, talent, isLost }) => {
  await withSpells({ id: 4, ...from });
  // Read before the raise, because only the difference counts: the talent unlocked after star 2
  // adds one pill a day, and the others leave the limit alone.
  const pills = userMgr.getXiuWeiDanLimit();
  const practice = await open('lyXianShuXiuLian', { id: 4 });
  if (isLost) loseNextReply(XianShuProto.LV_UP);
  await practice.tap('btnUp');
  // Only a raise that unlocks a talent asks for confirmation first.
  if (talent) await alert.confirm();
  // The talent fades in, and after a lost reply only now.
  await wait();
  expect(isOpen('lyXianShuTalentShow') ? layer('lyXianShuTalentShow').textOf('talent') : undefined).toBe(talent);
  expect(practice.textOf('progress')).toBe(progress);
  expect(practice.has('perfect')).toBe(from.star === 4);
  expect(userMgr.getXiuWeiDanLimit() - pills).toBe(from.star === 2 ? 1 : 0);
});

it('raises what a cultivation pill gives, as its panel says', async () => {
  await withSpells({ id: 4, star: 4, lv: 9 });
  // Returns the figure that the panel shows next to what using one pill really adds, so that the
  // two can't drift apart unnoticed.
  const gainOfPill = async () => {
    const before = amountOf(me(), EResourceId.XIU_WEI);
    const meditation = await open('lyDZXLMain', { idx: 1 });
    const [pill] = meditation.parts('pill').filter(({ texts }) => texts.includes('Breath pill'));
    await pill!.tap('pfItem');
    return [pill!.textOf('exp'), amountOf(me(), EResourceId.XIU_WEI) - before];
  };
  expect(await gainOfPill()).toEqual(['+12K', 12000]);
  xianShuMgr.xianShuLvUp(4, 1);
  await wait();
  // The talent adds 10%: 12000 becomes 13200, in the text as in the amount.
  expect(await gainOfPill()).toEqual(['+13.2K', 13200]);
});

it('browses without raising, and survives a refusal and a lost reply', async () => {
  await withSpells({ id: 1, star: 2, lv: 3 });
  const practice = await open('lyXianShuXiuLian', { id: 1 });
  await practice.tap('btnLeft');
  expect(practice.textOf('desc')).toBe('Effect: Attack +20 (gained)');
  expect(practice.has('btnLeft')).toBe(false);
  // An earlier star is on view here, so this tap sends nothing. The same button does send a
  // request on the next tap.
  await practice.tap('btnUp');
  expect(requestsTo(XianShuProto.LV_UP)).toHaveLength(0);

  refuseNext(XianShuProto.LV_UP, EStatusCode.NOT_ENOUGH_ITEM);
  await practice.tap('btnUp');
  expect(practice.textOf('progress')).toBe('Tier 2 · 3/9');
  // The realm has carried out the raise although its reply is lost, so the layer must still arrive
  // at level 4.
  loseNextReply(XianShuProto.LV_UP);
  await practice.tap('btnUp');
  expect(me().view.spells).toEqual([{ id: 1, star: 2, lv: 4 }]);
  expect([practice.textOf('progress'), counted(EPointKey.XS_QUALITY_FIRST)]).toEqual(['Tier 2 · 4/9', 11]);
});

it('sums equal talents, and measures a gain against the total of the star before', async () => {
  await withSpells({ id: 1, star: 3, lv: 1 }, { id: 3, star: 1, lv: 1 });
  // Talents of kind 10 are left out; what remains of the two spells differs only in value and
  // becomes one line with the sum.
  expect(xianShuMgr.getXianShuAllUnlockTalents([10]).map(talentLineText)).toEqual(['All cards: Attack +120']);
  expect(gainOf(1, 2, 2)).toEqual([2, 200]);
});
