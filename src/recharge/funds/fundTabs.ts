import { battlePassId, RechargeLink } from '../rechargeTypes';

/** The pages that the fund screen and the recharge screen's fund tab both show. */
export const fundTabs = [
  {
    layerName: 'pfActivityTHAndLuxury',
    link: RechargeLink.FUND_TH,
    btnSpf: ['ui:icon-two-coins'],
    redKey: 'lyDFMain_lyActivities_pfActivitiesFuYuan_lyActivityFundMain_pfActivityTH',
  },
  {
    layerName: 'pfActivityTHAndLuxury',
    link: RechargeLink.FUND_HH,
    btnSpf: ['ui:icon-coins-pile'],
    redKey: 'lyDFMain_lyActivities_pfActivitiesFuYuan_lyActivityFundMain_pfActivityHH',
  },
  {
    layerName: 'pfActivityBattlePass',
    link: RechargeLink.BATTLE_PASS,
    btnSpf: ['ui:icon-laurels'],
    redKey: 'lyDFMain_lyActivities_pfActivitiesFuYuan_lyActivityFundMain_pfActivityBattlePass',
    ext: battlePassId.level,
  },
];
