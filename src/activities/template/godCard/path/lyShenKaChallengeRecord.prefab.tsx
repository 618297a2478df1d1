import { ETileListView, ink, List, Panel, ref, size, Sprite, Text, TextButton } from '@/ui/kit';
import { LyShenKaChallengeRecord } from './lyShenKaChallengeRecord';

export default (
  <node name="lyShenKaChallengeRecord">
    <LyShenKaChallengeRecord content={ref('content')} list={ref('list', ETileListView)} />
    <node name="content" width={620} height={820}>
      <List top={8} bottom={8} width={612} gap={10} empty="LYSHENKAFIGHTRECORD_NONE">
        <Panel name="record" ground="rowPaper" width={604} height={112}>
          <node name="seal" x={-252} width={64} height={64} angle={8}>
            <Sprite frame="ui:seal" />
            <Text name="txt" size={size.note} bold color={ink.onRed} width={54} height={44} />
          </node>
          <Text name="level" x={-206} y={18} align="left" bold color={ink.dark} width={220} height={36} />
          <Text
            name="time"
            x={-206}
            y={-20}
            align="left"
            size={size.small}
            color={ink.darkFaint}
            width={230}
            height={32}
          />
          <TextButton small name="btnReplay" tid="PFLLARENANORMALDATA_3" metal="jade" x={94} width={126} />
          <TextButton small name="btnShare" tid="LYSHENKAFIGHTRECORD_SHARE" x={228} width={126} />
        </Panel>
      </List>
    </node>
  </node>
);
