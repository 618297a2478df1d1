import { Bar, Enter, full, ink, Label, Panel, ref, Rich, RichText, SignButton, size, Sprite, Text } from '@/ui/kit';
import { HuntMap } from './map/huntMapNode';
import { PfDXXBMain } from './pfDXXBMain';

export default (
  <node name="pfDXXBMain" {...full}>
    <PfDXXBMain
      map={ref('pfDXXBMap')}
      timeL={ref('clock/timeL', Label)}
      progressL={ref('foot/progressL', RichText)}
      keysNumL={ref('foot/keysNumL', Label)}
      progress={ref('foot/progress')}
      btnAdd={ref('foot/btn_plus')}
    />
    <HuntMap />
    <Panel name="clock" ground="soft" top={10} width={300} height={46}>
      <node x={-118} width={30} height={30}>
        <Sprite frame="ui:icon-hourglass" />
      </node>
      <Text name="timeL" x={14} color={ink.gold} width={220} height={36} />
    </Panel>
    <Panel name="foot" bottom={12} left={24} right={24} height={116}>
      <Enter />
      <node x={-286} width={72} height={72}>
        <Sprite frame="ui:icon-house-keys.gold" />
      </node>
      <Text name="keysNumL" x={-110} y={22} size={size.large} bold width={250} height={40} />
      <Bar name="progress" look="gold" x={-110} y={-20} width={250} />
      <SignButton sign="plus" x={52} />
      <node x={92} width={2} height={72}>
        <Sprite frame="ui:white" color={ink.faint} alpha={80} />
      </node>
      <node x={136} width={60} height={60}>
        <Sprite frame="hunt:box_3" />
      </node>
      <Rich name="progressL" x={240} size={size.body} width={140} />
    </Panel>
  </node>
);
