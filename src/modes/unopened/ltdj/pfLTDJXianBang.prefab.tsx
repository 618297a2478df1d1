import { PlayerFigure, TitleBadge } from '@/player/head';
import { EmptyNote, full, ink, Panel, ref, size, Sprite, Text } from '@/ui/kit';
import { PfLTDJXianBang } from './pfLTDJXianBang';

const PLACES = [
  [0, 40],
  [-228, -60],
  [228, -90],
] as const;

export default (
  <node name="pfLTDJXianBang" {...full}>
    <PfLTDJXianBang places={ref('places')} />
    <node name="places">
      {PLACES.map(([x, y]) => (
        <node name="place" x={x} y={y}>
          <PlayerFigure y={-150} scale={0.4} />
          <TitleBadge width={200} y={210} />
          <Panel ground="row" y={-232} width={216} height={136}>
            <Text name="userName" bold y={26} width={200} height={36} />
            <Text name="jiFen" y={-8} size={size.small} color={ink.gold} width={200} height={30} />
            <Text name="serverName" y={-40} size={size.note} color={ink.faint} width={200} height={28} />
          </Panel>
          <node name="badge" y={-164} width={60} height={60}>
            <Sprite />
          </node>
        </node>
      ))}
    </node>
    <EmptyNote tid="LTDJ_NOBODY" />
  </node>
);
