import { ACTIVITY as WISHES } from '../cards/recruit/wish';
import { turns } from './define';

/** What an activity asks the player's time and money for. Two of a kind never run at once. */
type Kind = 'cards' | 'gear' | 'outing' | 'tree' | 'hall' | 'exchange' | 'travel' | 'packs' | 'trial' | 'race';

/**
 * A turn of `days` days begins every so many days, counted from the server's opening. `ids` take turns. Turns begin and
 * end at midnight, when the daily refresh tells every player of them.
 */
interface Entry {
  id: string;
  /** Its links are open only during a turn. */
  layer: string;
  kind: Kind;
  every: number;
  firstDay: number;
  days: number;
  /** The day of a round on which the turn begins, if not on the first. Until then it is announced. */
  from?: number;
  rounds?: number;
  ids?: number[];
}

/** When the activities run that are over after some days. From a server's day 29 on, five to seven run on any day. */
export const timetable: readonly Entry[] = [
  { id: 'xinYuan', layer: 'lyActivityWishCard', kind: 'cards', every: 28, firstDay: 1, days: 14, ids: [WISHES] },
  { id: 'shenKa', layer: 'lyShenKaChallenge', kind: 'cards', every: 56, firstDay: 15, days: 7 },
  { id: 'ldhd', layer: 'lyIPLinkMain', kind: 'cards', every: 56, firstDay: 43, days: 7 },
  { id: 'syxs', layer: 'lyActivitySYXSEnter', kind: 'cards', every: 28, firstDay: 22, days: 7 },

  { id: 'drawXiRang', layer: 'lyXiRangActivity', kind: 'gear', every: 28, firstDay: 8, days: 7 },
  { id: 'yunShi', layer: 'lyYunShiMain', kind: 'gear', every: 14, firstDay: 15, days: 7, ids: [11, 12, 13, 14, 15] },
  { id: 'shenQi', layer: 'lyActivityArtifact', kind: 'gear', every: 28, firstDay: 22, days: 7 },

  { id: 'qingDian', layer: 'lyActivityCeremony', kind: 'outing', every: 28, firstDay: 15, days: 7 },
  { id: 'dxjrhd', layer: 'lyFestivalActivityMain', kind: 'outing', every: 28, firstDay: 22, days: 7 },
  { id: 'dxxb', layer: 'lyDXXBMain', kind: 'outing', every: 28, firstDay: 29, days: 7, ids: [1, 2] },
  { id: 'mat', layer: 'lyMATMain', kind: 'outing', every: 28, firstDay: 36, days: 7 },

  // It stands in the festival from that one's third day on, and outlasts it by two days.
  {
    id: 'yfdz',
    layer: 'lyFestivalActivityEverTree',
    kind: 'tree',
    every: 28,
    firstDay: 22,
    days: 7,
    from: 3,
  },

  // Fragments of artifacts, red soils, fragments of artifacts, granted wishes.
  { id: 'lunHuiDian', layer: 'lyLunHuiDianMain', kind: 'hall', every: 14, firstDay: 22, days: 7, ids: [1, 3, 1, 2] },
  // Jade tree, dispatch, resource realms, god travel.
  { id: 'xshd', layer: 'lyActivityXSDH', kind: 'exchange', every: 7, firstDay: 8, days: 7, ids: [2, 3, 4, 1] },
  { id: 'qmsy', layer: 'lyActivityQMSY', kind: 'travel', every: 28, firstDay: 15, days: 7 },
  { id: 'optionalGift', layer: 'lyOptionalGift', kind: 'packs', every: 14, firstDay: 19, days: 3 },
  { id: 'sxsl', layer: 'lyActivitySXSL', kind: 'trial', every: 28, firstDay: 15, days: 28 },

  // A new server compares cards, artifacts, weapons, spells, treasures, jades, tools, soils and magatama, once each.
  {
    id: 'kfcb',
    layer: 'lyActivityXFCB',
    kind: 'race',
    every: 2,
    firstDay: 1,
    days: 2,
    rounds: 9,
    ids: [1, 5, 2, 6, 7, 3, 8, 4, 9],
  },
];

export default turns(
  timetable.map(({ kind: _kind, days, from = 1, ...row }) => ({
    ...row,
    ...(from > 1 && { preview: [1] }),
    start: [from],
    ...(days < row.every && { end: [from + days] }),
  })),
);
