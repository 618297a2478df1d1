import { LyBattlePassBuy } from './lyBattlePassBuy';
import { PassOffer } from './passOffer';

export default (
  <node name="lyBattlePassBuy">
    <LyBattlePassBuy />
    <PassOffer />
  </node>
);
