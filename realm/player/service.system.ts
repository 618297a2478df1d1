import { EStatusCode } from '@/core/constants/statusCode';
import { asText } from '../server/json';
import type { Player } from '../server/player';
import { system } from '../server/system';
import { accountOf } from '../startup/tokens';

/** `uid` and `name` are what the sender claims; the request carries no proof of them. */
interface Feedback {
  uid: string;
  name: string;
  content: string;
  ts: number;
}

declare module '../server/system' {
  interface Hooks {
    /** Takes a character whose account is deleted out of the groups in which others count on him. */
    onDeleted(player: Player): void;
  }
  interface SharedRecords {
    feedback: { messages: Feedback[] };
  }
}

const MESSAGES_KEPT = 200;
const LONGEST_TEXT = 600;
const NO_SUCH_ACCOUNT = 3006;

export default system({
  records: () => ({ feedback: { messages: [] } }),

  http: {
    '/api/user/feedback'(realm, request) {
      const textOf = (value: unknown) => asText(value).slice(0, LONGEST_TEXT);
      const message = { uid: textOf(request.uid), name: textOf(request.name), content: textOf(request.content) };
      if (!message.content.trim()) return { code: EStatusCode.INVALID_PARAM };
      const feedback = realm.record('feedback');
      // The client posts again when an answer is late.
      const others = feedback.messages.filter(({ uid, content }) => uid !== message.uid || content !== message.content);
      feedback.messages = [...others, { ...message, ts: realm.now() }].slice(-MESSAGES_KEPT);
      return { code: 0 };
    },

    /** Rankings and logs refer to the characters, so their records stay, without an owner and without a name. */
    '/api/user/cancelAccount'(realm, { token }) {
      const account = accountOf(realm, asText(token));
      if (!account) return { code: NO_SUCH_ACCOUNT };
      for (const player of realm.charactersOf(account)) {
        for (const hook of realm.hooks('onDeleted')) hook(player);
        const { data, uid } = player;
        data.account = data.userInfo.declaration = '';
        data.name = data.userInfo.name = `#${uid}`;
      }
      const tokens = Object.entries(realm.shared.tokens);
      realm.shared.tokens = Object.fromEntries(tokens.filter(([, owner]) => owner !== account));
      return { code: 0 };
    },
  },
});
