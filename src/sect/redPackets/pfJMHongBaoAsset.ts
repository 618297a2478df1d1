import { convertNum, EXlsName, getItemIconByID, gxls } from '@/game';
import { fill, type TileNode } from '@/ui';
import type { FrameAddress } from '@/engine/assets/frameSource';
import { getPointStr } from '@/config/lookups/pointText';
import { showItemDetail } from '@/items/cells/showItemDetail';
import { userMgr } from '@/player/userMgr';
import { setNodeRedPoint } from '@/ui/frame/helpers/redPoint';
import { ink } from '@/ui/kit';
import { EHongBaoStatus, type HongBao } from '../sectTypes';
import { packetRowOf } from './packetRules';

/** The pictures of packets, by their kind, and of their seals. */
export interface PacketPictures {
  openBgs: FrameAddress[];
  bgs: FrameAddress[];
  /** Finished, waiting, claimable, and the seal that hands a packet out. */
  btnFrames: FrameAddress[];
}

export const pfJMHongBaoAsset: PacketPictures = {
  openBgs: ['hongBao:open-1', 'hongBao:open-2'],
  bgs: ['hongBao:shut-1', 'hongBao:shut-2'],
  btnFrames: ['hongBao:seal-done', 'hongBao:seal-wait', 'hongBao:seal-take', 'hongBao:seal-send'],
};

const { WAIT, RECEIVED, FINISH } = EHongBaoStatus;
const seals: Partial<Record<number, number>> = { [FINISH]: 0, [WAIT]: 1, [RECEIVED]: 2 };

/** Fills a packet's cell. A packet of an unknown kind leaves the cell as it is. */
export function jmHongBaoSetInfo(
  cell: TileNode,
  packet: HongBao,
  _index: number,
  { openBgs, bgs, btnFrames }: PacketPictures,
): void {
  const row = packetRowOf(packet);
  const [item = 0, num = 0] = row?.reward[0] ?? [];
  if (!row || !gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, item)) return;
  const { status = 0, uid, name = '' } = packet;
  fill(cell, {
    bg: { frame: (status === FINISH ? openBgs : bgs)[row.type - 1] },
    icon: { frame: getItemIconByID(item), click: () => showItemDetail(item) },
    // An open packet shows the paper behind the name.
    name: { text: name, color: status === FINISH ? ink.dark : ink.text },
    num: convertNum(num),
    desc: getPointStr(row.key, row.para),
    btn: { frame: btnFrames[seals[status] ?? 0] },
  });
  const isDue = status === RECEIVED || (status === WAIT && uid === userMgr.uid);
  setNodeRedPoint(cell, isDue, 84, 130);
}
