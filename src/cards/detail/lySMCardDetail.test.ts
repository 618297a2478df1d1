import { expect, it, onTestFinished } from 'vitest';
import { alert, arrange, enter, isOpen, join, layer, me, open, takeTips, tapOutside, wait } from '#play';
import { convertNum, EResourceId } from '@/game';
import { userMgr } from '@/player/userMgr';
import { giveUpCards, ownCard } from '../../../realm/cards/ownCards';
import { amountOf } from '../../../realm/server/goods';
import { cardMgr } from '../cardMgr';
import { CardUtil } from '../cardUtil';
import { EFormationType } from '../formation/formationTypes';
import { levelCostIn } from '../levelUp/levelRules';
import { detailShortcuts } from './detailPages';

const { XIAN_SHI, XIAN_YU } = EResourceId;
const openDetail = (items: string[], idx = 0) =>
  open('lySMCardDetail', { card: cardMgr.getCardByUuid(items[0]), items, idx });

it('opens from the card list, browses it and follows deletions', async () => {
  await enter('rich');
  await (await open('lySMMain')).tap('tName', 0);
  expect(cardMgr.detailCard).toMatch(/^first-/);
  await layer('lySMCardDetail').tap('btnBack');
  expect(cardMgr.detailCard).toBe('');

  const detail = await openDetail(['spare-4201', 'spare-7201', 'first-3201']);
  expect(detail.has('btnL')).toBe(false);
  await detail.part('swipe').drag({ x: -120 });
  expect(detail.textOf('tName')).toBe('Yinglong');

  await arrange((player) => void giveUpCards(player, ['spare-7201']));
  expect([detail.textOf('tName'), detail.textOf('tLv'), detail.has('btnR')]).toEqual([
    'Night Feather',
    'Lv 60/120',
    false,
  ]);
  await arrange((player) => void giveUpCards(player, ['spare-4201', 'first-3201']));
  expect(isOpen('lySMCardDetail')).toBe(false);
});

it('keeps the open tab in view when the next card brings another tab', async () => {
  await enter('rich');
  const detail = await openDetail(['first-3201', 'first-7201'], 6);
  await detail.tap('btnR');
  await wait(0.5);
  const { x, width } = detail.part('panelTaps').node.children[6]!.worldBounds();
  expect(x + width).toBeLessThanOrEqual(detail.node.width);
});

it('resets a card only once it is unlocked, for its price, and returns what its levels cost', async () => {
  await enter('rich');
  const detail = await openDetail(['first-3201']);
  const [stones, jade] = [amountOf(me(), XIAN_SHI), amountOf(me(), XIAN_YU)];
  await detail.tap('btnLock');
  await detail.tap('btnReset');
  expect(alert.text).toContain('locked');
  await alert.confirm();
  expect(takeTips()).toEqual(['Locked', 'Unlocked']);

  await detail.tap('btnReset');
  await alert.confirm();
  expect(isOpen('lyShowReward')).toBe(true);
  expect(ownCard(me(), 'first-3201')?.lv).toBe(1);
  expect(amountOf(me(), XIAN_YU)).toBe(jade - 50);
  expect(amountOf(me(), XIAN_SHI)).toBe(stones + levelCostIn(XIAN_SHI, 1, 60));
});

it('folds out the shortcuts that other systems add, on the first tab only', async () => {
  await enter('rich');
  detailShortcuts.push({ layer: 'lyBag', icon: 'ui:sign-plus', tid: 'LYBAG_0' });
  onTestFinished(() => void detailShortcuts.pop());
  const detail = await openDetail(['first-3201'], 2);
  expect(detail.has('btnShrink')).toBe(false);
  await detail.tapText('Level');
  await detail.tap('btnShrink');
  expect(detail.has('lyBag')).toBe(true);
});

it('unlocks potentials in order and changes one', async () => {
  await enter('rich');
  const detail = await openDetail(['first-7101'], 5);
  const power = cardMgr.getCardByUuid('first-7101')!.ce;
  await detail.tap('btnUnLock');
  await detail.tap('slot', 2);
  expect(takeTips()).toContain('Opens at 13 stars');
  await detail.tapText('Awaken');
  expect(ownCard(me(), 'first-7101')?.qianNeng?.stars).toEqual([11, 12]);
  expect(cardMgr.getCardByUuid('first-7101')!.ce).toBeGreaterThan(power);

  await detail.tap('btnChange');
  await layer('lyPotentialChange').tapText('Golden body');
  await layer('lyPotentialChange').tap('btnSure');
  await layer('lyPotentialChange').tap('btnClose');
  await detail.tap('slot', 0);
  expect(layer('lySkillDetail').text).toContain('3% less damage');
});

it('explains a skill with its next level', async () => {
  await enter('rich');
  const detail = await openDetail(['first-3201', 'first-7201']);
  await detail.tap('pfSMSkillItem', 1);
  expect(layer('lySkillDetail').textOf('tSkillName')).toMatch(/\+2$/);
  expect(layer('lySkillDetail').textOf('eTxt0')).toContain('at 7 stars');
  await tapOutside();
  await detail.tap('btnR');
  await detail.tap('pfSMSkillItem', 1);
  expect(layer('lySkillDetail').has('eTxt1')).toBe(false);
});

it('steps through biographies past other entries, and claims on the story tab', async () => {
  await enter('rich');
  const items = [{ id: 4201, type: 2 }, { id: 1101 }, { id: 7201, type: 2 }];
  const biography = await open('lySMCardZhuanJi', { idx: 0, data: { cardID: 4201, items } });
  await biography.tap('btnR');
  await biography.tapText('Story');
  expect(biography.textOf('tName')).toBe('Yinglong');
  await biography.tap('claim', 0);
  expect(me().data.biographies[7201].receiveStatus).toEqual([2, 2, 2]);
});

it('shows a card of a formation with the power of its details, and says when a place is empty', async () => {
  await enter('new');
  const [{ position, uniqueId }] = me().data.formations[EFormationType.DEFAULT];
  const bo = await join('Bo');
  userMgr.getCardDetailInfo(bo.uid, EFormationType.DEFAULT, 99);
  await wait();
  expect(takeTips()).toEqual(['This card cannot be found']);
  userMgr.getCardDetailInfo(bo.uid, EFormationType.DEFAULT, position);
  await wait();
  // Two new players have the same cards.
  const power = CardUtil.inWorkCardCE(cardMgr.getCardByUuid(uniqueId));
  expect(layer('lyShenMoInfo').textOf('power')).toBe(`Power: ${convertNum(power)}`);
});
