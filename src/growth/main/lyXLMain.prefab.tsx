import {
  Backdrop,
  Bar,
  Enter,
  Float,
  full,
  IconButton,
  ink,
  Label,
  Layout,
  Motes,
  Note,
  Panel,
  ref,
  Rich,
  SignButton,
  size,
  Skeleton,
  Sprite,
  Text,
  TextButton,
  Title,
} from '@/ui/kit';
import { PfPlayerModelBig, PlayerFigure } from '@/player/head';
import { PfShengJi } from '@/ui/controls/effects/pfShengJi';
import { LyXLMain } from './lyXLMain';
import { PfXLAttr } from './pfXLAttr';
import { PfXLXiuLian } from './pfXLXiuLian';

const Medallion = ({ name, icon, tid }: { name: string; icon: string; tid: string }) => (
  <node name={name} width={104} height={104}>
    <Sprite frame="ui:round" />
    <node width={124} height={124}>
      <Sprite frame="sprite/emblem/ring" />
    </node>
    <node name="icon" width={68} height={68}>
      <Sprite frame={icon} />
    </node>
    <node name="lock" x={36} y={-32} width={34} height={34}>
      <Sprite frame="ui:sign-lock" />
    </node>
    <Title tid={tid} y={-78} size={size.body} width={132} height={36} outline={2} outlineColor={ink.rim} />
  </node>
);

const Progress = () => (
  <Panel name="pfXLXiuLian" bottom={322} width={672} height={168}>
    <PfXLXiuLian btnTuPo={ref('./btnTuPo')} btnDaZuo={ref('./btnDaZuo')} />
    <Enter />
    <node left={32} top={22} height={52} anchorX={0}>
      <Layout />
      <Title name="txt1" size={size.heading} />
      <Title name="txt2" size={size.heading} color={ink.text} />
    </node>
    <Note name="expNumL" left={32} top={80} align="left" width={400} height={30} />
    <Bar name="pgBar" look="gold" left={32} bottom={32} width={404} />
    <TextButton name="btnDaZuo" tid="LYXLMAIN_2" other="jade" small right={28} top={24} width={176} height={56} />
    <TextButton
      name="btnTuPo"
      tid="LYDZXLMAIN_18"
      metal="off"
      other="gold"
      small
      right={28}
      bottom={24}
      width={176}
      height={56}
    />
  </Panel>
);

const Attributes = () => (
  <Panel ground="soft" bottom={160} width={672} height={150}>
    <Enter delay={0.06} />
    <Note tid="LYXLMAIN_3" left={32} top={14} align="left" width={130} height={36} />
    <Text
      name="power"
      left={166}
      top={12}
      align="left"
      size={size.large}
      bold
      color={ink.gold}
      width={300}
      height={40}
    />
    <SignButton name="btnDetail" sign="help" right={6} top={-2} />
    <node name="attrC" y={-24}>
      <PfXLAttr />
      {[0, 1, 2, 3].map((index) => (
        <node name="attr" x={index % 2 ? 24 : -290} y={index < 2 ? 20 : -20}>
          <node name="icon" width={28} height={28}>
            <Sprite />
          </node>
          <Rich name="txt" x={24} align="left" size={size.small} width={274} height={32} />
        </node>
      ))}
    </node>
  </Panel>
);

export default (
  <node name="lyXLMain" {...full}>
    <LyXLMain
      powerNumL={ref('power', Label)}
      btns={ref('btns')}
      btnsR={ref('btnsR')}
      pfXLAttrJS={ref('attrC', PfXLAttr)}
      figure={ref('pfPlayerModelBig', PfPlayerModelBig)}
      pfShengJi={ref('pfShengJi', PfShengJi)}
    />
    <Backdrop scene="moonrise" />
    <node name="stage" top={150} bottom={490} width={720}>
      <node y={-235}>
        <Float reach={6} seconds={6} />
        <PlayerFigure onPlat scale={0.62} />
        <node name="pfShengJi" scale={2}>
          <PfShengJi />
          <node>
            <Skeleton path="spine/fx/beam.gold" />
          </node>
        </node>
      </node>
      <Motes />
      <node name="btns" x={-274} y={20} width={104}>
        <Layout type="column" spacingY={66} />
        <Enter from="left" />
        <Medallion name="btn0" icon="ui:icon-rune-sword" tid="LYXLMAIN_4" />
        <Medallion name="btn2" icon="ui:icon-spell-book" tid="LYXLMAIN_5" />
        <Medallion name="btn1" icon="ui:icon-gem-pendant" tid="LYXLMAIN_6" />
      </node>
      <node name="btnsR" x={296} y={20} width={76}>
        <Layout type="column" spacingY={52} />
        <IconButton name="lyDTMainFD" icon="ui:icon-crystal-growth" tid="LYXLMAIN_11" />
        <IconButton name="lyMiniGameMain" icon="ui:icon-rolling-dices" tid="LYXLMAIN_12" />
      </node>
    </node>
    <Progress />
    <Attributes />
  </node>
);
