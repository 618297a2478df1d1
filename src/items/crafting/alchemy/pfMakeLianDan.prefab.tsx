/*
 * Builds the alchemy page from three bands: the stage with the product and its chances, the work
 * panel, and the shelf of recipes. The helpers here make the repeated pieces, while nearly all
 * text, visibility and clicks come from `PfMakeLianDan` and `RecipeShelf`, which find nodes by
 * name or by position among their siblings. Renaming or reordering nodes therefore needs a
 * matching change in those classes.
 */
import { qualityColorHex } from '@/game';
import { Component } from '@/ui';
import {
  CountSliderView,
  Badge,
  Bar,
  Emblem,
  EmptyNote,
  Enter,
  ETapButtonGroup,
  ETileListView,
  full,
  Glow,
  Grid,
  ink,
  ItemCell,
  Layout,
  Motes,
  Note,
  Panel,
  ref,
  Rich,
  size,
  Sprite,
  TabRow,
  Text,
  TextButton,
  Title,
} from '@/ui/kit';
import { CostLine, CostLineView } from '../../kit/costLine';
import { CountPicker } from '../pieces';
import { PfMakeLianDan } from './pfMakeLianDan';
import { RecipeShelf, TabArc } from './recipeShelf';

/** Fades its node out and in, a second each way. */
class Pulse extends Component {
  /**
   * Seconds since the component began to run; it keeps growing, and update folds it into a cycle
   * of two seconds.
   */
  private time = 0;

  override update(dt: number): void {
    this.time += dt;
    // The remainder runs from 0 to 2, so its distance from 1 goes 1, 0, 1. Opacity is 255 at the
    // start, 152.5 after half a second, 50 after one second and 255 again after two, never fully
    // invisible.
    this.node.opacity = 50 + 205 * Math.abs((this.time % 2) - 1);
  }
}

/**
 * A square icon: `width` sets the height too, 36 by default. `place` is spread last so that its
 * width replaces the default. The name `pulse` is what adds the fading, so renaming that node
 * would stop it.
 */
const Sign = ({ name, sign, ...place }: { name: string; sign: string; x?: number; y?: number; width?: number }) => (
  <node name={name} width={36} height={place.width ?? 36} {...place}>
    <Sprite frame={`ui:sign-${sign}`} />
    {name === 'pulse' && <Pulse />}
  </node>
);

/**
 * One material slot. `plus` and `pulse` lie on the same spot with the same picture, and drawSlot
 * shows at most one of them: the fading one when the player holds enough of some material to fill
 * the slot, the still one otherwise. Once a material is in, both give way to the amount, and
 * `change` appears unless the job is running.
 */
const Slot = () => (
  <node name="slot" width={150} height={130}>
    <ItemCell y={16} scale={0.84} />
    <Sign name="plus" sign="plus" y={16} width={48} />
    <Sign name="pulse" sign="plus" y={16} width={48} />
    <node name="change" x={42} y={54} width={34} height={34}>
      <Sprite frame="ui:round" />
      <node width={24} height={24}>
        <Sprite frame="ui:icon-cycle" />
      </node>
    </node>
    <Rich name="amount" y={-50} size={size.small} width={150} height={30} />
  </node>
);

/**
 * The bands are measured from the bottom: the shelf fills 8 to 354, the panel 362 to 678, and the
 * stage starts at 680, so a change in one height must move the others. `start` and `job` share the
 * lower part of the panel and are shown in turn. The `chance` nodes must stay in rising order of
 * quality, because the script matches them by index. It also walks the children of `slots`, so two
 * `Slot` nodes mean that at most two materials are shown. `TabArc` moves the first child of its
 * tab, which must hold all that is visible.
 */
export default (
  <node name="pfMakeLianDan" {...full}>
    <PfMakeLianDan
      shelf={ref('shelf', RecipeShelf)}
      picker={ref('picker', CountSliderView)}
      cost={ref('cost', CostLineView)}
    />
    <node name="stage" top={0} bottom={680} left={0} right={0}>
      <node name="fire" y={-60} active={false}>
        <Glow color="#ff6a2a" width={520} />
        <Motes color="#ff9a4a" reach={200} />
      </node>
      <Emblem art="alchemy" color="#ffb765" width={300}>
        <Enter from="pop" />
      </Emblem>
      <node name="product" x={-258}>
        <ItemCell y={24} />
        <Title name="productName" y={-72} width={180} height={64} size={size.large} />
      </node>
      <node name="chances" x={262}>
        <Layout type="column" spacingY={6} />
        {[2, 3, 4, 5].map((quality) => (
          <node name="chance" width={164} height={58}>
            <Sprite frame="ui:money" />
            <node x={-52} width={52} height={52}>
              <Sprite frame={`items:q_${quality}`} />
            </node>
            <node name="pill" x={-52} width={44} height={44}>
              <Sprite />
            </node>
            <Text name="txt" x={26} width={96} height={36} bold color={qualityColorHex[quality]} />
          </node>
        ))}
      </node>
    </node>

    <Panel bottom={362} width={672} height={316}>
      <Enter />
      <EmptyNote name="noRecipe" tid="LYLDLQMain_4" />
      <node name="work">
        <node name="slots" y={75}>
          <Slot />
          <Slot />
        </node>
        <node name="start">
          <CountPicker y={-28} />
          <Title name="scroll" y={-18} size={size.large} width={560} height={44} />
          <CostLine x={-150} y={-104} />
          <TextButton name="btnMake" x={170} y={-104} width={240} />
        </node>
        <node name="job">
          <Note name="batch" x={-290} y={-2} align="left" />
          <Text name="left" x={290} y={-2} align="right" size={size.small} color={ink.gold} />
          <Bar look="gold" text="" width={580} y={-36} />
          <node name="running" y={-104}>
            <TextButton name="btnStop" tid="LYLDLQMain_2" metal="plain" x={-130} />
            <TextButton name="btnSpeedUp" tid="LYLDLQMain_3" x={130} />
          </node>
          <TextButton name="btnReceive" y={-104} width={240}>
            <Badge right={-2} top={-6} />
          </TextButton>
        </node>
      </node>
    </Panel>

    <node name="shelf" bottom={8} width={672} height={346}>
      <RecipeShelf tabs={ref('./tabs', ETapButtonGroup)} list={ref('./recipes', ETileListView)} />
      <Enter delay={0.1} />
      <Panel {...full} />
      <node top={16} width={672} height={72}>
        <Sprite frame="alchemy:cord" />
      </node>
      <TabRow top={4} left={4} right={4} height={116}>
        <node name="tab" width={163} height={116}>
          <TabArc />
          <node width={136} height={76}>
            <Sprite frame="ui:tip" />
            <node name="face" {...full}>
              <Sprite frame="ui:row" />
              <Title name="txt" y={12} size={size.body} width={112} height={36} />
              <Note name="learned" y={-18} size={size.note} />
              <Sign name="lock" sign="lock" x={-46} y={-18} width={26} />
            </node>
          </node>
        </node>
      </TabRow>
      <Grid name="recipes" top={124} bottom={8} left={8} right={8} gap={8}>
        <Panel name="recipe" ground="row" width={318} height={102}>
          <ItemCell x={-108} scale={0.74} />
          <Text name="name" x={-54} align="left" width={196} height={68} />
          <Sign name="lock" sign="lock" x={-108} width={44} />
        </Panel>
      </Grid>
    </node>
  </node>
);
