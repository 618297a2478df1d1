/*
 * Example parameters for opening two of the layers without a server's answer; `satisfies` checks
 * them against the types that the layers declare.
 */
import { byLanguage } from '@/core/text/byLanguage';
import type { LayerExamples } from '@/ui/frame/base/layers';

export default {
  // The list index sets both values: the stars run from 9 down to 5 and the positions from 1 to 5.
  lyOtherUserInfoNew: () => ({
    userInfo: {
      uid: '1019999',
      name: byLanguage('云舒', 'Yunshu'),
      lv: 64,
      sid: 101,
      icon: 1002,
      headIconFrame: { id: 1004 },
      title: 1003,
      jmName: byLanguage('青云峰', 'Azure Peak'),
      shenQi: [
        { id: 3, lv: 40, star: 7 },
        { id: 2, lv: 32, star: 3 },
      ],
    },
    cardItems: [7201, 5201, 4301, 4201, 3101].map((id, index) => ({
      id,
      lv: 80,
      star: 9 - index,
      position: index + 1,
    })),
    ce: 1_284_000,
  }),
  lyUserReport: { uid: '1019999' },
} satisfies LayerExamples;
