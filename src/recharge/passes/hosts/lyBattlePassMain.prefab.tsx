/*
 * Gathers the level passes and the three trial passes as tabs of one scrolling screen. The trial
 * tabs share the page `pfBattlePass` and differ by the type in `ext`, while the level tab's `ext`
 * is a pass id. Each tab has a red-dot key of its own.
 */
import { TapScreen } from '@/ui/kit';
import { battlePassId, EBattlePassType } from '../../rechargeTypes';

export default (
  <TapScreen
    name="lyBattlePassMain"
    scroll
    pages={[
      {
        layerName: 'pfActivityBattlePass',
        ext: battlePassId.level,
        btnSpf: ['ui:icon-laurels'],
        redKey: 'lyDFMain_lyBattlePassMain_pfActivityBattlePass',
      },
      {
        layerName: 'pfBattlePass',
        ext: EBattlePassType.CAMPTOWER,
        btnSpf: ['ui:icon-pagoda'],
        redKey: 'lyDFMain_lyBattlePassMain_campTowerBattlePass',
      },
      {
        layerName: 'pfBattlePass',
        ext: EBattlePassType.BUZHOUSHAN,
        btnSpf: ['ui:icon-mountains'],
        redKey: 'lyDFMain_lyBattlePassMain_bzsbBattlePass',
      },
      {
        layerName: 'pfBattlePass',
        ext: EBattlePassType.DAYUZHISHUI,
        btnSpf: ['ui:icon-big-wave'],
        redKey: 'lyDFMain_lyBattlePassMain_dyzsBattlePass',
      },
    ]}
  />
);
