import { gnet, gui } from '@/game';
import { createDialog, fill, type Node, part, RichText, UIBase } from '@/ui';
import type { FeedEntry, PfTileScrollView } from '@/ui/controls/list/pfTileScrollView';
import { CommonEvent, CommonProto, ELogRecordType } from '@/shell/common/commonEvents';
import { logText, type WarLog } from '../records/logText';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyZMWarBaoKu: void;
  }
}

type Entry = FeedEntry & WarLog;

/** Who has opened the boxes on the map. */
export class LyZMWarBaoKu extends UIBase {
  content!: Node;
  svList!: PfTileScrollView<Entry>;

  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'LYZMWARBAOKU_0' });
    this.svList.init({ setItemCB: drawEntry });
    this.on(CommonEvent.GETLOGS, ({ list = [] }) => {
      const boxes = list.find(({ type }) => type === ELogRecordType.WAR_BOX);
      if (boxes) this.show((boxes.logs ?? []) as Entry[]);
    });
    fill(this, { btn: () => gui.openLayer('lyZMWarJmBag') });
    this.waitFor(gnet.query(CommonProto.GETLOGS, { types: [ELogRecordType.WAR_BOX] }));
  }

  private show(entries: Entry[]): void {
    this.svList.set_list(entries);
    fill(this, { withoutTip: !entries.length });
  }
}

function drawEntry(cell: Node, entry: Entry): void {
  cell.active = true;
  fill(cell, { txt1: logText(entry) });
  entry.height = cell.height = Math.max(cell.height, part(cell, 'txt1', RichText).node.height + 16);
}
