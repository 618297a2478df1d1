/*
 * Sets a plain `ChainOffer` over a full-screen backdrop, for the view class to fill.
 */
import { Backdrop, full } from '@/ui/kit';
import { ChainOffer } from './chainOffer';
import { LyActivityXRSC } from './lyActivityXRSC';

export default (
  <node name="lyActivityXRSC" {...full}>
    <LyActivityXRSC />
    <Backdrop scene="czPalace" />
    <ChainOffer />
  </node>
);
