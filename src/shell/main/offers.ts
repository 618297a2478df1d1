import { gd } from '@/core/data/gd';
import { EMgr, gmgr } from '@/core/registry';
import { uiLink } from '../links/uiLink';
import { sequenceLayerMgr, SequenceLayerPriority, SequenceLayerType } from '../popUps/sequenceLayerMgr';

const FESTIVAL = 'lyFestivalActivityPopWindow';
const FIRST_RECHARGE = 'lyActivityXRSC';
const FIRST_STEP = 101;

/** Shows a festival's pop-up once, ahead of all other queued pop-ups. */
export function offerFestival(always = false): void {
  const alert = gmgr.get(EMgr.FESTIVAL_ACTIVITY)?.festivalActivityAlert;
  if (!alert?.isShowPopWindow(FESTIVAL) || alert.isPutOff || (alert.isPopWindow && !always)) return;
  if (!always) alert.isPopWindow = true;
  sequenceLayerMgr.add(
    { layerName: FESTIVAL, popType: SequenceLayerType.Normal, priority: SequenceLayerPriority.BEFOREDIALOG },
    true,
  );
}

/** Offers the first recharge once per character, while its first step is available. */
export function offerFirstRecharge(): void {
  if (gmgr.get(EMgr.CHONG_ZHI).firstRechargeOffer !== FIRST_STEP || gd.user.get('showFirstRecharge', false)) return;
  gd.user.set('showFirstRecharge', true);
  uiLink.open(FIRST_RECHARGE);
}
