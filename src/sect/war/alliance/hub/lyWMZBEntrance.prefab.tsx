import { GoodsRow } from '@/items/kit';
import {
  CheckButton,
  Emblem,
  ink,
  Note,
  outlined,
  Panel,
  ref,
  SignButton,
  size,
  Text,
  TextButton,
  Title,
} from '@/ui/kit';
import { LyWMZBEntrance } from './lyWMZBEntrance';

export default (
  <node name="lyWMZBEntrance">
    <LyWMZBEntrance content={ref('content')} />
    <Panel ground="dialog" name="content" width={640} height={840}>
      <Emblem art="allianceWar" color="#ff9a7a" ring="blades" y={236} width={300} />
      <Title tid="WMZB_CALL" y={56} width={580} height={64} {...outlined} />
      <Note name="lbTime" y={8} width={580} height={34} />
      <Text name="lbCD" y={-42} color={ink.good} size={size.body} width={580} height={38} />
      <Note tid="WMZB_PRIZES" y={-92} width={560} height={32} />
      <GoodsRow name="rewardPanel" y={-166} width={560} cell={96} align="center" />
      <TextButton name="btnGoto" tid="WMZB_GO" y={-288} width={280} height={80} />
      <CheckButton name="toggle" tid="WMZB_REMIND" bottom={16} width={420} height={48} />
      <SignButton sign="close" name="btnClose" top={8} right={8} />
    </Panel>
  </node>
);
