/*
 * Builds the node trees of two chest cells from shared pictures and parts. Each root holds its
 * controller component beside the child nodes that the controller switches. The effects, the
 * selection frame and the check mark start inactive, so a new cell shows none of them until its
 * controller acts.
 */
import { Sprite } from '@/engine/draw/sprite';
import { Skeleton } from '@/engine/skeleton/skeleton';
import { outlined, size } from '@/ui/kit/ink';
import type { Place } from '@/ui/kit/place';
import { Text } from '@/ui/kit/text/text';
import { PfBaoXiangItem } from './pfBaoXiangItem';
import { PfBaoXiangItemNew } from './pfBaoXiangItemNew';

/**
 * Index 0 is for a common chest and index 1 for the last of a bar, as `kindOf` returns them.
 * `PfBaoXiangItemNew` answers 1 in every status, so the second entries are needed too.
 */
const pictures = {
  sPArr: ['ui:icon-locked-chest', 'ui:icon-locked-chest'],
  finishArr: ['ui:icon-open-treasure-chest.iron', 'ui:icon-open-treasure-chest.iron'],
  selectSpr: ['ui:select-frame'],
};

/**
 * Controllers address an effect by its node's name, as `PfBaoXiangItemNew` does with nAnim5, so a
 * name changed here must change there as well.
 */
const Effect = ({ name, path, scale }: { name: string; path: string; scale: number }) => (
  <node name={name} scale={scale} active={false}>
    <Skeleton path={path} />
  </node>
);

const Parts = () => (
  <>
    <node name="selectNode" width={100} height={100} active={false}>
      <Sprite />
    </node>
    <node name="spIcon" width={76} height={76}>
      <Sprite />
    </node>
    <Effect name="nAnim2" path="spine/fx/chest.gold" scale={0.62} />
    <Effect name="nAnim4" path="spine/fx/chest.gold" scale={0.62} />
    <Effect name="nAnim3" path="spine/fx/burst.gold" scale={0.45} />
    <node name="nCheckbg" width={36} height={36} x={26} y={-20} active={false}>
      <Sprite frame="ui:mark-picked" />
    </node>
    <Text name="lbValue" size={size.small} color="#ffffff" {...outlined} y={-54} />
  </>
);

/** The cell of a bar with rewards: `chest.getComponent(PfBaoXiangItem)!.init({ value: 20, status, cb })`. */
export const Chest = (place: Place) => (
  <node name="pfBaoXiangItem" width={88} height={88} {...place}>
    <PfBaoXiangItem {...pictures} />
    <Parts />
  </node>
);

/** A chest on a round background, controlled by `PfBaoXiangItemNew`. */
export const RoundChest = (place: Place) => (
  <node name="pfBaoXiangItemNew" width={96} height={96} {...place}>
    <PfBaoXiangItemNew {...pictures} bgArr={['ui:round', 'ui:ring-gold']} />
    <node name="bg" width={96} height={96}>
      <Sprite frame="ui:round" />
    </node>
    <Effect name="nAnim5" path="spine/fx/circle.gold" scale={0.26} />
    <Parts />
  </node>
);
