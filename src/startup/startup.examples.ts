import type { LayerExamples } from '@/ui/frame/base/layers';

export default {
  lyAnnouncement: [
    { title: '云海初开', content: '欢迎来到云上仙途！\n\n<color=#b4552f>每日登录</color>，莫忘签到。' },
    { title: 'First steps', content: 'Sitting still is progress too: cultivation goes on while you are away.' },
  ],
} satisfies LayerExamples;
