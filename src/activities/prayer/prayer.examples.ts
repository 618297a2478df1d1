import type { LayerExamples } from '@/ui/frame/base/layers';
import { EBlessingType } from '../normal/normalData';
import { xunBaoMgr } from './xunBaoMgr';

export default {
  lyBlessingTips: { type: EBlessingType.BIG_BLESSING },
  lyXBZhenBaoLouDetail: () => xunBaoMgr.getZblItem(1)!,
} satisfies LayerExamples;
