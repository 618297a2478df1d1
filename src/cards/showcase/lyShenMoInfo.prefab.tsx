/*
 * Lays out a card for viewing: a panel with figure, power, level, stars, main attributes and
 * skills, above a scrolling list of what the card wears. `LyShenMoInfo` receives the content node
 * and the list as references and fills the other nodes by name. The attribute panels take their
 * names from `MAIN_ATTRS`, the same array that the script loops over, so the two stay in step.
 */
import {
  ETileListView,
  Glow,
  ink,
  ItemCell,
  List,
  Note,
  Panel,
  ref,
  SignButton,
  size,
  Sprite,
  Text,
  Title,
} from '@/ui/kit';
import { Figure } from '../kit';
import { MAIN_ATTRS } from '../levelUp/attrSections';
import { SkillCell, SkillRow } from '../skills/skillRow';
import { LyShenMoInfo } from './lyShenMoInfo';

/**
 * Attribute panels are 48 apart, at y 60, 12, -36 and so on. The list starts at 532, which leaves
 * 12 below the panel of 520. Each gear cell holds both an item cell and a skill cell in the same
 * spot, and `drawWorn` shows one of them, so both have to remain in the template.
 */
export default (
  <node name="lyShenMoInfo">
    <LyShenMoInfo content={ref('content')} list={ref('list', ETileListView)} />
    <node name="content" width={620} height={1000}>
      <Panel name="baseInfo" ground="dialog" top={0} width={612} height={520}>
        <Glow x={-156} y={50} width={400} />
        <Glow x={-156} y={50} width={320} color="#fff0c8" />
        <Figure x={-156} y={-96} scale={0.42} />
        <node name="cardCapm" left={20} top={20} width={52} height={52}>
          <Sprite />
        </node>
        <Title name="name" x={-222} y={214} align="left" width={440} height={52} />
        <node name="campEffect" right={24} top={24} width={44} height={44}>
          <Sprite />
        </node>
        <Text name="power" x={10} y={156} align="left" width={220} height={40} color={ink.gold} bold />
        <SignButton name="btnDetail" sign="search" x={260} y={150} />
        <Text name="lblv" x={10} y={110} align="left" />
        <node name="starParentNode" x={200} y={108} />
        {MAIN_ATTRS.map((key, index) => (
          <Panel name={key} ground="soft" x={142} y={60 - 48 * index} width={280} height={42}>
            <Note name="title" x={-128} align="left" width={150} height={32} />
            <Text name="num" x={128} align="right" width={100} height={34} />
          </Panel>
        ))}
        <SkillRow bottom={28} />
      </Panel>
      <List top={532} bottom={0} left={0} right={0} gap={6}>
        <Panel ground="rowPaper" width={612} height={124}>
          <Text name="lb" x={-242} width={104} height={60} size={size.note} bold color={ink.darkTitle} />
          <List name="strip" horizontal gap={8} right={12} width={478} height={116}>
            <node width={104} height={112}>
              <ItemCell scale={0.9} />
              <SkillCell name="pfFQItem" />
              <Text name="forge" y={-36} width={100} height={26} size={size.note} outline={2} outlineColor={ink.rim} />
            </node>
          </List>
        </Panel>
      </List>
    </node>
  </node>
);
