import {
  AttrList,
  Bar,
  Divider,
  Emblem,
  Enter,
  full,
  Glow,
  IconButton,
  ink,
  Panel,
  Rich,
  SignButton,
  size,
  Skeleton,
  Sprite,
  Text,
  TextButton,
  Title,
} from '@/ui/kit';
import { PfShengJi } from '@/ui/controls/effects/pfShengJi';
import { WeaponCosts } from '../weaponCosts';
import { PfSMSBUp } from './pfSMSBUp';

const FIRE = '#ffb066';
const PANEL = 640;

export default (
  <node name="pfSMSBUp" {...full}>
    <PfSMSBUp />
    <node name="scene" top={0} bottom={PANEL + 16} width={720}>
      <Emblem color={FIRE} width={310} y={50}>
        <node name="weapon" width={240} height={240}>
          <Sprite />
        </node>
      </Emblem>
      <node name="flare" y={50} scale={1.4}>
        <PfShengJi />
        <node active={false}>
          <Skeleton path="spine/fx/burst.gold" />
        </node>
      </node>
      <node y={-140} width={560} height={56}>
        <Sprite frame="ui:title-plate" color="#707070" />
        <Title name="tName" width={440} height={52} />
      </node>
      <Text name="tLevel" y={-182} height={32} color={ink.gold} outline={2} outlineColor={ink.rim} />
      <SignButton name="btnL" sign="left" x={-214} y={50} />
      <SignButton name="btnR" sign="right" x={214} y={50} />
      <IconButton name="btnWear" icon="ui:icon-card-exchange" tid="GEAR_REPLACE" left={26} top={20} />
      <IconButton name="btnSmelt" icon="ui:icon-anvil" tid="GEAR_SMELT" right={26} top={20} />
      <IconButton name="btnRecycle" icon="ui:icon-recycle" tid="LYITEMDETAIL_40" right={26} bottom={50} />
      <node name="forge" bottom={4} width={360} height={44}>
        <Bar width={320} look="gold" />
        {[1, 2, 3, 4, 5].map((step) => (
          <node name={`item${step}`} x={80 * (step - 3)} width={40} height={40}>
            <Sprite frame="ui:round" />
            <node name="ani" width={34} height={34}>
              <Sprite frame="ui:icon-flame.ember" />
              <Glow width={100} color={FIRE} />
            </node>
          </node>
        ))}
      </node>
    </node>
    <Panel bottom={16} width={688} height={PANEL}>
      <Enter />
      <AttrList y={296} width={640} showsGain />
      <Rich name="eNextLockTip" x={-312} y={66} align="left" width={624} height={34} size={size.small} />
      <Rich name="eTotolAttr" x={-312} y={30} align="left" width={624} height={34} size={size.small} />
      <Divider y={-6} width={620} />
      <WeaponCosts y={-110} />
      <Title name="maxTip" tid="sameless_9" y={-160} />
      <TextButton name="btnUp" y={-254} width={320} height={76} />
    </Panel>
  </node>
);
