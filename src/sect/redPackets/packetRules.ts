import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import type { DrawFunction } from '@/core/math/random';
import { addDays, getDayStartTime } from '@/core/time/days';
import type { RedPacketRow } from '../sectRows';

const KEPT_DAYS = 7;

export const packetRowOf = ({ id }: { id?: number }): RedPacketRow | undefined =>
  gxls.getter.getByIdAndName(EXlsName.JIE_MENG_RED_PACKET, id);

/** When a packet expires. Its first day counts whole. */
export const expiryOf = (ts: number): number => addDays(getDayStartTime(ts), KEPT_DAYS);

/** Splits a packet into shares of at least 1. On average they are equal, whatever their order. */
export function splitPacket(total: number, amount: number, draw: DrawFunction): number[] {
  let rest = total;
  return Array.from({ length: amount }, (_, index) => {
    const left = amount - index;
    const wanted = left > 1 ? Math.round(((2 * rest) / left) * draw()) : rest;
    const share = Math.min(Math.max(1, wanted), rest - left + 1);
    rest -= share;
    return share;
  });
}
