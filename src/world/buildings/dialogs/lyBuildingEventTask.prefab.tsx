/*
 * Lays out the exploration tasks of a building: a progress bar with a note, then a column with the
 * special task, a detail panel and counted rows. The special task's row carries both a tick and an
 * arrow.
 */
import { Bar, ink, Layout, Panel, ref, size, Sprite, Text } from '@/ui/kit';
import { LyBuildingEventTask } from './lyBuildingEventTask';

/**
 * The frame is optional because the counted row leaves it unset. The icon ends at 18 + 44 = 62,
 * which keeps a gap of 16 before the texts that start at 78.
 */
const Icon = ({ frame }: { frame?: string }) => (
  <node name="icon" left={18} width={44} height={44}>
    <Sprite frame={frame} color={ink.darkTitle} />
  </node>
);

/**
 * The "rows" column is anchored at its top edge, so it grows downwards as its content gets taller.
 * That edge lies 620 / 2 - 204 = 106 below the top of the content, 16 under the note, which ends
 * at 54 + 36 = 90. The nested "counts" column repeats the spacing of 14, so its rows line up with
 * the panels above.
 */
export default (
  <node name="lyBuildingEventTask">
    <LyBuildingEventTask content={ref('content')} />
    <node name="content" width={600} height={620}>
      <Bar look="gold" text="" top={12} width={540} height={34} />
      <Text name="note" top={54} width={560} height={36} size={size.small} color={ink.darkFaint} />
      <node name="rows" y={204} anchorY={1} width={570}>
        <Layout type="column" spacingY={14} />
        <Panel name="btnSpecial" ground="rowPaper" width={570} height={72}>
          <Icon frame="ui:icon-crowned-skull" />
          <Text name="specialName" align="left" left={78} color={ink.dark} />
          <node name="done" right={70} width={40} height={40}>
            <Sprite frame="ui:mark-picked" />
          </node>
          <node name="arrow" right={20} width={36} height={36} angle={90}>
            <Sprite frame="ui:sign-right" color={ink.darkTitle} />
          </node>
        </Panel>
        <Panel name="detail" ground="inset" width={570} height={140}>
          <Text name="title" align="left" left={24} top={14} width={330} height={40} bold color={ink.darkTitle} />
          <Text name="gain" align="right" right={24} top={20} size={size.small} color={ink.darkGood} />
          <Text
            name="desc"
            align="left"
            left={24}
            top={60}
            width={520}
            height={66}
            size={size.small}
            color={ink.dark}
          />
        </Panel>
        <node name="counts" width={570}>
          <Layout type="column" spacingY={14} />
          <Panel name="row" ground="rowPaper" width={570} height={72}>
            <Icon />
            <Text name="name" align="left" left={78} color={ink.dark} />
            <Text name="count" align="right" right={24} bold color={ink.dark} />
          </Panel>
        </node>
      </node>
    </node>
  </node>
);
