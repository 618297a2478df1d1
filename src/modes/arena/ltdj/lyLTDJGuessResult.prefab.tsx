import { EmptyNote, ink, ref, Title } from '@/ui/kit';
import { LyLTDJGuessResult } from './lyLTDJGuess';

export default (
  <node name="lyLTDJGuessResult">
    <LyLTDJGuessResult content={ref('content')} />
    <node name="content" width={600} height={760}>
      <Title tid="LTDJ_GUESSES_WON" color={ink.darkTitle} y={330} width={560} height={50} />
      <EmptyNote tid="LTDJ_NO_DATA" y={180} />
      <Title tid="LTDJ_GUESSES_LOST" color={ink.darkTitle} y={-30} width={560} height={50} />
      <EmptyNote tid="LTDJ_NO_DATA" y={-190} />
    </node>
  </node>
);
