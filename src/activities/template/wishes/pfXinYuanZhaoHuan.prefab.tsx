import { Figure, FigureView } from '@/cards/kit';
import { Effect, Picture } from '@/cards/recruit/reveal/revealPieces';
import { DrawPanelView } from '@/items/kit';
import { CountdownView, Enter, full, Glow, IconButton, Motes, ref, Title } from '@/ui/kit';
import { PfXinYuanZhaoHuan } from './pfXinYuanZhaoHuan';
import { WishMoment, WishMomentView } from './wishMoment';
import { Lights, WishPanel } from './wishPieces';

const FIRE = '#ffb46a';
const LAMPS = 9;

/** The lamps stand in a bow around the god, who wakes when all of them burn. */
const lamps = Array.from({ length: LAMPS }, (_, index) => {
  const angle = Math.PI * (1.08 - (1.16 * index) / (LAMPS - 1));
  return [Math.cos(angle) * 292, Math.sin(angle) * 300 - 60] as const;
});

export default (
  <node name="pfXinYuanZhaoHuan" {...full}>
    <PfXinYuanZhaoHuan
      panel={ref('draw', DrawPanelView)}
      refreshTime={ref('refreshTime', CountdownView)}
      lights={ref('lights')}
      moment={ref('moment', WishMomentView)}
      figure={ref('figure', FigureView)}
    />
    <node top={56} bottom={290} left={0} right={0}>
      <Enter from="pop" />
      <Motes color={FIRE} reach={340} />
      <Glow color={FIRE} width={820} />
      <Lights picture="lamp" places={lamps} width={58} height={87} />
      <node name="wished">
        <Effect path="spine/fx/ground.ember" y={-250} />
        <Figure y={-262} scale={0.82} />
        <Picture frame="ui:shadow" y={-300} width={700} height={150} />
        <Title name="tName" y={-296} width={420} height={60} />
      </node>
    </node>
    <IconButton name="btnRewardYuLan" icon="ui:icon-magnifying-glass" tid="WISH_ODDS" left={24} bottom={320} />
    <IconButton name="btnAttr" icon="ui:icon-open-book" tid="WISH_STORY" left={24} bottom={440} />
    <IconButton name="btnCardYuLan" icon="ui:icon-crossed-swords" tid="WISH_SKILLS" right={24} bottom={440} />
    <IconButton name="btnReplaceWish" icon="ui:icon-cycle" tid="WISH_CHANGE_IT" right={24} bottom={320} />
    <IconButton name="btnReplace" icon="ui:icon-card-exchange" tid="WISH_SWAP" right={24} top={76} />
    <WishPanel oneTid="GOD_CALL_ONE" tenTid="GOD_CALL_TEN" skipKey="PFXINYUANZHAOHUAN_SKIP" />
    <WishMoment path="spine/wishes/eye" shade="#0c0706" />
  </node>
);
