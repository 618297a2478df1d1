// Converts between what a player types, what is sent, and the rich text that others see.
import { qualityColorHex, qualityLightColorHex } from '@/core/constants/quality';
import { escapeRichText } from '@/engine/text/markup';
import { parseXmlFormatStr } from './chatTexts';
import { type ChatRecord, EmojiType } from './chatTypes';

/** Stands for an attached item in a message. It is the only marker that a player's message may use. */
export const ITEM_MARKER = '%|globalItem_txtItem&txtItem_name%|';
export const MOST_ATTACHMENTS = 3;
export const MOST_CHARACTERS = 120;

export interface Attachment {
  type: EmojiType;
  id: number;
  /** Its text in the input box. */
  str: string;
}

/** The item ids of a message's `ext`. Anything but a list of whole numbers counts as no attachments. */
export function attachedIds(ext = ''): number[] {
  try {
    const ids: unknown = JSON.parse(ext);
    return Array.isArray(ids) && ids.every(Number.isSafeInteger) ? ids : [];
  } catch {
    return [];
  }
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

/** Templates colour their items for paper. */
const forDarkGround = (text: string) =>
  qualityLightColorHex.reduce<string>(
    (sum, color, quality) => sum.replaceAll(`<color=${color}>`, `<color=${qualityColorHex[quality]}>`),
    text,
  );

/** A line as rich text for a dark ground. */
export const textOfRecord = (record: ChatRecord): string => forDarkGround(richTextOf(record));

/** What a player wrote is escaped; system lines and stand-ins' lines come from templates. */
function richTextOf({ userInfo, content, ext, id, params }: ChatRecord): string {
  if (!userInfo) return parseXmlFormatStr(params, content || id);
  if (!content) return parseXmlFormatStr(params, id);
  const ids = attachedIds(ext);
  const itemAt = (index: number) => (index ? parseXmlFormatStr(ids.slice(index - 1, index), ITEM_MARKER) : '');
  return content
    .split(ITEM_MARKER)
    .map((piece, index) => itemAt(index) + escapeRichText(piece))
    .join('');
}
