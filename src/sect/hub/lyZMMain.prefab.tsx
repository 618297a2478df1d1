import {
  Backdrop,
  Bar,
  Enter,
  full,
  IconButton,
  ink,
  outlined,
  Panel,
  ref,
  Rich,
  size,
  Sprite,
  Text,
  Title,
  TitleBar,
} from '@/ui/kit';
import { HallFront, HallFrontView } from '../members/hallFront';
import { LyZMMain } from './lyZMMain';
import { StairLights, StairLightsView } from './stairLights';

/** The buildings on both sides of the stair, and those that stand on it. They are named after the layers they open. */
const SITES: readonly [name: string, x: number, y: number][] = [
  ['lyZMJisi', -238, 92],
  ['lyZMWarMain', 0, 92],
  ['lyZMMagic', 238, 92],
  ['lyZMBargainirg', -238, -104],
  ['lyJMHongBao', 0, -104],
  ['lyZMDC', 238, -104],
  ['lyZMAssist', -238, -300],
  ['lyGuildFight', 0, -300],
  ['lyZMBuild', 238, -300],
];

/** It is smaller, or it would cover the hall's name. */
const TOWER = 'lyZMWarMain';

const Building = ({ site: [name, x, y] }: { site: (typeof SITES)[number] }) => (
  <node name={name} x={x} y={y} width={196} height={182}>
    <node name="picture" width={202} height={210} y={name === TOWER ? -6 : 18} scale={name === TOWER ? 0.77 : 1}>
      <Sprite frame={`sectHub:${name}`} />
    </node>
    <node name="plate" y={-68} width={150} height={38}>
      <Sprite frame="home:plate" />
      <Title name="txt" tid={`ZM_SITE_${name}`} size={24} width={136} height={32} y={1} />
    </node>
    <node name="lock" y={-32} width={40} height={40} active={false}>
      <Sprite frame="ui:sign-lock" />
    </node>
  </node>
);

/** The sect: its hall above a long stair, and everything that the members do together on the terraces below. */
export default (
  <node name="lyZMMain" {...full}>
    <LyZMMain
      front={ref('hallFront', HallFrontView)}
      lights={ref('stairLights', StairLightsView)}
      sites={ref('sites')}
    />
    <Backdrop scene="sectHall" />
    <StairLights />
    <node name="sites">
      {SITES.map((site) => (
        <Building site={site} />
      ))}
    </node>
    <node name="lyZMZhuDian" y={306} width={560} height={214}>
      <Enter from="pop" />
      <HallFront scale={0.82} />
      <node name="plate" y={-118} width={300} height={46}>
        <Sprite frame="home:plate" />
        <Title name="sectName" size={30} width={280} height={40} y={1} />
      </node>
    </node>
    <TitleBar />
    <node name="standing" top={122} left={0} right={0} height={74} safe>
      <node name="logo" left={20} width={62} height={71}>
        <Sprite />
      </node>
      <Text name="level" align="left" left={92} top={2} bold color={ink.gold} width={150} height={34} {...outlined} />
      <Text name="online" align="left" left={92} top={38} size={size.small} width={210} height={32} {...outlined} />
      <node name="btnBuild" right={20} width={320} height={70}>
        <Bar look="gold" name="buildBar" text="" y={10} width={300} />
        <Text name="buildNote" y={-20} size={size.note} width={316} height={26} {...outlined} />
      </node>
    </node>
    <Panel name="board" bottom={16} width={688} height={148} safe>
      <Enter delay={0.1} />
      <node name="btnNotice" left={14} top={12} width={430} height={124}>
        <Text name="notice" align="left" left={6} top={0} size={size.small} color={ink.gold} width={418} height={58} />
        <Rich name="line0" align="left" left={6} top={64} size={size.note} width={424} />
        <Rich name="line1" align="left" left={6} top={94} size={size.note} width={424} />
      </node>
      <IconButton name="btnLog" icon="ui:icon-notebook" tid="LYZMMAIN_2" right={168} top={12} />
      <IconButton name="btnShop" icon="ui:icon-shop" tid="LYZMMAIN_3" right={90} top={12} />
      <IconButton name="btnChat" icon="ui:icon-conversation" tid="LYZMMAIN_4" right={12} top={12} />
    </Panel>
  </node>
);
