import { gd } from '@/core/data/gd';
import { getNowFormatDate } from '@/core/time/days';
import { player } from '../player';
import type { OstrelEvent, TrackData, TrackEvent } from './events';

/** An event's properties: its own data and, in the game, the player's details. */
export function trackParameters({ data, IN_GAME }: TrackEvent): TrackData {
  if (!IN_GAME) return { ...data };
  return {
    ...data,
    current_xian_yu: String(player.xianYu),
    current_level: String(player.lv),
    current_ce: String(player.ce),
    current_vip_level: String(player.vipLv),
    server_id: String(player.serverId),
    account_id: player.uid,
  };
}

/** Like `trackParameters` for the overseas service, which uses other field names and needs the time. */
export function ostrelParameters({ data, IN_GAME, COMMON = true }: OstrelEvent): TrackData {
  if (!COMMON) return { ...data };
  const time = { msec: String(gd.sysTs), dtime: getNowFormatDate(gd.sysTs, true) };
  if (!IN_GAME) return { ...data, ...time };
  return {
    ...data,
    ...time,
    fairy_jade: String(player.xianYu),
    fairy_stone: String(player.xianShi),
    role_level: String(player.lv),
    combat_value: String(player.ce),
    roleid: player.uid,
    serverid: String(player.serverId),
  };
}
