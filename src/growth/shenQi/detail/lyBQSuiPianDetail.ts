import { getNumById, gui, gutil_char } from '@/game';
import { AttrListView, createDialog, fill, type Layers, part, UIBase } from '@/ui';
import { BagEvent } from '@/items/bag/bagData';
import { bagMgr } from '@/items/bag/bagMgr';
import { getItemNameByID } from '@/items/cells/itemLooks';
import { setItemInfo } from '@/items/cells/setItemInfo';
import { gotoItemSource } from '@/items/cells/showItemDetail';
import { shareOf } from '../../cultivation/cultivationRules';
import { attrLines } from '../../treasures/treasureLooks';
import { composeNeed, fragmentRow } from '../../treasures/treasureRules';
import { kindNameOf } from '../artifactDetails';
import { shenQiMgr } from '../shenQiMgr';
import { artifactAttributes, skillTextOf, sqCreateLeastInfo, sqTranBQID } from '../shenQiRules';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** `id` is the fragment's item. */
    lyBQSuiPianDetail: { id: number };
  }
}

/** The fragments of an artifact: how many are missing, and what the artifact will give. */
export class LyBQSuiPianDetail extends UIBase {
  override init({ id }: Layers['lyBQSuiPianDetail']): void {
    createDialog({ content: part(this, 'content'), host: this, tid: 'LYBQSUIPIAN_0' });
    if (!fragmentRow(id)) return console.error('[lyBQSuiPianDetail]', 'err:please check id:', id);
    const artifact = sqCreateLeastInfo(sqTranBQID(id));
    setItemInfo({ item: part(this, 'showItem'), id, cb: false });
    part(this, 'attrs', AttrListView).show(attrLines(artifactAttributes(artifact)));
    fill(this, {
      itemName: getItemNameByID(id),
      desTxt: `${kindNameOf(artifact.id)} · ${gutil_char('LYSQLBUPSTARRESULT_1')}\n${skillTextOf(artifact)?._desc ?? ''}`,
      btnGo: { show: !shenQiMgr.getData(artifact.id), click: () => this.unlock(id) },
      btnSource: () => gotoItemSource({ id }),
    });
    this.on(BagEvent.BAG_CHANGE, () => this.showCount(id));
    this.showCount(id);
  }

  private showCount(id: number): void {
    const [held, need] = [getNumById(id), composeNeed(id)];
    fill(this, { barS: { progress: shareOf(held, need), text: `${held}/${need}` } });
  }

  private unlock(id: number): void {
    if (getNumById(id) < composeNeed(id)) return gui.tidTip('sameless_8');
    bagMgr.sendJoin([{ id, num: 1 }]);
    gui.closeLayer(this);
  }
}
