import {
  ActivityHeader,
  Backdrop,
  Badge,
  Bar,
  EmptyNote,
  full,
  ref,
  ScrollView,
  Sprite,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { ChapterRow } from './chapterRow';
import { LyBiography } from './lyBiography';

export default (
  <node name="lyBiography" {...full}>
    <LyBiography SV={ref('SV', ScrollView)} svItemP={ref('svItemP')} />
    <Backdrop scene="biography" />
    <ActivityHeader tid="LYBIOGRAPHY_2" art="biography" color="#ffd9a8" top={TITLE_BAR + 16} safe />
    <node name="SV" top={TITLE_BAR + 340} bottom={12} width={720} safe>
      <ScrollView />
      <ChapterRow>
        <Bar look="gold" name="ProgressBar" text="" right={96} width={130} />
        <node name="lock" right={32} width={40} height={40}>
          <Sprite frame="ui:sign-lock" />
        </node>
        <Badge name="dot" top={2} right={2} />
      </ChapterRow>
    </node>
    <EmptyNote tid="sameless_33" y={-200} />
    <TitleBar back="btnBack" />
  </node>
);
