import { Particles } from '@/engine/draw/particles';
import { Sprite } from '@/engine/draw/sprite';
import type { PrefabChildren } from '@/engine/prefab/element';
import type { Place } from '../place';
import { Float, Spin } from './motion';

const GOLD = '#f3cf7f';

/** A soft light to put behind something. */
export const Glow = ({ color = GOLD, width = 400, height = width, ...place }: Place & { color?: string }) => (
  <node name="glow" width={width} height={height} {...place}>
    <Sprite frame="ui:glow" color={color} blend="add" alpha={130} />
  </node>
);

/** Specks of light that drift within `reach` units: embers and fireflies, or snow with `direction={-90}`. */
export const Motes = ({
  color = GOLD,
  reach = 320,
  direction = 90,
  ...place
}: Place & { color?: string; reach?: number; direction?: number }) => (
  <node name="motes" {...place}>
    <Particles
      color={color}
      rate={reach / 40}
      life={3.5}
      lifeSpread={1}
      scatter={reach}
      speed={22}
      speedSpread={12}
      direction={direction}
      directionSpread={35}
      size={14}
      sizeSpread={7}
      endSize={3}
    />
  </node>
);

export interface EmblemProps extends Place {
  /** The name given to `emblem()` in an art file. Leave it out to show only the children, such as a figure. */
  art?: string;
  /** The colour of the light. */
  color?: string;
  /**
   * The ring around it: trigrams for cultivation and summoning, "petals" for gifts and festivals, "blades" for battles
   * and rivals, "waves" for journeys and water; `false` for things that stand in a landscape.
   */
  ring?: 'petals' | 'blades' | 'waves' | false;
  children?: PrefabChildren;
}

/** The centrepiece of a screen: a large picture that floats before a glow, turning rays and a ring. */
export const Emblem = ({ art, color = GOLD, ring, width = 360, children, ...place }: EmblemProps) => (
  <node name="emblem" width={width} height={width} {...place}>
    <Glow color={color} width={width * 1.6} />
    <node name="rays" width={width * 1.45} height={width * 1.45} opacity={110}>
      <Sprite frame="ui:rays" color={color} blend="add" />
      <Spin speed={-4} />
    </node>
    <node name="shade" width={width * 1.3} height={width * 1.3} opacity={200}>
      <Sprite frame="ui:glow" color="#000000" />
    </node>
    {ring !== false && (
      <node name="ring" width={width} height={width}>
        <Sprite frame={`sprite/emblem/ring${ring ? `-${ring}` : ''}`} />
        <Spin speed={3} />
      </node>
    )}
    <node name="figure" width={width * 0.78} height={width * 0.78}>
      {art && <Sprite frame={`sprite/emblem/${art}`} />}
      <Float reach={width / 50} />
      {children}
    </node>
    <Motes color={color} reach={width / 2} />
  </node>
);
