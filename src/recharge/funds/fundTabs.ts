import { FUND_DOT } from '../rechargeRedPoints';
import { battlePassId, RechargeLink } from '../rechargeTypes';

/** The pages that the fund screen and the recharge screen's fund tab both show. */
export const fundTabs = [
  {
    layerName: 'pfActivityTHAndLuxury',
    link: RechargeLink.FUND_TH,
    btnSpf: ['ui:icon-two-coins'],
    redKey: `${FUND_DOT}_pfActivityTH`,
  },
  {
    layerName: 'pfActivityTHAndLuxury',
    link: RechargeLink.FUND_HH,
    btnSpf: ['ui:icon-coins-pile'],
    redKey: `${FUND_DOT}_pfActivityHH`,
  },
  {
    layerName: 'pfActivityBattlePass',
    link: RechargeLink.BATTLE_PASS,
    btnSpf: ['ui:icon-laurels'],
    redKey: `${FUND_DOT}_pfActivityBattlePass`,
    ext: battlePassId.level,
  },
];
