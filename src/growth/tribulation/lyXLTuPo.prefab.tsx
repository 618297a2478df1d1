import {
  Backdrop,
  Emblem,
  Enter,
  full,
  ink,
  ItemCell,
  Layout,
  Note,
  outlined,
  Panel,
  ref,
  Rich,
  size,
  Skeleton,
  Sprite,
  Text,
  TextButton,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { LyXLTuPo } from './lyXLTuPo';
import { StormSky } from './stormSky';

const PANEL = 232;

export default (
  <node name="lyXLTuPo" {...full}>
    <LyXLTuPo itemC={ref('itemC')} wants={ref('wants')} />
    <Backdrop scene="tribulation" />
    <node top={TITLE_BAR} bottom={PANEL + 24} width={720} safe>
      <StormSky y={390} speed={10} />
      <node y={-360}>
        <Skeleton path="spine/fx/ground.violet" />
      </node>
      <node y={-370} scale={0.52}>
        <Skeleton path="spine/liHui/dazuo" />
      </node>
      <Emblem color="#b9a8ff" y={160} width={300}>
        <Note tid="LYXLTUPO_COST" y={174} color={ink.text} width={240} height={34} {...outlined} />
        <node name="spendOneIconS" width={180} height={180}>
          <Sprite />
        </node>
        <node name="itemC">
          <Layout spacingX={12} />
          <ItemCell />
        </node>
      </Emblem>
      <node name="wants" y={-32} height={44}>
        <Layout spacingX={12} />
        <node name="want" width={310} height={44} active={false}>
          <Sprite frame="ui:tip" />
          <Rich name="txt" size={size.small} width={250} height={38} />
          <node name="more" right={10} width={20} height={20}>
            <Sprite frame="ui:sign-right" />
          </node>
        </node>
      </node>
    </node>
    <Panel bottom={24} width={672} height={PANEL} safe>
      <Enter />
      <Rich name="desL" top={22} size={size.large} width={600} height={44} />
      <Text name="reason" top={70} size={size.small} color={ink.gold} width={600} height={36} />
      <TextButton name="btnGo" tid="LYXLJIACHENG_8" metal="jade" x={-152} bottom={30} width={280} />
      <TextButton name="btnUpgrade" tid="LYDZXLMAIN_18" bottom={30} width={280} />
    </Panel>
    <TitleBar tid="sameless_129" back="btnBack" />
  </node>
);
