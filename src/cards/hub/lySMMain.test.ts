/*
 * Plays the card screen against a simulated realm: listing, composing, buying capacity, claiming
 * biographies, logging in again and choosing a camp. Each test enters as a "new" or "rich" player,
 * may change the realm's data through arrange, then taps the screen and compares what it shows or
 * what the managers hold with the expected state.
 */
import { expect, it } from 'vitest';
import {
  alert,
  arrange,
  enter,
  isOpen,
  loseNextReply,
  me,
  open,
  refuseNext,
  relogin,
  takeTips,
  tapOutside,
  wait,
} from '#play';
import { EResourceId, EStatusCode } from '@/game';
import { BagProto } from '@/items/bag/bagData';
import { ceMgr } from '@/player/ceMgr';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { instantiate, part, Sprite } from '@/ui';
import { LittleCard } from '@/ui/kit';
import { addCard, changeCard, giveUpCards, ownCard } from '../../../realm/cards/ownCards';
import { amountOf, give } from '../../../realm/server/goods';
import { smCardPublicAsset } from '../art/smCardPublicAsset';
import { cardMgr } from '../cardMgr';
import { SMCARD_PROTO } from '../cardProto';
import { CAMPTYPE } from '../cardTypes';
import { CardUtil } from '../cardUtil';
import { setInfoLittleCard } from '../cells';
import { formationMgr } from '../formation/formationMgr';
import { EFormationType } from '../formation/formationTypes';
import { CardDot } from '../redPoints/cardDots';

const { XIAN_YU } = EResourceId;
const TURTLE = 5301;
const [TURTLE_FRAGMENT, WIND_FRAGMENT] = [65301, 63201];
const FIRE_SOUL = 61004;

it('lists the formation first, filters by camp and follows new cards', async () => {
  await enter('new');
  const hub = await open('lySMMain');
  // The card is added while the screen is already open, so the count of 4 below proves that the
  // screen refreshes itself.
  await arrange((player) => void addCard(player, 7201));
  expect(hub.textOf('tNumber')).toBe('4/200');
  // Index 3 is the last of the four cards: the new one stands behind those in the formation.
  expect(hub.textOf('tName', 3)).toBe('Yinglong');

  await hub.tap('SHUI');
  expect(hub.text).toContain('You have no cards here');
  await hub.tap('SHENG');
  expect(hub.parts('tName')).toHaveLength(1);
});

it.each(['arrives', 'is lost'])('composes as many cards as there is room for when the reply %s', async (fate) => {
  await enter('new', {
    arrange(player) {
      give(player, [
        [TURTLE_FRAGMENT, 60],
        [FIRE_SOUL, 100],
        [WIND_FRAGMENT, 1],
      ]);
      // A new player owns three cards, so a capacity of 6 leaves room for three more.
      player.data.cardNumMax = 6;
    },
  });
  const hub = await open('lySMMain');
  await hub.tapText('Essences');
  // The single wind fragment is too few for a card, so its camp shows no dot.
  expect(['HUO', 'FENG'].map((camp) => hub.has(`${camp} pfRedPoint`))).toEqual([true, false]);
  // The expectations below are the same for both fates: the client has to reach the same state
  // without the reply.
  if (fate === 'is lost') loseNextReply(BagProto.ITEM_USE);
  await hub.tap('btnCompose');
  expect(cardMgr.getCardUids(CAMPTYPE.HUO)).toHaveLength(2);
  expect(cardMgr.getCardListById(TURTLE)).toHaveLength(1);
  // The 60 fragments would make two turtles at 30 each, but the other essence takes two of the
  // three places, so one turtle is made and 30 fragments stay.
  expect(amountOf(me(), TURTLE_FRAGMENT)).toBe(30);
  expect(cardMgr.tempFirstCards).toHaveLength(3);

  await tapOutside();
  await hub.tap('btnCompose');
  // With the capacity full, the leftover fragments compose nothing and the tap leads to the layer
  // for more room.
  expect(isOpen('lyBagSource')).toBe(true);
});

it('sells capacity up to its limit, and keeps everything when the realm refuses', async () => {
  await enter('rich', { arrange: ({ data }) => void (data.cardNumMax = 490) });
  const hub = await open('lySMMain');
  const jade = amountOf(me(), XIAN_YU);
  // The refusal meets the first purchase, so the loop first sees 540 unchanged (490 + 50) and then
  // 550 after the second try.
  refuseNext(SMCARD_PROTO.DFRECRUIT_EXTENDCARDNUM, EStatusCode.NOT_ENOUGH_ITEM);
  // The VIP level adds 50 places, which do not count towards the limit.
  for (const capacity of [540, 550]) {
    await hub.tap('btnNumber');
    await alert.confirm();
    expect(hub.textOf('tNumber')).toContain(`/${capacity}`);
  }
  // Only the purchase that went through is paid for.
  expect(amountOf(me(), XIAN_YU)).toBe(jade - 50);
  // Empties the tips gathered so far, so that the next call returns just the one about the limit.
  takeTips();
  await hub.tap('btnNumber');
  expect(takeTips()).toEqual(['Your card capacity is at its limit']);
});

it('pays each biography chapter once, as stars open them', async () => {
  await enter('new');
  const hub = await open('lySMMain', { layer: 2 });
  const jade = amountOf(me(), XIAN_YU);
  const claim = async () => {
    await wait(10);
    await hub.tap('btnReward');
    if (isOpen('lyShowReward')) await tapOutside();
    // Returns the total gained since the screen opened, not the gain of one claim. A repeated
    // total therefore means that nothing was paid twice.
    return amountOf(me(), XIAN_YU) - jade;
  };
  expect(await claim()).toBe(3 * 20);
  expect(await claim()).toBe(3 * 20);
  expect(redPointMgr.getIsShow(CardDot.COLLECTION)).toBe(false);
  // Six stars open one more chapter for this card, worth 30 on top of the 60 already claimed.
  await arrange((player) => changeCard(player, ownCard(player, 'first-2301')!, { star: 6 }));
  expect(await claim()).toBe(3 * 20 + 30);
});

it('catches up at a new login with cards that changed or went meanwhile', async () => {
  await enter('rich');
  const card = cardMgr.getCardByUuid('spare-5301')!;
  // One card disappears and another gets level 7 in the realm's data; the login has to bring both
  // changes to the client.
  await arrange(({ data }) => {
    data.cards = data.cards.filter(({ uniqueId }) => uniqueId !== 'third-5301');
    data.cards.find(({ uniqueId }) => uniqueId === card.uniqueId)!.lv = 7;
  });
  await relogin();
  expect([cardMgr.getCardByUuid(card.uniqueId)?.lv, cardMgr.getCardByUuid('third-5301')]).toEqual([7, undefined]);
  await arrange((player) => void giveUpCards(player, [card.uniqueId]));
  // Two turtles are gone by now, one found missing at the login and one given up in the running
  // session, which leaves one.
  expect(cardMgr.getCardListById(TURTLE)).toHaveLength(1);
});

it('lets a saint choose its camp', async () => {
  await enter('rich');
  const choice = await open('lySMCardCampSelect', { cardID: 7201, cardUid: 'first-7201' });
  await choice.tap('SHUI');
  expect(choice.textOf('eTip')).toMatch(/water/i);
  await choice.tap('btnOK');
  expect(cardMgr.getCardByUuid('first-7201')?.subCamp).toBe(CAMPTYPE.SHUI);

  // The cell is built apart from any screen, to check that a little card shows the chosen camp's
  // icon.
  const cell = instantiate(LittleCard({}));
  setInfoLittleCard(cell, cardMgr.getCardByUuid('first-7201')!);
  expect(part(cell, 'sCamp', Sprite).frame).toBe(smCardPublicAsset.getCampIcon(CAMPTYPE.SHUI));
});

it.each(['new', 'rich'] as const)(
  'counts the same power on cards, formation and realm for a %s player',
  async (kind) => {
    await enter(kind);
    const team = formationMgr.get(EFormationType.DEFAULT).map(({ uniqueId }) => cardMgr.getCardByUuid(uniqueId));
    const onCards = team.reduce((sum, card) => sum + CardUtil.inWorkCardCE(card), 0);
    // The sum over the cards, the formation's total and the player's total must each equal the
    // figure that the realm holds.
    expect([onCards, formationMgr.ce(EFormationType.DEFAULT), ceMgr.fightNum]).toEqual(
      Array(3).fill(me().data.userInfo.ce),
    );
  },
);
