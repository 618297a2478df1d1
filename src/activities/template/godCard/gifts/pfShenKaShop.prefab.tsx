import { Packs, PacksView } from '@/activities/kit/packs';
import { Figure, FigureView } from '@/cards/kit';
import { Countdown, CountdownView, Enter, full, Glow, ref, Sprite } from '@/ui/kit';
import { PfShenKaShop } from './pfShenKaShop';

const FIGURE = 350;

export default (
  <node name="pfShenKaShop" {...full}>
    <PfShenKaShop
      figure={ref('figure', FigureView)}
      packs={ref('packs', PacksView)}
      timeLeft={ref('timeLeft', CountdownView)}
    />
    <node top={0} width={720} height={FIGURE}>
      <Enter from="pop" />
      <Glow color="#ffb46a" width={620} />
      <node y={-168} width={420} height={80}>
        <Sprite frame="ui:shadow" />
      </node>
      <Figure y={-166} scale={0.56} />
      <Countdown name="timeLeft" right={24} bottom={10} />
    </node>
    <Packs top={FIGURE + 8} bottom={12} width={672} />
  </node>
);
