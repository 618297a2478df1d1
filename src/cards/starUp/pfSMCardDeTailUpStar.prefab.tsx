import {
  EmptyNote,
  full,
  Glow,
  IconButton,
  ink,
  Note,
  Panel,
  ref,
  Rich,
  size,
  Sprite,
  Text,
  TextButton,
} from '@/ui/kit';
import { PagePanel } from '../detail/pagePanel';
import { SkillCell } from '../skills/skillRow';
import { StarLines } from './classStar';
import { PfSMCardDeTailUpStar } from './pfSMCardDeTailUpStar';
import { PfSMCardDeTailUpStarClass } from './pfSMCardDeTailUpStarClass';
import { PfSMCardUpStars } from './pfSMCardUpStars';
import { StarSpends, StarSpendsView } from './starSpends';

const Preview = () => <TextButton name="btnPre" tid="CARD_PREVIEW" metal="jade" x={-150} bottom={28} width={230} />;

const SingleStep = () => (
  <node name="single" {...full}>
    <PfSMCardDeTailUpStar spends={ref('spendPanel', StarSpendsView)} />
    <node name="content" {...full}>
      <Panel ground="soft" top={20} width={640} height={132}>
        <node name="lLayout" x={-210} y={26} />
        <node x={-70} y={26} width={40} height={40}>
          <Sprite frame="ui:sign-next" />
        </node>
        <node name="rLayout" x={70} y={26} />
        <Note tid="PFSMCARDDETAILUPSTAR_4" x={-62} y={-30} align="right" size={size.body} />
        <Text name="tRate" x={-50} y={-30} align="left" color={ink.good} bold />
        <SkillCell x={248} />
      </Panel>
      <StarSpends y={-28} leadsToComposition />
    </node>
    <EmptyNote name="maxTip" tid="PFSMCARDDETAILUPSTAR_3" icon="ui:icon-stars-stack" y={60} />
    <Preview />
    <TextButton name="btnUpStar" x={150} bottom={28} width={230} />
  </node>
);

const POINTS = [
  [-240, 10],
  [-80, 70],
  [80, 0],
  [240, 64],
] as const;

const Classes = () => (
  <node name="classes" {...full} active={false}>
    <PfSMCardDeTailUpStarClass />
    <Rich name="hint" top={28} width={620} size={size.small} />
    <StarLines points={POINTS} color={ink.gold} alpha={110} />
    {POINTS.map(([x, y], index) => (
      <IconButton name={`starClass${index + 1}`} icon="ui:icon-round-star.iron" text=" " x={x} y={y} scale={1.3}>
        <Glow name="lit" width={190} />
      </IconButton>
    ))}
    <Note tid="PFSMCARDDETAILUPSTARCLASS_1" y={-118} />
    <Preview />
    <TextButton name="btnClassDetail" tid="CARD_STAR_CLASSES" metal="jade" x={150} bottom={28} width={230} />
  </node>
);

export default (
  <node name="pfSMCardDeTailUpStar" {...full}>
    <PfSMCardUpStars single={ref('single', PfSMCardDeTailUpStar)} classes={ref('classes', PfSMCardDeTailUpStarClass)} />
    <PagePanel>
      <SingleStep />
      <Classes />
    </PagePanel>
  </node>
);
