import { EXlsName, gd, getTxt, gui, gutil_char, gxls } from '@/game';
import { ESHANGHUIENTER } from '@/items/shop/shopTypes';
import { fill, type Layers, type Node, part, showRows, UIBase, UIType } from '@/ui';
import { wanJieMgr } from '../wanJieMgr';
import { WanJieEvent, WorldEvent } from '../worldEvents';
import { npcButtons } from '../worldHooks';
import { eventText, npcRow, npcText } from '../worldRules';
import { type Cell, WNPCBtnType } from '../worldTypes';
import { SpeakerView } from './speaker';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyWJNPCInfo: { id: number; pos?: Cell };
  }
}

npcButtons[WNPCBtnType.SHOP] = (npcID) => {
  gui.openLayer('lyNPCShop', { idx: 0, data: { idx: 0, type: ESHANGHUIENTER.NPC, npcID } });
  return true;
};

function labelOf(kind: WNPCBtnType): string {
  if (kind === WNPCBtnType.CHAT) return gutil_char('LYWJNPCINFO_3');
  if (kind === WNPCBtnType.SHOP) return gutil_char('sameless_62');
  return getTxt(EXlsName.TXT_DESC, gxls.getter.getByIdAndName(EXlsName.WORLD_FUNCTION, kind)?.txtDesc);
}

/** A person of the world, with a button for the shop, each further offer and each event at that place. */
export class LyWJNPCInfo extends UIBase {
  protected override _uiType = UIType.NORMAL_BLOCK;
  panel_btns!: Node;
  btnPre!: Node;

  override init({ id, pos }: Layers['lyWJNPCInfo']): void {
    const card = gxls.getter.getByIdAndName(EXlsName.CARD_NPC, id);
    if (!card) return;
    fill(this, { lbNpcName: npcText(id), lbdesc: npcText(id, 'desc') });
    part(this, 'speaker', SpeakerView).show(card.model);
    this.showButtons(id, pos);
    this.on([WanJieEvent.EVENTS_NEW, WorldEvent.NPC_DIRTY], () => this.showButtons(id, pos));
    // Some events last for a day.
    this.followTime(
      () => wanJieMgr.getNpcEvents(id, pos).length,
      () => this.showButtons(id, pos),
    );
    this.on(WanJieEvent.GET_NPC_RANDOM_EVENT, ({ eventId }) => {
      if (eventId) this.openEvent({ id: eventId, ts: gd.sysTs, npcId: id });
    });
  }

  private showButtons(npcId: number, pos: Cell | undefined): void {
    const [first, ...others] = [npcRow(npcId)?.btns ?? []].flat();
    const listed = Array.isArray(first) ? first : [first ?? [], others].flat(2);
    const kinds = [WNPCBtnType.SHOP, ...listed].filter((kind: WNPCBtnType) => npcButtons[kind]);
    const buttons = [
      ...kinds.map((kind: WNPCBtnType) => ({
        text: labelOf(kind),
        click: () => npcButtons[kind]!(npcId) && this.close(),
      })),
      ...wanJieMgr
        .getNpcEvents(npcId, pos)
        .map((event) => ({ text: eventText(event.id), click: () => this.openEvent(event) })),
    ];
    showRows(this.panel_btns, buttons, (node, button) => fill(node, { '.': button }), this.btnPre);
  }

  private openEvent(event: Layers['lyWJEventInfo']): void {
    gui.openLayer('lyWJEventInfo', event);
    this.close();
  }

  private close(): void {
    gui.closeLayer('lyWJNPCInfo');
  }
}
