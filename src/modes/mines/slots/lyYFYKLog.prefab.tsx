import { ETileListView, ink, List, Panel, ref, Rich, size, Sprite, Text, TextButton } from '@/ui/kit';
import { LyYFYKLog } from './lyYFYKLog';

export default (
  <node name="lyYFYKLog">
    <LyYFYKLog content={ref('content')} list={ref('list', ETileListView)} />
    <node name="content" width={620} height={760}>
      <List width={604} top={8} bottom={8} gap={8} empty="LYYFYKLOG_1">
        <Panel name="report" ground="rowPaper" width={600} height={124}>
          <node name="sign" x={-262} y={14} width={50} height={50}>
            <Sprite />
          </node>
          <Text name="time" x={-262} y={-36} size={size.note} color={ink.darkFaint} width={76} height={28} />
          <Rich name="line" x={-216} align="left" width={360} height={96} size={size.small} color={ink.dark} />
          <Text name="outcome" x={222} y={34} size={size.small} bold width={130} height={32} />
          <TextButton name="btnRevenge" small metal="red" tid="LYYFYKLOG_4" x={222} y={-18} width={124} />
        </Panel>
      </List>
    </node>
  </node>
);
