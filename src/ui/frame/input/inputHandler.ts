import { input } from '@/engine/input/input';
import { gd } from '@/core/data/gd';
import { eventDispatcher } from '@/core/events/eventDispatcher';
import { env } from '@/core/start/env';
import { gui } from '../gui';

/** How far the client has started; each level knows the keys of those before it too. */
export enum InputLevel {
  NORMAL,
  /** All tables are there. */
  SCUPDATE,
  /** The main scene has started. */
  SCMAIN,
}

/** Developers' keys. They work in a desktop test, and on the development server once debug is switched on. */
export class InputHandler {
  static readonly InputLevel = InputLevel;
  private static single: InputHandler | undefined;
  static get instance(): InputHandler {
    return (this.single ??= new InputHandler());
  }

  private level = InputLevel.NORMAL;
  private listening = false;
  private readonly shortcuts = new Map<string, { level: InputLevel; action: () => void }>([
    ['KeyX', { level: InputLevel.NORMAL, action: () => gui.openLayer('lyXlsCache') }],
    ['KeyG', { level: InputLevel.SCMAIN, action: () => gui.openLayer('lyGMMain') }],
    ['Space', { level: InputLevel.SCMAIN, action: skipTutorial }],
  ]);

  /** Gives a key ("KeyG") an action from a level on. Whoever owns what the key opens binds it. */
  bind(level: InputLevel, code: string, action: () => void): void {
    this.shortcuts.set(code, { level, action });
  }

  init(): void {
    this.level = InputLevel.NORMAL;
    if (this.listening || !(import.meta.env.DEV || env.WEB_DESKTOP_TEST)) return;
    this.listening = true;
    input.on('key-down', ({ code }) => {
      // People also play on the development server, and must not skip the guide by accident.
      if (!env.WEB_DESKTOP_TEST && String(gd.local.get('GAME_DEBUG', '')) !== 'true') return;
      const shortcut = this.shortcuts.get(code);
      if (shortcut && this.level >= shortcut.level) shortcut.action();
    });
  }

  set inputLevel(level: InputLevel) {
    this.level = level;
  }
}

/** Ends a running tutorial for good, and the notices about functions that have opened. */
function skipTutorial(): void {
  if (gd.val('isGuiding')) {
    gd.local.set('_$GuidingSkip', true);
    eventDispatcher.dispatchEvent('guideEvent-skipAllStep');
  }
  if (!gd.local.get('_$NewSystem', false)) {
    gd.local.set('_$NewSystem', true);
    eventDispatcher.dispatchEvent('systempOpenEvent-open');
  }
}
