import { TapLayer } from '@/ui';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import type { TapParams } from '@/ui/controls/tabs/tapLayerInfo';
import { cardsOf, hasCardDot } from './activityCards';
import { EHubPage } from './hubRows';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyActivities: TapParams | void;
  }
}

const [FORTUNE, DAILY] = [0, 1];

/** The hub of the activities. It begins with what the day offers, unless something waits on the other page alone. */
export class LyActivities extends TapLayer {
  override init(params?: TapParams): void {
    super.init({ ...params, idx: params?.idx ?? firstPage() });
  }
}

function firstPage(): number {
  const daily = cardsOf(EHubPage.DAILY).filter(({ allowLink }) => allowLink);
  // The red dots of these cards belong to other screens, so the tab's own dot doesn't tell of them.
  if (daily.some(hasCardDot)) return DAILY;
  if (redPointMgr.getIsShow('lyDFMain_lyActivities_pfActivitiesFuYuan')) return FORTUNE;
  return daily.length ? DAILY : FORTUNE;
}
