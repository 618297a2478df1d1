import { fill, UIBase } from '@/ui';
import { Emblem, Enter, Glow, type Place, Sprite } from '@/ui/kit';
import { EKFCBType } from '../normal/normalData';
import { turnRowOf } from '../tables/activityTurns';

const SIGNS: Record<number, string> = {
  [EKFCBType.CARD]: 'ui:icon-card-pickup',
  [EKFCBType.WEAPON]: 'ui:icon-winged-sword',
  [EKFCBType.GU_YU]: 'ui:icon-gem-pendant',
  [EKFCBType.XI_RANG]: 'ui:icon-ground-sprout',
  [EKFCBType.SHEN_QI]: 'ui:icon-amphora',
  [EKFCBType.XIAN_SHU]: 'ui:icon-spell-book',
  [EKFCBType.LING_BAO]: 'ui:icon-magic-lamp',
  [EKFCBType.FA_QI]: 'ui:icon-ringing-bell',
  [EKFCBType.GOU_YU]: 'ui:icon-yin-yang',
};
const COUNT = Object.keys(SIGNS).length;
const STEP = 74;

/** The kinds of the race in their order: lit ones are over, and the glowing one runs. */
export class RaceLampsView extends UIBase {
  show(kind: number): void {
    const order = turnRowOf('kfcb')?.ids ?? [];
    const current = order.indexOf(kind);
    this.node.children.forEach((lamp, index) => {
      lamp.opacity = index > current ? 110 : 255;
      fill(lamp, {
        glow: index === current,
        ring: index === current,
        sign: { frame: SIGNS[order[index] ?? 0] ?? null, color: index < current ? '#c9a86a' : '#ffffff' },
      });
    });
  }
}

export const RaceLamps = (place: Place) => (
  <node name="lamps" width={COUNT * STEP} height={80} {...place}>
    <RaceLampsView />
    {Array.from({ length: COUNT }, (_, index) => (
      <node name="lamp" x={(index - (COUNT - 1) / 2) * STEP} width={64} height={64}>
        <Glow name="glow" width={130} height={130} color="#ffd27a" />
        <node name="ground" width={60} height={60}>
          <Sprite frame="ui:round" />
        </node>
        <node name="ring" width={70} height={70}>
          <Sprite frame="ui:ring-gold" />
        </node>
        <node name="sign" width={38} height={38}>
          <Sprite />
        </node>
      </node>
    ))}
  </node>
);

/** The height of `RaceHead`. */
export const RACE_HEAD = 290;

/** The head of a page without a podium: its emblem over the lamps. */
export const RaceHead = ({ art }: { art: string }) => (
  <node name="head" top={0} width={720} height={RACE_HEAD}>
    <Emblem art={art} color="#ffdf9e" ring="petals" top={8} width={190}>
      <Enter from="pop" />
    </Emblem>
    <RaceLamps bottom={8} />
  </node>
);
