// The form in which a player's message is sent. The realm validates messages with it.
import { parseJsonList } from '@/core/data/json';
import { EmojiType } from './chatTypes';

/** Stands for an attached item in a message. It is the only marker that a player's message may use. */
export const ITEM_MARKER = '%|globalItem_txtItem&txtItem_name%|';
export const MOST_ATTACHMENTS = 3;
export const MOST_CHARACTERS = 120;

export interface Attachment {
  type: EmojiType;
  id: number;
  /** The attachment's text in the input box. */
  str: string;
}

/** The item ids of a message's `ext`. Anything but a list of whole numbers counts as no attachments. */
export function attachedIds(ext = ''): number[] {
  const ids = parseJsonList<number>(ext);
  return ids.every(Number.isSafeInteger) ? ids : [];
}

/** The attachments that are still in the typed text, in the order of their positions. */
export function findAttachments(text: string, attachments: readonly Attachment[]): (Attachment & { at: number })[] {
  let masked = text;
  const found = attachments.flatMap((attachment) => {
    const at = masked.indexOf(attachment.str);
    masked = masked.replace(attachment.str, '#'.repeat(attachment.str.length));
    return at < 0 ? [] : [{ ...attachment, at }];
  });
  return found.sort((a, b) => a.at - b.at);
}

/** Turns the typed text into the `content` and `ext` of a request. */
export function setSendStr(typed: string, attachments: readonly Attachment[]): { content: string; ext: string } {
  const text = typed.replaceAll('%s', '*');
  const items = findAttachments(text, attachments).filter(({ type }) =>
    [EmojiType.PROP, EmojiType.EQUIP].includes(type),
  );
  const content = items.reduce((sum, { str }) => sum.replace(str, ITEM_MARKER), text);
  return { content, ext: JSON.stringify(items.map(({ id }) => id)) };
}
