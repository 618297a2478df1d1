// The stand-ins' talk in the sect's channel.
import { ELogId } from '@/core/constants/logIds';
import { HOUR_MS } from '@/core/time/days';
import { EChatType } from '@/social/chat/chatTypes';
import type { Hour } from '../server/life';
import type { Realm } from '../server/realm';
import { sayLine } from '../social/chat.system';
import type { Sect } from './sectRecords';
import { playersIn, standInsIn } from './sects';

const LINES = [
  ELogId.SECT_TALK_BEAST,
  ELogId.SECT_TALK_PRICE,
  ELogId.SECT_TALK_HELP,
  ELogId.SECT_TALK_TEA,
  ELogId.SECT_TALK_NIGHT,
  ELogId.SECT_TALK_ROOF,
];
/** Somebody speaks every eight hours or so, and by then the next line has its turn. */
const PAUSE_HOURS = 8;

export function talk(realm: Realm, sect: Sect, { ts, draw }: Hour): void {
  const players = playersIn(realm, sect);
  if (!players.length) return;
  const speakers = standInsIn(realm, sect);
  const speaker = speakers[Math.floor(draw() * speakers.length)];
  const hasNewcomer = players.some(({ uid }) => sect.members[uid]!.joinTs > ts - HOUR_MS);
  if (!speaker || (!hasNewcomer && draw() > 1 / PAUSE_HOURS)) return;
  const line = hasNewcomer ? ELogId.SECT_TALK_WELCOME : LINES[Math.floor(ts / HOUR_MS / PAUSE_HOURS) % LINES.length]!;
  sayLine(realm, { type: EChatType.JM, id: sect.id, members: players }, speaker.uid, line, ts);
}
