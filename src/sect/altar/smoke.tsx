import { Component, fill, part } from '@/ui';
import { Float, Glow, Mask, Motes, type Place, Sprite } from '@/ui/kit';

/** Sacrifices of all members that complete the crest. */
const STROKES = 8;
const CREST = 168;

const Crest = ({ name }: { name: string }) => (
  <node name={name} y={CREST / 2} width={CREST} height={CREST}>
    <Sprite />
  </node>
);

/** The smoke of a day's sacrifices, which draws the sect's crest from below. */
export class SmokeView extends Component {
  show(crest: string, sacrifices: number): void {
    const share = Math.min(1, sacrifices / STROKES);
    fill(this, { crest: { frame: crest }, outline: { frame: crest, color: '#5a2a26' }, smoke: share > 0 });
    part(this, 'drawn').height = CREST * share;
    part(this, 'glow').opacity = 90 + 165 * share;
  }
}

export const Smoke = (place: Place) => (
  <node name="smokeOfDay" {...place}>
    <SmokeView />
    <Glow color="#ffb070" width={520} y={20} />
    <node name="smoke" y={-40}>
      <Motes color="#ffe0c0" reach={70} />
    </node>
    <node y={-CREST / 2 + 36}>
      <Float reach={4} />
      <node opacity={70}>
        <Crest name="outline" />
      </node>
      {/* The mask grows upwards from the crest's lower edge, so the crest itself stays in place. */}
      <node name="drawn" anchorY={0} width={CREST} height={CREST}>
        <Mask />
        <Crest name="crest" />
      </node>
    </node>
    <node y={-118} width={120} height={120}>
      <Sprite frame="ui:icon-fire-bowl.ember" />
    </node>
  </node>
);
