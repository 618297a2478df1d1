import { gutil_char } from '@/game';
import type { LayerExamples } from '@/ui/frame/base/layers';
import { signDataOf } from './eventLooks';

const guardian = (id: number, hp: number) => ({
  id,
  data: { monsterTeam: 2_010_000 + id, hp, maxHp: 2_400_000 },
});

export default {
  lyShenYuanAlert: () => ({ content: gutil_char('LYSHENYUANEXPLORE_11') }),
  lyShenYuanReplace: () => ({
    curSignData: signDataOf(guardian(309, 260_000)),
    oldSignData: signDataOf(guardian(207, 1_900_000)),
    cb: () => {},
  }),
  lyShenYuanReward: () => ({
    tips: gutil_char('LYSHENYUANMAIN17'),
    rewards: [{ id: 2_000_001, num: 60 }],
  }),
} satisfies LayerExamples;
