/** The node trees of the views on the battle panel. The views find their parts by name. */
import { Glow, ink, Layout, size, Skeleton, Sprite, Title } from '@/ui/kit';
import { FightAssetsRemote } from '../services/fightAssets';
import { PORTRAIT_SIZE } from './cardAnim';
import { TokenBars } from './tokenBars';

/** A token is laid out around a portrait of 84 units and enlarged as a whole. */
const TOKEN_SCALE = 1.4;
/**
 * Measured before `TOKEN_SCALE`, so the ring is 122 × 1.4 = 170.8 units wide on the panel.
 */
const RING = 122;
/**
 * With all five shown the row is 5 × 22 + 4 × 1 = 114 units wide, which still fits under the ring
 * of 122.
 */
const BUFF_SLOTS = 5;
/**
 * Used twice in a token: once before the ground disc and once after the frame, so that the glow
 * lies both behind and in front of the portrait.
 */
const RAGE_GLOW = `${FightAssetsRemote.EFFECT_SPINE}nuqi`;

/**
 * A square node with one sprite. Without a `frame` it starts empty, as the icons do, and the
 * remaining props go to the sprite.
 */
const Disc = ({
  name,
  side,
  frame,
  ...look
}: {
  name: string;
  side: number;
  frame?: string;
  color?: string;
  blend?: 'add';
}) => (
  <node name={name} width={side} height={side}>
    <Sprite frame={frame} {...look} />
  </node>
);

/** A bar that fills the ring from its lowest point. */
const Arc = ({ name, color, frame = 'fight:arc' }: { name: string; color: string; frame?: string }) => (
  <node name={name} width={RING} height={RING}>
    <Sprite frame={frame} color={color} type="filled" fill="radial" fillStart={0.75} fillRange={0} />
  </node>
);

const RageGlow = ({ name }: { name: string }) => (
  <node name={name} active={false}>
    <Skeleton path={RAGE_GLOW} />
  </node>
);

/**
 * Siblings are listed from back to front. "bars" has a parent of its own because `TokenBars` moves
 * it to the battle panel: "barsHome" stays behind to measure position and scale from, and keeps
 * the ring's place in the order for its return. `lower` resets "bars" to the origin and a scale of
 * 1, so any offset must go on "barsHome". The name's scale of 1 / 1.4 cancels the token's
 * enlargement, so its text is drawn at its nominal size.
 */
export const cardToken = (
  <node name="card">
    <node name="ui" scale={TOKEN_SCALE}>
      <node name="root">
        <node name="normal">
          <RageGlow name="mpEffect0" />
          <Disc name="ground" side={RING + 22} frame="fight:token" />
          <Disc name="icon" side={PORTRAIT_SIZE + 6} />
          <Disc name="light" side={PORTRAIT_SIZE + 2} frame="fight:inner-light" blend="add" />
          <node name="flash" width={PORTRAIT_SIZE + 4} height={PORTRAIT_SIZE + 4} opacity={0}>
            <Sprite frame="fight:disc" color="#ff5a3c" />
          </node>
          <Disc name="kuang" side={100} frame="fight:kuang-1" />
          <RageGlow name="mpEffect1" />
          <node name="barsHome">
            <node name="bars">
              <TokenBars />
              <Disc name="groove" side={RING} frame="fight:groove" />
              <Arc name="lost" color="#fff1d8" />
              <Arc name="hp" color="#6fdc7a" />
              <Arc name="mp" color="#ffc83c" />
              <Arc name="shield" color="#a8e4ff" frame="fight:arc-outer" />
              <node name="tag" width={26} height={26} y={60}>
                <Sprite />
              </node>
            </node>
          </node>
          <node name="caption">
            <node name="plate" width={112} height={24} y={-73}>
              <Sprite frame="fight:name-plate" />
            </node>
            <Title
              name="name"
              y={-73}
              scale={1 / TOKEN_SCALE}
              width={176}
              height={34}
              size={size.body}
              wrap={false}
              color={ink.text}
            />
          </node>
          <node name="buffs" y={-96} height={22}>
            <Layout spacingX={1} />
            {Array.from({ length: BUFF_SLOTS }, () => (
              <node name="buff" width={22} height={22} active={false}>
                <Sprite />
              </node>
            ))}
          </node>
          <node name="dead" width={PORTRAIT_SIZE + 8} height={PORTRAIT_SIZE + 8} active={false}>
            <Sprite frame="fight:dead" />
          </node>
        </node>
        <node name="skill" scale={0.74} active={false}>
          <node name="view">
            <Disc name="icon" side={PORTRAIT_SIZE} />
          </node>
          <node name="kuang" width={216} height={208}>
            <Sprite frame="fight:kuang-1-big" />
            <Disc name="aura" side={280} frame="fight:aura" blend="add" />
          </node>
        </node>
        <node name="effect" />
        <node name="click" width={RING} height={RING} />
      </node>
    </node>
  </node>
);

/** Buff effects are drawn for a token, so they are enlarged to a figure's size. */
const FigureParts = () => (
  <>
    <node name="anim" scale={0.92}>
      <Skeleton />
    </node>
    <node name="effect" y={230} scale={3} />
    <node name="click" y={230} width={360} height={440} />
  </>
);

/**
 * The shadow comes before the figure and the mist after it, so the monster stands between them.
 * `BossAnim` overwrites the scale of both with the screen width / 720, so a scale set here would
 * be lost; at a width of 1080 the shadow grows from 520 to 780 units.
 */
export const monsterFigure = (
  <node name="boss">
    <node name="ui">
      <node name="shadow" width={520} height={110} opacity={200}>
        <Sprite frame="ui:glow" color="#000000" />
      </node>
      <FigureParts />
      <node name="cloud" width={680} height={170} y={10} opacity={110}>
        <Sprite frame="light:mist" color={ink.faint} />
      </node>
    </node>
  </node>
);

/**
 * `stepForwards` moves "stance", so the figure, its effects and its click area step together while
 * "ui" stays put. It must rest at the origin, where each step starts and ends.
 */
export const portraitFigure = (
  <node name="liHui">
    <node name="ui">
      <node name="stance">
        <FigureParts />
      </node>
    </node>
  </node>
);

/**
 * The glow lies outside "ui", which takes the attack step, so it stays on the ground. "ui" needs
 * to rest at the origin for the same reason as "stance" above.
 */
export const roleFigure = (
  <node name="role">
    <Glow color="#bfe8d0" width={340} y={115} />
    <node name="ui">
      <node name="anim" scale={0.42}>
        <Skeleton />
      </node>
    </node>
  </node>
);

/**
 * The scale on "ui" applies to the picture and the skeleton alike; with the enemy's 0.78 on the
 * root it comes to about 0.25.
 */
export const roleBoard = (
  <node name="board">
    <node name="ui" scale={0.32}>
      <node name="tai1">
        <Sprite />
      </node>
      <node name="anim">
        <Skeleton />
      </node>
    </node>
  </node>
);
