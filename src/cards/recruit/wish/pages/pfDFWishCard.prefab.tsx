/*
 * Lays out the page where a wish card is chosen and drawn for. The middle holds two alternatives
 * in the same area, the chosen card's figure with its prizes and the invitation to choose, and
 * PfDFWishCard shows one of them. Below them stand the draw panel and its two lines of text, and
 * at the sides the buttons for odds, details, packs and changing the card. The page class finds
 * most parts by their node names, so a name changed here must change there too.
 */
import { DrawPanel, DrawPanelView } from '@/items/kit';
import { EEffectAudioSource, EffectPipe } from '@/ui/controls/effects/eEffectAudioSource';
import {
  BlockInput,
  Countdown,
  CountdownView,
  Emblem,
  Enter,
  Float,
  full,
  Glow,
  IconButton,
  Layout,
  Motes,
  Panel,
  ref,
  Rich,
  size,
  Sprite,
  Title,
} from '@/ui/kit';
import { Figure, FigureView } from '../../../kit';
import { Effect, Picture, SkipButton } from '../../reveal/revealPieces';
import { PfDFWishCard } from './pfDFWishCard';

/**
 * One colour for the glows, the motes and the emblem, so that both states of the page have the
 * same light.
 */
const LIGHT = '#e0b8ff';
/** The prizes float beside the god. Some gods are so tall that one above the head would hide the face. */
const BUBBLES = [[-292, 196], [-306, 62], [290, 262], [306, 128], [290, -6]] as const; // prettier-ignore

const Wish = () => (
  <node name="lhsx_node">
    <Glow color={LIGHT} width={800} y={30} />
    <Effect path="spine/fx/ground.violet" y={-220} />
    <Figure name="liHui" y={-230} scale={0.8} />
    <node name="rewardNode">
      {BUBBLES.map(([x, y], index) => (
        <node name="bubble" x={x} y={y} width={92} height={92}>
          <Float reach={10} seconds={3.4 + 0.3 * index} />
          <Glow color={LIGHT} width={190} />
          <Picture frame="ui:round" width={92} />
          <Picture name="icon" width={66} />
        </node>
      ))}
    </node>
    <Picture frame="ui:shadow" y={-306} width={760} height={190} />
    <node y={-280} height={56}>
      <Layout spacingX={10} />
      <Picture name="cardCapm" width={46} />
      <Title name="tName" />
    </node>
    <Rich name="labelLastTips" y={-332} size={24} width={460} height={36} />
  </node>
);

/**
 * maskNode comes last, so it lies over the rest of the page, and its BlockInput keeps taps from
 * what is below while the skip button, placed after it, can still be pressed. It starts inactive;
 * the page activates it for a draw and may move it to the layer above. The countdown and the text
 * beside it share a height of 92 and stand at -160 and 160, one over each half of the panel.
 */
export default (
  <node name="pfDFWishCard" {...full}>
    <PfDFWishCard
      panel={ref('draw', DrawPanelView)}
      liHui={ref('liHui', FigureView)}
      rewardNode={ref('rewardNode')}
      lastFreeTime={ref('lastFreeTime', CountdownView)}
      activityRemainTime={ref('activityRemainTime', CountdownView)}
      maskNode={ref('maskNode')}
    />
    <node top={40} bottom={326} left={0} right={0}>
      <Enter from="pop" />
      <Motes color={LIGHT} reach={360} />
      <Wish />
      <node name="btn_choose" width={460} height={620}>
        <Emblem art="wishWell" color={LIGHT} width={420} y={60} />
        <Effect path="spine/fx/banner.violet" y={-250} scale={0.8} />
        <Title tid="WISH_CHOOSE" y={-250} width={400} height={56} />
      </node>
    </node>
    <Panel ground="row" top={16} left={24} width={240} height={44}>
      <Countdown name="activityRemainTime" />
    </Panel>
    <IconButton name="btn_reward" icon="ui:icon-magnifying-glass" tid="ALTAR_RATES" left={28} bottom={326} />
    <IconButton name="btn_star" icon="ui:icon-open-book" tid="WISH_DETAILS" left={28} bottom={450} />
    <IconButton name="btn_store" icon="ui:icon-present" tid="WISH_PACKS" right={28} bottom={326} />
    <IconButton name="btn_change" icon="ui:icon-cycle" tid="WISH_CHANGE" right={28} bottom={450} />
    <node bottom={16} width={672} height={260}>
      <Enter delay={0.15} />
      <DrawPanel oneTid="WISH_ONE" tenTid="WISH_TEN" skipKey="WICHCARD_PFDFRECRUIT_JUMP_ANIM" />
      <Countdown name="lastFreeTime" x={-160} y={92} />
      <Rich name="labelLastTime" x={160} y={92} size={size.small} width={310} height={32} />
    </node>
    <node name="maskNode" {...full} active={false}>
      <Sprite frame="ui:white" color="#0b0718" alpha={235} />
      <BlockInput />
      <EEffectAudioSource clip="audio/recruit/summon" pipeIdx={EffectPipe.TWO} />
      <Effect name="sp1" path="spine/dfRecruit/wish" scale={1.5} />
      <SkipButton />
    </node>
  </node>
);
