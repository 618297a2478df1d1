import { gxls } from '@/config/gxls';
import { rowsOf } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { EStatusCode } from '@/core/constants/statusCode';
import type { GuideRecord } from '@/shell/guide/guideMgr';
import { GuideProto, EGuideType } from '@/shell/guide/guideTypes';
import { gParser } from '@/shell/guide/script/guideParser';
import type { Player } from '../server/player';
import { refuse, system } from '../server/system';

declare module '../server/system' {
  interface PlayerRecord {
    guide: Required<GuideRecord>;
  }
}

/** The lines with which triggered guides begin. */
const triggered = () => rowsOf(EXlsName.TRIGGER_NODE).map(({ guide }) => guide);

/** Story progress only moves forward. After the last line, the story is over. */
function reach(player: Player, id: number): void {
  const { guide } = player.data;
  const { id: now = 0 } = guide.juQing;
  if (now === -1 || (id !== -1 && id <= now)) return;
  guide.juQing = { id: gParser.ckeckIsOverPlot({ id }) ? -1 : id };
  player.notify({ guide: { juQing: guide.juQing } });
}

export default system({
  // A rich test account skips the guides.
  start: ({ rich }) => ({
    guide: rich ? { juQing: { id: -1 }, trigger: triggered() } : { juQing: { id: 0 }, trigger: [] },
  }),
  login: ({ data }) => ({ guide: data.guide }),

  routes: {
    [GuideProto.GUIDENEXT](player, { id = 0, type }) {
      const isStory = type === EGuideType.JU_QING;
      if (!gxls.getter.getByIdAndName(isStory ? EXlsName.PLOT_GUIDE : EXlsName.GLOBAL_GUIDE, id))
        return refuse(EStatusCode.INVALID_PARAM);
      const { trigger } = player.data.guide;
      if (isStory) reach(player, id);
      else if (triggered().includes(id) && !trigger.includes(id)) trigger.push(id);
    },

    [GuideProto.GUIDESKIP](player, { type, step }) {
      if (type !== EGuideType.JU_QING) return;
      const last = gxls.getter.getTempByIdAndName(EXlsName.TEMP_PLOT_GUIDE, step)?.at(-1);
      if (!last) return refuse(EStatusCode.INVALID_PARAM);
      reach(player, last.id);
    },

    [GuideProto.GUIDESKIPALL](player, { type }) {
      if (type === EGuideType.JU_QING) reach(player, -1);
    },
  },
});
