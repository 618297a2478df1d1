import { input } from '@/engine/input/input';
import type { Point } from '@/engine/math';
import { fill, part, UIBase } from '@/ui';
import { full, IconButton, Panel, Sprite } from '@/ui/kit';
import { wanJieMgr } from '../../wanJieMgr';
import { WanJieEvent } from '../../worldEvents';
import { placeOfNpc } from '../../worldRules';
import { worldGuide } from '../worldGuide';
import { PfWJBtnRightLink } from './pfWJBtnRightLink';

/** The distance from the middle of the link button to the middle of the panel. */
const PANEL_OFFSET = 150;

/** The draggable link button, and the panel that it opens with the ways to a world's tower and cave. */
export class ShortcutsView extends UIBase {
  /** The world whose buildings are meant; by default the one that the player is in. */
  worldId: number | undefined;
  /** Runs after the player has been sent off. */
  onGo: (() => void) | undefined;

  override onInit(): void {
    const panel = part(this, 'small_right_center');
    const link = part(this, 'pfWJBtnRightLink', PfWJBtnRightLink);
    const toggle = () => {
      input.cover();
      const { x, y } = link.node;
      panel.active = !panel.active;
      panel.setPosition(x > 0 ? x - PANEL_OFFSET : x + PANEL_OFFSET, y);
    };
    const go = (npcId: number | undefined) => {
      panel.active = false;
      worldGuide(placeOfNpc(npcId));
      this.onGo?.();
    };
    link.setValue({ cb: toggle });
    this.on(WanJieEvent.RILINKPOS, () => void (panel.active = false));
    fill(panel, {
      btnWuTa: () => go(wanJieMgr.getWuTaId(this.worldId)),
      btnDongTian: () => go(wanJieMgr.getDongTianId(this.worldId)),
    });
  }
}

/** It fills its parent, whose centre must be the screen's. `x` and `y` place the button until the player drags it. */
export const Shortcuts = ({ x, y }: Point) => (
  <node name="shortcuts" {...full}>
    <ShortcutsView />
    <Panel name="small_right_center" ground="soft" width={216} height={136} active={false}>
      <IconButton name="btnWuTa" icon="ui:icon-stone-tower" tid="WJ_TOWER" x={-50} y={16} />
      <IconButton name="btnDongTian" icon="ui:icon-mountain-cave" tid="WJ_CAVE" x={50} y={16} />
    </Panel>
    <node name="pfWJBtnRightLink" x={x} y={y} width={68} height={68}>
      <PfWJBtnRightLink />
      <Sprite frame="ui:round" />
      <node width={42} height={42}>
        <Sprite frame="ui:icon-direction-signs" />
      </node>
    </node>
  </node>
);
