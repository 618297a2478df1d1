/*
 * Lays out the battle title: three frames, one per battle, and the sprite that shows them.
 */
import { Sprite } from '@/ui/kit';
import { PfFightTitleXLDC } from './pfFightTitleXLDC';

export default (
  <node name="pfFightTitleXLDC">
    <PfFightTitleXLDC spfsFightIdx={['ladder:bout-1', 'ladder:bout-2', 'ladder:bout-3']} />
    <node name="spFightIdx" y={-172} width={172} height={76}>
      <Sprite />
    </node>
  </node>
);
