/** The parts of the battle screen that the playback drives: the panel itself, the floats and the close-ups. */
import {
  type Place,
  Glow,
  ink,
  Layout,
  Rich,
  size,
  Skeleton,
  Spin,
  Sprite,
  Text,
  Title,
  type PrefabChildren,
} from '@/ui/kit';
import { FightPriority } from '../../stage/layout';
import { FloatType, NUMBER_RISE } from '../../stage/views/fightFloat';

/** An action's total stands between the two sides, clear of the bars and of a mode's title. */
const TOTAL_Y = -34;

/** The circle that a formation stands on. */
const Ring = ({ name, color, speed }: { name: string; color: string; speed: number }) => (
  <node name={name} scaleY={0.8} active={false}>
    <Glow color={color} width={820} opacity={150} />
    <node name="signs" width={670} height={670}>
      <Sprite frame="light:signs" color={color} alpha={70} blend="add" />
      <Spin speed={speed} />
    </node>
  </node>
);

export const BattlePanel = () => (
  <node name="panel_fight">
    <Ring name="quan1" color="#6fe0b4" speed={-3} />
    <Ring name="quan2" color="#ff8a6a" speed={3} />
    <node name="mask" width={1600} height={2800} priority={FightPriority.MASK} active={false}>
      <Sprite frame="ui:white" color="#030605" />
    </node>
  </node>
);

interface FloatProps {
  name: string;
  color: string;
  size: number;
  rim?: string;
  font?: 'title' | 'text';
  children?: PrefabChildren;
}

const Float = ({ name, rim = ink.rim, children, ...look }: FloatProps) => (
  <node name={name} active={false}>
    {children}
    <node name="line">
      <Text name="txt" bold outline={4} outlineColor={rim} {...look} />
    </node>
  </node>
);

export const FloatTemplates = () => (
  <node name="float">
    <Float name={FloatType.Normal} color="#fff4e0" size={42} rim="#5a150c" />
    <Float name="lbtreat" color="#a6f7a4" size={38} rim="#0c3a18" />
    <Float name={FloatType.Critical} color="#ffd83c" size={54} rim="#8c1408">
      <node name="stamp" y={-42 - NUMBER_RISE} width={124} height={124} angle={10}>
        <Sprite frame="fight:crit" />
        <Title
          name="word"
          tid="FIGHT_FLOAT_CRIT"
          size={44}
          maxWidth={104}
          color="#fff3cf"
          outline={3}
          outlineColor="#5a0c04"
        />
      </node>
    </Float>
    <Float name={FloatType.Burn} color="#ffa257" size={34} rim="#4a1405" />
    <Float name={FloatType.Poison} color="#c8f060" size={34} rim="#2b1240" />
    <Float name={FloatType.Shield} color="#bfeaff" size={32} rim="#0d2c48" />
    <Float name={FloatType.MP} color="#ffc566" size={size.body} />
    <Float name={FloatType.CF} color="#d8f3ff" size={size.heading} font="title" rim="#14384a" />
    <Float name={FloatType.Buff} color="#ffeab0" size={size.body} />
    <Float name={FloatType.Buff_Inc} color="#9cf5a0" size={size.body} />
    <Float name={FloatType.Buff_Dec} color="#ff9d8a" size={size.body} />
    <node name={FloatType.Total} y={TOTAL_Y} active={false}>
      <node name="stroke" width={360} height={56}>
        <Sprite frame="fight:plate" />
      </node>
      <Title name="caption" x={-36} align="right" size={size.body} color={ink.text} />
      <Text name="txt" x={-24} y={2} align="left" bold size={44} outline={4} outlineColor="#4a1405" />
    </node>
    <node name="skillType" active={false}>
      <node name="plate" width={330} height={48}>
        <Sprite frame="fight:label" />
      </node>
      <node name="row" height={40}>
        <Layout spacingX={6} />
        <node name="icon" width={36} height={36}>
          <Sprite />
        </node>
        <Title name="txt" size={size.body} color="#fff0c8" />
      </node>
    </node>
  </node>
);

const Band = ({ color, ...place }: Place & { color?: string }) => (
  <>
    <node name="ground" width={1000} angle={6} {...place}>
      <Sprite frame="fight:band" />
    </node>
    <node name="tilt" angle={6} y={place.y}>
      <node name="band" width={1000} height={place.height}>
        <Sprite frame="fight:streaks" blend="add" color={color} />
      </node>
    </node>
  </>
);

/** The band that announces a big skill with its caster's picture. */
export const SkillCloseUp = () => (
  <node name="panel_texie">
    <node name="skillshow" active={false}>
      <Band height={280} />
      <node name="figure" y={20}>
        <node name="rays" width={620} height={620}>
          <Sprite frame="ui:rays" blend="add" />
          <Spin speed={40} />
        </node>
        <node name="art" width={330} height={330}>
          <Sprite />
        </node>
      </node>
      <node name="words" angle={6}>
        <Text name="caster" y={74} width={330} height={40} size={size.large} outline={3} outlineColor={ink.rim} />
        <Title
          name="name"
          y={-14}
          width={320}
          height={130}
          size={72}
          color="#fff3cf"
          outline={4}
          outlineColor={ink.rim}
        />
      </node>
    </node>
  </node>
);

export const BossPanel = () => (
  <node name="panel_boss" active={false}>
    <Glow color="#e8483a" width={1100} y={160} />
    <node name="figure" y={-220}>
      <Skeleton />
    </node>
    <Band height={220} y={-270} color="#e8483a" />
    <node name="words" y={-270} angle={6}>
      <Title name="name" y={28} width={620} height={96} size={76} outline={4} outlineColor={ink.rim} />
      <Text name="desc" y={-52} width={620} height={40} />
    </node>
  </node>
);

export const DuelPanel = () => (
  <node name="jueZhanEffect" active={false}>
    <Band height={240} color="#e8483a" />
    <Title name="title" tid="LYFIGHT_DUEL" y={40} angle={6} size={76} outline={4} outlineColor={ink.rim} />
    <Rich name="txt" y={-48} angle={6} width={600} size={size.large} />
  </node>
);
