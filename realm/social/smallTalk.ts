// What the chat shows before any player has spoken. The lines are TXT_LOG rows, so each player reads them translated.
import { ELogId } from '@/core/constants/logIds';
import { EChatType } from '@/social/chat/chatTypes';
import { groupOf } from '../server/gameServers';
import type { Player } from '../server/player';

/** The stand-in who helps others in the server's channel. */
export const HELPER = 22;

/** Each line's speaker is given by its index among the server's stand-ins. */
const SMALL_TALK: Partial<Record<EChatType, [speaker: number, id: ELogId][]>> = {
  [EChatType.SERVER]: [
    [17, ELogId.CHAT_LUCK],
    [11, ELogId.CHAT_ENVY],
    [14, ELogId.CHAT_STUCK],
    [27, ELogId.CHAT_ADVICE],
    [2, ELogId.CHAT_ASK],
    [HELPER, ELogId.CHAT_ANSWER],
    [2, ELogId.CHAT_THANKS],
  ],
  [EChatType.KF_SERVER]: [
    [29, ELogId.CHAT_RALLY],
    [24, ELogId.CHAT_COMING],
    [19, ELogId.CHAT_RIVAL],
    [28, ELogId.CHAT_RETORT],
  ],
};

/** The TXT_LOG lines from one to another, for stand-ins to choose from. */
export const linesBetween = (first: ELogId, last: ELogId): ELogId[] =>
  Array.from({ length: last - first + 1 }, (_, index) => first + index);

/**
 * What stand-ins say by themselves, an hour each. Their number shares no factor with the hours of a day, or the same hour
 * would bring the same line every day.
 */
export const IDLE_LINES = [
  ...linesBetween(ELogId.CHAT_IDLE, ELogId.CHAT_IDLE_END),
  ...linesBetween(ELogId.CHAT_IDLE_MORE, ELogId.CHAT_IDLE_MORE_END),
];

/** The last line of the server's channel, which the main screen shows. It changes every day. */
const LINES_OF_THE_DAY = [ELogId.CHAT_GIFTS, ...IDLE_LINES];

function lineOfTheDay(day: number): [speaker: number, id: ELogId] {
  return [(6 + 5 * (day - 1)) % 30, LINES_OF_THE_DAY[(day - 1) % LINES_OF_THE_DAY.length]!];
}

export function smallTalkIn({ realm, sid }: Player, type: EChatType) {
  // In the cross-server channel the servers take turns.
  const sids = type === EChatType.KF_SERVER ? groupOf(sid) : [sid];
  const lines = SMALL_TALK[type] ?? [];
  return (type === EChatType.SERVER ? [...lines, lineOfTheDay(realm.openDay(sid))] : lines).map(
    ([speaker, id], line) => ({
      uid: realm.standInsOf(sids[line % sids.length]!)[speaker]!.uid,
      id,
      ts: realm.openTs(sid),
    }),
  );
}
