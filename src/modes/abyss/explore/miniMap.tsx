import { EXlsName, rowsOf } from '@/game';
import { fill, part, setNodeRedPoint, showRows, UIBase } from '@/ui';
import { Glow, ink, Layout, outlined, type Place, size, Sprite, Text, Title } from '@/ui/kit';

/** The floors as lights on a rope: where the player has been, where he is, and what lies in the dark. */
export class MiniMapView extends UIBase {
  show(floor: number, canDescend: boolean): void {
    showRows(part(this, 'lights'), rowsOf(EXlsName.SYMY_MAP), (light, { id }) =>
      fill(light, {
        glow: id === floor,
        lamp: {
          frame: id > floor ? 'ui:radio' : id === floor ? 'ui:radio-on' : 'ui:dot-on',
          grey: id > floor && !(canDescend && id === floor + 1),
        },
      }),
    );
    fill(this, { number: floor });
    setNodeRedPoint(part(this, 'number'), canDescend);
  }
}

export const MiniMap = (place: Place) => (
  <node name="miniMap" width={92} height={330} {...place}>
    <MiniMapView />
    <node name="rope" width={3} height={300} y={-20}>
      <Sprite frame="ui:white" color={ink.gold} alpha={110} />
    </node>
    <Title name="number" y={132} size={size.heading} width={60} height={50} {...outlined} />
    <node name="lights" y={-30}>
      <Layout type="column" spacingY={14} />
      <node name="light" width={26} height={26}>
        <Glow color="#8ff0e4" width={84} />
        <node name="lamp" width={26} height={26}>
          <Sprite />
        </node>
      </node>
    </node>
    <Text name="label" tid="ABYSS_FLOORS" y={-176} size={size.note} width={110} height={28} {...outlined} />
  </node>
);
