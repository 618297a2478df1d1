import { RoundChest } from '@/ui/controls/chests/chests';
import { GoodsRow } from '@/items/kit';
import {
  Bar,
  BlockInput,
  Countdown,
  CountdownView,
  full,
  Glow,
  ink,
  ItemCell,
  Motes,
  Note,
  outlined,
  Panel,
  type Place,
  type PrefabChildren,
  ref,
  Rich,
  size,
  Skeleton,
  Sprite,
  Text,
  TextButton,
} from '@/ui/kit';
import { PfBlessing } from './pfBlessing';

/** The last one is the middle, where the grand prize shines. */
const SLOTS = [[-175, -155], [61, -250], [275, -200], [280, 60], [155, 280], [-160, 330], [-290, 110], [0, 70]] as const; // prettier-ignore
const CHESTS = 6;
const BAR = 460;

const Slot = ({ x, y, isGrand }: { x: number; y: number; isGrand: boolean }) => (
  <node name="slot" x={x} y={y} width={130} height={140}>
    <Glow width={isGrand ? 420 : 210} color={isGrand ? '#ffe3a0' : '#bfd4ff'} opacity={isGrand ? 200 : 120} />
    {isGrand && (
      <node scale={0.62}>
        <Skeleton path="spine/fx/circle.gold" animation="animation" />
      </node>
    )}
    <ItemCell scale={isGrand ? 1.35 : 0.95} />
    <Text
      name="left"
      x={isGrand ? 58 : -36}
      y={isGrand ? 58 : 42}
      size={size.small}
      bold
      color={ink.gold}
      {...outlined}
    />
    <node name="light" scale={0.4} active={false}>
      <Skeleton path="spine/fx/burst.gold" />
    </node>
  </node>
);

const Draw = ({ name, tid, x, metal }: { name: string; tid: string; x: number; metal: 'gold' | 'jade' }) => (
  <node name={name} x={x} width={300} height={120}>
    <node name="icon" x={-110} top={2} width={38} height={38}>
      <Sprite />
    </node>
    <Rich name="cost" align="left" x={-84} top={4} size={size.small} width={230} height={34} {...outlined} />
    <TextButton name="btn" tid={tid} metal={metal} bottom={2} width={256} />
  </node>
);

const Side = ({
  name,
  icon,
  tid,
  children,
  ...place
}: Place & { name: string; icon: string; tid: string; children?: PrefabChildren }) => (
  <node name={name} width={84} height={100} {...place}>
    <node y={12} width={64} height={64}>
      <Sprite frame="ui:round" />
      <node width={42} height={42}>
        <Sprite frame={icon} />
      </node>
    </node>
    <Text tid={tid} y={-36} size={size.small} width={92} height={28} {...outlined} />
    {children}
  </node>
);

/** The prizes hang in the night like the stars of a constellation, each with its own light. */
export default (
  <node name="pfBlessing" {...full}>
    <PfBlessing slots={ref('slots')} chests={ref('chests')} barWidth={BAR} cooldown={ref('countdown', CountdownView)} />
    <node name="scene" width={900} height={1800}>
      <Sprite />
      <BlockInput />
    </node>
    <node name="ground" {...full} />
    <Motes color="#dfe8ff" top={160} reach={340} />
    <node name="starLucky" top={6} width={700} height={130}>
      <Note tid="PRAY_LUCK" x={-306} y={40} size={size.small} color={ink.text} width={90} height={30} {...outlined} />
      <Text
        name="lbHuoYue"
        x={-306}
        y={4}
        size={size.name}
        bold
        color={ink.gold}
        width={90}
        height={50}
        {...outlined}
      />
      <Bar name="bar" look="gold" text="" x={16} y={6} width={BAR} />
      <node name="chests" x={16} y={10}>
        {Array.from({ length: CHESTS }, () => (
          <RoundChest scale={0.74} />
        ))}
      </node>
    </node>
    <node name="sky" top={140} bottom={150} width={720}>
      <node name="circle" y={30} scale={1.3} opacity={150}>
        <Skeleton path="spine/fx/circle.azure" />
      </node>
      <node name="slots" y={-34} scale={0.92}>
        {SLOTS.map(([x, y], index) => (
          <Slot x={x} y={y} isGrand={index === SLOTS.length - 1} />
        ))}
      </node>
      <node name="oneEffect" scale={1.1}>
        <Skeleton path="spine/fx/burst.gold" />
      </node>
      <node name="tenEffect" scale={1.8}>
        <Skeleton path="spine/fx/burst.violet" />
      </node>
    </node>
    <Side name="btnOdds" icon="ui:icon-perspective-dice-six-faces-random" tid="PRAY_ODDS" left={8} bottom={150} />
    <Side name="btnShop" icon="ui:icon-incense" tid="PRAY_SHOP" right={8} bottom={150} />
    <Side name="btnJumpAnim" icon="ui:icon-fast-forward-button" tid="PRAY_SKIP" right={8} top={150}>
      <node name="tag" x={24} y={30} width={34} height={34}>
        <Sprite frame="ui:mark-picked" />
      </node>
    </Side>
    <node name="foot" bottom={4} width={720} height={136}>
      <Draw name="one" tid="PRAY_ONE" x={-208} metal="jade" />
      <Draw name="ten" tid="PRAY_TEN" x={208} metal="gold" />
      <node name="reflash" width={150} height={130}>
        <node name="btnReflash" y={12} width={72} height={72}>
          <Sprite frame="ui:round-on" />
          <node width={44} height={44}>
            <Sprite frame="ui:icon-cycle" color={ink.onGold} />
          </node>
        </node>
        <node name="icon" x={-30} y={-42} width={30} height={30}>
          <Sprite />
        </node>
        <Text name="num" x={8} y={-42} size={size.small} width={130} height={28} {...outlined} />
        <node name="cdTimeNode" y={62} width={150} height={30}>
          <Countdown />
        </node>
      </node>
    </node>
    <Panel name="panelReward" ground="dialog" top={136} width={420} height={170} active={false}>
      <Note name="caption" top={10} size={size.small} color={ink.gold} width={380} height={32} />
      <GoodsRow top={50} width={380} align="center" />
    </Panel>
  </node>
);
