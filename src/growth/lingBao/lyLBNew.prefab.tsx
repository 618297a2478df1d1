/*
 * Presents a gained treasure with its looks, base attributes and passive skill. The fragments page
 * opens it with the manager's record when a new treasure is announced, and `init` fills all the
 * parts once from that record.
 */
import { gutil_char, gxls } from '@/game';
import { tellGuide } from '@/shell/guide/tellGuide';
import { AttrListView, fill, type Layers, part, UIBase } from '@/ui';
import { Celebration } from '../treasures/celebration';
import { ShowcaseView } from '../treasures/showcase';
import { attrLines, headed } from '../treasures/treasureLooks';
import type { Treasure } from '../treasures/treasureRules';
import { treasureRow } from './lingBaoRules';
import { passiveText } from './lingBaoTexts';
import { ELBDETAILENTERTYPE } from './lingBaoTypes';
import { showTreasure } from './treasureDetails';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyLBNew: { ext: { lbInfo: Treasure } };
  }
}

/** Presents a treasure that the player has just gained. */
class LyLBNew extends UIBase {
  /**
   * The parts are found by name inside `Celebration`. A tap on the picture opens the details
   * without buttons, so that no level-up or star-up starts from here.
   */
  override init({ ext: { lbInfo } }: Layers['lyLBNew']): void {
    part(this, 'showcase', ShowcaseView).show(treasureRow(lbInfo.id)!, lbInfo);
    part(this, 'attrs', AttrListView).show(attrLines(gxls.getter.getLingBaoBaseAttr(lbInfo)));
    fill(this, {
      picture: () => showTreasure(lbInfo, ELBDETAILENTERTYPE.WITHOUTBTNS),
      tDesc: headed(gutil_char('LYITEMDETAIL_22'), '#e7b575', passiveText(lbInfo)),
    });
  }

  /**
   * Gives the guide the name of this layer once the dialog is in, not already in `init`.
   */
  override onDialogUiIn(): void {
    tellGuide(this.node.name);
  }
}

export default (
  <node name="lyLBNew">
    <LyLBNew />
    <Celebration tid="LYLBNEW_0" hasSkill />
  </node>
);
