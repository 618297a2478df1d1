/*
 * Builds the overview screen by adding two things to the shared beast layout: arrows and dots as
 * controls around the beast, and the results with the day's seals as a further view in the panel.
 * The nodes carry names, sizes and pictures, while `LyJZFYMain` receives the tabs, the ranking and
 * the result list by reference. The column of seals takes its spacing from the controller's `GAP`,
 * so both work with the same value.
 */
import { GoodsRow } from '@/items/kit';
import { PfPaiHangBang } from '@/ranks/kit';
import {
  ETapButtonGroup,
  ETileListView,
  full,
  Glow,
  ink,
  Layout,
  List,
  Note,
  Panel,
  ref,
  SignButton,
  size,
  Sprite,
  Text,
  Title,
  TitleBar,
} from '@/ui/kit';
import { BeastLayout } from './beastLayout';
import { GAP, LyJZFYMain } from './lyJZFYMain';

/**
 * The row of dots is built with this fixed number of nodes, so it can't stand for more beasts than
 * this.
 */
const MOST_BEASTS = 9;

/**
 * Nine dots of 16 with eight gaps of 8 take up 144 + 64 = 208. A higher `MOST_BEASTS` widens the
 * row, which sits near the right edge.
 */
const Picker = () => (
  <node name="picker">
    <SignButton name="btnLeft" sign="left" x={-300} />
    <SignButton name="btnRight" sign="right" x={300} />
    <node name="tagTabs" x={250} y={-218} height={16}>
      <Layout spacingX={8} />
      {Array.from({ length: MOST_BEASTS }, () => (
        <node width={16} height={16}>
          <Sprite frame="ui:dot" />
        </node>
      ))}
    </node>
  </node>
);

/** The height of a round's result, of which more scroll. */
const RESULT = 116;

/** One of the day's beasts: bound, breaking loose, or beaten. A tap shows it above. */
const Seal = () => (
  <Panel name="seal" ground="row" width={672} height={104}>
    <node name="medal" x={-246} width={100} height={100}>
      <Glow name="loose" width={210} color="#ff9a5a" />
      <node width={88} height={88}>
        <Sprite frame="ui:round" />
      </node>
      <node name="head" width={72} height={72}>
        <Sprite />
      </node>
      <node name="chosen" width={104} height={104}>
        <Sprite frame="ui:ring-gold" />
      </node>
      <node name="bound" width={40} height={40}>
        <Sprite frame="ui:sign-lock" />
      </node>
    </node>
    <Title name="beast" x={-150} align="left" size={size.large} width={280} height={48} />
    <Text name="state" align="right" x={300} bold width={260} height={40} />
  </Panel>
);

/** The usual note of an empty list is higher than a result. */
const NoResult = () => (
  <Panel name="empty" ground="row" width={672} height={RESULT} active={false}>
    <Note tid="JZFY_NO_RESULT" size={size.body} width={620} height={80} />
  </Panel>
);

/**
 * The list starts at 16 and is 116 + 8 = 124 high, so it ends at 140. The seals start at 116 + 44
 * = 160, which leaves 20 between them. Both depend on `RESULT`, so they move together when it
 * changes.
 */
const Results = () => (
  <node name="results" {...full}>
    <node name="seals" top={RESULT + 44} bottom={14} width={672}>
      <Layout type="column" spacingY={GAP} />
      <Seal />
    </node>
    <List name="svSouLing" top={16} height={RESULT + 8} width={672} gap={8} empty={<NoResult />}>
      <Panel name="pfJZFYShouLingItem" ground="row" width={672} height={RESULT}>
        <Text name="nextTxt" width={620} height={80} />
        <node name="result" width={672} height={116}>
          <node name="mark" x={-282} width={64} height={64}>
            <Sprite />
          </node>
          <Text name="lbRank" x={-232} y={18} align="left" bold width={280} height={38} wrap={false} color={ink.gold} />
          <Note name="round" x={-232} y={-20} align="left" width={280} height={32} wrap={false} />
          <GoodsRow right={12} width={264} cell={80} gap={8} align="center" />
        </node>
      </Panel>
    </List>
  </node>
);

/**
 * `svSouLing` is a node of `Results`, so that reference needs the `views` passed below. The other
 * two have to be found inside `BeastLayout`.
 */
export default (
  <node name="lyJZFYMain" {...full}>
    <LyJZFYMain
      tabs={ref('tabs', ETapButtonGroup)}
      ranking={ref('pfPaiHangBang', PfPaiHangBang)}
      svSouLing={ref('svSouLing', ETileListView)}
    />
    <BeastLayout tid="LYJZFYMAIN_1" controls={<Picker />} views={<Results />} />
    <TitleBar />
  </node>
);
