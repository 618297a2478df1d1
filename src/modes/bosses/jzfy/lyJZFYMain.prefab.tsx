import { GoodsRow } from '@/items/kit';
import { PfPaiHangBang } from '@/ranks/kit';
import {
  ETapButtonGroup,
  ETileListView,
  full,
  ink,
  Layout,
  List,
  Note,
  Panel,
  ref,
  SignButton,
  Sprite,
  Text,
  TitleBar,
} from '@/ui/kit';
import { BeastLayout } from './beastLayout';
import { LyJZFYMain } from './lyJZFYMain';

const MOST_BEASTS = 9;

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

const Results = () => (
  <node name="results" {...full}>
    <node name="watermark" bottom={60} width={280} height={280} opacity={40}>
      <Sprite frame="ui:icon-crossed-swords" />
    </node>
    <List name="svSouLing" top={16} bottom={12} width={672} gap={8} empty="JZFY_NO_RESULT">
      <Panel name="pfJZFYShouLingItem" ground="row" width={672} height={116}>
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
