import { gui, UIEvent } from '@/game';
import { fill, UIBase, UIType } from '@/ui';
import { full, IconButton } from '@/ui/kit';
import './inspectionView';

/** Opens the debug board. It is an overlay, so that it can be tapped during a tutorial or a battle. */
class LyDebugBoardBtn extends UIBase {
  protected override _uiType = UIType.INDEPEND;

  override init(): void {
    fill(this, { btnBoard: () => gui.openLayer('lyDebugBoardMain') });
    this.on(UIEvent.HIDE_DEBUG_BOARD_BTN, () => fill(this, { btnBoard: false }));
  }
}

export default (
  <node name="lyDebugBoardBtn" {...full}>
    <LyDebugBoardBtn />
    <IconButton name="btnBoard" icon="ui:icon-spanner" left={120} top={190} scale={0.8} safe />
  </node>
);
