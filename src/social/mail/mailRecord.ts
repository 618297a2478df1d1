import type { GoodsItem } from '@/config/accessors/goodsAccessor';

declare module '@/net/loginData' {
  interface Changes {
    /** Only says that there is new mail. */
    mail: object;
  }
}

export enum EMailStatus {
  UNREAD = 1,
  READ = 2,
  /** The attachments have been claimed. */
  RECEIVED = 3,
  DELETE = 4,
}

export interface Mail {
  _id: string;
  /** The TXT_LOG row of its template. */
  mailId: number;
  status: EMailStatus;
  /** The attachments. */
  items: GoodsItem[];
  /** Overrides the template's title. */
  title?: string;
  /** Overrides the body that is built from the template. */
  desc?: string;
  /** Fills the template's markers. */
  param: string[];
  /** When it was sent. */
  ts: number;
  expired: number;
  /** The CARD_BASE row of the card that writes a letter. */
  cardBase?: number;
}

declare module '@/config/tables' {
  interface GlobalParams {
    /** The number of days for which a mail is kept. */
    mailTime: number;
  }
}

export const hasUnclaimed = ({ items, status }: Mail): boolean => items.length > 0 && status < EMailStatus.RECEIVED;

/** Whether the mail still needs the player. Only mails that don't can be deleted. */
export const isPending = (mail: Mail): boolean => mail.status === EMailStatus.UNREAD || hasUnclaimed(mail);
