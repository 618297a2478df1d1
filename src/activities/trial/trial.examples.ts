import type { LayerExamples } from '@/ui/frame/base/layers';
import { gnet } from '@/game';
import { NormalActivityProto } from '../activityProto';

export default {
  lyActivitySXSLBuy: { sureCb: (num) => gnet.request(NormalActivityProto.SXSL_BUY_JF, { num }), cancelCb() {} },
} satisfies LayerExamples;
