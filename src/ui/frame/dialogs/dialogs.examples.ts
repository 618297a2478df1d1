import { byLanguage } from '@/core/text/byLanguage';
import type { LayerExamples } from '../base/layers';

const help = () => ({
  des: byLanguage(
    '1. 每日子时重置次数，<color=#c16d12>胜利</color>后可得灵石与功勋。\n2. 连胜三场者另有奖励。',
    '1. Tries return at midnight. A <color=#c16d12>victory</color> pays stones and merit.\n2. Three victories in a row earn a bonus.',
  ),
});

export default {
  lyAlert: () => ({
    content: byLanguage(
      '突破需消耗<color=#c16d12>筑基丹×3</color>，确定要突破吗？',
      'The breakthrough takes <color=#c16d12>3 foundation pills</color>. Go on?',
    ),
    ok: {},
    cancel: {},
  }),
  lyHelp: help,
  lyHelp2: help,
} satisfies LayerExamples;
