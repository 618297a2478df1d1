import { Float, full, ink, Label, ref, Skeleton, Spin, Sprite, Text } from '@/ui/kit';
import { PfSYMonster } from './actors/pfSYMonster';
import { PfSYNum } from './actors/pfSYNum';
import { PfSYPlayer } from './actors/pfSYPlayer';
import { PfSYPlayerBullet } from './actors/pfSYPlayerBullet';
import { PfSYRewardBox } from './actors/pfSYRewardBox';
import { PfSYJoystick, PfSYJoystickNode } from './joystick';
import { Shooter } from './shooter';

const [ICE, GOLD, BLOOD] = ['#8fd4ff', '#ffd98a', '#e0407a'];

const Light = ({ color, width, alpha = 255 }: { color: string; width: number; alpha?: number }) => (
  <node width={width} height={width}>
    <Sprite frame="godTravel:light" color={color} blend="add" alpha={alpha} />
  </node>
);

const monster = (
  <node name="pfSYMonster" width={84} height={84}>
    <PfSYMonster headIcon={ref('headIcon', Sprite)} headIcon3={ref('headIcon3')} />
    <node>
      <Float reach={4} seconds={1.3} />
      <node width={136} height={136}>
        <Sprite frame="godTravel:miasma" color={BLOOD} alpha={170} />
        <Spin speed={70} />
      </node>
      <node width={116} height={116} scaleX={-1}>
        <Sprite frame="godTravel:miasma" color="#1a0620" />
        <Spin speed={-50} />
      </node>
      <node name="headIcon" width={72} height={72}>
        <Sprite />
      </node>
      <node name="headIcon3" width={76} height={76} active={false}>
        <Sprite frame="godTravel:disc" />
      </node>
    </node>
  </node>
);

const bullet = (
  <node name="pfSYPlayerBullet">
    <PfSYPlayerBullet bullet={ref('bullet', Skeleton)} hitSpine={ref('hitSpine', Skeleton)} />
    <node name="bullet">
      <Skeleton path="spine/godTravel/bullet" />
    </node>
    <node name="hitSpine" active={false}>
      <Skeleton path="spine/godTravel/hit" />
    </node>
  </node>
);

const rewardBox = (
  <node name="pfSYRewardBox">
    <PfSYRewardBox icon={ref('icon', Sprite)} />
    <Light color={GOLD} width={110} alpha={200} />
    <node name="icon" width={44} height={44}>
      <Sprite />
    </node>
  </node>
);

const tipNum = (
  <node name="pfSYTipNum">
    <PfSYNum labelNum={ref('labelNum', Label)} />
    <Text name="labelNum" size={34} bold color={GOLD} outline={3} outlineColor={ink.rim} />
  </node>
);

const Player = () => (
  <node name="player" width={130} height={150}>
    <PfSYPlayer
      pfBullet={bullet}
      bulletParent={ref('bullets')}
      icon={ref('./figure', Sprite)}
      iconSFs={['godTravel:male', 'godTravel:female']}
      wave={ref('./wave')}
    />
    <Light color={ICE} width={320} alpha={130} />
    <node name="light" width={230} height={230} active={false}>
      <Sprite frame="godTravel:ring" color={GOLD} blend="add" />
    </node>
    <node name="wave" width={128} height={128} opacity={0}>
      <Sprite frame="godTravel:ring" color={ICE} blend="add" />
    </node>
    <node>
      <Spin speed={60} />
      {[0, 120, 240].map((angle) => (
        <node angle={angle}>
          <node x={88} width={17} height={56}>
            <Sprite frame="godTravel:sword" />
          </node>
        </node>
      ))}
    </node>
    <node name="figure" width={130} height={152}>
      <Sprite frame="godTravel:male" />
      <Float reach={5} seconds={3} />
    </node>
    <node name="dir" active={false}>
      <node y={-128} width={44} height={28}>
        <Sprite frame="godTravel:pointer" />
      </node>
    </node>
  </node>
);

/** The shooter with its joystick. It fills the screen, and the screen starts it with `Shooter.init`. */
export const Field = () => (
  <node name="field" {...full}>
    <Shooter player={ref('player')} pfMonster={monster} pfSYRewardBox={rewardBox} pfSYTipNum={tipNum} />
    <PfSYJoystick
      player={ref('player', PfSYPlayer)}
      joystick={ref('joystick', PfSYJoystickNode)}
      light={ref('light')}
      dir={ref('dir')}
    />
    <node name="monsters" />
    <Player />
    <node name="bullets" />
    <node name="rewards" />
    <node name="tipNums" />
    <node name="joystick" width={220} height={220} active={false}>
      <PfSYJoystickNode knob={ref('./Joystick')} arrow={ref('./arrow')} />
      <Sprite frame="godTravel:stick" />
      <node name="arrow" anchorX={1} width={0} height={22}>
        <Sprite frame="godTravel:slash" color={GOLD} blend="add" />
      </node>
      <node name="Joystick" width={76} height={76}>
        <Sprite frame="godTravel:knob" />
      </node>
    </node>
  </node>
);
