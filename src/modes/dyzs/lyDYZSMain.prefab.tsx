import {
  AttrList,
  Backdrop,
  CheckBox,
  Countdown,
  Enter,
  full,
  IconButton,
  ink,
  Motes,
  Note,
  outlined,
  Panel,
  ref,
  size,
  Text,
  TextButton,
  Title,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { FloorMap, FloorMapView } from './floor/floorMap';
import { LyDYZSMain } from './lyDYZSMain';
import { RunCards } from './team/runCards';

const Supply = (props: { name: string; icon: string; tid: string; x: number }) => (
  <IconButton {...props} y={-44}>
    <Text name="num" x={24} y={-24} size={size.note} bold {...outlined} />
  </IconButton>
);

export default (
  <node name="lyDYZSMain" {...full}>
    <LyDYZSMain map={ref('map', FloorMapView)} />
    <Backdrop scene="flood" />
    <FloorMap top={TITLE_BAR - 10} bottom={290} safe />
    <Motes color="#c8f4f0" reach={420} />

    <node name="topNode" top={TITLE_BAR} width={720} safe>
      <Title name="floor" x={-336} y={-30} align="left" {...outlined} />
      <Countdown x={-336} y={-76} anchorX={0} />
      <IconButton name="btnRank" icon="ui:icon-podium" tid="TRIAL_RANKING" x={-300} y={-180} />
      <IconButton name="btnShop" icon="ui:icon-shop" tid="TRIAL_SHOP" x={310} y={-308} />
      <IconButton name="btnReward" icon="ui:icon-locked-chest" tid="DYZS_TARGETS" x={310} y={-52} />
      <IconButton name="btnBattlePass" icon="ui:icon-rank-3" tid="TRIAL_PASS" x={310} y={-180} />
      <IconButton name="btnAttr" icon="ui:icon-aura" tid="DYZS_BLESSINGS" x={-300} y={-308} />
    </node>

    <Panel bottom={12} width={696} height={284} safe>
      <Enter />
      <RunCards y={78} scale={0.92} />
      <TextButton name="btnStart" tid="DYZS_CHOOSE" y={70} width={300} height={84} />
      <Supply name="btnCure" icon="ui:icon-health-potion.jade" tid="DYZS_CURE" x={-280} />
      <Supply name="btnToxic" icon="ui:icon-poison-bottle.violet" tid="DYZS_POISON" x={-184} />
      <Supply name="btnMerchant" icon="ui:icon-wax-seal.gold" tid="DYZS_MERCHANT" x={-88} />
      <node name="powerNode" x={-24} y={-44}>
        <Text name="curPower" y={16} align="left" size={size.small} />
        <Text name="needPower" y={-16} align="left" size={size.small} />
      </node>
      <node name="skip" x={76} y={-102} width={210} height={48}>
        <CheckBox x={-84} width={34} />
        <Text tid="DYZS_SKIP" x={-58} align="left" size={size.small} />
      </node>
      <TextButton name="btnSweep" tid="DYZS_SWEEP" small x={260} y={-94} />
    </Panel>

    <node name="attrPanel" {...full} active={false}>
      <Panel ground="dialog" top={TITLE_BAR + 260} left={116} width={488} height={260} safe>
        <Title tid="DYZS_BLESSINGS" top={18} size={size.heading} />
        <AttrList top={76} width={440} />
        <Note name="attrEmpty" tid="DYZS_NO_BLESSINGS" y={-20} color={ink.faint} />
      </Panel>
    </node>
    <TitleBar />
  </node>
);
