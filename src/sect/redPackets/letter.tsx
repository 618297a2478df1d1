import { CloseButton } from '@/ui/frame/press/closeButton';
import { BlockInput } from '@/engine/input/blockInput';
import type { PrefabChildren } from '@/engine/prefab/element';
import { PlayerHead } from '@/player/head';
import { SignButton, size, Sprite, Text, Title } from '@/ui/kit';

export const LETTER = { width: 600, height: 860 };
/** Texts on the bright flap. */
const onFlap = { color: '#fff1cf', outline: 2, outlineColor: '#7c1f1a' };

/** An opened packet as a dialog of its own: the owner's head on the flap, and what earned it. */
export const Letter = ({ canTouch = false, children }: { canTouch?: boolean; children: PrefabChildren }) => (
  <node name="content" {...LETTER}>
    <BlockInput />
    <node name="bg" {...LETTER}>
      <Sprite />
    </node>
    <PlayerHead top={34} scale={1.1} canTouch={canTouch} />
    <Title name="owner" top={154} size={size.heading} width={420} height={46} {...onFlap} />
    <Text name="realm" top={200} size={size.small} width={420} height={32} {...onFlap} />
    <Text name="desc" top={292} size={size.small} color="#f6dcc0" width={500} height={34} />
    {children}
    <SignButton name="btnClose" sign="close" top={8} right={8}>
      <CloseButton />
    </SignButton>
  </node>
);
