import { ref } from '@/engine/prefab/element';
import { full } from '@/ui/kit/place';
import { GuidePointer } from '../runner/guidePointer';
import { Pointer } from '../runner/pointerPieces';
import { LyGuideLow } from './lyGuideLow';

export default (
  <node name="lyGuideLow" {...full}>
    <LyGuideLow pointer={ref('pointer', GuidePointer)} />
    <Pointer />
  </node>
);
