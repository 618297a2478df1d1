import { BtnFormation } from '@/cards/formation/pfBtnFormation';
import { SkillRow } from '@/cards/skills/skillRow';
import {
  Backdrop,
  Bar,
  Emblem,
  Enter,
  full,
  IconButton,
  Note,
  Panel,
  Rich,
  SignButton,
  size,
  TextButton,
  Title,
  TitleBar,
} from '@/ui/kit';
import { BossStage } from '../kit/bossStage';
import { LeadersPanel } from '../kit/leadersPanel';
import { LyXSRQMain } from './lyXSRQMain';

const EMBER = '#ff7a5c';

export default (
  <node name="lyXSRQMain" {...full}>
    <LyXSRQMain />
    <Backdrop scene="evilGod" />
    <Emblem name="player" art="battlefield3" color={EMBER} ring={false} y={120} width={480} />
    <BossStage color={EMBER} figureScale={0.82} y={-90} />
    <SkillRow y={-176} scale={0.8} />

    <LeadersPanel>
      <IconButton name="btnRank" icon="ui:icon-podium" tid="TRIAL_RANKING" x={-300} y={-124} />
      <IconButton name="btnRankReward" icon="ui:icon-trophy-cup" tid="BOSS_PRIZES" x={-300} y={-248} />
      <IconButton name="btnShop" icon="ui:icon-shop" tid="TRIAL_SHOP" x={300} y={-124} />
      <IconButton name="btnYuLan" icon="ui:icon-locked-chest" tid="XSRQ_TIERS" x={300} y={-248} />
    </LeadersPanel>

    <Panel bottom={16} width={696} height={380} safe>
      <Enter />
      <Note tid="XSRQ_SERVER" x={-324} y={150} align="left" />
      <Bar name="progress" look="red" text="" y={112} width={648} />
      <node name="attackDesc" y={50}>
        <Note tid="XSRQ_BEST" x={-324} align="left" />
        <Title name="attack" x={324} align="right" />
      </node>
      <node name="spend" y={-16}>
        <Rich name="getNumLb" x={-324} align="left" size={size.small} />
        <Rich name="payNumLb" x={260} align="right" size={size.small} />
        <SignButton name="btnAdd" sign="plus" x={302} />
      </node>
      <TextButton name="btnSaoDang" metal="jade" tid="XSRQ_SWEEP" x={-236} y={-116} width={190} />
      <TextButton name="btnChanllenge" tid="sameless_20" y={-116} width={250} height={92} />
      <BtnFormation x={240} y={-102} />
    </Panel>
    <TitleBar />
  </node>
);
