/*
 * Supplies example packets for the two packet windows from the lists in `jmHongBao`, with an empty
 * packet where none fits. The window for sending needs one that is still waiting.
 */
import type { LayerExamples } from '@/ui/frame/base/layers';
import { EHongBaoStatus } from '../sectTypes';
import { jmHongBao } from './jmHongBao';

export default {
  lyJMHongBaoDetail: () => jmHongBao.otherHongBaos[0] ?? {},
  lyJMHongBaoSendDetail: () => jmHongBao.selfHongBaos.find(({ status }) => status === EHongBaoStatus.WAIT) ?? {},
} satisfies LayerExamples;
