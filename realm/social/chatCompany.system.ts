import { ELogId } from '@/core/constants/logIds';
import { getRandomItems } from '@/core/math/random';
import { HOUR_MS } from '@/core/time/days';
import { EChatType } from '@/social/chat/chatTypes';
import type { Player } from '../server/player';
import { system } from '../server/system';
import { sayLine } from './chat.system';
import { HELPER, IDLE_LINES, linesBetween } from './smallTalk';

declare module '../server/system' {
  interface PlayerRecord {
    /** How the stand-ins of the server's channel keep the player company. */
    chatCompany: {
      /** When one of them answers the player's last words; 0 if nobody is about to. */
      answerTs: number;
      answers: number;
      /** When the player may be answered again. */
      nextTs: number;
    };
  }
}

const TYPING_MS = 5000;
/** The first words always get an answer, later ones at most twice an hour. */
const PAUSE_MS = HOUR_MS / 2;

const REPLIES = linesBetween(ELogId.CHAT_REPLY, ELogId.CHAT_REPLY_END);

function say({ realm, sid, view }: Player, line: number, speaker?: string): void {
  const others = realm.standInsOf(sid).filter(({ uid }) => !view.friends.black.includes(uid));
  const uid = others.find((other) => other.uid === speaker)?.uid ?? getRandomItems(others, 1)[0]?.uid;
  if (uid) sayLine(realm, { type: EChatType.SERVER, id: sid, members: realm.playersOf(sid) }, uid, line);
}

export default system({
  start: () => ({ chatCompany: { answerTs: 0, answers: 0, nextTs: 0 } }),

  visit(player) {
    const { realm, sid, view } = player;
    const { answerTs, answers } = view.chatCompany;
    if (!answerTs || answerTs > realm.now()) return;
    player.data.chatCompany = { answerTs: 0, answers: answers + 1, nextTs: realm.now() + PAUSE_MS };
    if (answers) say(player, REPLIES[answers % REPLIES.length]!);
    else say(player, ELogId.CHAT_WELCOME, realm.standInsOf(sid)[HELPER]?.uid);
  },

  /** Once somebody has spoken, the channel doesn't fall silent for long. */
  hourlyVisit(player) {
    const { realm, sid } = player;
    const last = realm.view('chatMessages')[`${EChatType.SERVER}:${sid}`]?.at(-1);
    if (last && last.ts < realm.now() - PAUSE_MS)
      say(player, IDLE_LINES[Math.floor(realm.now() / HOUR_MS) % IDLE_LINES.length]!);
  },

  onChat({ view, data, realm }, type) {
    const { answerTs, nextTs } = view.chatCompany;
    if (type === EChatType.SERVER && !answerTs && nextTs <= realm.now())
      data.chatCompany.answerTs = realm.now() + TYPING_MS;
  },
});
