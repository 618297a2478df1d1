import {
  full,
  ink,
  Layout,
  Mask,
  Panel,
  ref,
  Rich,
  ScrollFade,
  ScrollView,
  size,
  Skeleton,
  Sprite,
  Text,
  TextButton,
} from '@/ui/kit';
import { LyAgreement } from './lyAgreement';
import { WebView } from './webView';

const WIDTH = 600;

const PageTab = ({ name, tid, x }: { name: string; tid: string; x: number }) => (
  <node name={name} x={x} top={0} width={290} height={64}>
    <node name="select" {...full}>
      <Sprite frame="ui:button-gold-small" />
      <Text tid={tid} bold color={ink.onGold} y={2} width={262} height={44} />
    </node>
    <node name="unSelect" {...full}>
      <Sprite frame="ui:row-paper" />
      <Text tid={tid} color={ink.darkFaint} y={2} width={262} height={44} />
    </node>
  </node>
);

export default (
  <node name="lyAgreement">
    <LyAgreement
      content={ref('content')}
      btnService={ref('btnService')}
      btnPrivacy={ref('btnPrivacy')}
      web={ref('web', WebView)}
      wait={ref('wait')}
      txt={ref('txt')}
      svNode={ref('svNode', ScrollView)}
      btnOK={ref('btnOK')}
      btnCancle={ref('btnCancle')}
    />
    <node name="content" width={WIDTH} height={960}>
      <PageTab name="btnService" tid="LYAGREEMENT_1" x={-152} />
      <PageTab name="btnPrivacy" tid="LYAGREEMENT_2" x={152} />
      <Panel ground="inset" top={80} bottom={104} left={0} right={0}>
        <node name="svNode" top={16} bottom={16} left={20} right={20}>
          <ScrollView content={ref('./lines')} />
          <ScrollFade />
          <Mask />
          <node name="lines" anchorY={1} top={0} width={WIDTH - 40}>
            <Layout type="column" spacingY={10} />
          </node>
        </node>
        <node name="web" {...full}>
          <WebView />
        </node>
        <node name="wait">
          <Skeleton path="spine/ui/loading" />
        </node>
      </Panel>
      <TextButton name="btnCancle" tid="LYAGREEMENT_5" metal="jade" bottom={12} x={-140} />
      <TextButton name="btnOK" tid="LYAGREEMENT_4" bottom={12} x={140} />
    </node>
    <node active={false}>
      <Rich
        name="txt"
        anchorY={1}
        width={WIDTH - 40}
        align="left"
        anchorX={0.5}
        size={size.body}
        lineHeight={38}
        color={ink.dark}
      />
    </node>
  </node>
);
