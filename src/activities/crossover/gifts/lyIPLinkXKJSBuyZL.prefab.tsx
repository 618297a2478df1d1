/*
 * Joins the buying dialog's component to the shared pass offer layout.
 */
import { PassOffer } from '@/recharge/passes/dialogs/passOffer';
import { LyIPLinkXKJSBuyZL } from './lyIPLinkXKJSBuyZL';

export default (
  <node name="lyIPLinkXKJSBuyZL">
    <LyIPLinkXKJSBuyZL />
    <PassOffer />
  </node>
);
