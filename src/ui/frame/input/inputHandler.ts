import { input } from '@/engine/input/input';
import { gd } from '@/core/data/gd';
import { eventDispatcher } from '@/core/events/eventDispatcher';
import { hasDevTools } from '@/core/start/debugMode';
import { env } from '@/core/start/env';
import { gui } from '../gui';

/** How far start-up has got. Each level includes the keys of the earlier levels. */
export enum InputLevel {
  NORMAL,
  /** The tables are loaded. */
  SCUPDATE,
  /** The main scene has started. */
  SCMAIN,
}

/** Keyboard shortcuts for developers. They work in a desktop test, and on the development server with debug on. */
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

  /** Binds a key ("KeyG") to an action from the given level on. The system that owns the action calls this. */
  bind(level: InputLevel, code: string, action: () => void): void {
    this.shortcuts.set(code, { level, action });
  }

  init(): void {
    this.level = InputLevel.NORMAL;
    if (this.listening || !(import.meta.env.DEV || env.WEB_DESKTOP_TEST)) return;
    this.listening = true;
    input.on('key-down', ({ code }) => {
      if (!hasDevTools()) return;
      const shortcut = this.shortcuts.get(code);
      if (shortcut && this.level >= shortcut.level) shortcut.action();
    });
  }

  set inputLevel(level: InputLevel) {
    this.level = level;
  }
}

/** Ends the running tutorial for good and dismisses the notices of unlocked features. */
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
