import { ink, Panel, ref, Rich, size, Text, TextButton } from '@/ui/kit';
import { LyXDZDGuessSelect } from './lyXDZDGuessSelect';

export default (
  <node name="lyXDZDGuessSelect">
    <LyXDZDGuessSelect content={ref('content')} />
    <node name="content" width={600} height={450}>
      <Text name="lb_name" y={186} size={size.large} bold color={ink.darkTitle} width={560} height={46} />
      <Rich name="lb_has" imageAtlas="items" y={130} width={560} color={ink.dark} />
      <Panel ground="inset" y={36} width={580} height={112}>
        <TextButton name="btnMin" tid="LYSHANGHUISELECT_23" small metal="plain" width={92} x={-230} />
        <TextButton name="btnSub" text="−" small metal="jade" width={64} x={-142} />
        <Text name="lb_num" size={size.name} bold color={ink.darkTitle} width={200} height={56} />
        <TextButton name="btnAdd" text="+" small metal="jade" width={64} x={142} />
        <TextButton name="btnMax" tid="LYSHANGHUISELECT_24" small metal="plain" width={92} x={230} />
      </Panel>
      <Rich name="lb_win" imageAtlas="items" y={-58} width={560} color={ink.dark} />
      <TextButton name="btnCancel" tid="CANCLE" metal="jade" width={220} x={-130} bottom={20} />
      <TextButton name="btnOk" tid="OK" width={220} x={130} bottom={20} />
    </node>
  </node>
);
