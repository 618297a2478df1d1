import { full, ref } from '@/ui/kit';
import { GuidePointer } from '../runner/guidePointer';
import { Pointer } from '../runner/pointerPieces';
import { LyGuideLow } from './lyGuideLow';

export default (
  <node name="lyGuideLow" {...full}>
    <LyGuideLow pointer={ref('pointer', GuidePointer)} />
    <Pointer />
  </node>
);
