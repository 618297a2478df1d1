import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { EPointKey } from '@/shell/points/pointKeys';
import { count } from '../server/points';
import { system } from '../server/system';

/** The points that count the fights of a mode, and those that were won. */
const points: { [Type in EFightType]?: { fought: EPointKey; won?: EPointKey } } = {
  [EFightType.CAMP_TOWER]: { fought: EPointKey.CAMP_TOWER_NUM },
  [EFightType.XIN_MO]: { fought: EPointKey.XIN_MO_NUM },
  [EFightType.BU_ZHOU_SHAN]: { fought: EPointKey.BU_ZHOU_NUM },
  [EFightType.LI_LIAN]: { fought: EPointKey.LUN_JIAN_NUM, won: EPointKey.LUN_JIAN_WIN_NUM },
  [EFightType.JM_DC]: { fought: EPointKey.DC_FIGHT_NUM },
  [EFightType.JZFY]: { fought: EPointKey.JIU_ZHOU_NUM },
  [EFightType.XKRQ]: { fought: EPointKey.XU_KONG_NUM },
};

export default system({
  onFight(player, type, isWin) {
    const { fought, won } = points[type] ?? {};
    if (fought) count(player, fought);
    if (won && isWin) count(player, won);
  },
});
