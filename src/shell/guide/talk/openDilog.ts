import { eventDispatcher, gui } from '@/game';
import { timeTriggerMgr } from '@/shell/time/timeTriggerMgr';
import { DilogEvent } from '../guideTypes';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** The dialogue's first line. */
    lyDilog: { ID: number };
  }
}

const WATCH = 'lyDilog';

/** Plays a dialogue, from this guide line to the end of its step. `DilogEvent.finish` is raised when it ends. */
export function openDilog(id: number): void {
  eventDispatcher.dispatchEvent(DilogEvent.start, id);
  gui.openLayer('lyDilog', { ID: id });
  timeTriggerMgr.addESTimer(WATCH, checkDilog, id);
}

/** A dialogue that failed to load must also finish, because a battle may be waiting for it. */
function checkDilog(id: number): void {
  if (!gui.checkLayer('lyDilog')) endDilog(id);
}

export function endDilog(id: number): void {
  timeTriggerMgr.removeESTimer(WATCH);
  eventDispatcher.dispatchEvent(DilogEvent.finish, id);
}

// Exposed for the developer console.
Object.assign(globalThis, { openDilog });
