import {
  Enter,
  Glow,
  Grid,
  Panel,
  type Place,
  type PrefabElement,
  size,
  Skeleton,
  Spin,
  Sprite,
  Title,
} from '@/ui/kit';
import { CampTabs, Figure, PickCell } from '../kit';

/** The height of a page's upper part, above its cards. */
export const STAGE = 560;

/** The height of a shelf that lists few cards. The stage above it takes the rest of the screen. */
export const LOW_SHELF = 432;

/** A card that can be chosen or is locked; `drawChoice` fills it. */
const ChoiceCell = () => (
  <PickCell>
    <node name="nLock" width={48} height={48} active={false}>
      <Sprite frame="ui:sign-lock" />
    </node>
  </PickCell>
);

interface ShelfProps {
  isLow?: boolean;
  cell?: PrefabElement;
  empty?: string;
  gapY?: number;
  children?: PrefabElement;
}

/** The lower part of a page: a grid of cards over the camp buttons. */
export const Shelf = ({ isLow = false, cell, empty = 'LYSMMAIN_7', gapY = 18, children }: ShelfProps) => (
  <Panel {...(isLow ? { height: LOW_SHELF } : { top: STAGE })} bottom={12} left={20} right={20}>
    <Enter />
    <Grid top={14} bottom={86} left={12} right={12} gap={18} empty={empty} layout={{ gap_y: gapY, padding_end: gapY }}>
      {cell ?? <ChoiceCell />}
    </Grid>
    <CampTabs bottom={16} gap={16} />
    {children}
  </Panel>
);

/** The vortex into which cards are drawn. It can lie flat. */
export const Vortex = ({ width, flat = 1, ...place }: Place & { width: number; flat?: number }) => (
  <node name="vortex" scaleY={flat} {...place}>
    <node width={width} height={width}>
      <Sprite frame="sprite/card/vortex" />
      <Spin speed={14} />
    </node>
  </node>
);

/**
 * A card's figure, by default before the vortex, with the parts "figure", "unknown" (for no card), "tName" and "stars".
 */
export const Altar = ({ vortex = true, ...place }: Place & { vortex?: boolean }) => (
  <node name="altar" width={300} height={300} {...place}>
    {vortex && <Vortex width={400} />}
    <Glow color="#ffe2c4" width={vortex ? 300 : 360} />
    <node y={-104} scale={0.52}>
      <Skeleton path="spine/fx/ground.gold" />
    </node>
    <node name="unknown" width={140} height={180} opacity={220}>
      <Sprite frame="ui:tip" />
      <node width={140} height={180}>
        <Sprite frame="ui:card-frame-5" />
      </node>
      <node width={56} height={56}>
        <Sprite frame="ui:sign-plus" />
      </node>
    </node>
    <Figure y={-108} scale={0.42} />
    <node name="flare" width={420} height={420} opacity={0}>
      <Sprite frame="ui:rays" color="#ffe2c4" blend="add" />
    </node>
    <node name="plate" y={-160} width={250} height={92}>
      <Sprite frame="ui:tip" alpha={235} />
    </node>
    <Title name="tName" y={-142} size={size.heading} width={226} height={44} />
    <node name="stars" y={-183} />
  </node>
);
