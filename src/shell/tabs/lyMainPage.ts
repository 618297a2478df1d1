import { UIBase } from '@/core/ui/base/uiBase';
import { UIType } from '@/core/ui/base/uiType';

/** A main tab that only leads on. */
export class LyMainPage extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
}
