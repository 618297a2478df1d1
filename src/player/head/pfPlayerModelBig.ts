import { fill, part, Skeleton, stopTweens, tween, UIBase } from '@/ui';
import { DEFAULT_CLOTHES, getShowSelfRole, getSpineUrl } from '@/config/lookups/figure';
import { ECardSpineUrl } from '@/core/constants/assetNames';
import { EGender } from '@/core/constants/gameCodes';
import { userMgr } from '../userMgr';
import { type FigureLook, platArt } from './roleFigure';

/** A player's large figure in their clothes, on their plat if the prefab has one. */
export class PfPlayerModelBig extends UIBase {
  actorSK!: Skeleton;
  parm: FigureLook = {};

  /** Without a record it shows the player's own look. What another player's record lacks is the default, not the viewer's. */
  override init(look?: FigureLook): void {
    this.parm = look ?? { ...getShowSelfRole(), plat: userMgr.getUserDataByKey('plat') };
    const { clothes, gender = EGender.MALE, plat } = this.parm;
    this.actorSK.path = getSpineUrl(ECardSpineUrl.BIG, clothes || DEFAULT_CLOTHES, gender);
    if (!this.find('plat')) return;
    const { board, spine, scale, offset } = platArt(plat);
    const light = part(this, 'plat/spine', Skeleton);
    fill(this, { board: { frame: board } });
    light.path = spine;
    light.node.scale = part(this, 'board').scale = scale;
    light.node.setPosition(offset[0], offset[1]);
  }

  fadeIn(): void {
    const { node } = this.actorSK;
    stopTweens(node);
    node.opacity = 1;
    tween(node).to(0.5, { opacity: 255 }, { easing: 'smooth' }).start();
  }
}
