import { BtnFormation } from '@/cards/formation/pfBtnFormation';
import { GoodsRow, GoodsRowView } from '@/items/kit';
import { BossStage } from '@/modes/bosses/kit/bossStage';
import { LeadersPanel } from '@/modes/bosses/kit/leadersPanel';
import {
  CountdownView,
  Enter,
  full,
  IconButton,
  ink,
  Motes,
  Note,
  Panel,
  ref,
  Rich,
  size,
  Sprite,
  TextButton,
} from '@/ui/kit';
import { PfIpLinkTaiSuiInvade } from './pfIpLinkTaiSuiInvade';

const SPORES = '#c8ffb0';

/** Taisui has grown around the gate. The lanterns of those who hold it burn to its left and right. */
export default (
  <node name="pfIpLinkTaiSuiInvade" {...full}>
    <PfIpLinkTaiSuiInvade lbTime={ref('timeDesc', CountdownView)} rewardPanel={ref('rewardPanel', GoodsRowView)} />
    {[-1, 1].flatMap((side) =>
      [0, 1, 2].map((row) => (
        <node x={side * (300 - 26 * row)} y={150 - 110 * row} width={46} height={64}>
          <Sprite frame="sprite/wishes/lantern-on" />
        </node>
      )),
    )}
    <Motes color={SPORES} y={40} reach={340} />
    <BossStage color={SPORES} figureScale={0.86} y={-150} />
    <LeadersPanel top={12} />
    <Panel bottom={20} width={688} height={300}>
      <Enter delay={0.1} />
      <Note tid="PFIPLINKTAISUIINVADE_2" x={-322} y={106} align="left" color={ink.gold} />
      <GoodsRow name="rewardPanel" x={60} y={92} width={360} cell={88} gap={12} />
      <Rich name="lbCount" y={18} size={size.body} width={560} height={40} />
      <IconButton name="btnRank" icon="ui:icon-podium" tid="TRIAL_RANKING" x={-262} y={-70} />
      <TextButton name="btnChallenge" tid="sameless_20" y={-70} width={280} height={92} />
      <BtnFormation x={262} y={-70} />
    </Panel>
  </node>
);
