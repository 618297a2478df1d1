import {
  EMgr,
  EStatusCode,
  gd,
  gnet,
  gui,
  gutil_char,
  gxls,
  IManager,
  type PendingRequest,
  showRewardsByLY,
} from '@/game';
import { LOCALSTORAGE_KEYS } from '@/core/constants/storageKeys';
import { clone } from '@/core/data/objects';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { addRedPointRules } from '@/shell/redPoints/redPointRules';
import { MAIL_PROTO, MailEvent } from './mailEvents';
import { EMailStatus, isPending, type Mail } from './mailRecord';

declare module '@/core/registry' {
  interface Managers {
    mail: MailManager;
  }
}

const DAY_SECONDS = 86_400;
/** The refusals of a claim which mean that the held list is out of date. */
const STALE: readonly number[] = [EStatusCode.ALREADY_RECEIVED, EStatusCode.DATA_CHANGE];

/** The whole days in a duration, but at least one, with their unit. */
export const mailConverDays = (seconds: number): string =>
  `${Math.max(1, Math.floor(seconds / DAY_SECONDS))}${gutil_char('DAY')}`;

/** Holds the player's mail box as it was last fetched, and applies the replies to it. */
export class MailManager extends IManager {
  /** Deleted mails stay in the list until the next fetch. */
  private allMails: Mail[] = [];

  constructor() {
    super(EMgr.MAIL);
    this.onLoginData(() => this.getMailData(true));
    this.onPush('mail', this.notify);
    this.onSuccess(MAIL_PROTO.MAIL_GET, ({ data }) => {
      if (data.mails) this.allMails = clone(data.mails as Mail[]);
      redPointMgr.refresh('lyMail');
      this.emit(MailEvent.MAIL_GET, data);
    });
    this.onSuccess(MAIL_PROTO.MAIL_RED, ({ body }) => {
      this.advance(body.ids, EMailStatus.READ);
      this.emit(MailEvent.MAIL_RED, body);
    });
    this.onproto(MAIL_PROTO.MAIL_RECEIVE, ({ rc, body = {} }) => {
      if (rc) return this.getMailData(STALE.includes(rc));
      const goods = this.advance(body.ids, EMailStatus.RECEIVED).flatMap(({ items }) => items);
      showRewardsByLY(gxls.getter.accGoodsItem(goods, 'id', 'num'));
      this.emit(MailEvent.MAIL_RECEIVE, body);
    });
    this.onSuccess(MAIL_PROTO.MAIL_REMOVE, ({ data }) => {
      this.advance(data.ids, EMailStatus.DELETE);
      this.emit(MailEvent.MAIL_REMOVE, data);
    });
  }

  /** A status never goes back, so a late reply to "read" can't make a claimed mail claimable again. */
  private advance(ids: readonly string[] = [], status: EMailStatus): Mail[] {
    const mails = this.allMails.filter(({ _id }) => ids.includes(_id));
    for (const mail of mails) mail.status = Math.max(mail.status, status);
    redPointMgr.refresh('lyMail');
    return mails;
  }

  /** A push only says that there is new mail. The mail box fetches it when it opens, or at once if it is open. */
  notify(_route: string, _data: object): void {
    if (gui.getLayer('lyMail')) this.getMailData(true);
    else this.setHasNewMail(true);
  }

  setHasNewMail(hasNewMail: boolean): void {
    gd.user.set(LOCALSTORAGE_KEYS.lyMail, hasNewMail);
    redPointMgr.refresh('lyMail');
  }

  getShowMails(): Mail[] {
    return this.allMails.filter(({ status }) => status !== EMailStatus.DELETE);
  }

  /** Returns a copy, which the caller may change. */
  getOneMailByUid(uid: string): Mail | undefined {
    return clone(this.allMails.find(({ _id }) => _id === uid));
  }

  getMailData(fetches: boolean): void {
    if (fetches) gnet.query(MAIL_PROTO.MAIL_GET, {});
  }

  readMails(ids: string[]): PendingRequest<typeof MAIL_PROTO.MAIL_RED> {
    return gnet.request(MAIL_PROTO.MAIL_RED, { ids });
  }

  receiveMails(ids: string[]): PendingRequest<typeof MAIL_PROTO.MAIL_RECEIVE> {
    return gnet.request(MAIL_PROTO.MAIL_RECEIVE, { ids });
  }

  removeMails(ids: string[]): PendingRequest<typeof MAIL_PROTO.MAIL_REMOVE> {
    return gnet.request(MAIL_PROTO.MAIL_REMOVE, { ids });
  }
}

export const mailMgr = new MailManager();

addRedPointRules({
  lyMail: () => gd.user.get(LOCALSTORAGE_KEYS.lyMail, false) || mailMgr.getShowMails().some(isPending),
});
