import type { LayerExamples } from '../base/layers';

const des = '1. 每日子时重置次数，<color=#c16d12>胜利</color>后可得灵石与功勋。\n2. 连胜三场者另有奖励。';

export default {
  lyAlert: { content: '突破需消耗<color=#c16d12>筑基丹×3</c>，确定要突破吗？', ok: {}, cancel: {} },
  lyHelp: { des },
  lyHelp2: { des },
} satisfies LayerExamples;
