import type { SpriteFrame } from '@/engine/assets/spriteFrame';
import { type ComponentClass, isAlive } from '@/engine/component';
import { Sprite } from '@/engine/draw/sprite';
import type { NodeTouch } from '@/engine/input/touch';
import { Node } from '@/engine/node';
import { Button } from '@/engine/widgets/button';
import { gaudio } from '@/core/audio/gaudio';
import { EAudio } from '@/core/constants/assetNames';
import { ETileButton } from './eTileButton';
import { baseOf, isTile, type Target } from './tile';

export type ClickHandler = (button: Button, touch: NodeTouch) => void;

/** How a press shows: true grows the button, false shows nothing, "GRAY" darkens it, a picture takes the place of its own. */
export type PressLook = boolean | 'GRAY' | SpriteFrame;

const EFFECT_PIPE = 0;

/** Gives the target its one click handler, with the sound of a click. */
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

/** The same without a sound. */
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

/** The node's button, or a new one. One that `offclick` has taken away is still there until the end of the frame. */
const buttonOn = <T extends Button>(node: Node, type: ComponentClass<T> & (new () => T)): T =>
  node.getComponents(type).find(isAlive) ?? node.addComponent(type);

function setLook(button: Button, look: PressLook | undefined, disabled: SpriteFrame | undefined): void {
  if (look === undefined) return;
  if (look === true)
    Object.assign(button, { transition: 'scale', duration: 0.1, zoomScale: 1.05 } satisfies Partial<Button>);
  else if (look === false) button.transition = 'none';
  else if (look === 'GRAY') {
    Object.assign(button, {
      transition: 'color',
      normalColor: '#ffffff',
      pressedColor: '#808080',
      disabledColor: '#ffffff',
      hoverColor: '#ffffff',
    } satisfies Partial<Button>);
  } else {
    const normalFrame = button.node.getComponent(Sprite)?.frame;
    if (normalFrame)
      Object.assign(button, {
        transition: 'sprite',
        normalFrame,
        pressedFrame: look,
        disabledFrame: disabled ?? normalFrame,
      } satisfies Partial<Button>);
  }
}

/** The target can't be pressed any more. */
export function offclick(target: Target | null | undefined): void {
  const node = target && baseOf(target);
  if (!isAlive(node)) return;
  for (const button of node.getComponents(isTile(target!) ? ETileButton : Button)) button.destroy();
  node.off('click');
}

/** Called while the finger stays down; a true result ends that. */
export type RepeatHandler = () => boolean | void;

/** Owner of what `onhover` listens to, so that the next call finds it. */
const HOVER = {};
/** The repeat that runs on each button, so that a later registration can still end it. */
const repeats = new WeakMap<Button, () => void>();

/**
 * A click that repeats while the finger stays down: first after `delay` seconds, then every `interval`. Letting go runs
 * the handler once more. Without a handler of its own (or with a look in its place) the repetition runs the click's.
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
