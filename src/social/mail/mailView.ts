// The mail box and the detail screens share these helpers for displaying a mail.
import { EXlsName, gd, getTxt, gxls, sprintf_g } from '@/game';
import { mailConverDays } from './mailMgr';
import { EMailStatus, hasUnclaimed, type Mail } from './mailRecord';

export enum EMailTab {
  MAIL = 0,
  NOTICE = 1,
  LETTER = 2,
}

/** A mail of an unknown sub-type is listed with the ordinary ones, so that none is invisible. */
export function tabOf({ mailId }: Mail): EMailTab {
  const { subType = EMailTab.MAIL } = gxls.getter.getByIdAndName(EXlsName.TXT_LOG, mailId) ?? {};
  return subType in EMailTab ? subType : EMailTab.MAIL;
}

export const titleOf = ({ title, mailId }: Mail): string => title || getTxt(EXlsName.TXT_LOG, mailId, 'title');

/** The time until the mail expires; empty if that has passed. */
export const timeLeftOf = ({ expired }: Mail): string =>
  expired > gd.sysTs ? mailConverDays((expired - gd.sysTs) / 1000) : '';

/** The card that writes a letter, and the line that names it. */
export function writerOf({ cardBase }: Mail) {
  const card = gxls.getter.getByIdAndName(EXlsName.CARD_BASE, cardBase);
  return card && { card, line: sprintf_g('LYMAIL_21', getTxt(EXlsName.TXT_CARD, card.txtCard)) };
}

function rankOf(mail: Mail): number {
  if (mail.status === EMailStatus.UNREAD) return 0;
  if (hasUnclaimed(mail)) return 1;
  return mail.status === EMailStatus.RECEIVED ? 2 : 3;
}

/** Unread mails first, then those with attachments to claim, then claimed ones, then the rest. */
export const inBoxOrder = (mails: readonly Mail[]): Mail[] => mails.toSorted((a, b) => rankOf(a) - rankOf(b));
