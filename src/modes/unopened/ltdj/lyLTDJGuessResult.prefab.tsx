/*
 * Stacks two curved lists under their titles, the bets won above those lost. Each list carries its
 * own four curve points, and the `./` in the references looks them up inside that list, so both
 * can use the same names. LyLTDJGuessResult draws nothing into the rows, so they keep the text
 * given here.
 */
import { ink, Panel, type Place, ref, ScrollView, Text, Title } from '@/ui/kit';
import { EBezierListView } from '@/ui/controls/list/eBezierListView';
import { LyLTDJGuessResult } from './lyLTDJGuess';

/** Its rows swing out to the right in the middle. */
const Results = (place: Place) => (
  <node width={560} height={270} {...place}>
    <ScrollView />
    <EBezierListView
      item_pref_tpl={
        <Panel name="result" ground="rowPaper" width={440} height={76}>
          <Text name="lb_name" tid="LTDJ_OPEN_SLOT" color={ink.dark} width={400} height={40} />
        </Panel>
      }
      itemSettingInfo={{ gap_y: 10, padding_begin: 10, padding_end: 10 }}
      startNode={ref('./from')}
      point1={ref('./bend1')}
      point2={ref('./bend2')}
      endNode={ref('./to')}
      minScale={0.9}
    />
    <node name="from" x={-30} y={140} />
    <node name="bend1" x={30} y={50} />
    <node name="bend2" x={30} y={-50} />
    <node name="to" x={-30} y={-140} />
  </node>
);

/**
 * The names `winSv` and `failSv` land on the outer node of each list, where the EBezierListView
 * sits, so the references can pick it up there.
 */
export default (
  <node name="lyLTDJGuessResult">
    <LyLTDJGuessResult
      content={ref('content')}
      winSv={ref('winSv', EBezierListView)}
      failSv={ref('failSv', EBezierListView)}
    />
    <node name="content" width={600} height={760}>
      <Title tid="LTDJ_GUESSES_WON" color={ink.darkTitle} y={340} width={560} height={50} />
      <Results name="winSv" y={170} />
      <Title tid="LTDJ_GUESSES_LOST" color={ink.darkTitle} y={-30} width={560} height={50} />
      <Results name="failSv" y={-200} />
    </node>
  </node>
);
