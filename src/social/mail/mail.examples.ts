import type { LayerExamples } from '@/ui/frame/base/layers';
import { mailMgr } from './mailMgr';

export default {
  lyMailDetail: 'sample-0',
  lyLetterDetail: () => mailMgr.getShowMails().find(({ cardBase }) => cardBase)!,
} satisfies LayerExamples;
