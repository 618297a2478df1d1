import { EXlsName, gui, gutil_char, gxls, qualityLightColorHex, rowsOf, sprintf_g } from '@/game';
import { AttrListView, createDialog, fill, type Layers, type Node, part, UIBase } from '@/ui';
import { getItemNameByID } from '@/items/cells/itemLooks';
import { setItemInfo } from '@/items/cells/setItemInfo';
import { CostLineView } from '@/items/kit';
import { uiLink } from '@/shell/links/uiLink';
import { SMCardEvent } from '../../cardEvents';
import { cardMgr } from '../../cardMgr';
import { EGearRules } from '../gearTypes';
import { changeLines, qualityOf } from '../kit';
import { CARDEQUIPUP, levelKinds, levelStateOf } from './levelRules';
import { wornIn } from './slotRules';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** `fbId` is the item id of the worn piece. */
    lySMCardFuBaoUp: { type?: CARDEQUIPUP; fbId: number; cUid: string };
  }
}

/** Whether fusion leads to a better piece for the same slot. */
function hasBetterPiece(id: number): boolean {
  const { type, score = 0 } = gxls.getter.getByIdAndName(EXlsName.EQUIP_BASE_NEW, id) ?? {};
  return rowsOf(EXlsName.EQUIP_BASE_NEW).some((row) => row.type === type && (row.score ?? 0) > score);
}

/** Strengthens or refines a worn piece of equipment. */
export class LySMCardFuBaoUp extends UIBase {
  content!: Node;
  cost!: CostLineView;

  private _operation = CARDEQUIPUP.QIANGHUA;
  private _place = { uniqueId: '', type: 0 };

  override init({ type = CARDEQUIPUP.QIANGHUA, fbId, cUid }: Layers['lySMCardFuBaoUp']): void {
    this._operation = type;
    this._place = { uniqueId: cUid, type: gxls.getter.getByIdAndName(EXlsName.EQUIP_BASE_NEW, fbId)?.type ?? 0 };
    const word = gutil_char<string[]>('LYSMCARDFUBAOUP_0')[type];
    createDialog({
      content: this.content,
      host: this,
      tid: type === CARDEQUIPUP.QIANGHUA ? 'GEAR_STRENGTHEN' : 'GEAR_REFINE',
    });
    setItemInfo({ item: part(this, 'piece'), id: fbId });
    fill(this, {
      tName: { text: getItemNameByID(fbId), color: qualityLightColorHex[qualityOf(fbId)] },
      costTitle: sprintf_g('LYSMCARDFUBAOUP_1', word),
      btnOne: { text: word, click: () => this.raise(1) },
      btnAll: { text: sprintf_g('sameless_14', word), click: () => this.raise() },
      btnRules: () => gui.openLayer('lyHelp', { id: EGearRules.EQUIPMENT }),
      btnFusion: () => {
        if (this.isWaiting) return;
        uiLink.open('lyMakeMain:1');
        gui.closeLayer(this);
      },
    });
    this.on(SMCardEvent.COMM_UPDATECARD, this.draw);
    this.draw();
  }

  private draw(): void {
    const piece = wornIn(cardMgr.getCardByUuid(this._place.uniqueId)?.equipment, this._place.type);
    if (!piece) return;
    const { level, isTop, cost } = levelStateOf(piece, this._operation);
    const hasBetter = hasBetterPiece(piece.id);
    const attrsAt = (each: number) => gxls.getter.getEquipLevelAttr(piece.id, levelKinds[this._operation].table, each);
    part(this, 'attrs', AttrListView).show(changeLines(attrsAt(level), isTop ? undefined : attrsAt(level + 1)));
    this.cost.show(cost);
    fill(this, {
      level: sprintf_g('LYSMCARDFUBAOUP_2', level),
      nextLevel: isTop ? '' : sprintf_g('LYSMCARDFUBAOUP_3', level + 1),
      rising: !isTop,
      atTop: isTop,
      limit: gutil_char(hasBetter ? 'GEAR_TOP_LEVEL' : 'sameless_11'),
      btnFusion: { show: hasBetter },
    });
  }

  private raise(num?: number): void {
    if (this.isWaiting || !this.cost.check()) return;
    const request = { ...this._place, num };
    // At the top level, the reply puts another button under the finger.
    this.keepWaiting();
    if (this._operation === CARDEQUIPUP.QIANGHUA) this.waitFor(cardMgr.strongEquipment(request));
    else this.waitFor(cardMgr.refineEquipment(request));
  }
}
