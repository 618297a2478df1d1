import { colorStr, gutil_char } from '@/game';
import { escapeRichText } from '@/engine/text/markup';
import type { jm } from '@/net/proto/messages';
import { parseXmlFormatStr } from '@/social/chat/chatTexts';
import type { FeedEntry } from '@/ui/controls/list/pfTileScrollView';

/** The templates of the log. */
export enum ELogKind {
  ENTRY,
  GROUP,
}

export interface AssistLogEntry extends FeedEntry {
  itemPIdx: ELogKind;
  text: string;
}

type Log = jm.jmHandler.JmAssistLog;
const NAME_COLOR = '#0f7b34';
/** Placeholders for the names while the template is filled, since it escapes its values. */
const MARKS = ['{a}', '{b}'];

function textOf({ id, params = [] }: Log, own: string): string {
  const names = params.slice(0, MARKS.length);
  const text = parseXmlFormatStr([...MARKS.slice(0, names.length), ...params.slice(MARKS.length)], id);
  return names.reduce((line, name, index) => {
    const shown = name === own ? gutil_char('LYZMASSIST_16') : colorStr(escapeRichText(name), NAME_COLOR);
    return line.replace(MARKS[index]!, () => shown);
  }, text);
}

/** The log in two groups, those entries first in which the player helped or was helped. */
export function assistLogOf(logs: readonly Log[], own: string): AssistLogEntry[] {
  if (!logs.length) return [];
  const isOwn = ({ params = [] }: Log) => params.slice(0, MARKS.length).includes(own);
  const group = (tid: string, list: readonly Log[]): AssistLogEntry[] => [
    { itemPIdx: ELogKind.GROUP, text: gutil_char(tid) },
    ...list.map((log) => ({ itemPIdx: ELogKind.ENTRY, text: textOf(log, own) })),
  ];
  return [
    ...group(
      'LYZMASSIST_13',
      logs.filter((log) => isOwn(log)),
    ),
    ...group(
      'LYZMASSIST_14',
      logs.filter((log) => !isOwn(log)),
    ),
  ];
}
