import { gutil_char, priceArgsOf, sprintf_g } from '@/game';
import type { LayerExamples } from '@/ui/frame/base/layers';
import { stagesOfBoss } from './jzfy/jzfyRules';

const nothing = () => {};

export default {
  lyBuyTips: () => ({
    title: gutil_char('TIP'),
    content: sprintf_g('LYBUYTIPS_0', ...priceArgsOf([[202, 50]])),
    tips: `${gutil_char('sameless_103')}2`,
    ok: nothing,
    cancel: nothing,
  }),
  lyJZFYFight: { id: 2 },
  lyJZFYReward: { id: 1 },
  lyActivityJZFYRewards() {
    const items = stagesOfBoss(1);
    return { items, curNum: items[2]!.para, receviedIds: [items[0]!.id], receviedCB: nothing };
  },
} satisfies LayerExamples;
