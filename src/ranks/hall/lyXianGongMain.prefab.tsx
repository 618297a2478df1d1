import { Backdrop, full, Mask, Motes, ref, ScrollFade, ScrollView, Sprite, Title, TITLE_BAR, TitleBar } from '@/ui/kit';
import { Island } from '@/world/travel/island';
import { LyXianGongMain } from './lyXianGongMain';

/** The slots lie far apart, so their holder is drawn small and each palace large. */
const ZOOM = 0.36;
const PALACES = [
  { land: 'world1', building: 'temple', width: 330, height: 286 },
  { land: 'world2', building: 'tower', width: 210, height: 332 },
  { land: 'world0', building: 'gate', width: 330, height: 273 },
  { land: 'world3', building: 'shrine', width: 280, height: 255 },
  { land: 'world1', building: 'city', width: 420, height: 315 },
] as const;

export default (
  <node name="lyXianGongMain" {...full}>
    <LyXianGongMain displays={ref('displays')} />
    <Backdrop scene="xianGong" />
    <Motes reach={500} />
    <node name="view" top={TITLE_BAR} bottom={0} left={0} right={0} safe>
      <Mask />
      <ScrollView content={ref('./page')} />
      <ScrollFade />
      <node name="page" anchorY={1} top={0} width={720} height={2340}>
        <node name="displays" y={-1940} scale={ZOOM}>
          {PALACES.map(({ land, building, width, height }) => (
            <node name="display" scale={1 / ZOOM} active={false}>
              <Island land={land} scale={0.86}>
                <node y={height / 2 - 50} width={width} height={height}>
                  <Sprite frame={`worldBuildings:${building}`} />
                </node>
              </Island>
              <node y={-116} width={460} height={64}>
                <Sprite frame="ui:title-plate" />
              </node>
              <Title name="name" y={-116} width={360} height={56} />
            </node>
          ))}
        </node>
      </node>
    </node>
    <TitleBar />
  </node>
);
