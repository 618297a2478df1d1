import {
  EMgr,
  eventDispatcher,
  EXlsName,
  getTxt,
  gmgr,
  gui,
  showReward,
  showRewardsByLY,
  showRewardsByTips,
  type Success,
} from '@/game';
import type { ResponseOf } from '@/core/events/reply';
import { afterAnimation } from '@/items/rewards/afterAnimation';
import { type CardRouteKey, DATA_EVENTS, SMCardEvent } from './cardEvents';
import type { SMCARD_PROTO } from './cardProto';
import { cardAsReward, faQiGetSkillXls } from './cardValues';
import { CardDot } from './redPoints/cardDots';
import { cardStorage } from './store/cardStorage';

type ReplyOf<Key extends CardRouteKey> = Success<(typeof SMCARD_PROTO)[Key]>;

/**
 * The side effects of a successful reply, run before its event is raised. The changed cards have arrived in a push by
 * then. What a reply brings is shown here, so that the player also sees it after leaving the screen.
 */
interface Effect<Key extends CardRouteKey> {
  tip?: string;
  dot?: string;
  run?(reply: ReplyOf<Key>): void;
}

/** Seconds that the vortex takes for the cards that are resolved. */
export const DRAWN_IN = 0.45;

type Gains = ResponseOf<typeof SMCARD_PROTO.DFRECRUIT_MIX>;

/** Shows what a reply has brought, once the screen's animation has played. */
const gainsAfter =
  (seconds: number) =>
  ({ data }: { data: Gains }) =>
    afterAnimation(seconds, () => showCardGains(data));

const effects: { [Key in CardRouteKey]?: Effect<Key> } = {
  DFRECRUIT_STARUP: { dot: CardDot.FA_QI },
  CARD_ZHUANJI_GETREWARD: { run: showReward },
  CARD_RESETCARD: { run: ({ data }) => void (gui.getLayer('lyDFRecruit') || showCardGains(data)) },
  DFRECRUIT_MIX: {
    run({ data }) {
      if (data.newCards?.length) gui.tidTip('LYZSD_3');
      showCardGains(data);
    },
  },
  DFRECRUIT_CHANGECARD: { run: gainsAfter(0.25) },
  ZSD_RESOLVECARD: { run: gainsAfter(DRAWN_IN) },
  ZSD_RESET_STAR: { run: ({ data }) => showCardGains(data) },
  ZSD_DISPLACESTAR: { run: ({ data }) => showCardGains(data) },
  SKTZ_PERFECTCHANGE: { run: ({ data }) => showCardGains(data) },
  UNLOCK_QN: { dot: CardDot.POTENTIAL },
  CHANGE_QN: { dot: CardDot.POTENTIAL },
  DFRECRUIT_WEARCARDEQUIP: { tip: 'PFSMCARDDETAILEQUIPMENT_3', run: ({ data }) => showRefund(data) },
  DFRECRUIT_UNWEARCARDEQUIP: { tip: 'PFSMCARDDETAILEQUIPMENT_4', run: ({ data }) => showRefund(data) },
  EQUIPMENT_RECYCLEWEAPON: {
    run({ body, data }) {
      if (body.uniqueId && body._id && gui.getLayer('lySMSBUp')) gui.closeLayer('lySMSBUp');
      showCardGains(data);
    },
  },
  FAQI_RESETFAQI: { tip: 'LYSKILLDETAIL_14', run: ({ data }) => showCardGains(data) },
  FAQI_FORGETFAQI: { tip: 'LYSKILLDETAIL_13', dot: CardDot.FA_QI, run: ({ data }) => showCardGains(data) },
  FAQI_UNLOCKFAQI: { run: showNewFaQi, dot: CardDot.FA_QI },
  XIRANG_WEAR: { dot: CardDot.XI_RANG },
  XIRANG_UNWEAR: { dot: CardDot.XI_RANG },
  XIRANG_UNLOCKSLOT: { dot: CardDot.XI_RANG },
  XIRANGDEVOUR: { tip: 'PFITEMDETAILXIRANG_16' },
  XIRANGRECAST: { tip: 'PFITEMDETAILXIRANG_17' },
  GOUYU_LVUPSLOT: { tip: 'PFSMCARDDETAILATTR_2' },
  GOUYU_STARUP: { run: gainsAfter(0.5) },
  GOUYU_TRANSFORM: { run: gainsAfter(0.5) },
  NEIDAN_COMPOUND: { run: ({ data }) => showRewardsByLY(data.reward && [data.reward]) },
};

/** Applies a route's effects and raises its event. */
export function handleReply<Key extends CardRouteKey>(key: Key, reply: ReplyOf<Key>): void {
  const { tip, dot, run }: Effect<Key> = effects[key] ?? {};
  run?.(reply);
  if (tip) gui.tidTip(tip);
  if (dot) gmgr.get(EMgr.RED_POINT)?.refresh(dot);
  const carriesData = DATA_EVENTS.some((each) => each === key);
  const payload = key === 'CARD_UNLOCKCARD' ? reply.body : carriesData ? reply.data : reply;
  // The compiler can't pair a generic key's event with its payload; `RouteEvents` states the same rule for listeners.
  eventDispatcher.dispatchEvent(SMCardEvent[key] as typeof SMCardEvent.DFRECRUIT_MIX, payload as object);
}

/** Opens the reward pop-up for a card route's reply: gear, items, curved jades, then the new cards. */
function showCardGains({ reward = {}, newCards = [] }: Gains): void {
  const { equips = [], items = [], gouYus = [] } = reward;
  const cards = newCards.filter((uniqueId) => cardStorage.getCardByUid(uniqueId)).map(cardAsReward);
  showRewardsByLY([...equips.flatMap(asReward), ...items, ...gouYus.flatMap(asReward), ...cards]);
}

/** Gear arrives as whole records, which the messages don't type. */
const asReward = (gear: unknown) => (gear && typeof gear === 'object' ? [{ num: 1, ...gear }] : []);

/** A piece that returns to the bag gives back what its levels cost. */
function showRefund({ reward }: ResponseOf<typeof SMCARD_PROTO.DFRECRUIT_WEARCARDEQUIP>): void {
  if (reward?.items?.length) showRewardsByTips(reward.items);
}

/** Presents the skill of the tool that a request has activated or raised. */
export function showNewFaQi({ body: { uniqueId = '', idx = 0 } }: ReplyOf<'FAQI_UNLOCKFAQI' | 'FAQI_LVLUPFAQI'>): void {
  const faQi = cardStorage.getCardByUid(uniqueId)?.faQi[idx];
  if (!faQi) return;
  const text = (column: string) => getTxt(EXlsName.TXT_SKILL, faQiGetSkillXls(faQi)?.txtSkill, column);
  gui.openLayer('lySMCardUpStarResultNew', {
    info: { type: 4, iconStr: text('icon'), title: text('name'), desc: text('_desc') },
  });
}
