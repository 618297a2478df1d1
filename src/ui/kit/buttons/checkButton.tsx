import { Component } from '@/engine/component';
import { Sprite } from '@/engine/draw/sprite';
import { input } from '@/engine/input/input';
import type { PrefabChildren } from '@/engine/prefab/element';
import { ref } from '@/engine/prefab/element';
import { Label } from '@/engine/text/label';
import { ink, size } from '../ink';
import type { Place } from '../place';
import { Text } from '../text/text';

const CAPTION = 60;

/** Makes the button as wide as its box and caption, so that both together stand in the middle. */
class CaptionWidth extends Component {
  caption!: Label;

  override onEnable(): void {
    this.caption.node.on('size-changed', this.fit, this);
    this.fit();
  }

  override onDisable(): void {
    this.caption.node.off('size-changed', this.fit, this);
  }

  private fit(): void {
    this.node.width = CAPTION + this.caption.node.width + 8;
  }
}

/** The second click of a double click doesn't switch the button back. */
class SwitchedOnce extends Component {
  override onLoad(): void {
    this.node.on('touch-end', input.cover, input);
  }
}

/**
 * A box with a caption. The screen keeps the state, and shows the child "check" while it is on. Without `x`, `left` or
 * `right` it is only as wide as its caption, so that it stands in the middle.
 */
export function CheckButton({
  tid,
  onPaper = false,
  width = 220,
  children,
  ...place
}: Place & { tid?: string; onPaper?: boolean; children?: PrefabChildren }) {
  const isCentred = place.x === undefined && place.left === undefined && place.right === undefined;
  const space = Math.max(0, width - CAPTION);
  return (
    <node width={width} height={60} {...place}>
      <SwitchedOnce />
      {isCentred && <CaptionWidth caption={ref('./txt', Label)} />}
      <node left={8} width={44} height={44}>
        <Sprite frame="ui:check" />
      </node>
      <node name="check" left={8} width={44} height={44}>
        <Sprite frame="ui:check-on" />
      </node>
      <Text
        name="txt"
        tid={tid}
        align="left"
        size={onPaper ? size.body : size.small}
        color={onPaper ? ink.dark : ink.text}
        left={CAPTION}
        {...(isCentred ? { maxWidth: space } : { width: space, height: 56 })}
      />
      {children}
    </node>
  );
}
