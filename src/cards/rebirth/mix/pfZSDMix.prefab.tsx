import {
  Badge,
  Bar,
  ETapButtonGroup,
  ETileListView,
  full,
  IconButton,
  ink,
  Layout,
  LittleCard,
  Motes,
  ref,
  size,
  Sprite,
  TabRow,
  Text,
} from '@/ui/kit';
import { CostButton, CostButtonView } from '@/items/kit';
import { CampTabsView, SpendSlot } from '../../kit';
import { Altar, Shelf, STAGE } from '../pieces';
import { PfZSDMix } from './pfZSDMix';

const cell = (
  <LittleCard name="pfCardItem">
    <node name="frame" width={124} height={124}>
      <Sprite frame="ui:select-frame" />
    </node>
    <Bar name="sPro" text="" width={108} y={-74} />
    <Badge name="nRedNode" top={-4} right={-6} />
  </LittleCard>
);

export default (
  <node name="pfZSDMix" {...full}>
    <PfZSDMix
      tabs={ref('tabs', ETapButtonGroup)}
      camps={ref('btnCampParent', CampTabsView)}
      grid={ref('grid', ETileListView)}
      nSpendParent={ref('nSpendParent')}
      btnGo={ref('btnGo', CostButtonView)}
    />
    <node name="stage" top={0} width={720} height={STAGE - 60}>
      <Motes color="#ffc9a8" />
      <Altar x={-190} y={30} />
      <IconButton name="btnAll" icon="ui:icon-stack" tid="REBIRTH_FUSE_ALL" x={270} y={196} />
      <node name="nTip" x={152}>
        <node width={376} height={346} y={-62}>
          <Sprite frame="ui:tip" alpha={235} />
        </node>
        <node name="nSpendParent" y={34} height={112}>
          <Layout spacingX={6} />
          <SpendSlot>
            <Text name="spendName" y={-88} width={116} height={52} size={size.note} color={ink.text} />
            <Badge name="nRedNode" top={-6} right={-6} />
          </SpendSlot>
        </node>
        <CostButton name="btnGo" tid="PFZSDMIX_3" y={-156} />
      </node>
    </node>
    <Shelf cell={cell} gapY={48} empty="PFSMMAINSUIPIAN_0">
      <TabRow tabWidth={132} />
    </Shelf>
  </node>
);
