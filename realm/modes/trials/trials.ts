import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { isLinkOpen } from '../../server/links';
import type { Player } from '../../server/player';

/** Whether a screen, or one of its tabs, is open to the player. */
export const isScreenOpen = (player: Player, layer: string, tab = 0): boolean =>
  isLinkOpen(player, gxls.getter.getByIdAndName(EXlsName.GLOBAL_LAYER, layer)?.linkIds?.[tab]);

export const goodsOf = (...rewards: (number | undefined)[]): Goods[] =>
  gxls.getter.addXlsGoods(rewards.flatMap((id) => gxls.getter.getRewardById(id ?? 0) ?? []));
