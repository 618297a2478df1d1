import { QuizSheet } from '@/modes/dyzs/events/quizSheet';
import { LyMiniGameQuestionNew } from './lyMiniGameQuestion';

export default (
  <node name="lyMiniGameQuestion">
    <LyMiniGameQuestionNew />
    <QuizSheet />
  </node>
);
