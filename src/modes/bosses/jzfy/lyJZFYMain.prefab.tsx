import { GoodsRow } from '@/items/kit';
import { PfPaiHangBang } from '@/ranks/kit';
import {
  ETapButtonGroup,
  ETileListView,
  full,
  ink,
  Layout,
  List,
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
  <List name="svSouLing" top={16} bottom={12} width={672} empty="JZFY_NO_RESULT">
    <node name="pfJZFYShouLingItem" width={672} height={172}>
      <Sprite frame="ui:plate" />
      <Text name="round" left={24} top={4} align="left" width={624} height={52} />
      <Text name="lbRank" left={24} bottom={14} align="left" width={380} height={88} color={ink.gold} />
      <GoodsRow right={16} bottom={12} width={220} />
    </node>
  </List>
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
