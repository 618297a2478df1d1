import { EditBox, ink, ref, Sprite, Text, TextButton } from '@/ui/kit';
import { LyLogin } from './lyLogin';

const Line = ({ name, tid, top, password = false }: { name: string; tid: string; top: number; password?: boolean }) => (
  <node top={top} width={540} height={72}>
    <Text tid={tid} x={-264} align="left" color={ink.dark} width={150} height={44} />
    <node name={name} right={0} width={380} height={68}>
      <Sprite frame="ui:paper-inset" />
      <EditBox password={password} color={ink.dark} placeholderColor={ink.darkFaint} />
    </node>
  </node>
);

export default (
  <node name="lyLogin">
    <LyLogin
      content={ref('content')}
      edAccount={ref('edAccount', EditBox)}
      edPin={ref('edPin', EditBox)}
      btnYouKe={ref('btnYouKe')}
      btnDengLu={ref('btnDengLu')}
    />
    <node name="content" width={580} height={330}>
      <Line name="edAccount" tid="LYLOGIN_1" top={20} />
      <Line name="edPin" tid="LYLOGIN_3" top={112} password />
      <TextButton name="btnYouKe" tid="LYLOGIN_5" metal="jade" bottom={16} x={-130} />
      <TextButton name="btnDengLu" tid="LYLOGIN_6" bottom={16} x={130} />
    </node>
  </node>
);
