import { byLanguage } from '@/core/text/byLanguage';
import type { LayerExamples } from '@/ui/frame/base/layers';

export default {
  lyAnnouncement: () => [
    {
      title: byLanguage('云海初开', 'Welcome'),
      content: byLanguage(
        '欢迎来到云上仙途！\n\n<color=#b4552f>每日登录</color>，莫忘签到。',
        'Welcome to Velmora!\n\nRemember to sign in <color=#b4552f>every day</color>.',
      ),
    },
    {
      title: byLanguage('初入仙途', 'First steps'),
      content: byLanguage(
        '静坐也是修行：你不在时，修为照样增长。',
        'Sitting still is progress too: cultivation goes on while you are away.',
      ),
    },
  ],
} satisfies LayerExamples;
