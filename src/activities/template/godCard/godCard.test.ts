import { expect, it } from 'vitest';
import {
  alert,
  cutConnection,
  enter,
  finishBattle,
  hasDot,
  isOpen,
  layer,
  loseNextReply,
  me,
  open,
  realm,
  refuseNext,
  screen,
  skip,
  takeTips,
  tapOutside,
  wait,
} from '#play';
import type { Player } from '#realm/server/player';
import { amountOf } from '#realm/server/goods';
import { convertNum, EStatusCode } from '@/game';
import { EFormationAssistType } from '@/cards/cardTypes';
import { cardStorage } from '@/cards/store/cardStorage';
import { formationMgr } from '@/cards/formation/formationMgr';
import { EFormationType } from '@/cards/formation/formationTypes';
import { SMCARD_PROTO } from '@/cards/cardProto';
import { FightProto } from '@/battle/sim/kinds/fightProto';
import { cardNameOf } from '@/cards/cardValues';
import { followTextLink } from '@/social/chat/textLinks';
import { takeReward } from '@/recharge/testing';
import { ShenKaActivityProto } from '../templateProto';

const TICKET = 2704001;
const EVENT = 'lyShenKaChallenge';

const enterEvent = (arrange?: (player: Player) => void, home = false) =>
  enter('rich', { during: 'shenKa', home, arrange });
const wonTo = (level: number) => (player: Player) => void (player.data.godCard.level = level);

const ownSource = () => me().data.cards.find(({ uniqueId }) => uniqueId === me().data.godCard.source)!;

/** Goes from the path to the lent cards, and lets the game choose among them. */
async function fightOn() {
  await layer(EVENT).tap('btnFight');
  await layer('lyMonsterInfo').tap('nTiaoZhan');
  await layer('lyFormationMain').tap('btnQuickSet');
  await layer('lyFormationMain').tap('btnSave');
}

it('climbs the path with lent cards, and opens a chapter each day', async () => {
  await enterEvent(wonTo(0), true);
  await screen.tap(EVENT);
  const event = layer(EVENT);
  expect(event.textOf('chapterTitle')).toBe('Chapter 1');
  await event.tap('levelItem', 1);
  expect(takeTips()).toEqual(['Win the fight before it first']);

  refuseNext(FightProto.DATA, EStatusCode.NOT_OPEN);
  await fightOn();
  // The law of the place favours four of the eight lent cards.
  expect(layer('lyFormationMain').textOf('law')).toBe('Fire cards have 50% more attack and health');
  const chosen = formationMgr.get(EFormationType.SHEN_KA_CHAPTER).map(({ uniqueId }) => uniqueId);
  expect(chosen).toEqual(expect.arrayContaining(['4101', '4202', '4401', '4402']));
  takeTips();
  await layer('lyFormationMain').tap('btnSave');
  const result = await finishBattle();
  expect(me().data.godCard.level).toBe(1);
  await result.tap('btnClose');
  expect(event.parts('levelItem').map((item) => item.has('finish'))).toEqual([true, false, false]);

  await event.tap('btnRecord');
  const records = layer('lyShenKaChallengeRecord');
  expect(records.textOf('level')).toBe('Chapter 1, fight 1');
  await records.tap('btnShare');
  await alert.confirm();
  expect(takeTips()).toContain('Shared in the chat');
  expect((await open('lyChatMain')).text).toContain('chapter 1, fight 1. Watch');

  const [{ id = '' } = {}] = realm().view(`fights-${me().uid}`, []);
  followTextLink(`shenKa&${id}&1`);
  await wait(0.5);
  const shared = layer('lyShenKaChallengeRecordShared');
  expect([shared.textOf('level'), shared.parts('cardP').length]).toEqual(['Chapter 1, fight 1', 6]);
  await shared.tap('btnPlayBack');
  expect([isOpen('lyFight'), isOpen('lyShenKaChallengeRecordShared')]).toEqual([true, false]);

  followTextLink('shenKa&gone&1');
  await wait(0.5);
  expect(layer('lyShenKaChallengeRecordShared').text).toContain('This battle could not be found');
});

it('opens a box once, and the next chapter on the next day', async () => {
  await enterEvent(wonTo(3));
  expect(hasDot(`${EVENT}_pfLevelChallenge`)).toBe(true);
  const event = await open(EVENT);
  expect(event.text).toContain('The next chapter opens tomorrow');
  await event.tap('chapter', '2');
  expect(takeTips()).toEqual(['Day 2: it opens']);

  await event.tap('pfBaoXiangItemNew', 'Chapter 1');
  const boxes = layer('lyActivityRewardTask');
  const held = amountOf(me(), TICKET);
  loseNextReply(ShenKaActivityProto.RECEIVE_CHAPTER_BOX);
  await boxes.tapText('Claim');
  await takeReward();
  await boxes.tap('btnClose');
  expect([amountOf(me(), TICKET) - held, hasDot(`${EVENT}_pfLevelChallenge`)]).toEqual([1, false]);

  await skip({ days: 1 });
  expect(event.textOf('chapterTitle')).toBe('Chapter 2');
  await skip({ days: 6 });
  expect(isOpen(EVENT)).toBe(false);
});

it('raises the aid of the trial with the best score, three times a day', async () => {
  await enterEvent();
  const event = await open(EVENT, { idx: 1 });
  for (let fights = 3; fights > 0; fights--) {
    expect(event.textOf('left')).toBe(`Fights left today: ${fights}`);
    await event.tap('btnFight');
    await layer('lyFormationMain').tap('btnSave');
    await (await finishBattle()).tap('btnClose');
    if (!isOpen('lyShenKaZhuLiLVUP')) continue;
    expect(layer('lyShenKaZhuLiLVUP').text).toContain('Kitchen God also gains');
    await tapOutside();
  }
  await event.tap('btnFight');
  expect(takeTips()).toContain('You have used today’s fights. Come back tomorrow.');
  await event.tap('btnRank');
  const { score } = me().data.godCard;
  expect(score).toBeGreaterThan(1_700_000);
  expect(layer('lyShenKaRanking').textOf('ownRow lbScore')).toBe(convertNum(score));
});

it('lends a god who fights with the growth of an own card until the event ends', async () => {
  await enterEvent((player) => void (player.data.godCard.source = ''));
  const event = await open(EVENT, { idx: 3 });
  await event.tap('btnResonate');
  const choice = layer('lyShenKaTryOutResonate');
  await choice.tap('btnGongMing');
  expect(takeTips()).toEqual(['Choose a card first']);
  await choice.tap('pfItem', 0);
  loseNextReply(ShenKaActivityProto.TRYOUT_CARD);
  await choice.tap('btnGongMing');
  expect(event.text).toContain(`gear of ${cardNameOf(ownSource().id)}`);

  // The god and the card that he mirrors are both among the strongest, but can't fight together.
  await event.tap('btnFormation');
  await layer('lyFormationMain').tap('btnQuickSet');
  takeTips();
  await layer('lyFormationMain').tap('btnSave');
  expect(takeTips()).toEqual(['Formation saved']);
  await layer('lyFormationMain').tap('btnClose');

  const [{ position = 0 } = {}, ...others] = me().data.formations[EFormationType.SHEN_KA_TRIAL]!;
  const team = [...others, { position, uniqueId: 'loan', type: EFormationAssistType.TRYOUT }];
  for (const type of [EFormationType.SHEN_KA_TRIAL, EFormationType.DEFAULT]) {
    formationMgr.set(type, team);
    await wait(0.5);
  }
  await event.tapText('Trial');
  await event.tap('btnFight');
  await layer('lyFormationMain').tap('btnSave');
  // The realm takes the score only if it computes the same battle.
  await (await finishBattle()).tap('btnClose');
  expect(me().data.godCard.score).toBeGreaterThan(1_700_000);

  const source = cardStorage.getCardByUid(ownSource().uniqueId!)!;
  expect(source.bindResonateCard).toBe('loan');
  await skip({ days: 7 });
  // The card that he mirrored takes his place.
  const heir = { position, uniqueId: source.uniqueId, type: EFormationAssistType.SELF };
  expect([formationMgr.get(EFormationType.DEFAULT), source.bindResonateCard]).toEqual([[...others, heir], '']);
});

it('sends three wished gifts by mail on the next morning', async () => {
  await enterEvent();
  const event = await open(EVENT, { idx: 4 });
  await event.tap('btnWish');
  for (const index of [0, 1, 2, 3]) await event.tap('itemName', index);
  expect(takeTips()).toEqual(['Choose three things', 'You can choose three things at most']);
  refuseNext(ShenKaActivityProto.DAILYGIFT, EStatusCode.NOT_OPEN);
  await event.tap('btnWish');
  await event.tap('btnWish');
  expect(event.textOf('btnWish')).toBe('Wished');
  await skip({ days: 1 });
  expect(event.textOf('btnWish')).toBe('Make the wish');
  await event.tapText('Path');
  await event.tapText('Wishes');
  expect(hasDot(`${EVENT}_pfShenKaDailyGift`)).toBe(false);
  expect(me().data.mails[0]!.items).toHaveLength(3);
});

it('gives a free pack on each day', async () => {
  await enterEvent();
  const event = await open(EVENT, { idx: 5 });
  const isFree = () => [hasDot('lyShenKaChallenge_pfShenKaShop'), event.text.includes('Free')];
  expect(isFree()).toEqual([true, true]);
  await event.tapText('Free');
  await tapOutside();
  expect(isFree()).toEqual([false, false]);
  await skip({ days: 1 });
  expect(isFree()).toEqual([true, true]);
});

it('turns a card into another one with the same stars', async () => {
  await enterEvent();
  const exchange = await open('lyShenKaWSZH');
  await exchange.tap('btnSpend');
  expect(takeTips()).toEqual(['Choose the card to exchange first']);
  await exchange.tap('pfItem', 3);
  await exchange.tap('btnSpend');
  const copies = layer('lyCardSelectSpend4');
  await copies.tap('pfItem');
  await copies.tap('btnSure');
  await exchange.tap('btnReplaceCard');
  refuseNext(SMCARD_PROTO.SKTZ_PERFECTCHANGE, EStatusCode.NOT_OPEN);
  await alert.confirm();
  await exchange.tap('btnReplaceCard');
  const before = me().data.cards.length;
  await alert.confirm();
  expect([me().data.cards.length, me().data.cards.at(-1)]).toEqual([
    before - 1,
    expect.objectContaining({ star: 6, lv: 1 }),
  ]);
});

it('keeps the lent cards while the connection is cut, and takes them back when the turn ends', async () => {
  await enterEvent(wonTo(0));
  const event = await open(EVENT);
  await event.tap('btnFight');
  await layer('lyMonsterInfo').tap('nTiaoZhan');
  const lent = () => cardStorage.getCardUids(EFormationAssistType.ROBOT).length;
  await cutConnection();
  expect(lent()).toBeGreaterThan(0);

  await skip({ days: 8 });
  expect([isOpen(EVENT), isOpen('lyFormationMain'), lent()]).toEqual([false, false, 0]);
});
