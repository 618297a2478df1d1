import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';
import { EResourceId } from '@/core/constants/goods';
import { ELogId } from '@/core/constants/logIds';
import { ERoute } from '@/core/constants/serverRoutes';
import { EStatusCode } from '@/core/constants/statusCode';
import { DAY_MS, HOUR_MS } from '@/core/time/days';
import { MAIL_PROTO } from '@/social/mail/mailEvents';
import { EMailStatus, hasUnclaimed, isPending, type Mail } from '@/social/mail/mailRecord';
import { give } from '../server/goods';
import type { Player } from '../server/player';
import { refuse, system } from '../server/system';

declare module '../server/system' {
  interface PlayerRecord {
    /** The latest first; may still hold expired ones. */
    mails: Mail[];
  }
}

/** Beyond this many, only mails with unclaimed attachments stay. */
const KEPT = 100;

const LANTERN = 1101;

/** The letter that the beginners' guide writes. */
export const foxLetter = (name: string) => ({
  mailId: ELogId.MAIL_FOX_LETTER,
  param: [name, String(LANTERN)],
  items: [{ id: LANTERN, num: 1 }],
  cardBase: gxls.getter.getGlobalParamById('beginnerCard'),
});

const expiryOf = (ts: number) => ts + (gxls.getter.getGlobalParamById('mailTime') ?? 0) * DAY_MS;
const unexpired = (mails: readonly Mail[], now: number) => mails.filter(({ expired }) => expired > now);

/**
 * Sends a mail, also to a player who is offline; stand-ins get none. `mailId` is the TXT_LOG row of its template, and
 * `params` fill the template's markers.
 */
export function sendMail(
  player: Player,
  mailId: number,
  params: readonly (string | number)[] = [],
  goods: readonly Goods[] = [],
  further: Pick<Mail, 'title' | 'desc' | 'cardBase'> = {},
): void {
  const { realm } = player;
  const [ts, present] = [realm.now(), realm.clock.present()];
  const expired = expiryOf(ts);
  // A letter of long ago has run out before the realm, which was off, could send it.
  if (player.standIn || expired <= present) return;
  const { data } = player;
  const mail: Mail = {
    _id: String(realm.nextId('mail')),
    mailId,
    status: EMailStatus.UNREAD,
    items: gxls.getter.accIdNumByXlsGoods(goods).filter(({ num }) => num > 0),
    param: params.map(String),
    ts,
    expired,
    ...further,
  };
  // A letter about a past event can come after later ones.
  data.mails = [mail, ...unexpired(data.mails, present)]
    .sort((a, b) => b.ts - a.ts)
    .filter((each, index) => index < KEPT || hasUnclaimed(each));
  player.push(ERoute.NOTIFY_MAIL, { mail: { _id: mail._id } });
}

const mailsOf = ({ data, realm }: Player, ids: readonly string[]) =>
  unexpired(data.mails, realm.now()).filter(({ _id }) => ids.includes(_id));

/** The rich account's mailbox: every kind of mail in every state, nine hours apart. */
function sampleMails(name: string, now: number): Mail[] {
  const { UNREAD, READ, RECEIVED } = EMailStatus;
  const jade = (num: number) => [{ id: EResourceId.XIAN_YU, num }];
  const samples = [
    { mailId: ELogId.MAIL_WELCOME, param: [name], items: jade(100) },
    { mailId: ELogId.MAIL_NOTICE },
    foxLetter(name),
    { mailId: ELogId.MAIL_AMENDS, param: [`${LANTERN}_3`], items: [{ id: LANTERN, num: 3 }] },
    { mailId: ELogId.MAIL_XIN_MO_RANK, param: ['10'], items: jade(60) },
    { mailId: ELogId.MAIL_DRAGON_LETTER, param: [name], cardBase: 5201 },
    { mailId: ELogId.MAIL_BOSS_HOURS, status: READ },
    { mailId: ELogId.MAIL_XKRQ, param: ['3'], items: jade(120), status: RECEIVED },
    { mailId: ELogId.MAIL_JZFY, param: ['5'], items: jade(80), status: RECEIVED },
    { mailId: ELogId.MAIL_LION_LETTER, param: [name], cardBase: 4301, status: READ },
    { mailId: ELogId.MAIL_XIN_MO_RANK, param: ['12'], items: jade(40), status: RECEIVED },
    { mailId: ELogId.MAIL_FAIR_PLAY, status: READ },
  ];
  return samples.map((mail, index) => {
    const ts = now - 9 * index * HOUR_MS;
    return { _id: `sample-${index}`, status: UNREAD, param: [], items: [], ts, expired: expiryOf(ts), ...mail };
  });
}

export default system({
  start: ({ rich, name, createTs }) => ({ mails: rich ? sampleMails(name, createTs) : [] }),

  routes: {
    [MAIL_PROTO.MAIL_GET]: ({ view, realm }) => ({ mails: unexpired(view.mails, realm.now()) }),

    [MAIL_PROTO.MAIL_RED](player, { ids = [] }) {
      const mails = mailsOf(player, ids);
      if (!mails.length) return refuse(EStatusCode.INVALID_PARAM);
      for (const mail of mails) if (mail.status === EMailStatus.UNREAD) mail.status = EMailStatus.READ;
    },

    /** All or none, since the client shows the attachments of every mail that it asked for. */
    [MAIL_PROTO.MAIL_RECEIVE](player, { ids = [] }) {
      if (!ids.length) return refuse(EStatusCode.INVALID_PARAM);
      const mails = mailsOf(player, ids);
      if (mails.length < new Set(ids).size) return refuse(EStatusCode.DATA_CHANGE);
      if (mails.some(({ status }) => status === EMailStatus.RECEIVED)) return refuse(EStatusCode.ALREADY_RECEIVED);
      for (const mail of mails) mail.status = EMailStatus.RECEIVED;
      const goods = mails.flatMap(({ items }) => items.map(({ id, num }): Goods => [id, num]));
      give(player, gxls.getter.addXlsGoods(goods));
    },

    /** Unread mails and those with unclaimed attachments stay. */
    [MAIL_PROTO.MAIL_REMOVE](player, { ids = [] }) {
      const done = mailsOf(player, ids).filter((mail) => !isPending(mail));
      if (!done.length) return refuse(EStatusCode.INVALID_PARAM);
      player.data.mails = player.data.mails.filter((mail) => !done.includes(mail));
      return { ids: done.map(({ _id }) => _id) };
    },
  },
});
