// What the wishes of the events are paid with. Each ticket keeps until its event returns.
import { EXlsName } from '@/config/xlsName';
import { EBagType } from '@/core/constants/bagTypes';
import { EShopId, EShopRefreshType } from '@/items/shop/shopTypes';
import { idsOf } from '../../../ids';
import { items } from '../../../items/items';
import { goods } from '../../../items/shops/define';
import { foundAt } from '../../../items/sources';
import { JADE } from '../../../recharge/goods';
import { t, table } from '../../../table';

const id = idsOf('templateActivities');

/** Calls a god in the godcard's event. */
export const GOD_TICKET = id(4001);
/** Feeds the fire in which an artifact is made. */
export const ARTIFACT_TICKET = id(4002);
/** Invites a guest from elsewhere. */
export const GUEST_TICKET = id(4003);

const tickets = [GOD_TICKET, ARTIFACT_TICKET, GUEST_TICKET];

/** The money bars of the screens. */
export const [GOD_BAR, ARTIFACT_BAR, GUEST_BAR] = tickets as [number, number, number];

export const bars = table(
  EXlsName.ITEM_MONITOR,
  tickets.map((ticket) => ({ id: ticket, items: [ticket, JADE], pos: [[0, 0]] as [[number, number]] })),
);

const type = EBagType.PROP;

export default items([
  {
    id: GOD_TICKET, type, quality: 5, icon: 'wax-seal.ember',
    name: t('请神符', 'Talisman of calling'),
    desc: t('焚于坛前，可请神一次。长久有效，可留待下次神临。', 'Burn it before the altar to call a god once. It keeps until the gods return.'),
  },
  {
    id: ARTIFACT_TICKET, type, quality: 5, icon: 'coal-pile.ember',
    name: t('天火炭', 'Coal of heavenly fire'),
    desc: t('投入炉中，可锻造一次。长久有效，可留待下次开炉。', 'Feed it to the furnace for one blow of the hammer. It keeps until the furnace is lit again.'),
  },
  {
    id: GUEST_TICKET, type, quality: 5, icon: 'love-letter.azure',
    name: t('邀客笺', 'Letter of invitation'),
    desc: t('寄往天外，可邀客一次。长久有效，可留待下次天门开启。', 'Send it beyond the sky to invite a guest once. It keeps until the gate stands open again.'),
  },
]); // prettier-ignore

/** The jade that takes the place of a ticket. */
export const CARD_WISH = 160;
export const ARTIFACT_WISH = 80;

/** A few a week can always be bought. */
export const lastingSources = goods(
  EShopId.SHOP11,
  id,
  [
    [4010, [GOD_TICKET, 1], [JADE, CARD_WISH]],
    [4011, [ARTIFACT_TICKET, 1], [JADE, ARTIFACT_WISH]],
    [4012, [GUEST_TICKET, 1], [JADE, CARD_WISH]],
  ],
  { refreshType: EShopRefreshType.WEEK, maxNum: 2 },
); // prettier-ignore

/** The path of the godcard's event, whose chests hold talismans. */
const GOD_PATH = 8740;
export const chests = foundAt(GOD_PATH, [GOD_TICKET]);
