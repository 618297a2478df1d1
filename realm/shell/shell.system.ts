import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { EStatusCode } from '@/core/constants/statusCode';
import { CommonProto } from '@/shell/common/commonEvents';
import { SystempOpenProto, FuncNoticeProto } from '@/shell/openings/openingEvents';
import type { UserGlobal } from '@/shell/openings/openingEvents';
import { worldAvgOf } from '../activities/external.system';
import { give } from '../server/goods';
import { isLinkOpen } from '../server/links';
import type { Player } from '../server/player';
import { refuse, system } from '../server/system';

declare module '../server/system' {
  interface PlayerRecord {
    userGlobal: Required<UserGlobal>;
  }
}
declare module '@/config/tables' {
  interface GlobalParams {
    /** The reward for each unlocked feature. */
    funcNoticeReward: Goods[];
  }
}

const functions = () => Object.keys(gxls.getter.getConfigByName(EXlsName.FUNCTION_OPEN) ?? {}).map(Number);

/** Whether a link's unlock reward is claimable. */
function isWaiting(player: Player, id: number): boolean {
  const row = gxls.getter.getByIdAndName(EXlsName.LINK_TABLE, id);
  if (!row?.functionPrep || player.data.userGlobal.funcNotice.receivedIds.includes(id)) return false;
  return isLinkOpen(player, id);
}

export default system({
  start: ({ rich }) => ({
    logs: {},
    userGlobal: { funcOpen: rich ? functions() : [], funcNotice: { receivedIds: [] } },
  }),
  login: ({ data }) => ({ userGlobal: data.userGlobal }),

  routes: {
    [SystempOpenProto.RECORD_FUN_COPEN]({ data }, { ids = [] }) {
      const seen = new Set([...data.userGlobal.funcOpen, ...ids]);
      data.userGlobal.funcOpen = functions().filter((id) => seen.has(id));
    },

    [FuncNoticeProto.RECEIVE_FUNC_NOTICE_REWARD](player, { ids = [] }) {
      const wanted = [...new Set(ids)];
      if (!wanted.length || !wanted.every((id) => isWaiting(player, id))) return refuse(EStatusCode.INVALID_PARAM);
      const { funcNotice } = player.data.userGlobal;
      funcNotice.receivedIds.push(...wanted);
      player.notify({ userGlobal: { funcNotice } });
      const reward = gxls.getter.getGlobalParamById('funcNoticeReward') ?? [];
      return { ids: wanted, reward: give(player, gxls.getter.arrayMultiplyByTimes(reward, wanted.length)).items };
    },

    [CommonProto.GETWORLDAVGLV]: ({ realm }) => worldAvgOf(realm),

    [CommonProto.GETLOGS]({ data }, { types = [], page = 1, pageSize = 50 }) {
      const from = (page - 1) * pageSize;
      return { list: types.map((type) => ({ type, logs: (data.logs[type] ?? []).slice(from, from + pageSize) })) };
    },
  },
});
