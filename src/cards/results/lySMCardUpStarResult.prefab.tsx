/*
 * Lays out the result of a player's new level, a card's breakthrough or a card's new star in a
 * single sheet. Both figures and the rows of every kind are present here; `LySMCardUpStarResult`
 * finds them by node name and shows those that fit its type. The names are therefore shared with
 * the script and must change together. Rows that depend on the data start inactive, and the later
 * ones enter with growing delays, from 0.75 to 0.95 seconds.
 */
import {
  AttrList,
  Enter,
  full,
  Glow,
  Heading,
  ink,
  type Place,
  type PrefabChildren,
  ref,
  size,
  Skeleton,
  Spin,
  Sprite,
  Title,
  Veil,
} from '@/ui/kit';
import { GoodsRow } from '@/items/kit';
import { PlayerFigure } from '@/player/head';
import { Figure, FigureView } from '../kit';
import { SkillCell } from '../skills/skillRow';
import { LySMCardUpStarResult } from './lySMCardUpStarResult';
import { ResultSheet } from './resultSheet';

/** A row with an arrow between its two sides. */
const Change = ({ children, ...place }: Place & { children: PrefabChildren }) => (
  <node width={640} height={56} {...place}>
    {children}
    <node width={40} height={40}>
      <Sprite frame="ui:sign-next" />
    </node>
  </node>
);

/** Who has grown: the card or the player, before turning rays. */
const Hero = () => (
  <node name="hero">
    <Glow y={190} width={640} />
    <node y={190} width={820} height={820} opacity={120}>
      <Sprite frame="ui:rays" color="#ffd98a" blend="add" />
      <Spin speed={-5} />
    </node>
    <Figure scale={0.44} />
    <PlayerFigure scale={0.46} active={false} />
  </node>
);

/**
 * `strike` is a sibling of `lLayout` and `rLayout`, and the script places it by adding the x of
 * `rLayout` to that of the star, so moving it to another parent would put the burst in the wrong
 * place. `extNode` has no height here because the script sets it from the number of unlock lines
 * once the list has loaded.
 */
export default (
  <node name="lySMCardUpStarResult" {...full}>
    <LySMCardUpStarResult figure={ref('figure', FigureView)} strike={ref('strike', Skeleton)} />
    <Veil />
    <ResultSheet y={-170} hero={<Hero />}>
      <Change name="levels">
        <Title name="lCeL" x={-176} width={290} height={56} size={size.heading} color={ink.text} />
        <Title name="rCeL" x={176} width={290} height={56} size={size.heading} color="#65c363" />
      </Change>
      <Change name="stars">
        <node name="lLayout" x={-150} />
        <node name="rLayout" x={150} />
        <node name="strike" scale={0.5}>
          <Skeleton path="spine/fx/burst.gold" />
        </node>
      </Change>
      <node width={620} height={254}>
        <Enter delay={0.75} />
        <AttrList top={0} width={620} showsGain />
      </node>
      <Change name="skills" height={104} active={false}>
        <Enter delay={0.85} />
        <SkillCell name="oldSkillItem" x={-120} />
        <SkillCell name="curSkillItem" x={120} />
      </Change>
      <node name="returned" width={620} height={148} active={false}>
        <Enter delay={0.95} />
        <Heading tid="LYSMCARDUPSTARRESULT_3" top={0} />
        <GoodsRow bottom={0} width={560} align="center" />
      </node>
      <Heading name="unlocks" tid="LYSMCARDUPSTARRESULT_2" active={false} />
      <node name="extNode" width={560} active={false} />
    </ResultSheet>
  </node>
);
