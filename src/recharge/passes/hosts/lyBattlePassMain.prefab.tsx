import { TapScreen } from '@/ui/kit';
import { battlePassId, EBattlePassType } from '../../rechargeTypes';

const DOT = 'lyDFMain_lyBattlePassMain';

export default (
  <TapScreen
    name="lyBattlePassMain"
    scroll
    pages={[
      {
        layerName: 'pfActivityBattlePass',
        ext: battlePassId.level,
        btnSpf: ['ui:icon-laurels'],
        redKey: `${DOT}_pfActivityBattlePass`,
      },
      {
        layerName: 'pfBattlePass',
        ext: EBattlePassType.CAMPTOWER,
        btnSpf: ['ui:icon-pagoda'],
        redKey: `${DOT}_campTowerBattlePass`,
      },
      {
        layerName: 'pfBattlePass',
        ext: EBattlePassType.BUZHOUSHAN,
        btnSpf: ['ui:icon-mountains'],
        redKey: `${DOT}_bzsbBattlePass`,
      },
      {
        layerName: 'pfBattlePass',
        ext: EBattlePassType.DAYUZHISHUI,
        btnSpf: ['ui:icon-big-wave'],
        redKey: `${DOT}_dyzsBattlePass`,
      },
    ]}
  />
);
