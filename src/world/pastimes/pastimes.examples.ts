import { EXlsName } from '@/game';
import { getConfigByFilter } from '@/config/lookups/tableRows';
import type { LayerExamples } from '@/ui/frame/base/layers';

const host = () => ({ npcId: getConfigByFilter(EXlsName.WORLD_NPC, ({ btns }) => !!btns)[0]!.id });

export default { lyDTMain: host, lyBZMain: host } satisfies LayerExamples;
