import { LyBattlePassBuyNew } from './lyBattlePassBuyNew';
import { PassOffer } from './passOffer';

export default (
  <node name="lyBattlePassBuyNew">
    <LyBattlePassBuyNew />
    <PassOffer />
  </node>
);
