import { fill, Label, part } from '@/ui';
import { Glow, ink, type Place, size, Sprite, Text } from '@/ui/kit';
import { UIComponentBase } from '@/ui/frame/base/uiComponentBase';
import { themeOf } from '../godCardThemes';

/** A numbered flame: one tier of the trial. */
export class PfShiLianItem extends UIComponentBase {
  override setValue({ theme, level, isLit }: { theme?: number; level?: number; isLit?: boolean }): void {
    const { light, shade } = themeOf(theme);
    part(this, 'level', Label).outlineColor = shade;
    fill(this, {
      ...(level !== undefined && { level }),
      glow: { show: !!isLit, color: light },
      bg: { frame: `godCard:bowl-${isLit ? 'high' : 'cold'}` },
    });
  }
}

export const ShiLianItem = (place: Place) => (
  <node name="tier" width={62} height={92} {...place}>
    <PfShiLianItem />
    <Glow width={130} y={10} />
    <node name="bg" y={10} width={54} height={59}>
      <Sprite />
    </node>
    <Text name="level" y={-32} size={size.note} bold outline={3} outlineColor={ink.rim} width={50} height={28} />
  </node>
);
