import { eventDispatcher, gd, gui, gxls } from '@/game';
import { timeTriggerMgr } from '@/shell/time/timeTriggerMgr';
import { EGuideType, GuideEvent, IS_GUIDING } from '../guideTypes';
import { type GuideTable, GuideXlsName } from '../script/guideParser';
import { localGuideCtl } from '../script/localGuideCtl';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyGuide: {
      /** The line to begin with. */
      startID?: number;
      sendType?: EGuideType;
      xlsName?: GuideTable;
      /** With the developers' panel in place of a guide. */
      isDebug?: boolean;
    };
  }
}

/** Leads the player through a guide, from this line on. */
export function openGuide(startId: number, table: GuideTable = GuideXlsName.plot): void {
  const isTriggered = table === GuideXlsName.global;
  if (isTriggered)
    localGuideCtl.addTrigger({
      id: startId,
      curID: startId,
      step: gxls.getter.getByIdAndName(table, startId)?.step ?? 1,
    });
  gd.val(IS_GUIDING, true);
  eventDispatcher.dispatchEvent(GuideEvent.start, startId);
  gui.openLayer('lyGuide', {
    startID: startId,
    sendType: isTriggered ? EGuideType.LOCAL_GUIDE : EGuideType.JU_QING,
    xlsName: table,
  });
  timeTriggerMgr.addESTimer(IS_GUIDING, checkGuiding, startId);
}

/** A layer that failed to load, or was closed before it came, must not hold up all that waits for the guide's end. */
function checkGuiding(startID: number): void {
  if (gui.checkLayer('lyGuide')) return;
  endGuiding();
  eventDispatcher.dispatchEvent(GuideEvent.finish, { startID });
}

export function endGuiding(): void {
  gd.val(IS_GUIDING, false);
  timeTriggerMgr.removeESTimer(IS_GUIDING);
}

// For developers' consoles.
Object.assign(globalThis, { openGuide });
