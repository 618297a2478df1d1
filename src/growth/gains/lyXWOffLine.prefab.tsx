import {
  Emblem,
  Enter,
  full,
  Heading,
  ink,
  Note,
  outlined,
  Panel,
  type Place,
  ref,
  size,
  Skeleton,
  Text,
  TextButton,
  Title,
} from '@/ui/kit';
import { PfUserMsgTitle } from '@/shell/main/pfUserMsgTitle';
import { UserMsgTitle } from '@/shell/main/userMsgTitle';
import { PfShengJi } from '@/ui/controls/effects/pfShengJi';
import { Spark } from '../cultivation/spark';
import { LyXWOffLine } from './lyXWOffLine';

const Burst = (place: Place) => (
  <node {...place}>
    <PfShengJi />
    <node>
      <Skeleton path="spine/fx/burst.gold" />
    </node>
  </node>
);

const lines = [
  ['xlTime', 'LYXWOFFLINE_1'],
  ['xlSpeed', 'LYXLJIACHENG_6'],
  ['xlIncrease', 'LYXLJIACHENG_7'],
] as const;

export default (
  <node name="lyXWOffLine" {...full}>
    <LyXWOffLine btn={ref('pfUserMsgTitle', PfUserMsgTitle)} item={ref('spark')} />
    <Heading tid="LYXWOFFLINE_0" y={430} scale={1.4} />
    <Emblem y={190} width={380}>
      <node y={-150} scale={0.62}>
        <Skeleton path="spine/startup/summit" />
      </node>
      <Enter from="pop" />
    </Emblem>
    <Title name="sum" y={-46} size={size.title} width={560} height={76} {...outlined} />
    <Panel name="txtNode" y={-210} width={540} height={210}>
      {lines.flatMap(([name, tid], index) => [
        <Note tid={tid} left={44} y={54 - 54 * index} align="left" size={size.body} />,
        <Text name={name} right={44} y={54 - 54 * index} align="right" bold color={ink.gold} />,
      ])}
    </Panel>
    <TextButton name="btnAbsorb" tid="LYXWOFFLINE_2" y={-380} width={260}>
      <Burst name="born" />
    </TextButton>
    <node name="headBlock" top={16} left={12} width={340} height={116} safe active={false}>
      <UserMsgTitle />
      <Burst name="ske" x={-120} scale={0.7} />
    </node>
    <node name="iconNode" y={150}>
      <Spark />
    </node>
  </node>
);
