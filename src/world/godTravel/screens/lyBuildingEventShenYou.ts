/*
 * Builds the rows of the rise announcement, one for each regular yield of the current level. The
 * old amounts come from the level whose id opened the layer, the new ones from shenyouMgr, so the
 * record has to hold the new level by then.
 */
import { convertNum, EXlsName, getItemIconByID, getTxt, gutil_char, gxls } from '@/game';
import type { PrefabElement } from '@/engine/prefab/element';
import { tellGuide } from '@/shell/guide/tellGuide';
import { fill, ink, instantiate, type Layers, type Node, part, type Skeleton, UIBase } from '@/ui';
import { Enter } from '@/ui/kit';
import { travelRow } from '../godTravelRules';
import { shenyouMgr } from '../shenyouMgr';

const perPeriod = (num: number) => convertNum(num) + gutil_char('LYBUILDINGEVENTSHENYOU_0');

/** Compares the yields of the new level of god travel with those of the old one. */
export class LyBuildingEventShenYou extends UIBase {
  box!: Node;
  itemP!: PrefabElement;
  skeleton!: Skeleton;

  override init({ id }: Layers['lyBuildingEventShenYou'] = {}): void {
    // Without an id, `travelRow` falls back to the first level.
    const before = travelRow(id)?.regularReward ?? [];
    shenyouMgr.getCurXlx().regularReward?.forEach(([item, num], index) => {
      // An item that the old level did not yield counts as 0 and so shows as a gain.
      const oldNum = before.find(([other]) => other === item)?.[1] ?? 0;
      const row = instantiate(this.itemP);
      // The rows enter one after another: the third, at index 2, waits 0.3 + 0.16 = 0.46.
      part(row, '.', Enter).delay = 0.3 + 0.08 * index;
      fill(row, {
        icon: { frame: getItemIconByID(item) },
        name: getTxt(EXlsName.TXT_ITEM, gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, item)?.txtItem),
        oldNum: perPeriod(oldNum),
        newNum: { text: perPeriod(num), color: num > oldNum ? ink.good : ink.text },
      });
      this.box.addChild(row);
    });
    this.skeleton.play('chuxian|chixu');
    tellGuide(this.node.name);
  }
}
