import { Backdrop, Emblem, full, Mask, Motes, ref, ScrollView, Sprite, Title, TITLE_BAR, TitleBar } from '@/ui/kit';
import { LyXianGongMain } from './lyXianGongMain';

/** The slots lie far apart, so their holder is drawn small and each palace large. */
const ZOOM = 0.36;
const LIGHTS = ['#9ff0cf', '#a8d0ff', '#d0a0ff', '#ffb98a', '#ffe2a0'];

export default (
  <node name="lyXianGongMain" {...full}>
    <LyXianGongMain displays={ref('displays')} />
    <Backdrop scene="xianGong" />
    <Motes reach={500} />
    <node name="view" top={TITLE_BAR} bottom={0} left={0} right={0} safe>
      <Mask />
      <ScrollView content={ref('./page')} />
      <node name="page" anchorY={1} top={0} width={720} height={2300}>
        <node name="displays" y={-1900} scale={ZOOM}>
          {LIGHTS.map((color, index) => (
            <node name="display" scale={1 / ZOOM} active={false}>
              <Emblem art={`xianGong${index + 1}`} color={color} width={290} />
              <node y={-150} width={460} height={64}>
                <Sprite frame="ui:title-plate" />
              </node>
              <Title name="name" y={-150} width={360} height={56} />
            </node>
          ))}
        </node>
      </node>
    </node>
    <TitleBar />
  </node>
);
