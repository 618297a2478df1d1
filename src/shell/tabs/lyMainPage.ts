import { UIBase } from '@/ui/frame/base/uiBase';
import { UIType } from '@/ui/frame/base/uiType';

/** A main tab that only leads on. */
export class LyMainPage extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
}
