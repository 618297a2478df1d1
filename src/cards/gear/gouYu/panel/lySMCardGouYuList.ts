/*
 * Lists the bag's magatama that fit one position of a card and sends the player's choice. `init`
 * builds the dialog, finds and sorts the candidates, and draws a row for each; a tap sends the
 * request and closes the layer without waiting for the answer.
 */
import { gnet, gui } from '@/game';
import { createDialog, type ETileListView, type Layers, type Node, UIBase } from '@/ui';
import { cardMgr } from '../../../cardMgr';
import { SMCARD_PROTO } from '../../../cardProto';
import type { GouYuItem } from '../../gearTypes';
import { drawWearRow, EWearAction } from '../../kit';
import { starOf } from '../gouYuRules';
import { gouYuAttrStr } from '../magatamaTexts';
import { candidatesFor, keysOf, wornAt } from '../ownMagatama';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lySMCardGouYuList: { uniqueId: string; slotIdx: number; itemIdx: number };
  }
}

/** Picks the magatama for one position of a card. */
export class LySMCardGouYuList extends UIBase {
  content!: Node;
  list!: ETileListView<GouYuItem>;

  override init({ uniqueId, slotIdx, itemIdx }: Layers['lySMCardGouYuList']): void {
    createDialog({ content: this.content, host: this, tid: 'GOU_YU_CHOOSE' });
    const card = cardMgr.getCardByUuid(uniqueId);
    // An unknown card gives an empty list rather than an error.
    const pieces = card ? candidatesFor(card, slotIdx, itemIdx) : [];
    // This only changes how the row is drawn; wearing and replacing send the same request.
    const action = card && wornAt(card, slotIdx, itemIdx) ? EWearAction.REPLACE : EWearAction.WEAR;
    // More stars come first, then the higher type with none counting as 0, then the lower id. The
    // array is a filtered copy, so sorting leaves the bag's order alone.
    pieces.sort(
      (one, other) => starOf(other) - starOf(one) || (other.type ?? 0) - (one.type ?? 0) || one.id - other.id,
    );
    this.list.setRows(pieces, (cell, piece) => {
      const onTap = () => {
        gnet.send(SMCARD_PROTO.GOUYU_WEAR, { uniqueId, _id: piece._id, ...keysOf(slotIdx, itemIdx) });
        gui.closeLayer(this);
      };
      drawWearRow(cell, { piece, lines: gouYuAttrStr(piece, true), action, isPrimary: true, onTap });
    });
  }
}
