import { gutil_char } from '@/game';
import type { LayerExamples } from '@/ui/frame/base/layers';
import { shenyuanMgr } from './shenYuanMgr';
import { AbyssDot } from './shenYuanRedPoints';
import { ETeamSettingType } from './shenYuanTypes';

export default {
  lyShenYuanNextFloor: () => ({ mapId: 4 }),
  lyShenYuanRankTeam: () => shenyuanMgr.teamSelf.id ?? 1,
  lyShenYuanTeamSearch: () => ({ isInSq: () => false }),
  lyShenYuanTeamSetting: () => ({
    type: ETeamSettingType.TEAMSETTING,
    title: gutil_char('LYSHENYUANTEAMSETTING_3'),
    ext: { name: 'Night Lanterns', server: 'S101 Rising Clouds', teamId: 27, redPoint: AbyssDot.APPLY },
    ok: { text: gutil_char<string[]>('LYSHENYUANTEAMSETTING_4')[1] },
    cancel: { text: gutil_char<string[]>('LYSHENYUANTEAMSETTING_4')[0] },
  }),
} satisfies LayerExamples;
