import {
  Emblem,
  Enter,
  ETileListView,
  full,
  Glow,
  Heading,
  IconButton,
  ink,
  ItemCell,
  List,
  Note,
  Panel,
  ref,
  Rich,
  SignButton,
  size,
  Sprite,
  Stars,
  Text,
  TextButton,
  Title,
} from '@/ui/kit';
import { CostButton } from '@/items/kit';
import { Flash } from '../../kit/flash';
import { PfGouYuDevelopQuenching } from './pfGouYuDevelopQuenching';

const Side = ({ name, x }: { name: string; x: number }) => (
  <Panel name={name} ground="row" x={x} width={316} height={140}>
    <Text name="caption" y={48} width={296} height={30} size={size.small} color={ink.gold} />
    <Rich name="lines" y={-16} width={296} height={96} size={size.small} lineHeight={30} />
  </Panel>
);

const TypeButton = ({ name, icon, x, color }: { name: string; icon: string; x: number; color: string }) => (
  <IconButton name={name} icon={icon} text=" " x={x} scale={1.25}>
    <Glow name="on" width={200} color={color} />
  </IconButton>
);

export default (
  <node name="pfGouYuDevelopQuenching" {...full}>
    <PfGouYuDevelopQuenching list={ref('list', ETileListView)} />
    <node name="stage" top={0} bottom={690} width={720}>
      <Emblem color="#8ff0e0" width={250}>
        <node name="noPiece" width={150} height={150} opacity={90}>
          <Sprite frame="ui:icon-yin-yang" />
        </node>
        <node name="piece" width={200} height={200}>
          <Sprite />
        </node>
      </Emblem>
      <Stars name="pieceStars" y={-126} star={34} />
      <TypeButton name="btnYin" icon="ui:icon-moon.violet" x={-240} color="#c9a6ff" />
      <TypeButton name="btnYang" icon="ui:icon-sun.gold" x={240} color="#ffc46b" />
      <Flash name="yinFlash" tone="violet" />
      <Flash name="yangFlash" />
    </node>
    <Panel bottom={12} width={688} height={670}>
      <Enter />
      <node name="compare" y={244}>
        <Side name="now" x={-162} />
        <Side name="next" x={162} />
      </node>
      <CostButton y={108} width={230} />
      <SignButton name="btnTips" sign="help" x={-200} y={82} />
      <TextButton name="btnSave" tid="GEAR_SAVE_ROLL" metal="jade" x={226} y={82} width={190} />
      <List top={304} bottom={18} left={16} right={16} empty>
        <Panel ground="row" width={648} height={128}>
          <node name="select" {...full}>
            <Sprite frame="ui:row-on" />
          </node>
          <ItemCell x={-258} />
          <Title name="tName" x={-186} y={40} align="left" width={310} height={38} size={size.large} />
          <Rich name="lines" x={-186} y={-18} align="left" width={340} height={76} size={size.note} lineHeight={25} />
          <Note name="wearer" x={232} y={38} width={170} height={44} size={size.note} />
          <TextButton name="btnChoose" tid="PFGOUYUDEVELOPQUENCHING_8" metal="jade" small x={236} y={-18} />
        </Panel>
      </List>
    </Panel>
    <node name="pool" {...full} active={false}>
      <Panel ground="dialog" y={80} width={620} height={250}>
        <Heading tid="PFGOUYUDEVELOPQUENCHING_0" top={24} />
        <Rich name="poolLeft" x={-150} y={-30} width={280} height={130} size={24} lineHeight={38} color={ink.good} />
        <Rich name="poolRight" x={150} y={-30} width={280} height={130} size={24} lineHeight={38} color={ink.good} />
      </Panel>
    </node>
  </node>
);
