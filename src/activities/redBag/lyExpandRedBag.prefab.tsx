import { Glow, ink, Note, Panel, ref, SignButton, size, Sprite, Stamp, Text, Title } from '@/ui/kit';
import { LyExpandRedBag } from './lyExpandRedBag';

const Packet = ({
  name,
  kind,
  x,
  scale,
  tid,
}: {
  name: string;
  kind: 1 | 2;
  x: number;
  scale: number;
  tid: string;
}) => (
  <node name={name} x={x} y={-20}>
    <node name="closed" width={186 * scale} height={236 * scale}>
      <Sprite frame={`hongBao:shut-${kind}`} />
      <node y={45 * scale} width={76 * scale} height={76 * scale}>
        <Sprite frame="hongBao:seal-take" />
      </node>
      <Stamp tid="EXPAND_OPEN" filled y={-60 * scale} />
    </node>
    <node name="opened" width={186 * scale} height={236 * scale} active={false}>
      <Glow width={360} color="#ffd98a" />
      <node width={186 * scale} height={236 * scale}>
        <Sprite frame={`hongBao:open-${kind}`} />
      </node>
      <node y={62 * scale} width={110 * scale} height={110 * scale}>
        <Sprite frame="ui:icon-gem-pendant.jade" />
      </node>
      <Text name="amount" y={-60 * scale} bold color={ink.gold} width={170 * scale} height={76} />
    </node>
    <Note tid={tid} y={-170} color={ink.text} size={size.body} width={260} height={36} />
  </node>
);

export default (
  <node name="lyExpandRedBag">
    <LyExpandRedBag content={ref('content')} bg2={ref('bg2')} />
    <node name="content" width={660} height={560}>
      <Panel ground="dialog" width={660} height={560} />
      <node name="bg2" y={-20} width={620} height={420}>
        <Sprite frame="ui:rays" alpha={110} />
      </node>
      <Title tid="EXPAND_TITLE" top={24} size={size.name} width={460} height={64} />
      <Packet name="small" kind={1} x={-155} scale={0.9} tid="EXPAND_SMALL" />
      <Packet name="big" kind={2} x={155} scale={1.1} tid="EXPAND_BIG" />
      <SignButton name="btnHelp" sign="help" left={14} top={14} />
      <SignButton name="btnClose" sign="close" right={14} top={14} />
    </node>
  </node>
);
