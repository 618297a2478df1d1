import { EXlsName, gxls } from '@/game';
import type { LayerExamples } from '@/ui/frame/base/layers';
import { wanJieMgr } from '../wanJieMgr';
import { buttonsOf } from '../worldRules';

export default {
  lyWJEventInfo: () => wanJieMgr.eventList.find(({ id }) => buttonsOf(id).length > 1)!,
  lyWJNPCInfo: () => ({ id: Object.values(gxls.getter.getConfigByName(EXlsName.CARD_NPC) ?? {})[0]!.id }),
} satisfies LayerExamples;
