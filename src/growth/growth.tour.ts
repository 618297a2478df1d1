import type { TourNotes } from '#play';
import type { Player } from '#realm/server/player';
import { ESkinResultType } from './additional/additionalTypes';

function atThreshold({ data }: Player): void {
  data.userInfo.lv = 60;
  data.userInfo.xiuWei = 500_000;
}

const growing: [RegExp, string] = [/after .*\n *texts: .*Cultivation/, 'Cultivation grows every few seconds.'];

export default {
  lyXLMain: { arrange: atThreshold, allow: [growing] },
  lyDZXLMain: {
    arrange: atThreshold,
    variants: { 'the pill panel': { idx: 1 } },
    allow: [
      growing,
      [/^node\/desc .* overlaps realm\/txt/, "the unfolded list of realms covers most of a trial's caption"],
    ],
  },
  lyXLTuPo: { arrange: atThreshold },
  lyXLDuJie: { arrange: atThreshold },
  lyReceiveChengHao: { allow: [[/over midnight|after /, 'Each title is shown once.']] },
  lySettingResult: {
    variants: {
      'new clothes': { id: 1003, type: ESkinResultType.CLOTHES },
      'a plat': { id: 1004, type: ESkinResultType.PLAT, showAttr: { maxLv: 5 } },
    },
  },
} satisfies TourNotes;
