import { Component, part } from '@/ui';
import { Glow, Motes, type Place, type PrefabChildren } from '@/ui/kit';
import { PlayerFigure } from './head';

/** The height from the figure's feet to the top of its halo. */
const FULL_HEIGHT = 610;

/** Shrinks the figure where the window is too short for it. */
class FitFigure extends Component {
  override onLoad(): void {
    this.node.on('size-changed', this.fit, this);
    this.fit();
  }

  private fit(): void {
    part(this, 'scaled').scale = Math.max(0, Math.min(1, this.node.height / FULL_HEIGHT));
  }
}

/**
 * The player's figure on its plat, in a light. It stands on `bottom` and fits below `top`. The children are components of
 * "taiNode", which carries figure and plat.
 */
export const FigureStage = ({ color, children, ...place }: Place & { color: string; children?: PrefabChildren }) => (
  <node name="stage" top={12} anchorY={0} {...place}>
    <FitFigure />
    <node name="scaled" bottom={0}>
      <Glow y={250} width={640} color={color} />
      <node name="taiNode">
        <PlayerFigure onPlat scale={0.62} />
        {children}
      </node>
      <Motes y={220} reach={240} color={color} />
    </node>
  </node>
);
