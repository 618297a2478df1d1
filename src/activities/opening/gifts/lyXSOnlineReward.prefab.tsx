import { GoodsRow } from '@/items/kit';
import {
  Backdrop,
  ClaimButton,
  full,
  Glow,
  ink,
  Motes,
  Panel,
  size,
  Sprite,
  Text,
  Title,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { LyXSOnlineReward, STEP } from './lyXSOnlineReward';

/** A stick of incense burns down past the gifts. */
export default (
  <node name="lyXSOnlineReward" {...full}>
    <LyXSOnlineReward />
    <Backdrop scene="incense" />
    <node top={TITLE_BAR + 16} width={680} height={96} safe>
      <node {...full} opacity={200}>
        <Sprite frame="ui:ink-stroke" />
      </node>
      <Title name="next" size={size.heading} y={16} width={560} height={44} />
      <Text name="total" size={size.small} y={-24} width={560} height={32} />
    </node>
    <node name="clock" top={TITLE_BAR + 124} width={720} height={6 * STEP} safe>
      <node name="ash" x={-296} top={0} width={4} height={6 * STEP}>
        <Sprite frame="ui:white" color="#8a8078" alpha={120} />
      </node>
      <node name="stick" x={-296} anchorY={0} bottom={0} width={14} height={6 * STEP}>
        <Sprite frame="ui:white" color="#a8583a" />
      </node>
      <node name="ember" x={-296}>
        <Glow color="#ff9a50" width={150} />
        <node width={18} height={18}>
          <Sprite frame="ui:glow-gold" blend="add" />
        </node>
        <Motes color="#e8dcd0" reach={26} />
      </node>
      <node name="gifts" {...full}>
        <Panel ground="row" name="gift" x={44} width={580} height={126}>
          <node name="tie" x={-318} width={60} height={3}>
            <Sprite frame="ui:white" color={ink.gold} alpha={150} />
          </node>
          <Title name="minutes" align="left" size={size.large} left={22} width={130} height={60} />
          <GoodsRow left={164} width={250} />
          <ClaimButton right={18} y={0} />
        </Panel>
      </node>
    </node>
    <TitleBar />
  </node>
);
