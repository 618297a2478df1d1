import {
  ETileListView,
  full,
  Glow,
  ink,
  ItemCell,
  Layout,
  List,
  ref,
  size,
  Sprite,
  Stamp,
  Text,
  TextButton,
  Title,
} from '@/ui/kit';
import { PfDXXBGift } from './pfDXXBGift';
import { HuntStyle } from './pfDXXBStyle';

export default (
  <node name="pfDXXBGift" {...full}>
    <PfDXXBGift list={ref('pfDXXBStyle/sv/list', ETileListView)} />
    <HuntStyle>
      <List top={14} bottom={14} left={14} right={14} gap={12}>
        <node name="gift" width={656} height={226}>
          <Sprite frame="ui:plate-gift" />
          <Title name="title" align="left" size={size.large} left={24} top={8} width={400} height={44} />
          <Text
            name="left"
            align="right"
            size={size.note}
            color={ink.faint}
            right={24}
            top={14}
            width={190}
            height={30}
          />
          <Glow x={-262} y={-26} width={190} color="#ffb52e" />
          <node name="art" x={-262} y={-26} width={120} height={120}>
            <Sprite />
          </node>
          <ItemCell name="reward" x={-162} y={-26} scale={0.66} />
          <node name="slots" x={20} y={-26} width={262} height={96}>
            <Layout spacingX={8} />
            <node name="slot" width={82} height={82}>
              <node name="empty" width={80} height={80}>
                <Sprite frame="ui:panel-line" />
                <node width={44} height={44}>
                  <Sprite frame="ui:sign-plus" />
                </node>
              </node>
              <ItemCell name="goods" scale={0.66} />
            </node>
          </node>
          <TextButton name="btnBuy" small right={20} bottom={58} width={146} />
          <Stamp name="soldOut" tid="sameless_96" right={24} bottom={58} active={false} />
        </node>
      </List>
    </HuntStyle>
  </node>
);
