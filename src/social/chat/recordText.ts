import { qualityColorHex, qualityLightColorHex } from '@/core/constants/quality';
import { escapeRichText } from '@/engine/text/markup';
import { attachedIds, ITEM_MARKER } from './chatMessage';
import { parseXmlFormatStr } from './chatTexts';
import type { ChatRecord } from './chatTypes';

/** Templates colour their items for paper. */
const forDarkGround = (text: string) =>
  qualityLightColorHex.reduce<string>(
    (sum, color, quality) => sum.replaceAll(`<color=${color}>`, `<color=${qualityColorHex[quality]}>`),
    text,
  );

/** A line as rich text for a dark ground. */
export const textOfRecord = (record: ChatRecord): string => forDarkGround(richTextOf(record));

/** A player's own text is escaped; system lines and stand-ins' lines come from templates. */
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
