import { ETileListView, full, Glow, ink, List, Panel, type Place, ref, size, Sprite, Text } from '@/ui/kit';
import { PfWMZBScheduleDetail } from './pfWMZBScheduleDetail';

const COLUMNS = [60, 148, 236];

const Round = (place: Place) => (
  <Panel ground="rowPaper" name="round" width={584} height={84} {...place}>
    <node name="tag" {...full}>
      <Glow color="#ffb45e" x={-242} width={130} />
      <Text tid="LYWMZB_NOW" right={20} size={size.small} bold color={ink.darkBad} width={90} height={32} />
    </node>
    <node x={-242} width={62} height={62}>
      <Sprite frame="ui:ring-gold" />
      <Text name="lbRound" font="title" size={size.large} color={ink.darkTitle} />
    </node>
    <Text name="lbName" left={100} y={18} align="left" bold color={ink.dark} width={300} height={34} />
    <Text name="lbDate" left={100} y={-18} align="left" size={size.small} color={ink.dark} width={390} height={30} />
  </Panel>
);

const Band = ({ ground, ...place }: Place & { ground?: 'rowPaper' }) => (
  <node name="band" width={584} height={52} {...place}>
    {ground && <Sprite frame="ui:row-paper" />}
    <Text name="lbRank" x={-176} bold color={ink.darkTitle} width={200} height={40} />
    {COLUMNS.map((x, index) => (
      <Text name={`lbScore${index + 1}`} x={x - 18} color={ink.dark} width={92} height={40} />
    ))}
  </node>
);

/** The rounds with their dates, and the points for each place of a group. */
export default (
  <node name="pfWMZBScheduleDetail" {...full}>
    <PfWMZBScheduleDetail
      list={ref('sv', ETileListView)}
      itemList={[0, 1, 2].map((index) => ref(`itemList/${index}`))}
    />
    <node name="itemList" top={8} width={584} height={276}>
      {[0, 1, 2].map((index) => (
        <node name={String(index)} top={92 * index} width={584} height={84}>
          <Round />
        </node>
      ))}
    </node>
    <Text tid="LYWMZB_SCORES" top={300} bold color={ink.darkTitle} width={580} height={36} />
    <Panel ground="inset" top={344} bottom={8} width={584}>
      <Band name="titles" top={6} />
      <List name="sv" top={60} bottom={8} width={570} gap={4}>
        <Band ground="rowPaper" width={566} />
      </List>
    </Panel>
  </node>
);
