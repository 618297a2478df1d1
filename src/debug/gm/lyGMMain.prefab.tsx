/*
 * Lays out the command menu on the left and, on the right, a description, four argument fields and
 * the send button.
 */
import { EditBox, ETileListView, Field, ink, List, ref, size, Text, TextButton } from '@/ui/kit';
import { TitleCell } from '@/startup/titleList';
import { LyGMMain } from './lyGMMain';

/**
 * The order is that of the arguments: `ebArr` follows it, and the fields stand at 150, 230, 310
 * and 390.
 */
const boxes = ['val1', 'val2', 'val3', 'val4'];

export default (
  <node name="lyGMMain">
    <LyGMMain
      content={ref('content')}
      svMenu={ref('list', ETileListView)}
      ebArr={boxes.map((name) => ref(name, EditBox))}
    />
    <node name="content" width={600} height={600}>
      <List top={8} bottom={8} left={8} width={200} gap={8}>
        <TitleCell width={196} />
      </List>
      <Text name="lbDesc" top={8} right={12} align="left" size={size.small} color={ink.dark} width={360} height={130} />
      {boxes.map((name, index) => (
        <Field name={name} top={150 + 80 * index} right={12} width={360} />
      ))}
      <TextButton name="btnSend" tid="DEBUG_SEND" right={72} bottom={20} width={240} />
    </node>
  </node>
);
