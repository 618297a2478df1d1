/*
 * Builds the fight screen from the shared beast layout, adding a formation button beside the main
 * button. The controller gets its tabs and ranking by reference.
 */
import { BtnFormation } from '@/cards/formation/pfBtnFormation';
import { PfPaiHangBang } from '@/ranks/kit';
import { ETapButtonGroup, full, ref, TitleBar } from '@/ui/kit';
import { BeastLayout } from './beastLayout';
import { LyJZFYFight } from './lyJZFYFight';

export default (
  <node name="lyJZFYFight" {...full}>
    <LyJZFYFight tabs={ref('tabs', ETapButtonGroup)} ranking={ref('pfPaiHangBang', PfPaiHangBang)} />
    <BeastLayout tid="sameless_20" controls={<BtnFormation x={260} y={-206} />} />
    <TitleBar />
  </node>
);
