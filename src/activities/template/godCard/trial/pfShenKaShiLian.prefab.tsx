import { GoodsRow } from '@/items/kit';
import { BossStage } from '@/modes/bosses/kit/bossStage';
import { Enter, full, IconButton, ink, Note, Panel, size, Text, TextButton } from '@/ui/kit';
import { PfShenKaShiLian } from './pfShenKaShiLian';
import { ShiLianItem } from './shiLianItem';

const PANEL = 344;

export default (
  <node name="pfShenKaShiLian" {...full}>
    <PfShenKaShiLian />
    <node top={56} bottom={PANEL + 20} left={0} right={0}>
      <BossStage color="#ffb46a" figureScale={0.8} y={-180} />
      <node name="tiers" bottom={56}>
        <ShiLianItem />
      </node>
      <IconButton name="btnAid" icon="ui:icon-upgrade" text=" " right={26} bottom={190} />
      <IconButton name="btnRank" icon="ui:icon-podium" tid="PFSHENKASHILIAN_RANK" left={26} bottom={190} />
    </node>
    <Panel bottom={12} width={688} height={PANEL}>
      <Enter delay={0.1} />
      <Text name="best" top={22} size={size.large} bold color={ink.gold} width={640} height={44} />
      <Text name="next" top={72} size={size.body} width={640} height={36} />
      <GoodsRow name="prizes" y={18} width={620} cell={88} align="center" />
      <TextButton name="btnFight" tid="PFSHENKASHILIAN_5" bottom={56} width={300} />
      <Note name="left" bottom={14} width={600} height={32} />
    </Panel>
  </node>
);
