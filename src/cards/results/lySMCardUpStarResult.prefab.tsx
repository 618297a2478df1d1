import { AttrList, Enter, Heading, ink, type Place, type PrefabChildren, size, Sprite, Title } from '@/ui/kit';
import { SkillCell } from '../skills/skillRow';
import { LySMCardUpStarResult } from './lySMCardUpStarResult';
import { ResultLight, ResultSheet } from './resultSheet';

/** A row with an arrow between its two sides. */
const Change = ({ children, ...place }: Place & { children: PrefabChildren }) => (
  <node width={640} height={56} {...place}>
    {children}
    <node width={40} height={40}>
      <Sprite frame="ui:sign-next" />
    </node>
  </node>
);

export default (
  <node name="lySMCardUpStarResult">
    <LySMCardUpStarResult />
    <ResultLight y={220} />
    <ResultSheet>
      <Change name="levels">
        <Title name="lCeL" x={-176} width={290} height={56} size={size.heading} color={ink.text} />
        <Title name="rCeL" x={176} width={290} height={56} size={size.heading} color="#65c363" />
      </Change>
      <Change name="stars">
        <node name="lLayout" x={-150} />
        <node name="rLayout" x={150} />
      </Change>
      <node width={620} height={254}>
        <Enter delay={0.15} />
        <AttrList top={0} width={620} showsGain />
      </node>
      <Change name="skills" height={104} active={false}>
        <SkillCell name="oldSkillItem" x={-120} />
        <SkillCell name="curSkillItem" x={120} />
      </Change>
      <Heading name="unlocks" tid="LYSMCARDUPSTARRESULT_2" active={false} />
      <node name="extNode" width={560} active={false} />
    </ResultSheet>
  </node>
);
