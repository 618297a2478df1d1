/*
 * Lists the soils in the bag that can be fed to a target soil, and reports the chosen one by an
 * event. `init` builds the dialog and fills the list, which is rebuilt from the bag at each
 * change. The target itself is never offered, though spare copies in its stack are. A tap only
 * makes the choice; nothing is devoured here.
 */
import { gui, gxls } from '@/game';
import { createDialog, type ETileListView, fill, ink, type Layers, type Node, type TileNode, UIBase } from '@/ui';
import { clone } from '@/core/data/objects';
import { BagEvent } from '@/items/bag/bagData';
import { uiLink } from '@/shell/links/uiLink';
import { SMCardEvent } from '../../../cardEvents';
import type { XiRangEntry } from '../../gearTypes';
import { drawWearRow, EWearAction, type Stored } from '../../kit';
import { bagSoils } from '../ownSoils';
import { passiveNames, xiRangDesc } from '../soilTexts';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** The soil that devours; `idx` is its bag slot. The answer is the event `XIRANG_TUNSHI_SELECT`. */
    lySMCardXiRangTunShiList: { id?: number; idx?: number; _id?: string };
  }
}

/** Picks the soil that another one devours. */
export class LySMCardXiRangTunShiList extends UIBase {
  content!: Node;
  list!: ETileListView<Stored<XiRangEntry>>;

  override init(target: Layers['lySMCardXiRangTunShiList']): void {
    createDialog({ content: this.content, host: this, tid: 'LYSMCARDXIRANGTUNSHILIST_0', rows: this.list });
    fill(this, {
      btnMore: {
        tid: 'PFITEMDETAILXIRANG_18',
        click: () => uiLink.goto(gxls.getter.getGlobalParamById('xiRangLink') ?? 0),
      },
    });
    this.on(BagEvent.BAG_CHANGE, () => this.refresh(target));
    this.refresh(target);
  }

  /** The rest of the target's own stack is material too. */
  private refresh({ id, idx, _id }: Layers['lySMCardXiRangTunShiList']): void {
    // One unit of the target's stack is the target itself, so it is subtracted: a stack of 3
    // offers 2, and a stack of 1 drops to 0 and is filtered out below. The id identifies the
    // target if given, otherwise the bag slot does. The spread makes a copy, so the bag's own
    // count stays as it is.
    const others = bagSoils().map((soil) =>
      (_id ? soil._id === _id : soil.idx === idx) ? { ...soil, num: soil.num - 1 } : soil,
    );
    const rows = others.filter((soil) => soil.id === id && soil.num > 0);
    // Highest score first; a soil without a score counts as 0.
    this.list.setRows(
      rows.sort((one, other) => (other.score ?? 0) - (one.score ?? 0)),
      this.drawRow,
    );
  }

  private drawRow(cell: TileNode, soil: Stored<XiRangEntry>): void {
    const onTap = () => {
      // The receiver gets a copy, so that later changes to the bag entry do not reach its choice.
      this.emit(SMCardEvent.XIRANG_TUNSHI_SELECT, clone(soil));
      gui.closeLayer(this);
    };
    const lines = [xiRangDesc(soil.id, ink.darkGood), passiveNames(soil)];
    // The row is drawn as a wear row first, and only then does its button get the label for
    // devouring.
    drawWearRow(cell, { piece: soil, num: soil.num, lines, action: EWearAction.WEAR, isPrimary: true, onTap });
    fill(cell, { btnWear: { tid: 'PFGOUYUDEVELOPQUENCHING_8' } });
  }
}
