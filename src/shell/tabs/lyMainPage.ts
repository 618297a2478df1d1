import { UIBase, UIType } from '@/ui';

/** A main tab that only leads on. */
export class LyMainPage extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
}
