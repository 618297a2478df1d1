/*
 * Compares the level that the gate asks for with the player's, and then either sends the entry
 * request or explains what is missing. The comparison is made once, when the layer opens, and the
 * button's look, the lock and the click all rest on it.
 */
import { EMgr, EXlsName, getTxt, gmgr, gui, sprintf_g } from '@/game';
import { createDialog, fill, type Layers, type Node, UIBase } from '@/ui';
import { buildingRow } from '../../worldRules';
import { BuildingEvent } from '../buildingProto';
import { jumpRow, rootButtonOf } from '../buildingRules';
import { buildingName, sendEnterBuilding } from './enterBuilding';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyTransmissionDetails: { npcId: number };
  }
}

/** A gate to another world. */
export class LyTransmissionDetails extends UIBase {
  content!: Node;

  override init({ npcId }: Layers['lyTransmissionDetails']): void {
    createDialog({ content: this.content, host: this, tid: 'TIP' }).setTitle(buildingName(npcId));
    this.on(BuildingEvent.SELECT_BUILDING_BTN, () => gui.closeLayer(this));

    const gate = jumpRow(rootButtonOf(npcId));
    // The needed level comes first and the player's second, and the message receives their names
    // in this order. A gate without `para` needs level 0.
    const levels = [Number(gate?.para ?? 0), gmgr.get(EMgr.USER).lv] as const;
    // Equal levels pass: with 20 needed, level 20 may go and 19 may not.
    const isLocked = levels[0] > levels[1];
    const click = () => {
      if (!isLocked) return gate && sendEnterBuilding(gate.id);
      const names = levels.map((level) => getTxt(EXlsName.TXT_LEVEL, level));
      gui.alert({ content: sprintf_g('LYTRANSMISSIONDETAILS_2', ...names), enableClose: true, ok: {} });
    };
    fill(this, {
      lbDesc: getTxt(EXlsName.TXT_BUILD_EVENT, buildingRow(npcId)?.txtBuilding, 'desc'),
      btnGo: { show: !!gate, grey: isLocked, click },
      lock: isLocked,
    });
  }
}
