/** The templates of the things' views. `infoLayout.ts` places their children by index, so keep the order. */
import { Bar, ink, outlined, type Place, size, Skeleton, Sprite, Text } from '@/ui/kit';
import { PfSpfList } from '@/ui/controls/effects/pfSpfList';
import { WIdleAction } from './wThingModel';

/** A sprite whose frame the view picks from a list. */
const Choice = ({ frames, ...place }: Place & { frames: string[] }) => (
  <node {...place}>
    <Sprite frame={`worldMarks:${frames[0]}`} />
    <PfSpfList list={frames.map((frame) => `worldMarks:${frame}`)} />
  </node>
);

const Plaque = () => <Choice name="title" frames={['plaque', 'plaque-locked']} width={40} height={120} />;

const Name = () => (
  <node name="name">
    <Text name="txt" anchorY={1} y={49} size={24} lineHeight={28} color={ink.text} />
  </node>
);

const HoldBar = () => (
  <>
    <Text name="protxt" size={size.small} {...outlined} />
    <Bar name="probar" look="gold" width={140} />
  </>
);

const CommonParts = () => (
  <>
    <Plaque />
    <Name />
    <Choice name="statusBg" frames={['disc', 'disc-gold', 'disc-dark']} />
    <Choice name="status" frames={['locked', 'seen', 'new']} />
    <Choice name="tag" frames={['task', 'boss']} active={false} />
    <Choice name="title2" frames={['knot']} />
    <HoldBar />
  </>
);

/** A building or a figure. */
export const NormalInfo = (place: Place) => (
  <node name="npcInfo_normal" active={false} {...place}>
    <node name="view">
      <node name="node" />
    </node>
    <CommonParts />
    <node name="redEffect" active={false}>
      <Skeleton path="spine/world/light" animation="hong" />
    </node>
    <node name="rewardNodeSpine">
      <Skeleton path="spine/world/reward" />
    </node>
    <Choice name="rewardNode" frames={['reward']} width={68} height={68} />
    <node name="rewardIcon" width={50} height={50}>
      <Sprite />
    </node>
    <node name="rewardNum">
      <Text name="txt" y={34} size={size.note} bold {...outlined} />
    </node>
    <Choice name="name2Bg1" frames={['ribbon']} width={30} height={100} />
    <Choice name="name2Bg2" frames={['ribbon']} width={56} height={28} />
    <Text name="name2Protext" size={size.note} color={ink.gold} {...outlined} />
    <node name="name2">
      <Text name="txt" anchorY={1} size={size.note} lineHeight={22} color={ink.faint} />
    </node>
  </node>
);

/** An event: its model floats in a light that has the colour of its quality. */
const EffectInfo = () => (
  <node name="npcInfo_effect" active={false}>
    <node name="view">
      <node name="skt1">
        <Skeleton path="spine/world/light" />
      </node>
      <node name="node" y={44}>
        <WIdleAction action="flow" />
      </node>
      <node name="skt2">
        <Skeleton path="spine/world/sparks" />
      </node>
    </node>
    <node name="title" width={40} height={120}>
      <Sprite frame="worldMarks:plaque" />
      <Name />
    </node>
    <Choice name="status" frames={['new']} />
    <HoldBar />
  </node>
);

/** A person or boss without a figure: a portrait in a round frame. */
const CardInfo = () => (
  <node name="npcInfo_card" active={false}>
    <node name="view">
      <node name="shadow" width={90} height={26}>
        <Sprite frame="ui:shadow" />
      </node>
      <Choice name="bg" frames={['card', 'card-boss']} />
      <node name="node" />
      <Choice name="kuang" frames={['rim', 'rim-boss']} />
    </node>
    <CommonParts />
  </node>
);

/** The three hidden templates, for `thingAsset` of the world. */
export const NpcInfoTemplates = () => (
  <>
    <NormalInfo />
    <EffectInfo />
    <CardInfo />
  </>
);
