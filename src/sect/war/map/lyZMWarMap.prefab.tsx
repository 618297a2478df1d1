import { MoneyItem } from '@/shell/money/moneyItem';
import { PfMoneyItem } from '@/shell/money/pfMoneyItem';
import {
  full,
  IconButton,
  ink,
  Label,
  Mask,
  outlined,
  type Place,
  ref,
  Rich,
  RichText,
  SignButton,
  size,
  Sprite,
  Text,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { MaskTags } from '../tags/maskTags';
import { UITags } from '../tags/uiTags';
import { LyZMWarMap } from './lyZMWarMap';
import { mapConfig, mapModels } from './mapModels';
import { WarEdge } from './warEdge';

const LAND = { width: 37 * 148, height: 37 * 104 };

/** The fog beyond the land, in a corner of the map. */
const Beyond = ({ x, y }: { x: 1 | -1; y: 1 | -1 }) => (
  <node
    x={(x * LAND.width) / 4}
    y={(y * LAND.height) / 4}
    width={LAND.width / 2 + 2}
    height={LAND.height / 2 + 2}
    scaleX={-x}
    scaleY={-y}
  >
    <Sprite frame={`sprite/landscape/warBeyond${y > 0 ? 'North' : ''}`} />
  </node>
);

const Land = () => (
  <node name="content">
    <node name="ground" {...LAND}>
      <Sprite frame="warLand:ground" type="tiled" />
    </node>
    <node name="ash" active={false}>
      <Sprite frame="sprite/landscape/warAsh" sizeMode="custom" />
    </node>
    <Beyond x={-1} y={-1} />
    <Beyond x={1} y={-1} />
    <Beyond x={-1} y={1} />
    <Beyond x={1} y={1} />
    <node name="LAYER_TILES" />
    <MaskTags />
    <node name="bgSpine">
      <WarEdge ash={ref('ash')} embers={ref('embers')} />
      <node name="embers" active={false}>
        <Sprite frame="sprite/landscape/warEmbers" sizeMode="custom" />
      </node>
    </node>
  </node>
);

/** A button that is named after what it opens. */
const Door = ({ name, icon, ...place }: Place & { name: string; icon: string }) => (
  <IconButton name={name} icon={`ui:icon-${icon}`} tid={`LYZMWARMAP_${name}`} {...place} />
);

const TopBar = () => (
  <node name="topUI" top={TITLE_BAR} left={0} right={0} height={66} safe>
    <Sprite frame="ui:white" color="#14201d" alpha={215} />
    <node name="seal" left={16} width={58} height={58} y={0}>
      <Sprite frame="ui:ring-gold" />
      <Text name="round" size={size.large} bold color={ink.gold} width={44} height={40} />
    </node>
    <Rich name="topPerTime" align="left" size={size.small} left={90} width={600} height={56} {...outlined} />
    <node name="btns" top={90} right={4} width={110} height={340}>
      <Door name="lyZMWarBuff" icon="flying-flag" y={120} />
      <Door name="lyZMWarBaoKu" icon="locked-chest" y={6} />
      <Door name="lyShangHuiMain" icon="shop" y={-108} />
    </node>
  </node>
);

/** A line about the other sects. */
const Count = ({ name, top }: { name: string; top: number }) => (
  <Rich {...{ name, top, left: 20, width: 232, height: 32 }} align="left" size={size.small} color={ink.faint} />
);

const Found = () => (
  <node name="btnShrinkPanle" top={TITLE_BAR + 90} left={0} width={264} height={240} safe>
    <Sprite frame="ui:dialog" />
    <Rich name="foundMsg" align="left" size={24} lineHeight={35} left={20} top={12} width={232} height={142} />
    <node left={20} top={158} width={224} height={2}>
      <Sprite frame="ui:white" color={ink.faint} alpha={70} />
    </node>
    <Count name="beFound" top={166} />
    <Count name="survivalJMNum" top={198} />
    <node right={-40} width={40} height={72}>
      <Sprite frame="ui:tip" />
    </node>
    <SignButton name="btnSort" sign="left" right={-53} width={66} height={88} y={0} />
  </node>
);

const Foot = () => (
  <node name="bottom" bottom={0} left={0} right={0} height={140} safe>
    <Sprite frame="ui:foot-bar" />
    <node name="btns" {...full}>
      <Door name="lyZMWarBuidFormations" icon="crossed-swords" x={-272} y={14} />
      <Door name="lyZMWarBag" icon="knapsack" x={-136} y={14} />
      <Door name="lyZMWarTask" icon="scroll-quill" x={0} y={14} />
      <Door name="lyZMWarRecord" icon="spell-book" x={136} y={14} />
      <Door name="lyJMInfoRankLayer" icon="trophy" x={272} y={14} />
    </node>
    <node name="hint" y={222} width={600} height={76} active={false}>
      <Sprite frame="ui:tip" />
      <Text tid="LYZMWARMAP_HINT" size={size.small} width={560} height={64} />
    </node>
    <node name="perTip" y={130} width={600} height={92} active={false}>
      <Sprite frame="ui:tip" />
      <Text name="tip" size={size.small} bold color={ink.alarm} y={18} width={570} height={34} />
      <Rich name="bottomPerTime" size={size.small} y={-18} width={570} height={34} />
    </node>
  </node>
);

/** The land that the sects fight for, by cold moonlight and under fog, with what the player can do there around it. */
export default (
  <node name="lyZMWarMap" {...full}>
    <LyZMWarMap
      content={ref('content')}
      edge={ref('bgSpine', WarEdge)}
      foundMsg={ref('foundMsg', RichText)}
      beFound={ref('beFound', RichText)}
      survivalJMNum={ref('survivalJMNum', RichText)}
      topPerTime={ref('topPerTime', RichText)}
      bottomPerTime={ref('bottomPerTime', RichText)}
      bottomPerTip={ref('perTip')}
      round={ref('round', Label)}
      btnSort={ref('btnSort')}
      sortNode={ref('ui/btnShrinkPanle/btnSort/icon')}
      btnShrinkPanle={ref('btnShrinkPanle')}
      titleL={ref('title', Label)}
      btnHelp={ref('btnHelp')}
      moneylist={[ref('supplies', PfMoneyItem), ref('points', PfMoneyItem)]}
      config={mapConfig}
      model={mapModels}
    />
    <Mask />
    <Sprite frame="ui:white" color="#4f636c" />
    <Land />
    <UITags />
    <node name="ui" {...full}>
      <TopBar />
      <Found />
      <Foot />
      {/* The bar is translucent, and its gold would fade before pale fog. */}
      <node top={0} left={0} right={0} height={TITLE_BAR} safe>
        <Sprite frame="ui:white" color="#14201d" alpha={130} />
      </node>
      <TitleBar text=" " />
      <node top={18} right={12} width={170} height={84} safe>
        <MoneyItem name="supplies" top={0} right={0} />
        <MoneyItem name="points" top={44} right={0} />
      </node>
    </node>
  </node>
);
