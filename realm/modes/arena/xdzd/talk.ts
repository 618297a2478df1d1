import { ELogId } from '@/core/constants/logIds';
import { getRandomItems } from '@/core/math/random';
import { roundLength } from '@/modes/arena/xdzd/xdzdRules';
import { EChatType } from '@/social/chat/chatTypes';
import { groupOf } from '../../../server/gameServers';
import type { Realm } from '../../../server/realm';
import { groupRoom, type Room } from '../../../social/announcements.system';
import { sayLine } from '../../../social/chat.system';
import { linesBetween } from '../../../social/smallTalk';
import type { OnServer } from '../../../social/rankings';

const LINES = [
  ...linesBetween(ELogId.CHAT_STANDS, ELogId.CHAT_STANDS_END),
  ...linesBetween(ELogId.CHAT_STANDS_MORE, ELogId.CHAT_STANDS_MORE_END),
];
const LINES_A_ROUND = 2;
const LINE_MS = 50_000;

/** Everybody on the stands hears what is said there. */
export const standsOf = ({ realm, sid }: OnServer): Room => ({ ...groupRoom(realm, sid), type: EChatType.XDZD });

/** The spectators talk while they find their seats. Each round has its own lines, so that none returns within a contest. */
export function talkOnStands(realm: Realm, group: number, ts: number): void {
  const speakers = groupOf(group).flatMap((sid) => realm.standInsOf(sid));
  const first = LINES_A_ROUND * Math.floor(ts / roundLength());
  for (let index = 0; index < LINES_A_ROUND; index++) {
    const [speaker] = getRandomItems(speakers);
    const said = Math.min(realm.now(), ts + index * LINE_MS);
    const line = LINES[(first + index) % LINES.length]!;
    if (speaker) sayLine(realm, standsOf({ realm, sid: group }), speaker.uid, line, said);
  }
}
