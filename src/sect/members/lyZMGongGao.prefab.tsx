import { EditMaxLen } from '@/core/constants/texts';
import { PfPlayerModelBig, PlayerFigure } from '@/player/head';
import { EditBox, Field, full, ink, Mask, Panel, ref, size, Sprite, Text, TextButton, Title } from '@/ui/kit';
import { LyZMGongGao } from './lyZMGongGao';

const Line = ({ name, top }: { name: string; top: number }) => (
  <Text name={name} align="left" left={300} top={top} size={size.small} width={288} height={34} />
);

export default (
  <node name="lyZMGongGao">
    <LyZMGongGao
      content={ref('content')}
      notice={ref('notice', EditBox)}
      figure={ref('pfPlayerModelBig', PfPlayerModelBig)}
    />
    <node name="content" width={620} height={860}>
      <node name="showcase" top={0} width={604} height={390}>
        <Mask />
        <node y={-190} width={700} height={1400}>
          <Sprite frame="sprite/landscape/sectHall" />
        </node>
        <node {...full}>
          <Sprite frame="ui:white" color="#0c1218" alpha={120} />
        </node>
        <PlayerFigure x={-160} y={-180} scale={0.42} />
        <node name="btnPlayer" x={-160} width={240} height={380} />
        <node top={20} left={280} width={312} height={316}>
          <Sprite frame="ui:tip" />
        </node>
        <Title
          name="best"
          align="left"
          left={300}
          top={36}
          size={size.heading}
          color={ink.gold}
          width={288}
          height={48}
        />
        <Line name="ownBuilt" top={92} />
        <Line name="built" top={190} />
        <Line name="rank" top={236} />
        <Line name="bonus" top={282} />
      </node>
      <Panel ground="inset" top={404} width={604} height={352}>
        <Field name="notice" multiline width={588} height={336} size={size.body} maxLength={EditMaxLen.SECT_NOTICE} />
        <Text name="hint" width={500} height={80} color={ink.darkFaint} />
      </Panel>
      <TextButton name="btnOk" tid="LYZMGONGGAO_1" bottom={12} width={280} />
    </node>
  </node>
);
