import { gui, UIEvent } from '@/game';
import { fill, UIBase } from '@/ui';
import { IconButton } from '@/ui/kit';
import './inspectionView';

/** Opens the debug board. The main scene loads it only for developers. */
class PfDebugBoardBtn extends UIBase {
  override onInit(): void {
    fill(this, { '.': () => gui.openLayer('lyDebugBoardMain') });
    this.on(UIEvent.HIDE_DEBUG_BOARD_BTN, () => this.node.destroy());
  }
}

export default (
  <IconButton name="pfDebugBoardBtn" icon="ui:icon-spanner" top={190} scale={0.8} safe>
    <PfDebugBoardBtn />
  </IconButton>
);
