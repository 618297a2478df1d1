import { TextButton } from '@/ui/kit';
import { LyDYZSQuestions } from './lyDYZSQuestions';
import { QuizSheet } from './quizSheet';

export default (
  <node name="lyDYZSQuestions">
    <LyDYZSQuestions />
    <QuizSheet>
      <TextButton name="btnNext" tid="DYZS_SEND_ANSWERS" width={300} />
    </QuizSheet>
  </node>
);
