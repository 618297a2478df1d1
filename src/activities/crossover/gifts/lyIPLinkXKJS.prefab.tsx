import { Figure } from '@/cards/kit';
import { Backdrop, Enter, Float, full, Glow, Motes, Panel, ref, Sprite, TITLE_BAR, TitleBar } from '@/ui/kit';
import { DayPass, DayPassView } from '../../kit/dayPass';
import { LyIPLinkXKJS } from './lyIPLinkXKJS';

/** The seven guests in a row; those whose day has come stand in the light. */
export default (
  <node name="lyIPLinkXKJS" {...full}>
    <LyIPLinkXKJS dayPass={ref('dayPass', DayPassView)} />
    <Backdrop scene="guestGate" />
    <Motes color="#fff0d8" reach={340} />
    <node name="guests" top={TITLE_BAR + 10} width={720} height={210} safe>
      {[0, 1, 2, 3, 4, 5, 6].map((index) => (
        <node name={`guest${index}`} x={(index - 3) * 98} y={index % 2 ? -18 : 10} width={98} height={190}>
          <Glow name="light" y={-10} width={190} color="#ffe8b0" />
          <node y={-66} width={110} height={66}>
            <Float reach={5} seconds={3 + 0.3 * index} />
            <Sprite frame="crossover:isle" />
          </node>
          <Figure y={-50} scale={0.2} />
        </node>
      ))}
    </node>
    <Panel top={TITLE_BAR + 236} bottom={20} width={688} safe>
      <Enter />
      <DayPass top={12} bottom={12} />
    </Panel>
    <TitleBar />
  </node>
);
