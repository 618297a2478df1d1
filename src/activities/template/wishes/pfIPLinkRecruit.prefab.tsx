import { Figure, FigureView } from '@/cards/kit';
import { Picture } from '@/cards/recruit/reveal/revealPieces';
import { DrawPanelView } from '@/items/kit';
import {
  CountdownView,
  Enter,
  full,
  Glow,
  Heading,
  IconButton,
  Motes,
  Panel,
  ref,
  size,
  Sprite,
  Text,
  Title,
} from '@/ui/kit';
import { PfIPLinkRecruit } from './pfIPLinkRecruit';
import { WishMoment, WishMomentView } from './wishMoment';
import { Bubbles, Lights, WishPanel } from './wishPieces';

const LIGHT = '#d8fff0';
const DOOR = [230, 552] as const;
const BUBBLES = [[-290, 230], [-300, 90], [-300, -50], [300, 90], [300, -50]] as const; // prettier-ignore
const LANTERNS = 8;

/** Half of the gate, which opens to its side. */
const Door = ({ name, mirrored = false }: { name: string; mirrored?: boolean }) => (
  <node name={name}>
    <node x={(mirrored ? DOOR[0] : -DOOR[0]) / 2} width={DOOR[0]} height={DOOR[1]} scaleX={mirrored ? -1 : 1}>
      <Sprite frame="sprite/wishes/door" />
    </node>
  </node>
);

export default (
  <node name="pfIPLinkRecruit" {...full}>
    <PfIPLinkRecruit
      panel={ref('draw', DrawPanelView)}
      refreshTime={ref('refreshTime', CountdownView)}
      lights={ref('lights')}
      moment={ref('moment', WishMomentView)}
      figure={ref('figure', FigureView)}
    />
    <node top={50} bottom={290} left={0} right={0}>
      <Enter from="pop" />
      <Glow color={LIGHT} width={900} />
      <Door name="left" />
      <Door name="right" mirrored />
      <Glow color={LIGHT} width={260} height={700} />
      <Motes color={LIGHT} reach={340} direction={-90} />
      <Lights
        picture="lantern"
        places={Array.from({ length: LANTERNS }, (_, index) => [(index - (LANTERNS - 1) / 2) * 78, 312] as const)}
        width={42}
        height={58}
      />
      <node name="wished">
        <Figure y={-262} scale={0.74} />
        <Picture frame="ui:shadow" y={-300} width={700} height={150} />
        <Title name="tName" y={-296} width={420} height={60} />
      </node>
      <node name="btn_choose" width={380} height={520}>
        <Heading tid="PFXINYUANZHAOHUAN_4" width={380} />
      </node>
      <Bubbles places={BUBBLES} color={LIGHT} />
    </node>
    <Panel ground="row" name="btnRank" top={10} right={20} width={330} height={46}>
      <Picture frame="ui:icon-podium" x={-140} width={34} />
      <Text name="rankItem" x={16} size={size.small} width={270} height={40} />
    </Panel>
    <IconButton name="btn_reward" icon="ui:icon-magnifying-glass" tid="WISH_ODDS" left={24} bottom={320} />
    <IconButton name="btnAttr" icon="ui:icon-open-book" tid="WISH_STORY" left={130} bottom={320} />
    <IconButton name="btn_shop" icon="ui:icon-present" tid="WISH_PACKS" right={130} bottom={320} />
    <IconButton name="btnReplaceWish" icon="ui:icon-cycle" tid="WISH_CHANGE_IT" right={24} bottom={320} />
    <WishPanel oneTid="GUEST_ONE" tenTid="GUEST_TEN" skipKey="pfIPLinkRecruit_skip" />
    <WishMoment path="spine/wishes/gate" shade="#0c2a30" />
  </node>
);
