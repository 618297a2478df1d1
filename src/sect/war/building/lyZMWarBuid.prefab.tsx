import {
  Bar,
  ETileListView,
  Glow,
  ink,
  ItemCell,
  List,
  Note,
  Panel,
  PfCe,
  ref,
  Rich,
  SignButton,
  size,
  Skeleton,
  Sprite,
  Text,
  TextButton,
  Title,
} from '@/ui/kit';
import { LyZMWarBuid } from './lyZMWarBuid';

const Button = ({ slot }: { slot: -1 | 0 | 1 }) => (
  <node name={`btn${slot}`} x={150 * slot} bottom={14} width={250} height={112} active={false}>
    <TextButton name="button" bottom={0} metal={slot < 0 ? 'jade' : 'gold'} width={250} height={84} />
    <Note name="txtTip" top={-4} color={ink.darkBad} width={260} height={26} />
  </node>
);

/** A building or tower of the war: who holds it, how strongly, and what can be done about it. */
export default (
  <node name="lyZMWarBuid">
    <LyZMWarBuid
      content={ref('content')}
      panel={ref('panel', ETileListView)}
      pfCe={ref('pfCe', PfCe)}
      effectSpine={ref('effectSpine', Skeleton)}
    />
    <node name="content" width={620} height={920}>
      <Panel ground="inset" name="scene" top={4} width={612} height={266}>
        <Glow color="#b8d8c8" width={330} />
        <node name="icon" y={-2} width={264} height={231}>
          <Sprite />
        </node>
        <node name="effectNode" right={26} bottom={22} width={52} height={52} active={false}>
          <Sprite frame="ui:icon-guards.ink" />
        </node>
        <node name="effectSpine" active={false}>
          <Skeleton path="spine/sect/warEffect" />
        </node>
        <node name="attackTag" left={18} top={18} width={64} height={64}>
          <Sprite />
        </node>
        <SignButton name="btnHelp" sign="help" right={18} top={18} />
      </Panel>
      <Title name="builTitle" top={278} size={size.heading} color={ink.darkTitle} width={580} height={46} />
      <Text name="subName" top={324} size={size.small} color={ink.darkFaint} width={580} height={32} wrap={false} />
      <Bar name="health" look="red" top={362} width={420} />
      <Rich name="desc" top={398} size={size.small} color={ink.dark} width={590} height={92} />
      <node name="lowerCe" top={492} width={590} height={34} active={false}>
        <Text
          tid="ZMWAR_TOWER_FLOOR"
          x={0}
          align="right"
          size={size.small}
          color={ink.darkFaint}
          width={290}
          height={32}
        />
        <Text name="pfCe" x={14} align="left" size={size.small} bold color={ink.darkTitle} width={270} height={32}>
          <PfCe />
        </Text>
      </node>
      <node name="Layout" top={528} width={590} height={64}>
        <node name="pfEffContent" width={560} height={56}>
          <node name="skillItem" x={-246} width={50} height={50}>
            <Sprite frame="ui:round" />
            <node name="icon" width={36} height={36}>
              <Sprite />
            </node>
          </node>
          <Text name="desc" x={-206} align="left" size={size.note} color={ink.dark} width={290} height={30} />
          <Text name="time" x={276} align="right" size={size.note} color={ink.darkTitle} width={180} height={30} />
        </node>
      </node>
      <node name="items" bottom={126} width={592} height={196}>
        <Sprite frame="ui:paper-inset" />
        <Text tid="ZMWAR_ITEMS" top={8} size={size.small} color={ink.darkFaint} width={500} height={30} />
        <Note name="noItems" tid="ZMWAR_NO_USE" y={-14} color={ink.darkFaint} width={540} height={60} />
        <List name="panel" horizontal bottom={6} width={400} height={148} gap={22}>
          <node name="cell" width={112} height={146}>
            <ItemCell top={0} />
            <Rich name="limitNum" bottom={2} size={size.note} color={ink.dark} width={150} height={28} />
          </node>
        </List>
      </node>
      <Button slot={-1} />
      <Button slot={0} />
      <Button slot={1} />
      <Panel ground="dialog" name="btnHelpContent" top={96} right={16} width={380} height={170} active={false}>
        <Text tid="ZMWAR_GUARD_BONUS" top={12} size={size.small} color={ink.gold} width={350} height={34} />
        <Rich name="rContent" top={52} size={size.small} width={344} height={100} />
      </Panel>
    </node>
  </node>
);
