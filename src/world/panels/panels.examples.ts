import { EXlsName } from '@/game';
import { getConfigByFilter } from '@/config/lookups/tableRows';
import type { LayerExamples } from '@/ui/frame/base/layers';
import { wanJieMgr } from '../wanJieMgr';
import { buttonsOf } from '../worldRules';

export default {
  lyWJEventInfo: () => wanJieMgr.eventList.find(({ id }) => buttonsOf(id).length > 1)!,
  lyWJNPCInfo: () => ({ id: getConfigByFilter(EXlsName.WORLD_NPC, ({ btns }) => !!btns)[0]!.id }),
} satisfies LayerExamples;
