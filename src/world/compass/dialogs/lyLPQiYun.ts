/*
 * Lists the luck buffs that `luoPanMgr` reports and redraws them after each spin's reply, so the
 * turns left stay current while the dialog is open.
 */
import { EXlsName, getTxt, qualityLightColorHex, sprintf_g } from '@/game';
import { createDialog, type ETileListView, fill, ink, type Node, type TileNode, UIBase } from '@/ui';
import { LuoPanEvent } from '../compassTypes';
import { type Luck, luoPanMgr } from '../luoPanMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyLPQiYun: void;
  }
}

/** The player's luck buffs, with the turns that each has left. */
export class LyLPQiYun extends UIBase {
  content!: Node;
  list!: ETileListView<Luck>;

  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'LP_LUCK' });
    this.on(LuoPanEvent.GET_COMPASS_REWARD, this.refresh);
    this.refresh();
  }

  private refresh(): void {
    // `keepPos` holds the scroll position, as a redraw can come while the player is reading.
    this.list.setRows(luoPanMgr.getQiYunItems(), drawLuck, { keepPos: true });
  }
}

function drawLuck(cell: TileNode, { txtDesc, quality, times, icon }: Luck): void {
  // One `txtDesc` id gives both title and description. The title takes its quality's colour, or
  // dark ink for a quality without one.
  fill(cell, {
    lbTitle: { text: getTxt(EXlsName.TXT_DESC, txtDesc), color: qualityLightColorHex[quality] ?? ink.dark },
    lbDesc: getTxt(EXlsName.TXT_DESC, txtDesc, 'desc'),
    lbTimes: sprintf_g('LYLPQIYUN_1', times),
    icon: { frame: `skill:${icon}` },
  });
}
