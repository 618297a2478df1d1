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
      /** Opens the developer panel instead of a guide. */
      isDebug?: boolean;
    };
  }
}

/** Starts a guide from this line. */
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

/** Ends the guide if its layer failed to load or was closed early, so that nothing keeps waiting for it. */
function checkGuiding(startID: number): void {
  // On a slow line, it may still be on its way when it no longer counts as loading.
  if (gui.checkLayer('lyGuide') || gui.getLoadingCount()) return;
  endGuiding();
  eventDispatcher.dispatchEvent(GuideEvent.finish, { startID });
}

export function endGuiding(): void {
  gd.val(IS_GUIDING, false);
  timeTriggerMgr.removeESTimer(IS_GUIDING);
}

// Exposed for the developer console.
Object.assign(globalThis, { openGuide });
