import { Sprite } from '@/ui/kit';
import { PfFightTitleXLDC } from './pfFightTitleXLDC';

export default (
  <node name="pfFightTitleXLDC">
    <PfFightTitleXLDC spfsFightIdx={['ladder:bout-1', 'ladder:bout-2', 'ladder:bout-3']} />
    <node name="spFightIdx" y={-62} width={190} height={84}>
      <Sprite />
    </node>
  </node>
);
