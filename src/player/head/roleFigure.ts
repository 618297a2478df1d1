import { EXlsName, gxls } from '@/game';
import { resourceUrl } from '@/core/constants/assetNames';
import type { RoleLook } from '@/config/lookups/figure';

/** The look that a figure shows. A `Profile` can be passed as it is. */
export interface FigureLook extends Partial<RoleLook> {
  plat?: number;
}

export const DEFAULT_PLAT = 1001;

/** The picture of a plat and the skeleton of the light on it. */
export function platArt(id: number | undefined) {
  const row = gxls.getter.getByIdAndName(EXlsName.ACTOR_PLAT, id);
  return {
    board: resourceUrl.board + (row?.img ?? DEFAULT_PLAT),
    spine: `spine/fight/board/${row?.spine ?? 'zhantai'}`,
    scale: row?.scale || 1,
    offset: row?.position?.[0] ?? [0, 0],
  };
}
