/*
 * Lays out the summary of an absence: the player's figure and the story at the top, the goods with
 * their bar and claim button in the dialog, and below it a strip that offers a privilege. The
 * component finds these parts by name, so the names bind the two together. The figures of the
 * absence share the node `offline`, which lets the component hide them as one when the layer opens
 * without gains.
 */
import { GoodsRow } from '@/items/kit';
import { PlayerFigure } from '@/player/head';
import {
  Bar,
  CloseButton,
  Enter,
  Glow,
  Heading,
  ink,
  Mask,
  Motes,
  Note,
  Panel,
  Rich,
  SignButton,
  size,
  Sprite,
  Text,
  TextButton,
  Title,
  Veil,
} from '@/ui/kit';
import { LySYLiLian } from './lySYLiLian';

/**
 * Each pair is the name of a value's text and the tid of its caption. The index sets the height,
 * so the lines sit at y -30, -72 and -114. A new pair also needs its value filled in by the
 * component.
 */
const lines = [
  ['lbTime', 'LYXWOFFLINE_1'],
  ['lbSpeed', 'LYXLJIACHENG_6'],
  ['lbSum', 'LYXLJIACHENG_7'],
] as const;

/**
 * The parts enter in turn: the figure first, then the story at 0.06, the dialog at 0.12 and the
 * strip at 0.18.
 */
export default (
  <node name="lySYLiLian">
    <LySYLiLian />
    <Veil />
    <node x={170} y={330}>
      <Enter from="right" />
      <Glow color="#9fb4ff" width={560} />
      {/* Ends at the panel's top: a wide robe would show beside the panel. */}
      <node y={290} width={720} height={900}>
        <Mask />
        <PlayerFigure name="player" y={-620} scale={0.66} />
      </node>
      <Motes color="#cfdcff" reach={180} />
    </node>
    <node x={-320} y={340}>
      <Enter from="left" delay={0.06} />
      <Note tid="SY_RETURN" align="left" y={170} size={size.body} />
      <Title name="title" align="left" y={112} width={300} height={76} size={size.title} />
      <Text name="lb_num" align="left" y={40} width={320} height={64} size={size.small} />
      <node name="offline">
        {lines.flatMap(([name, tid], index) => [
          <Note tid={tid} align="left" y={-30 - 42 * index} width={150} height={32} />,
          <Text
            name={name}
            align="right"
            x={320}
            y={-30 - 42 * index}
            width={164}
            height={32}
            size={size.small}
            bold
            color={ink.gold}
          />,
        ])}
      </node>
    </node>
    <Panel ground="dialog" y={-90} width={660} height={520}>
      <Enter delay={0.12} />
      <Heading tid="SY_GAINS" top={22} />
      <SignButton name="btn_close" sign="close" top={10} right={10}>
        <CloseButton />
      </SignButton>
      <Text name="time" top={86} height={34} width={560} />
      <Bar look="gold" top={128} width={420} />
      <GoodsRow name="sv" wrap cell={100} gap={20} width={582} y={92} anchorY={1} />
      <TextButton name="btnOk" tid="sameless_21" bottom={30} width={280} />
    </Panel>
    <Panel name="privilegeTips" ground="dialog" y={-422} width={660} height={120}>
      <Enter delay={0.18} />
      <node left={28} width={64} height={64}>
        <Sprite frame="ui:icon-sun-cloud" />
      </node>
      <Text name="desc" align="left" left={108} width={370} height={84} size={size.small} />
      <TextButton name="btnBuy" metal="jade" small right={28} width={140}>
        <Rich name="price" imageAtlas="items" y={2} color={ink.onJade} />
      </TextButton>
    </Panel>
  </node>
);
