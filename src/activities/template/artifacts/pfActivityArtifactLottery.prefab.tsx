/*
 * Lays out the furnace page, with the fire, the wished artifact, a row of coals, the side buttons,
 * the draw panel and the hammer scene. PfActivityArtifactLottery shows either the wished node or
 * btnChoose, depending on whether there is a wish, and changes the scale of the fire. The picture
 * named flying lies inside the hammer scene, and the page gives it the wished artifact's image.
 */
import { Effect, Picture } from '@/cards/recruit/reveal/revealPieces';
import { DrawPanelView } from '@/items/kit';
import { CountdownView, Enter, Float, full, Glow, Heading, IconButton, Motes, ref, Sprite, Title } from '@/ui/kit';
import { WishMoment, WishMomentView } from '../wishes/wishMoment';
import { Bubbles, Lights, WishPanel } from '../wishes/wishPieces';
import { PfActivityArtifactLottery } from './pfActivityArtifactLottery';

const EMBER = '#ff9a4a';
/**
 * Places as x and y around the wished artifact, mirrored about the middle: the third has x 0, and
 * the others form pairs such as -270 and 270.
 */
const BUBBLES = [[-270, 60], [-210, 220], [0, 300], [210, 220], [270, 60]] as const; // prettier-ignore
const COALS = 7;

/**
 * The coals are centred on x 0. With 7 of them, index 0 lies at (0 - 3) * 56 = -168, index 3 at 0
 * and index 6 at 168, so a different count stays centred as well.
 */
export default (
  <node name="pfActivityArtifactLottery" {...full}>
    <PfActivityArtifactLottery
      panel={ref('draw', DrawPanelView)}
      refreshTime={ref('refreshTime', CountdownView)}
      lights={ref('lights')}
      moment={ref('moment', WishMomentView)}
      flying={ref('flying', Sprite)}
    />
    <node top={50} bottom={284} left={0} right={0}>
      <Enter from="pop" />
      <Motes color={EMBER} reach={320} />
      <Glow color={EMBER} width={760} y={-60} />
      <node name="fire" y={-110}>
        <Effect path="spine/fx/flames.ember" scale={1.2} opacity={190} />
      </node>
      <node name="wished">
        <Glow color="#ffe0a0" width={380} y={90} />
        <node name="picture" y={90} width={250} height={250}>
          <Sprite />
          <Float reach={12} />
        </node>
        <Bubbles places={BUBBLES} color={EMBER} />
      </node>
      <Picture name="furnace" frame="sprite/wishes/furnace" y={-206} width={560} height={330} />
      <Lights
        picture="coal"
        places={Array.from({ length: COALS }, (_, index) => [(index - (COALS - 1) / 2) * 56, -204] as const)}
        width={40}
        height={40}
      />
      <Picture name="nameGround" frame="ui:shadow" y={-292} width={620} height={120} />
      <Title name="tName" y={-290} width={420} height={56} />
      <node name="btnChoose" width={360} height={460} y={40}>
        <Picture frame="ui:icon-rune-sword" y={110} width={170} />
        <Heading tid="FORGE_CHOOSE" y={-20} width={380} />
      </node>
    </node>
    <IconButton name="btnReward" icon="ui:icon-magnifying-glass" tid="WISH_POOL" left={24} bottom={320} />
    <IconButton name="btnTask" icon="ui:icon-coal-pile" tid="WISH_TASKS" right={24} bottom={440} />
    <IconButton name="btnChange" icon="ui:icon-cycle" tid="WISH_CHANGE_IT" right={24} bottom={320} />
    <WishPanel oneTid="FORGE_ONE" tenTid="FORGE_TEN" skipKey="pfActivityArtifactLottery_skip" />
    <WishMoment path="spine/wishes/hammer" shade="#120a08">
      <Picture name="flying" y={40} width={230} />
    </WishMoment>
  </node>
);
