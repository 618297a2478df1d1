import { BtnFormation } from '@/cards/formation/pfBtnFormation';
import { PfPaiHangBang, RankList } from '@/ranks/kit';
import {
  Countdown,
  Emblem,
  ETapButtonGroup,
  full,
  IconButton,
  ink,
  Note,
  outlined,
  Panel,
  ref,
  Rich,
  size,
  TabRow,
  TextButton,
} from '@/ui/kit';
import { BossStage } from '../kit/bossStage';
import { PfActivityXKRQ } from './pfActivityXKRQ';

const VIOLET = '#b48cff';

export default (
  <node name="pfActivityXKRQ" {...full}>
    <PfActivityXKRQ tabs={ref('tabs', ETapButtonGroup)} ranking={ref('pfPaiHangBang', PfPaiHangBang)} />
    <node top={0} width={720} height={520}>
      <Emblem name="bossSp" art="void" color={VIOLET} y={50} width={260} active={false} />
      <BossStage color={VIOLET} figureScale={0.52} y={-104} />
      <Panel ground="soft" y={226} width={696} height={52}>
        <Countdown name="activityTimeLabel" x={-176} />
        <Countdown name="bossTimeLabel" x={166} />
      </Panel>
      <node name="btns" y={146}>
        <IconButton name="btnChallenge" icon="ui:icon-locked-chest" tid="BOSS_GOALS" x={-300} />
        <IconButton name="btnRecord" icon="ui:icon-scroll-quill" tid="XKRQ_LOG" x={300} />
        <IconButton name="btnRewards" icon="ui:icon-trophy-cup" tid="BOSS_PRIZES" x={-300} y={-124} />
      </node>
      <Panel name="panelLeft" ground="soft" x={-246} y={-200} width={204} height={88}>
        <Rich name="bossCount" y={18} size={size.small} />
        <Rich name="bossCount2" y={-18} size={size.small} />
      </Panel>
      <TextButton name="fightBtn" tid="sameless_20" y={-200} width={250} height={88} />
      <BtnFormation x={246} y={-184} />
    </node>
    <Panel name="panelBottom" top={584} bottom={12} width={696}>
      <TabRow tabWidth={180} right={300} />
      <Note
        name="crossServerTips"
        top={-44}
        right={8}
        align="right"
        width={290}
        height={34}
        wrap={false}
        color={ink.text}
        {...outlined}
      />
      <RankList top={4} bottom={12} />
    </Panel>
  </node>
);
