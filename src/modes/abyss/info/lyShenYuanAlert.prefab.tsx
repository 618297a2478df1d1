import { CheckButton, Divider, ink, Panel, Rich, TextButton, Title } from '@/ui/kit';
import { LyShenYuanAlert } from './lyShenYuanAlert';

export default (
  <node name="lyShenYuanAlert">
    <LyShenYuanAlert />
    <Panel name="content" ground="paper" width={600} height={400}>
      <Title name="title" top={26} color={ink.darkTitle} shadow="" width={520} height={52} />
      <Divider top={88} />
      <Rich name="text" imageAtlas="items" top={118} size={28} lineHeight={40} width={500} color={ink.dark} />
      <CheckButton name="toggle" tid="ABYSS_NO_REMINDER" onPaper bottom={116} width={480} height={48} />
      <TextButton name="btnCancel" tid="CANCLE" metal="jade" x={-130} bottom={34} />
      <TextButton name="btnOK" tid="OK" x={130} bottom={34} />
    </Panel>
  </node>
);
