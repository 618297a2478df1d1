import { Component, fill, part } from '@/ui';
import { Float, Glow, Mask, Motes, type Place, Sprite } from '@/ui/kit';

/** Sacrifices of all members that complete the crest. */
const STROKES = 8;
const CREST = 150;

/** The smoke of a day's sacrifices, which draws the sect's crest from below. */
export class SmokeView extends Component {
  show(crest: string, sacrifices: number): void {
    const share = Math.min(1, sacrifices / STROKES);
    fill(this, { crest: { frame: crest }, smoke: sacrifices > 0 });
    part(this, 'drawn').height = CREST * share;
    part(this, 'glow').opacity = 60 + 195 * share;
  }
}

export const Smoke = (place: Place) => (
  <node name="smokeOfDay" {...place}>
    <SmokeView />
    <Glow color="#ff9a5c" width={420} />
    <node name="smoke" y={-70}>
      <Motes color="#ffd8b0" reach={50} />
    </node>
    <node>
      <Float reach={4} />
      {/* The mask grows upwards from the crest's lower edge, so the crest itself stays in place. */}
      <node name="drawn" y={-CREST / 2} anchorY={0} width={CREST} height={CREST}>
        <Mask />
        <node name="crest" y={CREST / 2} width={CREST} height={CREST} opacity={210}>
          <Sprite />
        </node>
      </node>
    </node>
  </node>
);
