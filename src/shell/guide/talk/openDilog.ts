import { eventDispatcher, gui } from '@/game';
import { timeTriggerMgr } from '@/shell/time/timeTriggerMgr';
import { DilogEvent } from '../guideTypes';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** The line that the talk begins with. */
    lyDilog: { ID: number };
  }
}

const WATCH = 'lyDilog';

/** Plays a talk: the lines of a guide from this one to the end of their step. `DilogEvent.finish` tells when it is over. */
export function openDilog(id: number): void {
  eventDispatcher.dispatchEvent(DilogEvent.start, id);
  gui.openLayer('lyDilog', { ID: id });
  timeTriggerMgr.addESTimer(WATCH, checkDilog, id);
}

/** A talk that failed to load is over, too: a battle waits for it. */
function checkDilog(id: number): void {
  if (!gui.checkLayer('lyDilog')) endDilog(id);
}

export function endDilog(id: number): void {
  timeTriggerMgr.removeESTimer(WATCH);
  eventDispatcher.dispatchEvent(DilogEvent.finish, id);
}

// For developers' consoles.
Object.assign(globalThis, { openDilog });
