import { Bar, ETapButtonGroup, ink, LittleCard, Panel, ref, size, Sprite, TabRow, Text, TextButton } from '@/ui/kit';
import { LyFightRecord, ROW_HEIGHT, UNIT_ROWS } from './lyFightRecord';
import { SideHead } from './sideHead';

const Column = ({ name, x, look }: { name: string; x: number; look: 'jade' | 'red' }) => (
  <node name={name} x={x} top={0}>
    <SideHead name="head" y={-58} />
    {Array.from({ length: UNIT_ROWS }, (_, index) => (
      <Panel name={`unit${index}`} ground="rowPaper" y={-240 - index * ROW_HEIGHT} width={300} height={ROW_HEIGHT - 6}>
        <LittleCard x={-106} scale={0.66} />
        <node name="artifacts" x={-106} width={72} height={72}>
          <Sprite frame="ui:round" />
          <node width={48} height={48}>
            <Sprite frame="ui:icon-relic-blade" />
          </node>
        </node>
        <Text name="value" x={-56} y={15} align="left" bold color={ink.dark} />
        <Text name="share" x={138} y={14} align="right" size={size.note} color={ink.darkFaint} />
        <Bar look={look} x={41} y={-18} width={196} />
      </Panel>
    ))}
  </node>
);

/** Two columns, one for each side, of what every card dealt, healed or endured. */
export default (
  <node name="lyFightRecord">
    <LyFightRecord content={ref('content')} tabs={ref('content/tabs', ETapButtonGroup)} />
    <node name="content" width={628} height={200}>
      <Column name="own" x={-156} look="jade" />
      <Column name="enemy" x={156} look="red" />
      <TabRow top={128} left={8} tabWidth={201} />
      <TextButton name="btnReplay" tid="LYFIGHTSUCCESS_REPLAY" small bottom={4} active={false} />
    </node>
  </node>
);
