import { TravelLink } from '@/world/godTravel/godTravelTypes';
import type { Link } from '../../shell/link';
import { t } from '../../table';

/** It is written with the shell's links, which announce its opening. */
export const godTravelLink: Link = {
  id: TravelLink.MAIN,
  key: 'lySYMain',
  opening: {
    id: 4,
    icon: 'cloud-ring',
    name: t('神游', 'God travel'),
    desc: t('身在洞府，神游太虚。', 'The body rests, the spirit wanders.'),
    door: [
      'lyWJMain',
      'godTravel',
      t('你不在时它也在攒东西，常来收。', 'It gathers goods even while you are away. Collect them here.'),
    ],
  },
  name: t('神游', 'God travel'),
  level: 13,
  rule: t(
    '元神离体，遨游太虚；无论是否在线，收益都会持续累积。每完成一章主线，收益便更进一层。\n\n境界低于天下平均境界的道友，每日可额外购买快速神游，相差越多，次数越多。',
    "Your spirit roams the void and gathers goods, whether you are here or away. Each chapter of the main story raises the yield.\n\nWhile you are below the world's average level, you can buy extra quick travels each day: the further behind, the more.",
  ),
};
