import type { SpriteFrame } from '@/engine/assets/spriteFrame';
import { type ComponentClass, isAlive } from '@/engine/component';
import { Sprite } from '@/engine/draw/sprite';
import type { NodeTouch } from '@/engine/input/touch';
import { Node } from '@/engine/node';
import { Button } from '@/engine/widgets/button';
import { gaudio } from '@/core/audio/gaudio';
import { EAudio } from '@/core/constants/assetNames';
import { assign } from '@/core/data/objects';
import { ETileButton } from './eTileButton';
import { baseOf, isTile, type Target } from './tile';

export type ClickHandler = (button: Button, touch: NodeTouch) => void;

/** The press feedback: true scales the button, false has none, "GRAY" darkens it, and a frame replaces its sprite. */
export type PressLook = boolean | 'GRAY' | SpriteFrame;

const EFFECT_PIPE = 0;

/** Sets the target's click handler, replacing any previous one. A click also plays the click sound. */
export function onclick(
  target: Target | null | undefined,
  handler?: ClickHandler | null,
  look?: PressLook,
  disabled?: SpriteFrame,
): void {
  listen(target, look, disabled, (button, touch) => {
    handler?.(button, touch);
    gaudio.effect(EFFECT_PIPE, EAudio.CLICK);
  });
}

/** Like `onclick`, without the sound. */
export function onclick0(
  target: Target | null | undefined,
  handler?: ClickHandler | null,
  look?: PressLook,
  disabled?: SpriteFrame,
): void {
  const button = listen(target, look, disabled, (pressed, touch) => handler?.(pressed, touch));
  if (button && target instanceof Node) button.target = target;
}

function listen(
  target: Target | null | undefined,
  look: PressLook | undefined,
  disabled: SpriteFrame | undefined,
  handler: ClickHandler,
): Button | null {
  const button = target ? buttonOf(target) : null;
  if (!button) return null;
  const { node } = button;
  setLook(button, look, disabled);
  node.off('click');
  node.on('click', (pressed, touch) => {
    if (isAlive(node)) handler(pressed, touch);
  });
  return button;
}

function buttonOf(target: Target): Button | null {
  if (target instanceof Node) return buttonOn(target, Button);
  const base = isTile(target) ? baseOf(target) : null;
  if (!base) return null;
  const button = buttonOn(base, ETileButton);
  button.tile = target;
  return button;
}

/** Returns the node's button or adds one. A button removed by `offclick` lingers until the end of the frame. */
const buttonOn = <T extends Button>(node: Node, type: ComponentClass<T> & (new () => T)): T =>
  node.getComponents(type).find(isAlive) ?? node.addComponent(type);

function setLook(button: Button, look: PressLook | undefined, disabled: SpriteFrame | undefined): void {
  if (look === undefined) return;
  if (look === true) assign(button, { transition: 'scale', duration: 0.1, zoomScale: 1.05 } satisfies Partial<Button>);
  else if (look === false) button.transition = 'none';
  else if (look === 'GRAY') {
    assign(button, {
      transition: 'color',
      normalColor: '#ffffff',
      pressedColor: '#808080',
      disabledColor: '#ffffff',
      hoverColor: '#ffffff',
    } satisfies Partial<Button>);
  } else {
    const normalFrame = button.node.getComponent(Sprite)?.frame;
    if (normalFrame)
      assign(button, {
        transition: 'sprite',
        normalFrame,
        pressedFrame: look,
        disabledFrame: disabled ?? normalFrame,
      } satisfies Partial<Button>);
  }
}

/** Removes the target's button and click handler. */
export function offclick(target: Target | null | undefined): void {
  const node = target && baseOf(target);
  if (!isAlive(node)) return;
  for (const button of node.getComponents(isTile(target!) ? ETileButton : Button)) button.destroy();
  node.off('click');
}

/** Called repeatedly while the button is held. Return true to stop. */
export type RepeatHandler = () => boolean | void;

/** The owner of the listeners that `onhover` adds, so that the next call can remove them. */
const HOVER = {};
/** The repeat that runs on each button, so that a later registration can still end it. */
const repeats = new WeakMap<Button, () => void>();

/**
 * Sets a click handler that repeats while the button is held: first after `delay` seconds, then every `interval`.
 * Releasing runs the handler once more. `repeat` defaults to the click handler and may be a press look instead.
 */
export function onhover(
  node: Node,
  handler: ClickHandler & RepeatHandler,
  repeat?: RepeatHandler | PressLook,
  look?: PressLook,
  onStart?: (() => void) | null,
  onCancel?: (() => void) | null,
  interval = 0.05,
  delay = 0.5,
): void {
  const again = typeof repeat === 'function' ? repeat : handler;
  const shown = typeof repeat === 'function' ? look : (look ?? repeat);
  onclick(node, handler, shown);
  const button = buttonOn(node, Button);
  const tick = () => {
    if (again()) button.unschedule(tick);
  };
  const stop = () => {
    const running = repeats.get(button);
    if (running) button.unschedule(running);
  };
  for (const name of ['touch-start', 'touch-end', 'touch-cancel'] as const) node.off(name, undefined, HOVER);
  node.on(
    'touch-start',
    () => {
      if (!button.interactable) return;
      stop();
      repeats.set(button, tick);
      button.schedule(tick, interval, Infinity, delay);
      onStart?.();
    },
    HOVER,
  );
  node.on('touch-end', stop, HOVER);
  node.on(
    'touch-cancel',
    () => {
      stop();
      onCancel?.();
    },
    HOVER,
  );
}
