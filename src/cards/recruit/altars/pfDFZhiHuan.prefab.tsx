/*
 * Lays out the card swap page: the card given on the left, the card received on the right, and
 * below them a panel with camp tabs and a grid of cards. `Side` builds both halves with the same
 * inner names, so `showNode`, `tName` and `starParent` are unique only within `lTipNode` or
 * `rTipNode`.
 */
import { CostButton, CostButtonView } from '@/items/kit';
import {
  Badge,
  Enter,
  ETileListView,
  Float,
  full,
  Glow,
  Grid,
  ink,
  Panel,
  ref,
  size,
  Sprite,
  Text,
  Title,
} from '@/ui/kit';
import { CampTabs, CampTabsView, Figure, PickCell } from '../../kit';
import { Effect, Picture } from '../reveal/revealPieces';
import { PfDFZhiHuan } from './pfDFZhiHuan';

/**
 * `unknown` holds the banner and the hint, in the same space as the figure and the name of a card.
 * The gold tone keeps the glow's default colour, and another tone turns it blue. The sign of `x`
 * sets the banners' float times to 3 and 3.6 seconds, which keeps the two from moving in step.
 */
const Side = ({ name, x, tone, hint }: { name: string; x: number; tone: string; hint: string }) => (
  <node name={name} x={x}>
    <Effect path={`spine/fx/ground.${tone}`} y={-90} scale={0.62} />
    <node name="unknown">
      <Glow y={50} width={380} color={tone === 'gold' ? undefined : '#8fc4ff'} />
      <node y={44} width={80} height={256}>
        <Sprite frame="recruit:banner-back" />
        <Float reach={6} seconds={x < 0 ? 3 : 3.6} />
      </node>
      <Text tid={hint} y={-160} width={320} height={36} outline={2} outlineColor={ink.rim} />
    </node>
    <Figure name="showNode" y={-100} scale={0.5} />
    <Title name="tName" y={-160} size={size.heading} width={300} height={44} />
    <node name="starParent" y={-202} />
  </node>
);

/**
 * The panel's top edge lies at 16 + 464 = 480, so the button at 496 and the prompt at 520 stay
 * clear of it. A taller panel would need both moved up.
 */
export default (
  <node name="pfDFZhiHuan" {...full}>
    <PfDFZhiHuan
      camps={ref('btnCampParent', CampTabsView)}
      grid={ref('grid', ETileListView)}
      btnGo={ref('btnGo', CostButtonView)}
    />
    <node name="nTipContent" top={40} bottom={620} left={0} right={0}>
      <Enter from="pop" />
      <Side name="lTipNode" x={-180} tone="azure" hint="SWAP_GIVEN" />
      <Picture frame="ui:sign-right" y={30} width={56} />
      <Side name="rTipNode" x={180} tone="gold" hint="SWAP_RECEIVED" />
    </node>
    <CostButton name="btnGo" tid="SWAP" bottom={496} />
    <Text name="prompt" tid="PFZHIHUAN_5" bottom={520} outline={2} outlineColor={ink.rim} />
    <Panel bottom={16} width={672} height={464}>
      <Enter delay={0.1} />
      <CampTabs top={16} />
      <Grid top={92} bottom={16} left={16} right={16} empty="SWAP_EMPTY">
        <PickCell>
          <Badge name="redNode" x={48} y={48} />
        </PickCell>
      </Grid>
    </Panel>
  </node>
);
