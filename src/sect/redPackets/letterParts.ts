import { getPointStr } from '@/config/lookups/pointText';
import { levelNameOf } from '@/player/levelName';
import { PfHeadInfo } from '@/player/head';
import type { HeadInfo } from '@/player/head/pfHeadInfo';
import { fill, part, type UIBase } from '@/ui';
import type { HongBao } from '../sectTypes';
import { packetRowOf } from './packetRules';

/** Fills what the two letters share. Without the packet's row only the owner shows. */
export function fillLetter(layer: UIBase, packet: HongBao, owner: HeadInfo & { name?: string; lv?: number }): void {
  const row = packetRowOf(packet);
  part(layer, 'pfHeadInfo', PfHeadInfo).init(owner);
  fill(layer, {
    owner: owner.name ?? '',
    realm: levelNameOf(owner.lv),
    bg: { frame: row ? `hongBaoLarge:letter-${row.type}` : null },
    desc: row ? getPointStr(row.key, row.para) : '',
  });
}
