import type { EventsOf } from '@/core/events/gameEvents';

export const MAIL_PROTO = {
  MAIL_GET: 'mail.mailHandler.getMails',
  /** Marks mails as read. */
  MAIL_RED: 'mail.mailHandler.readMails',
  MAIL_RECEIVE: 'mail.mailHandler.receiveMail',
  MAIL_REMOVE: 'mail.mailHandler.removeMails',
} as const;

export const MailEvent = {
  MAIL_GET: 'mail-mailHandler-getMails',
  MAIL_RED: 'mail-mailHandler-readMails',
  MAIL_RECEIVE: 'mail-mailHandler-receiveMail',
  MAIL_REMOVE: 'mail-mailHandler-removeMails',
} as const;

declare module '@/core/events/gameEvents' {
  interface GameEvents extends EventsOf<typeof MailEvent> {
    [MailEvent.MAIL_GET]: { mails?: unknown };
    [MailEvent.MAIL_RED]: { ids?: string[] };
    [MailEvent.MAIL_RECEIVE]: { ids?: string[] };
    [MailEvent.MAIL_REMOVE]: { ids?: string[] };
  }
}
