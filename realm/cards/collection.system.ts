/*
 * Governs how many cards a player may hold, how card items become cards, and how biography rewards
 * are paid. The giver registered here turns a received card item into card records, so the item
 * uses further down only choose which such items to hand over, once they have checked the room.
 * The capacity starts from a setting and grows by purchase, and clients are sent the figure from
 * `capacityOf` instead of the stored one. Login advances the biographies before it sends them, and
 * the reward route later reads and updates the statuses kept in them.
 */
import type { Biography } from '@/cards/cardData';
import { SMCARD_PROTO } from '@/cards/cardProto';
import { CAMPTYPE, SUB_CAMPS } from '@/cards/cardTypes';
import { cardRowOf } from '@/cards/cardValues';
import { gxls } from '@/config/gxls';
import { rowsOf } from '@/config/lookups/tableRows';
import type { ItemRow } from '@/config/rows/items';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { EBagType } from '@/core/constants/bagTypes';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { EStatusCode } from '@/core/constants/statusCode';
import { getRandomItems } from '@/core/math/random';
import { EBagUseType } from '@/items/itemTypes';
import { give, givers, pay } from '../server/goods';
import { refuse, system } from '../server/system';
import { advanceBiography } from './biographies';
import { addCard, changeCard, checkRoom, ownCard, teamLevel, capacityOf } from './ownCards';

declare module '../server/system' {
  interface PlayerRecord {
    cardNumMax: number;
    /** The biographies by card id. */
    biographies: Record<number, Biography>;
  }
}

const RICH_CAPACITY = 300;

/**
 * The card id is the first number of the first effect entry. A missing row, or an effect that
 * isn't a list, gives 0.
 */
const cardIdOf = (row: ItemRow | undefined): number => (Array.isArray(row?.effectPara) ? row.effectPara[0][0] : 0);

/** The items that give a card when they are received. */
const cardItemRows = (): ItemRow[] => rowsOf(EXlsName.GLOBAL_ITEM).filter(({ type }) => type === EBagType.CARD);

// Adds `num` separate cards, so an item received three times over makes three records. A star in
// the item's row is passed on; otherwise `addCard` gets no star.
givers[EBagType.CARD] = (player, item, num) => {
  const row = gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, item);
  const id = cardIdOf(row);
  if (!cardRowOf(id)) throw new Error(`The item ${item} names no card`);
  const newCards = Array.from({ length: num }, () => addCard(player, id, row?.star ? { star: row.star } : {}));
  // Replies whose reward is a plain list show the card by its item.
  return { items: [{ id: item, num }], newCards };
};

export default system({
  start: ({ rich }) => ({
    cardNumMax: rich ? RICH_CAPACITY : (gxls.getter.getGlobalParamById('cardInitial') ?? 100),
    biographies: {},
  }),

  login(player) {
    const { data } = player;
    // This has to run before the reply is built, so that the biographies sent include what the
    // cards have just advanced.
    for (const card of data.cards) advanceBiography(data.biographies, card);
    return { card: { cardNumMax: capacityOf(player), cardBiography: Object.values(data.biographies) } };
  },

  pointReaders: {
    cardNum: ({ view }) => view.cards.length,
    moreCardLv: teamLevel,
  },

  itemUses: {
    [EBagUseType.ITEM_FRAGMENT]: (player, fragment, num) => {
      const item = cardItemRows().find((row) => cardIdOf(row) === cardIdOf(fragment));
      // `checkRoom` gives a refusal or nothing, so the goods are returned only if there is room
      // for `num` cards.
      return item ? (checkRoom(player, num) ?? [[item.id, num]]) : refuse(EStatusCode.INVALID_PARAM);
    },
    [EBagUseType.RANDOM_CARD]: (player, { campType, star }, num) => {
      // A camp or star that is 0 or absent sets no limit: with star 5 and no camp, five-star items
      // of every camp are in the pool.
      const pool = cardItemRows().filter(
        (row) => (!campType || row.campType === campType) && (!star || row.star === star),
      );
      if (!pool.length) return refuse(EStatusCode.INVALID_PARAM);
      // Each card is drawn on its own from the whole pool, so the same item can come up more than
      // once.
      return checkRoom(player, num) ?? Array.from({ length: num }, (): Goods => [getRandomItems(pool, 1)[0].id, 1]);
    },
  },

  // Money may have raised the VIP level.
  onPurchase: (player, { money }) => money && player.notify({ card: { cardNumMax: capacityOf(player) } }),

  routes: {
    [SMCARD_PROTO.DFRECRUIT_EXTENDCARDNUM](player, { num }) {
      const { getter } = gxls;
      const most = getter.getGlobalParamById('cardMax') ?? 0;
      if (num !== 1) return refuse(EStatusCode.INVALID_PARAM);
      if (player.view.cardNumMax >= most) return refuse(EStatusCode.CARD_CAPACITY_AT_LIMIT);
      const refusal = pay(player, getter.getGlobalParamById('cardExpend') ?? []);
      if (refusal) return refusal;
      const { data } = player;
      // The last step is cut off at the limit: with a stored 195, an increment of 10 and a limit
      // of 200, the result is 200.
      data.cardNumMax = Math.min(most, data.cardNumMax + (getter.getGlobalParamById('cardIncrement') ?? 0));
      player.notify({ card: { cardNumMax: capacityOf(player) } });
    },

    [SMCARD_PROTO.CARD_ZHUANJI_GETREWARD](player) {
      const { FINISHED, RECEIVED } = EReceiveStatus;
      const earned = Object.values(player.data.biographies).filter((each) => each.receiveStatus.includes(FINISHED));
      if (!earned.length) return refuse(EStatusCode.CARD_NO_REWARD);
      // Rewards and statuses share the chapter as index. The goods must be collected before the
      // statuses change below, because only FINISHED chapters pay.
      const goods = earned.flatMap(({ id, receiveStatus }) =>
        (cardRowOf(id)?.cardReward ?? []).filter((_goods, chapter) => receiveStatus[chapter] === FINISHED),
      );
      // A status of 0 stays 0, and any other becomes RECEIVED. So RECEIVED, FINISHED, 0 pays the
      // second chapter and turns into RECEIVED, RECEIVED, 0.
      for (const each of earned) each.receiveStatus = each.receiveStatus.map((status) => status && RECEIVED);
      player.notify({ card: { cardBiography: earned } });
      return { reward: give(player, gxls.getter.addXlsGoods(goods)).items };
    },

    [SMCARD_PROTO.CARD_SELECTCAMP](player, { uniqueId, camp = CAMPTYPE.NONE }) {
      const card = ownCard(player, uniqueId);
      // Only cards of the SHENG camp can choose, and a camp that is given must be among the
      // sub-camps. Leaving it out stores NONE.
      if (!card || cardRowOf(card.id)?.cardCamp !== CAMPTYPE.SHENG || (camp && !SUB_CAMPS.includes(camp)))
        return refuse(EStatusCode.INVALID_PARAM);
      changeCard(player, card, { camp });
    },
  },
});
