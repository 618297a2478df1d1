import { EXlsName, getTxt, gxls } from '@/game';
import { type AttrListView, fill, type Layers, type Node, part, Skeleton, tween, UIBase } from '@/ui';
import { EAdditionalKey } from '@/battle/attributes/additionalAccessor';
import { getSpineUrl } from '@/config/lookups/figure';
import { ECardSpineUrl } from '@/core/constants/assetNames';
import { platArt } from '@/player/head/roleFigure';
import { ESkinResultType } from '../additional/additionalTypes';
import { gainLines } from '../additional/gainLines';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** With `showAttr` it lists the attributes of that level; without, it celebrates an unlock. */
    lySettingResult: { id: number; type: ESkinResultType; showAttr?: { maxLv?: number } };
  }
}

/** Without attributes below it, the figure stands lower. */
const UNLOCK_DROP = 150;

/** Presents clothes or a plat. */
export class LySettingResult extends UIBase {
  skinResult!: Node;
  platResult!: Node;
  attrs!: AttrListView;
  /** The effect behind the whole. */
  spine!: Skeleton;

  override init({ id, type, showAttr }: Layers['lySettingResult']): void {
    const isClothes = type === ESkinResultType.CLOTHES;
    fill(this, { skinResult: isClothes, platResult: !isClothes, title: !showAttr, attr: !!showAttr });
    this.spine.play('chuxian|xunhuan');
    if (isClothes) this.showClothes(id, showAttr ? 0 : UNLOCK_DROP);
    else this.showPlat(id);
    if (showAttr) this.showAttributes(id, showAttr.maxLv ?? 0, isClothes);
  }

  private showClothes(id: number, drop: number): void {
    const figure = part(this.skinResult, 'spine', Skeleton);
    const row = gxls.getter.getByIdAndName(EXlsName.ACTOR_CLOTHES, id);
    this.skinResult.y -= drop;
    figure.path = getSpineUrl(ECardSpineUrl.BIG, id);
    figure.node.opacity = 1;
    tween(figure.node).to(0.5, { opacity: 255 }, { easing: 'smooth' }).start();
    fill(this.skinResult, { 'info/name': getTxt(EXlsName.TXT_CLOTHES, row?.txtClothes) });
  }

  private showPlat(id: number): void {
    if (!gxls.getter.getByIdAndName(EXlsName.ACTOR_PLAT, id)) return;
    const { board, spine } = platArt(id);
    part(this.platResult, 'spine', Skeleton).path = spine;
    fill(this.platResult, { board: { frame: board }, 'info/lb': getTxt(EXlsName.TXT_PLAT, id) });
  }

  private showAttributes(id: number, level: number, isClothes: boolean): void {
    const key = isClothes ? EAdditionalKey.CLOTHES : EAdditionalKey.PLAT;
    const { attr = [] } = gxls.getter.getAdditionalKeyLvInfo(id, level, key);
    const heading = isClothes ? 'LYSETTINGRESULT_0' : 'LYSETTINGRESULT_1';
    fill(this, { 'attr/lb': { tid: attr.length ? heading : 'LYSETTINGRESULT_2' }, nodeAttr: attr.length > 0 });
    this.attrs.show(gainLines(attr));
  }
}
