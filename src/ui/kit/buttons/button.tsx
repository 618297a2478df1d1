import { Sprite } from '@/engine/draw/sprite';
import type { PrefabChildren } from '@/engine/prefab/element';
import { PfBtn } from '@/ui/controls/buttons/pfBtn';
import { PfExpButton } from '@/ui/controls/buttons/pfExpButton';
import { ink, outlined, size } from '../ink';
import type { Place } from '../place';
import { Text } from '../text/text';

/** Button styles: gold for a screen's main action, jade for others, plain to cancel, red to destroy, off when unavailable. */
export const metals = {
  gold: { frame: 'ui:button-gold', color: ink.onGold },
  jade: { frame: 'ui:button-jade', color: ink.onJade },
  plain: { frame: 'ui:button-plain', color: ink.onPlain },
  red: { frame: 'ui:button-red', color: ink.onRed },
  /** For what is final but seldom wanted, and so shouldn't stand out. */
  warning: { frame: 'ui:button-plain', color: ink.alarm },
  off: { frame: 'ui:button-off', color: '#e4ebe6' },
} as const;
export type Metal = keyof typeof metals;

interface TextButtonProps extends Place {
  tid?: string;
  text?: string;
  metal?: Metal;
  /** A second style; code switches to it with `reset({ type: 1 })` on the button's `PfBtn`. */
  other?: Metal;
  /** A smaller button, for list rows and narrow places. */
  small?: boolean;
  children?: PrefabChildren;
}

/** A button with its text, the child "txt". The screen gives it its action: `fill(this, { btnUse: () => … })`. */
export function TextButton({ tid, text, metal = 'gold', other, small = false, children, ...place }: TextButtonProps) {
  const lookOf = (one: Metal) => ({
    color: metals[one].color,
    bgSF: small ? `${metals[one].frame}-small` : metals[one].frame,
  });
  const { color, bgSF } = lookOf(metal);
  const { width, height } = { width: small ? 132 : 200, height: small ? 52 : 68, ...place };
  return (
    <node name="button" {...place} width={width} height={height}>
      <Sprite frame={bgSF} />
      {other && <PfBtn showType={0} infos={[lookOf(metal), lookOf(other)]} />}
      <Text
        name="txt"
        tid={tid}
        text={text}
        size={small ? size.body : size.large}
        bold
        color={color}
        y={2}
        width={width - (small ? 20 : 32)}
        height={height - 12}
      />
      {children}
    </node>
  );
}

interface IconButtonProps extends Place {
  /** For a button on paper, whose caption needs no outline. */
  onPaper?: boolean;
  /** A frame such as "ui:icon-calendar": any silhouette of the art's icon set. */
  icon: string;
  tid?: string;
  text?: string;
  children?: PrefabChildren;
}

/** A round icon button with an optional caption below. */
export const IconButton = ({ icon, tid, text, onPaper = false, children, ...place }: IconButtonProps) => (
  <node name="button" width={76} height={76} {...place}>
    <Sprite frame="ui:round" />
    <node name="icon" width={50} height={50}>
      <Sprite frame={icon} />
    </node>
    {(tid || text) && (
      <Text name="txt" tid={tid} text={text} size={size.small} y={-54} {...(onPaper ? { color: ink.dark } : outlined)}>
        <PfExpButton />
      </Text>
    )}
    {children}
  </node>
);

/** A small sign ("close", "back", "help", "plus", "minus", "left", "right" …) in a touch area large enough for a finger. */
export const SignButton = ({
  sign,
  color = '#ffffff',
  children,
  ...place
}: Place & { sign: string; color?: string; children?: PrefabChildren }) => (
  <node name={`btn_${sign}`} width={72} height={72} {...place}>
    <node name="icon" width={48} height={48}>
      <Sprite frame={`ui:sign-${sign}`} color={color} />
    </node>
    {children}
  </node>
);

/** The button of a `FoldingList`'s row. It covers the row's head, and its arrow turns. Whatever is drawn over it keeps its own taps. */
export const UnfoldButton = ({ height }: { height: number }) => (
  <node name="btnShow" top={0} left={0} right={0} height={height}>
    <node name="arrow" right={32} width={40} height={40}>
      <Sprite frame="ui:sign-down" />
    </node>
  </node>
);
