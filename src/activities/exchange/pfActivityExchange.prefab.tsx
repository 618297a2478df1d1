import { GoodsRow } from '@/items/kit';
import {
  Badge,
  Countdown,
  CountdownView,
  Enter,
  full,
  Heading,
  ink,
  ItemCell,
  Layout,
  Motes,
  Panel,
  ref,
  Rich,
  size,
  Sprite,
  Text,
  TextButton,
} from '@/ui/kit';
import { Balance, BalanceView } from './balance';
import { PfActivityExchange } from './pfActivityExchange';

const COUNTER = 530;

const PanTitle = ({ name, tid }: { name: string; tid: string }) => (
  <Text
    name={name}
    tid={tid}
    bold
    color={ink.gold}
    y={-222}
    width={170}
    height={36}
    outline={2}
    outlineColor={ink.rim}
  />
);

export default (
  <node name="pfActivityExchange" {...full}>
    <PfActivityExchange balance={ref('kuang', BalanceView)} countdown={ref('countdown', CountdownView)} />
    <Motes top={260} reach={320} />
    <Panel name="timeBg" ground="soft" top={10} width={300} height={46}>
      <Countdown color={ink.gold} />
    </Panel>
    <node top={64} bottom={COUNTER + 20} width={620}>
      <Enter from="pop" />
      <Balance
        yours={
          <>
            <node name="spendBg" y={-120} width={150} height={110}>
              <node name="icon" y={16} width={84} height={84}>
                <Sprite />
              </node>
              <Text
                name="num"
                y={-40}
                bold
                size={size.large}
                width={150}
                height={40}
                outline={2}
                outlineColor={ink.rim}
              />
            </node>
            <PanTitle name="leftTitle" tid="XSDH_YOURS" />
          </>
        }
        wanted={
          <>
            <ItemCell name="treasure" y={-104} scale={0.9} />
            <PanTitle name="rightTitle" tid="XSDH_WANTED" />
          </>
        }
      />
    </node>
    <Panel name="counter" bottom={12} left={20} right={20} height={COUNTER}>
      <Enter delay={0.1} />
      <GoodsRow name="panel" top={20} width={600} align="center" gap={18} />
      <Heading tid="XSDH_RULES" top={132} />
      <node name="rules" top={190} width={620} height={220}>
        <Layout type="column" spacingY={6} />
        <Rich name="desc" x={-310} align="left" size={size.small} color={ink.text} width={620} />
      </node>
      <TextButton name="btnGo" tid="XSDH_GO" bottom={14} width={320}>
        <Badge name="dot" right={-2} top={-6} />
      </TextButton>
    </Panel>
  </node>
);
