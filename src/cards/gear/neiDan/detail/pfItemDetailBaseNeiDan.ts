/*
 * Fills the header of a pill's details and lets the player lock or unlock the pill. A click looks
 * up the current pill, sends the request that reverses its lock, and redraws the padlock once the
 * request is done.
 */
import { gnet, gui, qualityColorHex } from '@/game';
import { fill, part, UIBase } from '@/ui';
import { input } from '@/engine/input/input';
import { getItemNameByID } from '@/items/cells/itemLooks';
import { SMCARD_PROTO } from '../../../cardProto';
import { qualityOf } from '../../kit';
import { livePill, type PillRef } from '../ownPills';
import { positionName, setNeiDanItemInfo } from '../pillTexts';

/** The header of a pill's details, with the lock that keeps it from being used as material. */
export class PfItemDetailBaseNeiDan extends UIBase {
  override init(shown: PillRef & { mayLock: boolean }): void {
    const { ndData: pill, mayLock } = shown;
    const color = qualityColorHex[qualityOf(pill.id)];
    setNeiDanItemInfo(part(this, 'bagItem'), pill, false);
    fill(this, {
      light: { color },
      lbName: { text: getItemNameByID(pill.id), color },
      lbPos: positionName(pill),
      btnLock: { show: mayLock, click: () => this.toggleLock(shown) },
    });
    this.showLock(!!pill.isLock);
  }

  private showLock(isLock: boolean): void {
    fill(this, { 'btnLock/icon': { frame: isLock ? 'ui:icon-padlock.ember' : 'ui:icon-padlock-open' } });
  }

  private toggleLock(shown: PillRef): void {
    // Looked up at each click, because `shown` was captured when the header was filled and its
    // lock state may have changed since.
    const pill = livePill(shown);
    // A pill that is not found, or a request still under way, ends the click here.
    if (!pill || this.isWaiting) return;
    const route = pill.isLock ? SMCARD_PROTO.NEIDAN_UNLOCK : SMCARD_PROTO.NEIDAN_LOCK;
    this.waitFor(gnet.request(route, { _id: pill._id, uniqueId: shown.cardUid }), () => {
      // A double click doesn't take its lock off again.
      input.cover();
      gui.tidTip(pill.isLock ? 'LYNEIDAN_70' : 'LYNEIDAN_69');
      // This relies on `pill` still holding the state from before the request: one that was locked
      // then gets the open padlock.
      this.showLock(!pill.isLock);
    });
  }
}
