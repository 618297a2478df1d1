import { EXlsName, getTxt, gutil_char, rowsOf } from '@/game';
import type { Goods } from '@/config/tables';
import { cardRowOf } from '@/cards/cardValues';
import { bossCardOf, findPictures, halfCardOf, rewardsOf, TRADER_CARD } from '../explore/eventLooks';
import { isFight, isMonster } from '../explore/exploreRules';
import type { SymyEventRow } from '../shenYuanRows';
import { ESymyEventType } from '../shenYuanTypes';

/** Something that can be met, as the handbook shows it. */
export interface HandbookEntry {
  id: number;
  name: string;
  desc: string;
  sort: number;
  heading: string;
  /** A card's picture, or another one. */
  monster?: string | null;
  picture?: string;
  rewards: Goods[];
}

const { PLAYER, REWARD, LI_BAO } = ESymyEventType;

function headingOf(type: ESymyEventType): string {
  if (isFight(type)) return gutil_char('LYSHENYUANHELPBOOK_1');
  return gutil_char(type === REWARD ? 'LYSHENYUANHELPBOOK_2' : 'LYSHENYUANHELPBOOK_3');
}

function pictureOf({ eventType, eventContent }: SymyEventRow): Pick<HandbookEntry, 'monster' | 'picture'> {
  if (isMonster(eventType)) return { monster: halfCardOf(bossCardOf(eventContent?.[0][0])) };
  if (eventType === LI_BAO) return { monster: halfCardOf(cardRowOf(TRADER_CARD)) };
  return { picture: eventType === PLAYER ? 'sprite/emblem/abyssRival' : findPictures[eventType] };
}

/** One page for each floor, from the top down. */
export function handbookPages(): { name: string; entries: HandbookEntry[] }[] {
  const events = rowsOf(EXlsName.SYMY_EVENT);
  const textOf = (row: SymyEventRow, field: 'name' | 'desc') => getTxt(EXlsName.TXT_DESC, row.txtDesc, field) || 'test';
  return rowsOf(EXlsName.SYMY_MAP).map((floor) => ({
    name: getTxt(EXlsName.TXT_DESC, floor.txtDesc),
    entries: events
      .filter((row) => row.floor === floor.id)
      .map((row) => ({
        id: row.id,
        sort: row.sort,
        name: textOf(row, 'name'),
        desc: textOf(row, 'desc'),
        heading: headingOf(row.eventType),
        rewards: rewardsOf(row),
        ...pictureOf(row),
      }))
      .sort((a, b) => a.sort - b.sort),
  }));
}
