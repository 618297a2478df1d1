import { CostButton, CostButtonView } from '@/items/kit';
import {
  CheckButton,
  Emblem,
  full,
  Glow,
  IconButton,
  ink,
  Note,
  Panel,
  ref,
  SignButton,
  size,
  Sprite,
  Text,
  Title,
} from '@/ui/kit';
import { LyWMZBTLZH } from './lyWMZBTLZH';

const BOLT = '#9ac4ff';

const Kind = ({ index, icon }: { index: number; icon: string }) => (
  <node name={`kind${index}`} x={index ? 152 : -152} width={290} height={212}>
    <node name="ground" {...full}>
      <Sprite frame="ui:row" />
    </node>
    <Glow name="glow" color={BOLT} width={250} y={30} />
    <node y={36} width={96} height={96}>
      <Sprite frame={icon} />
    </node>
    <Title name="name" y={-24} size={size.large} width={270} height={40} />
    <Note name="effect" y={-73} width={264} height={46} />
  </node>
);

/** Burns thunder charms: one bolt for one city, or thunder on all of a group. */
export default (
  <node name="lyWMZBTLZH">
    <LyWMZBTLZH content={ref('content')} cost={ref('costButton', CostButtonView)} />
    <Panel ground="dialog" name="content" width={660} height={1010}>
      <Emblem art="thunderStrike" color={BOLT} ring="blades" y={330} width={280} />
      <Title tid="WMZB_STRIKE_TITLE" y={164} width={560} height={60} />
      <node name="kinds" y={24} width={620} height={212}>
        <Kind index={0} icon="ui:icon-lightning-bow.azure" />
        <Kind index={1} icon="ui:icon-lightning-storm.azure" />
      </node>
      <node name="target" y={-138} width={594} height={92}>
        <Sprite frame="ui:row" />
        <node name="logo" left={16} width={66} height={74}>
          <Sprite />
        </node>
        <Text name="name" align="left" left={100} bold width={320} height={40} />
        <Text name="change" align="right" right={20} size={size.small} color={ink.gold} width={150} height={34} />
      </node>
      <CostButton tid="WMZB_STRIKE" y={-266} width={300} />
      <IconButton name="btnRule" icon="ui:icon-scroll-unfurled" tid="WMZB_RULES" left={36} bottom={150} />
      <IconButton name="btnReward" icon="ui:icon-swap-bag" tid="WMZB_SPOILS" right={36} bottom={150} />
      <CheckButton name="toggle" tid="WMZB_SHOW_STRIKES" bottom={20} width={420} height={48} />
      <SignButton sign="close" name="btnClose" top={8} right={8} />
    </Panel>
  </node>
);
