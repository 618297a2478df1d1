import { game } from '../game';
import type { Point } from '../math';
import { listenToBackButton } from './backButton';
import { input } from './input';

/** Pixels per wheel unit for each `deltaMode`: pixels, lines and pages. */
const WHEEL_PIXELS = [1, 18, 600];

/** The browser coalesces moves during a slow frame, and the velocity needs all of them. */
function movementsOf(event: PointerEvent): PointerEvent[] {
  const movements = event.getCoalescedEvents?.() ?? [];
  return movements.length ? movements : [event];
}

const isTyping = ({ target }: Event) => target instanceof HTMLInputElement || target instanceof HTMLTextAreaElement;

/** A key that is held counts once: Escape must not close one screen after another. */
const isForGame = (event: KeyboardEvent) => !event.repeat && !isTyping(event);

/** Forwards the canvas's pointer events and the keyboard's events to `input`. */
export function listenToBrowser(canvas: HTMLCanvasElement, toWorld: (window: Point) => Point): void {
  const pointOf = (event: MouseEvent) => toWorld({ x: event.clientX, y: event.clientY });

  // With this key, the wheel changes the browser's zoom. A trackpad reports a pinch in the same way, but without the key.
  let holdsControl = false;
  for (const name of ['keydown', 'keyup', 'blur'] as const)
    window.addEventListener(name, (event) => (holdsControl = 'ctrlKey' in event && event.ctrlKey));

  canvas.style.touchAction = 'none';
  canvas.addEventListener('pointerdown', (event) => {
    if (event.button) return;
    // Keep receiving the pointer's events when it leaves the canvas.
    canvas.setPointerCapture(event.pointerId);
    input.press(pointOf(event), event.pointerId, event.timeStamp / 1000);
  });
  canvas.addEventListener('pointermove', (event) => {
    if (event.pointerType === 'mouse' && !event.buttons) {
      // The browser reports no release while another window is in front.
      input.cancel(event.pointerId);
      input.hover(pointOf(event));
    } else
      for (const movement of movementsOf(event))
        input.move(pointOf(movement), event.pointerId, movement.timeStamp / 1000);
  });
  canvas.addEventListener('pointerup', (event) =>
    input.release(pointOf(event), event.pointerId, event.timeStamp / 1000),
  );
  canvas.addEventListener('pointercancel', (event) => input.cancel(event.pointerId));
  canvas.addEventListener('pointerleave', () => input.hover(null));
  canvas.addEventListener('contextmenu', (event) => event.preventDefault());
  canvas.addEventListener(
    'wheel',
    (event) => {
      if (event.ctrlKey && holdsControl) return;
      event.preventDefault();
      const pixels = WHEEL_PIXELS[event.deltaMode] ?? 1;
      // The shift key turns vertical wheel movement into horizontal.
      const sideways = event.shiftKey && !event.deltaX;
      const x = sideways ? event.deltaY : event.deltaX;
      const y = sideways ? 0 : event.deltaY;
      input.wheel(pointOf(event), -x * pixels, -y * pixels, event.timeStamp / 1000);
    },
    { passive: false },
  );
  // Beside the canvas a pinch would enlarge the page, and once the canvas fills the window, nothing would make it small
  // again.
  window.addEventListener('wheel', (event) => event.ctrlKey && !holdsControl && event.preventDefault(), {
    passive: false,
  });
  // A browser opens a dropped file or link in place of the game, or in front of it.
  window.addEventListener('dragover', (event) => {
    if (isTyping(event)) return;
    event.preventDefault();
    if (event.dataTransfer) event.dataTransfer.dropEffect = 'none';
  });

  window.addEventListener('keydown', (event) => {
    if (isForGame(event)) input.emit('key-down', { key: event.key, code: event.code });
  });
  window.addEventListener('keyup', (event) => {
    if (isForGame(event)) input.emit('key-up', { key: event.key, code: event.code });
  });
  listenToBackButton();
  game.on('hide', () => input.cancelAll());
}
