import { GoodsRow } from '@/items/kit';
import {
  Backdrop,
  BlockInput,
  Emblem,
  Enter,
  full,
  Glow,
  Heading,
  ink,
  Motes,
  Note,
  outlined,
  Panel,
  type PrefabChildren,
  type PrefabElement,
  Rich,
  size,
  Sprite,
  Text,
  TextButton,
  Title,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { Script } from '../run/script';

const Icon = ({ frame, side, x, color }: { frame: string; side: number; x?: number; color?: string }) => (
  <node x={x ?? 0} width={side} height={side}>
    <Sprite frame={frame} color={color ?? '#ffffff'} />
  </node>
);

const Back = () => (
  <node name="back" {...full}>
    <Sprite frame="halfCards:bg_6" />
    <Icon frame="ui:ring-gold" side={140} />
    <Icon frame="ui:icon-yin-yang" side={92} />
  </node>
);

const Card = ({ index }: { index: number }) => (
  <node name="cardP" x={213 * ((index % 3) - 1)} y={267 * (1 - Math.floor(index / 3))} width={190} height={250}>
    <Back />
    <node name="ghost" {...full} active={false}>
      <Sprite frame="halfCards:bg_1" color="#707880" />
      <Icon frame="ui:icon-ghost" side={130} />
    </node>
    <node name="face" {...full} active={false}>
      <Sprite frame="halfCards:bg_5" />
      <node name="half" y={36} width={140} height={168}>
        <Sprite />
      </node>
      <Text name="name" y={-56} width={170} height={34} size={size.small} {...outlined} />
      <node name="bx" y={-96}>
        <Icon frame="ui:icon-locked-chest" side={40} x={-28} />
        <Text name="num" x={24} size={size.large} bold color={ink.gold} {...outlined} />
      </node>
    </node>
    <node {...full}>
      <Sprite frame="ui:card-frame-5" />
    </node>
  </node>
);

interface ResultProps {
  name: string;
  icon: string;
  color: string;
  children: PrefabChildren;
}

const Result = ({ name, icon, color, children }: ResultProps) => (
  <node name={name} {...full} active={false}>
    <BlockInput />
    <Sprite frame="ui:white" color="#060a09" alpha={170} />
    <Panel ground="dialog" y={-40} width={600} height={460}>
      <Enter from="pop" />
      <Emblem y={270} width={220} color={color}>
        <Icon frame={icon} side={110} />
      </Emblem>
      {children}
    </Panel>
  </node>
);

/** The screen of a `FlipLayer`, which is passed as its child. */
export const FlipScreen = ({ name, scene, children }: { name: string; scene: string; children: PrefabElement }) => (
  <node name={name} {...full}>
    {children}
    <Script />
    <Backdrop scene={scene} />
    <Heading name="lbTitle" top={TITLE_BAR + 12} width={620} safe />

    <node name="startPage">
      <Glow y={270} width={620} color="#ffb070" />
      <node y={120}>
        <Enter from="pop" />
        {[-26, 26, -9, 9].map((lean) => (
          <node angle={-lean}>
            <node y={150} width={190} height={250} scale={0.8}>
              <Back />
              <node {...full}>
                <Sprite frame="ui:card-frame-5" />
              </node>
            </node>
          </node>
        ))}
      </node>
      <Motes y={270} color="#ffcf9a" />
      <Panel y={-240} width={672} height={500}>
        <Enter />
        <Title name="titleL" top={30} width={560} height={56} />
        <Rich name="desRT" align="left" x={-290} top={104} width={580} height={240} />
        <TextButton name="btnStart" tid="FLIP_START" bottom={40} width={300} height={80} />
      </Panel>
    </node>
    <Title name="startTime" y={240} size={200} opacity={30} active={false} />

    <node name="table" y={-104} active={false}>
      <Panel ground="dialog" y={478} width={672} height={148}>
        <Title tid="LYWJFANPAIEVENT_8" y={40} width={600} height={44} size={size.heading} />
        <Rich name="roundTerms" y={-22} width={630} height={76} size={size.small} />
      </Panel>
      <node name="cardC">
        {Array.from({ length: 9 }, (_, index) => (
          <Card index={index} />
        ))}
      </node>
    </node>

    <Panel ground="soft" bottom={12} width={672} height={120} safe>
      <node name="boxes" x={-240}>
        <Icon frame="ui:icon-locked-chest" side={68} x={-34} />
        <Text name="boxNumRT" align="left" x={8} size={size.heading} bold color={ink.gold} />
      </node>
      <Note tid="FLIP_EACH_BOX" align="right" x={70} />
      <GoodsRow name="rwdSV" right={16} width={230} cell={96} />
    </Panel>

    <node name="bxEffect" width={110} height={110} active={false}>
      <Sprite />
    </node>

    <Result name="nViewWin" icon="ui:icon-open-treasure-chest" color="#f3cf7f">
      <Title tid="FLIP_WON" y={116} size={size.title} />
      <Rich name="nextTerms" y={-62} width={560} height={84} size={size.small} />
      <node y={30}>
        <Icon frame="ui:icon-locked-chest" side={80} x={-48} />
        <Title name="lbWinTotalNum" align="left" x={4} size={size.title} />
      </node>
      <TextButton name="btnResult" tid="FLIP_SETTLE" metal="jade" x={-136} bottom={44} width={244} />
      <TextButton name="btnNext" tid="FLIP_NEXT" x={136} bottom={44} width={244} />
      <TextButton name="btnWinLingQu" tid="FLIP_TAKE" bottom={44} width={280} />
    </Result>
    <Result name="nViewFail" icon="ui:icon-ghost" color="#9ab8ff">
      <Title name="lbFailTxt1" tid="LYWJFANPAIEVENT_13" y={100} size={size.title} />
      <Note name="lbFailTxt2" y={36} width={540} height={40} />
      <node y={-40}>
        <Icon frame="ui:icon-locked-chest" side={80} x={-48} />
        <Title name="lbFailTotalNum" align="left" x={4} size={size.title} />
      </node>
      <TextButton name="btnFailLingQu" tid="FLIP_TAKE" bottom={44} width={280} />
    </Result>
    <TitleBar tid="FLIP_TITLE" />
  </node>
);
