import { EXlsName, getItemIconByID, gxls } from '@/game';
import { fill, type Node } from '@/ui';
import { ink, type Place, size, Sprite, Text } from '@/ui/kit';
import { showItemDetail } from '@/items/cells/showItemDetail';

/** A date over its time of day: one end of the span that an announcement names. */
export const Moment = (place: Place) => (
  <node width={230} height={76} {...place}>
    <Text name="date" y={18} size={size.large} bold color={ink.gold} width={220} height={40} />
    <Text name="time" y={-20} size={size.small} width={220} height={32} />
  </node>
);

/** Prizes in a row of lanterns, which `showPrizes` fills. */
export const PrizeLanterns = ({ count, ...place }: Place & { count: number }) => (
  <node name="prizes" width={580} height={120} {...place}>
    {Array.from({ length: count }, (_, index) => (
      <node name={`lantern${index}`} x={(index - (count - 1) / 2) * 134} width={116} height={116}>
        <node name="frame" width={100} height={100}>
          <Sprite />
        </node>
        <node name="icon" width={78} height={78}>
          <Sprite />
        </node>
      </node>
    ))}
  </node>
);

/** Lanterns without an item are hidden. A tap on a prize explains it. */
export function showPrizes(prizes: Node, items: readonly number[]): void {
  prizes.children.forEach((lantern, index) => {
    const item = items[index];
    const quality = gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, item)?.quality ?? 2;
    fill(lantern, {
      '.': { show: !!item, click: () => item && showItemDetail(item) },
      frame: { frame: `items:q_${quality}` },
      icon: { frame: item ? getItemIconByID(item) : null },
    });
  });
}
