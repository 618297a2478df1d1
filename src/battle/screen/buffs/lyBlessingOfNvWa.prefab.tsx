import { Divider, ink, Mask, Note, type Place, size, Skeleton, Sprite, Text, Title } from '@/ui/kit';
import { LyBlessingOfNvWa } from './lyBlessingOfNvWa';

const Effect = ({ path, ...place }: Place & { path: string }) => (
  <node active={false} {...place}>
    <Skeleton path={`spine/fx/${path}`} />
  </node>
);

const Roller = (place: Place) => (
  <node width={600} height={44} {...place}>
    <Sprite frame="fight:roller" />
  </node>
);

export default (
  <node name="lyBlessingOfNvWa">
    <LyBlessingOfNvWa />
    <node name="mask" y={640} anchorY={1} width={720} height={0}>
      <Mask />
      <node name="paper" y={-650} width={520} height={910}>
        <Sprite frame="ui:dialog-paper" />
        <node name="goddess" y={10} scale={0.53}>
          <Skeleton path="spine/liHui/medusa-head" />
        </node>
        <node name="lbContiner">
          <Title tid="LYBLESSING_0" y={-44} width={440} height={70} size={size.title} color={ink.darkTitle} shadow="" />
          <Divider y={-96} width={400} />
          <Text tid="LYBLESSING_1" y={-260} width={420} height={280} color={ink.dark} />
        </node>
      </node>
    </node>
    <Roller name="topScroll" y={445} />
    <Roller name="bottomScroll" y={410} />
    <Effect name="chuxian" path="burst.gold" y={200} active />
    <Effect name="chixu1" path="fireflies.gold" />
    <Effect name="chixu2" path="orb.jade" x={-270} y={380} scale={0.3} />
    <Effect name="chixu3" path="lotus.gold" x={-260} y={-400} scale={0.4} />
    <Note tid="LYALERT_0" y={-588} />
  </node>
);
