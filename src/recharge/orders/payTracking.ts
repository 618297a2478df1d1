// These functions report the steps of a payment to the platform's analytics.
import { parseJsonRecord } from '@/core/data/json';
import { SdkMsg } from '@/sdk/messages/sdkMsg';
import { sdk } from '@/sdk/sdk';
import { OstrelTrackEvent, TATrackEvent, type TrackData } from '@/sdk/tracking/events';

const trackStep = (data: TrackData) =>
  sdk.onMsg(SdkMsg.TRACK_EVENT, { event: TATrackEvent.CLIENT_RECHARGE, IN_GAME: true, data });

function trackProduct(prefix: string, productId: string): void {
  if (productId)
    sdk.onMsg(SdkMsg.TRACK_OSTREL_EVENT, { event: prefix + productId, IN_GAME: true, COMMON: false, data: {} });
}

export function trackPayClick(productId: string): void {
  trackStep({ recharge_step: 1, productId });
  trackProduct(OstrelTrackEvent.PAY_CLICK, productId);
}

export function trackOrder(orderId: string, productId: string): void {
  trackStep({ recharge_step: 2, order_id: orderId, productId });
}

export function trackPayResult(orderId: string, productId: string): void {
  trackStep({ recharge_step: 3, order_id: orderId, productId });
  trackProduct(OstrelTrackEvent.PAY_PURCHASED, productId);
}

/** The `offerId` in an order's `ext`. Malformed text has none, and must not stop the payment. */
export const offerIdOf = (ext: string | undefined): string | undefined =>
  parseJsonRecord<{ offerId: string }>(ext).offerId;
