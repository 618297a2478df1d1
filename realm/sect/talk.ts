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
/** Somebody speaks every eight hours or so. */
const PAUSE_HOURS = 8;

/** The line after the one that was last heard in the sect. */
function nextLine(realm: Realm, { id }: Sect): ELogId {
  const heard = realm.view('chatMessages')[`${EChatType.JM}:${id}`] ?? [];
  const last = heard.findLast((message) => LINES.includes(message.id ?? 0));
  return LINES[(LINES.indexOf(last?.id ?? 0) + 1) % LINES.length]!;
}

export function talk(realm: Realm, sect: Sect, { ts, draw }: Hour): void {
  const players = playersIn(realm, sect);
  if (!players.length) return;
  const speakers = standInsIn(realm, sect);
  const speaker = speakers[Math.floor(draw() * speakers.length)];
  const hasNewcomer = players.some(({ uid }) => sect.members[uid]!.joinTs > ts - HOUR_MS);
  if (!speaker || (!hasNewcomer && draw() > 1 / PAUSE_HOURS)) return;
  const line = hasNewcomer ? ELogId.SECT_TALK_WELCOME : nextLine(realm, sect);
  sayLine(realm, { type: EChatType.JM, id: sect.id, members: players }, speaker.uid, line, ts);
}
