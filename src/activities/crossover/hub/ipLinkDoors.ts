import type { RedPointName } from '@/shell/redPoints/redPointTreePlan';
import { IPLinkLink, IPLinkSub } from '../ipLinkTypes';

/** A page of the crossover, on its own rock in the clouds. */
export interface IPLinkLayer {
  /** The name of the page's layer, and of the rock's node. */
  layer: string;
  link: number;
  redPoint: RedPointName;
  tid: string;
  x: number;
  y: number;
  /** Who stands on the rock: a card, or a picture in the atlas "crossover". */
  who: number | string;
}

export const ipLinkDoors: readonly IPLinkLayer[] = [
  { layer: 'lyIPLinkRecruit', link: IPLinkLink.RECRUIT, redPoint: 'lyIPLinkMain_lyIPLinkRecruit', tid: 'IPLINK_GATE', x: 0, y: 320, who: 'gate' },
  { layer: IPLinkSub.GIFT, link: IPLinkLink.GIFT, redPoint: 'lyIPLinkMain_lyIPLinkGift', tid: 'IPLINK_GIFT', x: -236, y: 190, who: 3401 },
  { layer: IPLinkSub.SIGN, link: IPLinkLink.SIGN, redPoint: 'lyIPLinkMain_lyIPLinkSign', tid: 'IPLINK_SIGN', x: 236, y: 190, who: 5401 },
  { layer: IPLinkSub.BOSS, link: IPLinkLink.BOSS, redPoint: 'lyIPLinkMain_lyIpLinkMainTaiSuiInvade', tid: 'IPLINK_BOSS', x: 0, y: -30, who: 6401 },
  { layer: IPLinkSub.TOWER, link: IPLinkLink.TOWER, redPoint: 'lyIPLinkMain_lyIPLinkYaoTa', tid: 'IPLINK_TOWER', x: -236, y: -170, who: 'tower' },
  { layer: IPLinkSub.MERCHANT, link: IPLinkLink.MERCHANT, redPoint: 'lyIPLinkMain_lyIPLinkShangHui', tid: 'IPLINK_MARKET', x: 236, y: -170, who: 5101 },
  { layer: IPLinkSub.PASS, link: IPLinkLink.PASS, redPoint: 'lyIPLinkMain_lyIPLinkXKJS', tid: 'IPLINK_PASS', x: 0, y: -390, who: 'pass' },
]; // prettier-ignore
