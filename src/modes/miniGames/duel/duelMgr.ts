// The ways into a card duel, and what becomes of its outcome.
import { EMgr, gd, gmgr, gnet, gui } from '@/game';
import { EBagType } from '@/core/constants/bagTypes';
import { LOCALSTORAGE_KEYS } from '@/core/constants/storageKeys';
import { uiLink } from '@/shell/links/uiLink';
import { buttonNeeds, worldButtons, worldHooks } from '@/world/worldHooks';
import { WanJieProto, WJCityProto } from '@/world/worldProto';
import { eventRow, hasExpired, npcText } from '@/world/worldRules';
import { EEventCondition } from '@/world/worldTypes';
import { duelCardRow, STARTING_DECK } from './duelCards';

export enum TDPTYPE {
  /** An event on a map. */
  WJEVENT = 1,
  /** A step of a city's run. */
  FMT = 2,
}

export interface DuelOptions {
  /** The row of TIDEMARK_CARD_AI_GROUP. */
  enemyId?: number;
  enemyName?: string;
  /** Replaces the duellist's hand. */
  enemyCardIds?: number[];
  type?: TDPTYPE;
  typeData?: { eventId: number; buttonId: number; _id: string };
  resultCB?: (isWin: boolean) => void;
}

interface DuelOutcome {
  isWin: boolean;
  isGivenUp: boolean;
}

/** Lets the player choose a deck for a duel, or tells him why there are no duels yet. */
export function openTDPGame(data: DuelOptions, opened?: () => void): void {
  if (uiLink.check('lyTDPBag', true)) gui.openLayer('lyTDPBag', { data }, opened);
}

/** Runs when the player leaves the result. */
export function reportDuel({ resultCB, type, typeData }: DuelOptions, { isWin, isGivenUp }: DuelOutcome): void {
  resultCB?.(isWin);
  if (type !== TDPTYPE.WJEVENT || !typeData) return;
  const { eventId, buttonId, _id } = typeData;
  // At midnight another event takes the place of the one with which the duel began.
  const events = gmgr.get(EMgr.WAN_JIE).eventList;
  const event = events.find((one) => one.id === eventId && !hasExpired(one, gd.sysTs));
  gnet.request(WanJieProto.DOEVENT, { eventId, buttonId, _id: event?._id ?? _id, isGivenUp });
}

/** How many of each duel card the player owns. */
export function ownedCards(): Map<number, number> {
  const counts = new Map<number, number>();
  for (const { id, num } of gmgr.get(EMgr.BAG).getBagList(EBagType.TD_CARD, false))
    counts.set(id, (counts.get(id) ?? 0) + num);
  return counts;
}

/** The chosen deck. Until there is one, it is that of the cards which every player is given. */
export function storedDeck(): number[] {
  const owned = ownedCards();
  return gd.user.get(LOCALSTORAGE_KEYS.TIDEMARK_CARD, STARTING_DECK.every((id) => owned.has(id)) ? STARTING_DECK : []);
}

/** The player's other cards of the deck's camp, from which his hand is refilled. */
export function poolFor(deck: readonly number[]): number[] {
  const camp = duelCardRow(deck.at(-1))?.camp;
  return [...ownedCards().keys()].filter((id) => !deck.includes(id) && duelCardRow(id)?.camp === camp);
}

buttonNeeds[EEventCondition.TIDEMARK_PAI] = ({ id: buttonId, needPara }, { id: eventId, _id = '' }) => {
  const options: DuelOptions = {
    enemyId: Number(needPara),
    enemyName: npcText(eventRow(eventId)?.npc),
    type: TDPTYPE.WJEVENT,
    typeData: { eventId, buttonId, _id },
  };
  openTDPGame(options, () => gui.closeLayer('lyWJEventInfo'));
  return false;
};

worldHooks.openRunDuel = ({ enemyId, eventId, buttonId }) =>
  openTDPGame({
    enemyId,
    type: TDPTYPE.FMT,
    typeData: { eventId, buttonId, _id: '' },
    // Sent again after a lost connection, so that a victory is never lost. After a defeat the player may try again.
    resultCB: (isWin) => void (isWin && gnet.send(WJCityProto.DO_CITY_FMT_EVENT, { buttonId }, false, true)),
  });

worldButtons.push({ layer: 'lyTDPBag', side: 'left', icon: 'ui:icon-card-play', tid: 'TDP_DOOR' });
