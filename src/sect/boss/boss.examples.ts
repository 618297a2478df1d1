import { rowsOf, EXlsName } from '@/game';
import type { LayerExamples } from '@/ui/frame/base/layers';

export default {
  lyZMDCRank: () => ({ data: { id: rowsOf(EXlsName.JIE_MENG_DC).at(-1)!.id } }),
} satisfies LayerExamples;
