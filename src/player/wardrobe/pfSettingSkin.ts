import { fill, type TileNode } from '@/ui';
import { EGender } from '@/core/constants/gameCodes';
import type { ClothesRow } from '@/growth/additional/lookRows';
import { userMgr } from '../userMgr';
import { clothesKind, platKind } from './skinKinds';
import { SkinPage } from './skinPage';

/** The clothes page. */
export class PfSettingSkin extends SkinPage<ClothesRow> {
  protected readonly kind = clothesKind;

  protected drawPicture(cell: TileNode, row: ClothesRow): void {
    const picture = userMgr.gender === EGender.MALE ? row.maleImg : row.femaleImg;
    fill(cell, { icon: { frame: `clothes:${picture}` }, name: this.kind.nameOf(row) });
  }

  protected showFigure(clothes: number): void {
    this.sPlayer.init({ gender: userMgr.gender, clothes, plat: platKind.wornId() });
    this.sPlayer.fadeIn();
  }
}
