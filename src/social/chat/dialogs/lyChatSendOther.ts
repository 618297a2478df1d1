import { EXlsName, gui, gutil_char, gxls } from '@/game';
import { createDialog, type ETapButtonGroup, type ETileListView, part, UIBase } from '@/ui';
import { EBagType } from '@/core/constants/bagTypes';
import type { BagItem } from '@/items/bag/bagData';
import { bagMgr } from '@/items/bag/bagMgr';
import { setItemInfo } from '@/items/cells/setItemInfo';
import { ChatEvent } from '../chatEvents';
import { EmojiType } from '../chatTypes';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyChatSendOther: void;
  }
}

/** `name` is the index in "LYCHATSENDOTHER_0". */
const TABS = [
  { type: EmojiType.PROP, bag: EBagType.PROP, name: 1 },
  { type: EmojiType.EQUIP, bag: EBagType.EQUIPMENT, name: 2 },
];

/** Picks an item or a piece of equipment to show in a message. */
export class LyChatSendOther extends UIBase {
  tabSV!: ETapButtonGroup;
  itemSV!: ETileListView<BagItem>;

  override onInit(): void {
    createDialog({ content: part(this, 'content'), host: this, tid: 'LYCHATSENDOTHER_1' });
  }

  override init(): void {
    const names = gutil_char<string[]>('LYCHATSENDOTHER_0');
    this.tabSV.setTabs(
      TABS.map(({ name }) => names[name]!),
      (index) => this.showTab(TABS[index]!),
    );
  }

  private showTab({ type, bag }: (typeof TABS)[number]): void {
    const items = bagMgr
      .getBagList(bag)
      .filter(({ id }) => gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, id)?.isLink);
    const pick = (id: number) => {
      this.emit(ChatEvent.SELECT_EMOJI, { type, id });
      gui.closeLayer('lyChatSendOther');
    };
    this.itemSV.setRows(items, (item, { id, num }) => setItemInfo({ item, id, num, cb: () => pick(id) }));
  }
}
