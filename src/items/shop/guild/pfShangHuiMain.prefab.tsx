import { CountdownView } from '@/ui';
import {
  Countdown,
  Enter,
  ETapButtonGroup,
  Float,
  full,
  Glow,
  IconButton,
  ink,
  Mask,
  Motes,
  Panel,
  ref,
  size,
  Skeleton,
  Sprite,
  TabRow,
  Text,
  TextButton,
} from '@/ui/kit';
import { ShopGrid, ShopGridView } from '../../kit';
import { Merchant } from './merchant';
import { PfShangHuiMain } from './pfShangHuiMain';

export default (
  <node name="pfShangHuiMain" {...full}>
    <PfShangHuiMain
      tabs={ref('tabs', ETapButtonGroup)}
      grandTabs={ref('grandTabs', ETapButtonGroup)}
      goods={ref('shop', ShopGridView)}
      countdown={ref('countdown', CountdownView)}
      merchant={ref('merchant', Merchant)}
    />
    <node name="merchant" top={0} width={720} height={374}>
      <Mask />
      <Merchant figure={ref('./figure', Skeleton)} speech={ref('./speech')} />
      <Motes reach={260} />
      <node name="figure" x={-170} y={-318} scale={0.68}>
        <Skeleton />
      </node>
      <Panel ground="rowPaper" name="speech" x={160} y={110} width={350} height={104}>
        <Text name="greeting" size={size.small} color={ink.dark} width={316} height={88} />
      </Panel>
      <node name="btnGift" x={268} y={-12} width={96} height={96}>
        <Glow name="spine" width={220} />
        <IconButton name="box" icon="ui:icon-present" tid="SHOP_GIFT">
          <Float reach={3} />
        </IconButton>
        <node name="finish" width={48} height={48} x={20} y={-12}>
          <Sprite frame="ui:mark-picked" />
        </node>
      </node>
    </node>
    <Panel top={370} bottom={12} width={688}>
      <Enter delay={0.05} />
      <node name="counter" top={-66} width={720} height={66}>
        <Sprite frame="ui:foot-bar" />
      </node>
      <TabRow tabWidth={160} />
      <node name="strip" top={12} width={648} height={60}>
        <TabRow name="grandTabs" y={0} height={52} tabWidth={158} />
      </node>
      <ShopGrid top={80} bottom={76} width={660} />
      <node name="foot" bottom={10} width={648} height={60}>
        <Countdown anchorX={0} x={-318} color={ink.faint} />
        <Text name="sellOut" tid="LYSHANGHUISELECT_19" x={-318} align="left" size={size.small} color={ink.faint} />
        <Text name="refreshCount" x={172} align="right" size={size.small} />
        <TextButton name="btnRefresh" tid="sameless_56" small x={254} />
      </node>
    </Panel>
  </node>
);
