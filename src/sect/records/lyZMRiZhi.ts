import { gutil_char, sprintf, timeOfDay } from '@/game';
import type { FeedEntry, PfTileScrollView } from '@/ui/controls/list/pfTileScrollView';
import { parseXmlFormatStr } from '@/social/chat/chatTexts';
import { ChatEvent } from '@/social/chat/chatEvents';
import { chatMgr } from '@/social/chat/chatMgr';
import { type ChatRecord, EChatType } from '@/social/chat/chatTypes';
import { followTextLink } from '@/social/chat/textLinks';
import { createDialog, fill, type Node, part, RichText, UIBase } from '@/ui';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyZMRiZhi: void;
  }
}

enum EKind {
  MESSAGE,
  DAY,
}

export interface LogEntry extends FeedEntry {
  itemPIdx: EKind;
  text: string;
  time?: string;
}

/** A log of lines, the newest first, each day under a heading. */
export function entriesOf(lines: readonly ChatRecord[]): LogEntry[] {
  let day = '';
  return [...lines]
    .sort((a, b) => (b.ts ?? 0) - (a.ts ?? 0))
    .flatMap(({ ts = 0, params, id }) => {
      const date = new Date(ts);
      const isNewDay = day !== date.toDateString();
      day = date.toDateString();
      const heading = sprintf(gutil_char<string[]>('AGE')[1]!, date.getMonth() + 1, date.getDate());
      const time = timeOfDay(ts, false);
      return [
        ...(isNewDay ? [{ itemPIdx: EKind.DAY, text: heading }] : []),
        { itemPIdx: EKind.MESSAGE, text: parseXmlFormatStr(params, id), time },
      ];
    });
}

/** What has happened in the sect. */
export class LyZMRiZhi extends UIBase {
  content!: Node;
  feed!: PfTileScrollView<LogEntry>;

  override init(): void {
    createDialog({ host: this, content: this.content, tid: 'LYZMRIZHI_0' });
    this.feed.init({ setItemCB: drawEntry });
    this.on([ChatEvent.GET_DATA, ChatEvent.CHANGE_DATA], this.show);
    if (chatMgr.hasHistory) this.show();
    else chatMgr.initChatData();
  }

  /** Called by the links in the lines. */
  clickSeg(_touch: unknown, link: string): void {
    followTextLink(link);
  }

  private show(): void {
    const entries = entriesOf(chatMgr.getChatDataByType2(EChatType.JM_SYS));
    this.feed.set_list(entries, -1);
    fill(this, { noTip: !entries.length });
  }
}

function drawEntry(cell: Node, entry: LogEntry): void {
  cell.active = true;
  fill(cell, { des: entry.text, ...(entry.itemPIdx === EKind.MESSAGE && { time: entry.time ?? '' }) });
  if (entry.itemPIdx === EKind.DAY) return;
  const text = part(cell, 'des', RichText);
  entry.height = cell.height = Math.max(cell.height, text.node.height + 12);
}
