import { BtnFormation } from '@/cards/formation/pfBtnFormation';
import { Figure } from '@/cards/kit';
import { GoodsRow } from '@/items/kit';
import {
  Backdrop,
  Enter,
  full,
  Glow,
  IconButton,
  ink,
  LittleCard,
  Motes,
  Note,
  outlined,
  Panel,
  Rich,
  size,
  Sprite,
  Text,
  TextButton,
  Title,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { StageReward } from '../stages/pfStageRewardItem';
import { LyXinMoChallenge } from './lyXinMoChallenge';

const Leader = ({ place }: { place: number }) => (
  <node y={44 - 44 * place}>
    <node x={-316} width={36} height={36}>
      <Sprite frame={`ui:rank-${place + 1}`} />
    </node>
    <Text name={`name${place}`} x={-290} align="left" size={size.small} width={180} height={32} wrap={false} />
    <Note name={`num${place}`} x={100} align="right" size={size.note} width={200} height={32} wrap={false} />
  </node>
);

const Team = () => (
  <node name="btnBJDW" y={12} width={660} height={104}>
    <node name="cardC">
      {[0, 1, 2, 3, 4, 5].map((index) => (
        <Panel name="slot" ground="row" x={110 * (index - 2.5)} width={100} height={100}>
          <node width={40} height={40} opacity={140}>
            <Sprite frame="ui:sign-plus" />
          </node>
          <LittleCard name="card" scale={0.88} />
        </Panel>
      ))}
    </node>
  </node>
);

export default (
  <node name="lyXinMoChallenge" {...full}>
    <LyXinMoChallenge />
    <Backdrop scene="heartDemons" />
    <node y={20}>
      <Glow width={700} color="#c080ff" />
      <Figure name="bossSK" y={-224} scale={0.66} />
      <Motes color="#e6b8ff" />
    </node>

    <Panel ground="soft" top={TITLE_BAR + 12} width={696} height={156} safe>
      {[0, 1, 2].map((place) => (
        <Leader place={place} />
      ))}
      <Rich name="rankL" x={230} y={48} size={size.small} />
      <GoodsRow name="rankRwdSv" x={230} y={-20} width={200} cell={80} align="center" />
      <Title name="tgDesL" y={-120} width={420} height={56} {...outlined} />
      <Note name="curGQL" y={-164} color={ink.text} {...outlined} />
      <IconButton name="btnRank" icon="ui:icon-podium" tid="TRIAL_RANKING" x={-300} y={-134} />
      <IconButton name="btnDetails" icon="ui:icon-locked-chest" tid="TRIAL_REWARDS" x={-300} y={-258} />
      <StageReward x={286} y={-164} />
    </Panel>

    <Panel bottom={16} width={696} height={370} safe>
      <Enter />
      <Title name="bossName" x={-326} y={144} align="left" size={size.heading} width={380} height={46} wrap={false} />
      <Text name="tPower" x={-326} y={100} align="left" size={size.small} />
      <GoodsRow name="rewardBox" x={200} y={124} width={264} cell={80} align="center" />
      <Team />
      <TextButton name="btnCXTZ" metal="jade" tid="LYLLZYCHALLENGE_AGAIN" x={-232} y={-112} width={192} />
      <TextButton name="btnTZ" tid="sameless_20" y={-112} width={232} height={92} />
      <Title name="pass" tid="TRIAL_CLEARED" y={-112} />
      <BtnFormation x={240} y={-98} />
    </Panel>
    <TitleBar />
  </node>
);
