import { PlayerFigure, TitleBadge } from '@/player/head';
import { EmptyNote, full, ref, Sprite } from '@/ui/kit';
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
          <node name="badge" y={-190} width={60} height={60}>
            <Sprite />
          </node>
        </node>
      ))}
    </node>
    <EmptyNote tid="LTDJ_NOBODY" />
  </node>
);
