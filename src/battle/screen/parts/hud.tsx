/** The parts of the battle screen that tell about the two sides and take the player's taps. */
import {
  Bar,
  full,
  Glow,
  IconButton,
  ink,
  Layout,
  Note,
  PfExpButton,
  type Place,
  ref,
  size,
  Skeleton,
  Sprite,
  Text,
  TextButton,
} from '@/ui/kit';
import { FightAssetsRemote } from '../../stage/services/fightAssets';
import { type CampType, facingOf } from '../../stage/stageTypes';
import { ArtifactRow } from './artifactRow';
import { BlessingButton } from './blessingButton';
import { FightControls } from './fightControls';
import { SidePanel } from './sidePanel';
import { SpeedButton } from './speedButton';

const ARTIFACT_SLOTS = 3;
const effect = (name: string) => FightAssetsRemote.EFFECT_SPINE + name;

/** One half of the top panel. The enemy's is the mirror image of the player's. */
export function Side({ name, camp }: { name: string; camp: CampType }) {
  const outwards = -facingOf(camp);
  const align = outwards < 0 ? 'left' : 'right';
  const isOwn = outwards < 0;
  return (
    <node name={name}>
      <SidePanel camp={camp} />
      <node name="player">
        <node name="icon" x={308 * outwards} y={16} width={80} height={80}>
          <Sprite />
        </node>
        <Text
          name="name"
          x={262 * outwards}
          y={40}
          align={align}
          width={160}
          height={32}
          size={size.body}
          wrap={false}
        />
        <Note name="lv" x={262 * outwards} y={13} align={align} width={186} height={26} size={size.note} wrap={false} />
        <Text
          name="ce"
          x={262 * outwards}
          y={-12}
          align={align}
          width={170}
          height={26}
          size={size.note}
          wrap={false}
          color={ink.gold}
        />
        <node name="tag" x={52 * outwards} y={22} width={44} height={44}>
          <Sprite />
          <node name="effect" scale={0.42}>
            <Skeleton path={effect('nuqi')} animation="nuqi_A" />
          </node>
        </node>
      </node>
      <Bar
        name={isOwn ? 'hpL' : 'hpR'}
        x={214 * outwards}
        y={-42}
        width={268}
        height={20}
        scaleX={-outwards}
        look={isOwn ? 'jade' : 'red'}
      />
    </node>
  );
}

export const Artifacts = (place: Place) => (
  <node height={68} {...place}>
    <ArtifactRow />
    <Layout spacingX={10} />
    {Array.from({ length: ARTIFACT_SLOTS }, (_, slot) => (
      <node name={`icon${slot + 1}`} width={64} height={64} active={false}>
        <Sprite />
        <node name="mask" width={62} height={62}>
          <Sprite frame="fight:tile-shade" />
          <Text name="num" bold size={size.heading} outline={2} outlineColor={ink.rim} />
        </node>
      </node>
    ))}
  </node>
);

const Control = ({ tid, children, ...props }: Parameters<typeof IconButton>[0]) => (
  <IconButton scale={0.84} active={false} {...props}>
    {children}
    <Text name="caption" tid={tid} y={-50} size={size.body - 2} outline={3} outlineColor={ink.rim}>
      <PfExpButton />
    </Text>
  </IconButton>
);

export const Controls = () => (
  <node name="controls" {...full}>
    <FightControls speed={ref('btnSpeed', SpeedButton)} />
    <Control name="btnJump" icon="ui:icon-fast-forward-button" tid="LYFIGHT_JUMP" />
    <Control name="btnEscape" icon="ui:icon-exit-door" tid="LYFIGHT_ESCAPE" />
    <Control name="btnSpeed" icon="" tid="LYFIGHT_SPEED">
      <SpeedButton />
      <node name="ske" scale={0.62}>
        <Skeleton path={effect('nuqi')} animation="nuqi_A" />
      </node>
      <Text name="tag" bold size={size.heading} color={ink.gold} y={2} />
    </Control>
    <Control name="btnBuffs" icon="ui:icon-magic-swirl" tid="LYFIGHT_BUFFS" />
    <Control name="btnHangUp" icon="ui:icon-meditation" tid="LYFIGHT_HANG_UP" />
    <node name="test" x={-30} bottom={52} height={0} active={false}>
      <node name="buttons">
        <TextButton name="btnStep" tid="LYFIGHT_STEP" metal="jade" small x={-210} y={-20} />
        <TextButton name="btnAuto" tid="LYFIGHT_AUTO" metal="jade" small x={-70} y={-20} />
        <TextButton name="btnForm" tid="LYFIGHT_FORM" metal="jade" small x={70} y={-20} />
      </node>
      <TextButton name="hide" tid="LYFIGHT_HIDE" metal="plain" small x={210} y={-20} />
    </node>
  </node>
);

export const Blessing = () => (
  <node name="blessing" {...full}>
    <BlessingButton />
    <Control name="btnBlessing" icon="ui:icon-lotus" tid="LYFIGHT_BLESSING" x={-314} y={-14}>
      <node name="ani" scale={0.62}>
        <Skeleton path={effect('nuqi')} animation="nuqi_A" />
      </node>
    </Control>
    <node name="light" active={false}>
      <Skeleton path={effect('bloom.gold')} />
    </node>
    <Glow name="fly" width={200} active={false} />
  </node>
);
