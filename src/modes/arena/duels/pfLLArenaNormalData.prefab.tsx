import { PlayerHead } from '@/player/head';
import {
  Emblem,
  Enter,
  ETileListView,
  full,
  Heading,
  ink,
  List,
  Note,
  Panel,
  type Place,
  ref,
  size,
  Sprite,
  Text,
  TextButton,
} from '@/ui/kit';
import { EFormationType } from '@/cards/formation/formationTypes';
import { PfLLArenaNormalData } from './pfLLArenaNormalData';

const ROW = { width: 680, height: 176 };

/** One duellist of a past duel. The winner's half is lit. */
const Side = ({ way, ...place }: Place & { way: -1 | 1 }) => (
  <node width={330} height={124} {...place}>
    <node name="ground" {...full}>
      <Sprite />
    </node>
    <PlayerHead x={way * 110} y={6} scale={0.86} canTouch formationType={EFormationType.PVP} />
    <Text name="name" x={-way * 46} y={38} bold width={190} height={34} wrap={false} />
    <Text name="ce" x={-way * 46} y={8} size={size.small} color={ink.gold} width={190} height={30} wrap={false} />
    <Text name="rank" x={-way * 46} y={-20} size={size.note} width={190} height={26} wrap={false} />
    <Text name="change" x={-way * 46} y={-44} size={size.note} width={190} height={26} wrap={false} />
    <node name="seal" x={way * 142} y={-38} width={46} height={46} angle={8 * way}>
      <Sprite frame="ui:seal" />
      <Text name="txt" size={size.note} bold color={ink.onRed} width={40} height={36} />
    </node>
  </node>
);

export default (
  <node name="pfLLArenaNormalData" {...full}>
    <PfLLArenaNormalData list={ref('list', ETileListView)} />
    <Panel top={8} width={704} height={210}>
      <Enter from="above" />
      <Emblem art="trial-arena" ring="blades" x={-258} width={130} />
      {[0, 1, 2, 3, 4, 5].map((index) => (
        <Text
          name={`fact${index}`}
          x={-164 + 256 * (index % 2)}
          y={56 - 56 * Math.floor(index / 2)}
          align="left"
          size={size.small}
          width={index % 2 ? 246 : 250}
          height={48}
        />
      ))}
    </Panel>
    <Panel top={230} bottom={8} width={704}>
      <Heading tid="PFLLARENANORMALDATA_2" top={10} />
      <List top={60} bottom={10} width={684} gap={10} empty="PFLLARENANORMALDATA_4">
        <Panel name="duel" ground="row" {...ROW}>
          <Note name="time" x={-326} y={70} align="left" width={300} height={28} />
          <Side name="own" way={-1} x={-168} y={-18} />
          <Side name="enemy" way={1} x={168} y={-18} />
          <TextButton
            small
            metal="jade"
            name="btnReport"
            tid="PFLLARENANORMALDATA_3"
            x={266}
            y={66}
            width={120}
            scale={0.8}
          />
        </Panel>
      </List>
    </Panel>
  </node>
);
