import type { ResonanceInfo, ResonanceSlot } from '@/cards/cardData';
import { SMCARD_PROTO } from '@/cards/cardProto';
import { ECardQuality, EFormationAssistType } from '@/cards/cardTypes';
import { cardRowOf } from '@/cards/cardValues';
import { withSharedEquipment } from '@/cards/gear/equipment/slotRules';
import { EEquipmentType } from '@/cards/gear/gearTypes';
import { cooldownSeconds, otherSlotPrice, resonanceSlotPrice } from '@/cards/resonance/slotPrice';
import type { CardItem } from '@/cards/store/cardItem';
import { gxls } from '@/config/gxls';
import { EStatusCode } from '@/core/constants/statusCode';
import { EPointKey } from '@/shell/points/pointKeys';
import { pay } from '../server/goods';
import type { Player } from '../server/player';
import { count } from '../server/points';
import { type Newcomer, refuse, system } from '../server/system';
import { firstCards } from './cards.system';
import { refreshPower } from './formation.system';
import { ownCard } from './ownCards';

declare module '../server/system' {
  interface PlayerRecord {
    resonanceSlots: ResonanceSlot[];
    /** The base cards and their shared values as last sent to the client, as JSON. */
    resonanceTold: string;
  }
}

const BASE_CARDS = 6;
const RICH_SLOTS = 7;

const slotOf = ({ view }: Player, uniqueId: CardItem['uniqueId']): number =>
  view.resonanceSlots.findIndex((slot) => slot.uniqueId === uniqueId);

/** The six highest cards outside the slots are the base cards. The lowest of them shares its level and equipment. */
function sharedBy(player: Player): Required<Omit<ResonanceInfo, 'resonanceSlots'>> {
  const bases = player.view.cards
    .filter(({ uniqueId }) => slotOf(player, uniqueId) < 0)
    .sort((a, b) => b.lv - a.lv || b.star - a.star)
    .slice(0, BASE_CARDS);
  const { lv = 1, equipment = [] } = bases[BASE_CARDS - 1] ?? {};
  return {
    resonanceShow: bases.map(({ uniqueId }) => ({ uniqueId: String(uniqueId) })),
    resonanceData: { lv, equipment: equipment.slice(0, EEquipmentType.EQUIPMENT_4) },
  };
}

function pushShared(player: Player): void {
  const shared = sharedBy(player);
  const told = JSON.stringify(shared);
  if (told === player.view.resonanceTold) return;
  player.data.resonanceTold = told;
  player.notify({ card: { cardResonance: shared } });
  refreshPower(player);
}

function setSlot(player: Player, idx: number, data: ResonanceSlot): void {
  player.data.resonanceSlots[idx] = data;
  player.notify({ card: { cardResonance: { resonanceSlots: [{ idx, data }] } } });
  pushShared(player);
  refreshPower(player);
}

/** Takes a card out of its slot, if it is in one. The slot then cools down. */
export function leaveResonance(player: Player, uniqueId: string): void {
  const idx = slotOf(player, uniqueId);
  if (idx >= 0) setSlot(player, idx, { refreshTs: player.realm.now() + 1000 * cooldownSeconds() });
}

function richSlots(newcomer: Newcomer): ResonanceSlot[] {
  const worn = firstCards(newcomer)
    .filter(({ id, lv }) => lv > 1 && cardRowOf(id)?.quality === ECardQuality.TIAN)
    .slice(-2);
  return Array.from({ length: RICH_SLOTS }, (_, idx) => (worn[idx] ? { uniqueId: String(worn[idx].uniqueId) } : {}));
}

/** In a slot, a card has the shared level and equipment. */
function cardsAsTheyFight(player: Player): readonly CardItem[] {
  const { cards, resonanceSlots } = player.view;
  if (!resonanceSlots.some(({ uniqueId }) => uniqueId)) return cards;
  const { lv = 1, equipment = [] } = sharedBy(player).resonanceData;
  return cards.map((card) =>
    slotOf(player, card.uniqueId) < 0
      ? card
      : { ...card, lv, equipment: withSharedEquipment(card.equipment, equipment) },
  );
}

export default system({
  start: (newcomer) => ({ resonanceSlots: newcomer.rich ? richSlots(newcomer) : [], resonanceTold: '' }),

  login(player) {
    const shared = sharedBy(player);
    player.data.resonanceTold = JSON.stringify(shared);
    return { card: { cardResonance: { ...shared, resonanceSlots: player.view.resonanceSlots } } };
  },
  cardSources: { [EFormationAssistType.SELF]: cardsAsTheyFight },
  onCardsChanged: pushShared,
  cardHolds: (player, uniqueId) => slotOf(player, uniqueId) >= 0,

  routes: {
    [SMCARD_PROTO.GM_WEARRESONANCECARD](player, { uniqueId = '', idx = -1 }) {
      const slot = player.view.resonanceSlots[idx];
      const isBase = sharedBy(player).resonanceShow.some((base) => base.uniqueId === uniqueId);
      const isFree = slot && !slot.uniqueId && (slot.refreshTs ?? 0) <= player.realm.now();
      if (!isFree || !ownCard(player, uniqueId) || isBase || slotOf(player, uniqueId) >= 0)
        return refuse(EStatusCode.INVALID_PARAM);
      setSlot(player, idx, { uniqueId });
    },

    [SMCARD_PROTO.GM_UNWEARRESONANCECARD](player, { idx = -1 }) {
      const uniqueId = player.view.resonanceSlots[idx]?.uniqueId;
      if (!uniqueId) return refuse(EStatusCode.INVALID_PARAM);
      leaveResonance(player, uniqueId);
    },

    [SMCARD_PROTO.GM_ADDRESONANCECARDSLOT](player) {
      const { length } = player.view.resonanceSlots;
      const main = resonanceSlotPrice(length);
      if (!main) return refuse(EStatusCode.INVALID_PARAM);
      const refusal = pay(player, [main]) && pay(player, [otherSlotPrice(length) ?? main]);
      if (refusal) return refusal;
      setSlot(player, length, {});
      count(player, EPointKey.RESONANCE_SLOTS, 1);
    },

    [SMCARD_PROTO.GM_REFRESHRESONANCESLOTTS](player, { idx = -1 }) {
      if ((player.view.resonanceSlots[idx]?.refreshTs ?? 0) <= player.realm.now())
        return refuse(EStatusCode.INVALID_PARAM);
      const refusal = pay(player, gxls.getter.getGlobalParamById('resonanceTimeSpends') ?? []);
      if (refusal) return refusal;
      setSlot(player, idx, {});
    },
  },
});
