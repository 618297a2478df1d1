import { input } from './input';

/**
 * The Back button of a phone, a mouse or the browser goes back in the page's history, so the page keeps entries of its own
 * ahead. Browsers skip those that no touch has preceded; each touch therefore adds as many as the last presses have used
 * up.
 */
const ENTRIES = 10;

/** How many of the page's own entries lie behind the present one. */
let depth = 0;

const depthOf = (state: unknown): number => (state as { depth?: number } | null)?.depth ?? 0;

/** The `button` of a mouse event. */
const MOUSE_BACK = 3;

function addEntries(): void {
  while (depth < ENTRIES) history.pushState({ depth: ++depth }, '');
}

/** Emits "back" on `input` in place of leaving the page. */
export function listenToBackButton(): void {
  depth = depthOf(history.state);
  window.addEventListener('click', addEntries);
  window.addEventListener('popstate', ({ state }) => {
    const before = depth;
    depth = depthOf(state);
    if (depth >= before) return;
    // Firefox skips all entries but the one that was touched, so a second press would leave the page.
    if (depth < before - 1) addEntries();
    input.emit('back');
  });
  // Otherwise a text box would lose the focus before "back", whose listeners would not know that somebody is typing.
  window.addEventListener('mousedown', (event) => {
    if (event.button === MOUSE_BACK) event.preventDefault();
  });
}

/** Lets the next press leave the page, unless the player touches it before. */
export function freeBackButton(): void {
  if (depth) history.go(-depth);
  depth = 0;
}
