/*
 * Reports visits to and clicks on activity and shop pages as analytics events. The manager listens
 * for layers about to open, looks each name up in a table of tracked pages and gathers the
 * activity's type, id, link id and page name. Visits and clicks then share one function that logs
 * the event and hands it to the platform adapter. Importing the module creates the manager, so
 * listening starts at that moment.
 */
import { ETemplateActivity } from '@/core/constants/activities';
import { EMgr, gmgr, IManager } from '@/core/registry';
import { glog } from '@/core/start/log';
import { getPageName, globalLayerInfo } from '@/ui/frame/dialogs/layerInfo';
import { LayerStackEvent } from '@/ui/frame/stacks/layerStack';
import { SdkMsg } from '../messages/sdkMsg';
import { sdk } from '../sdk';

declare module '@/core/registry' {
  interface Managers {
    da: DataAnalyseManager;
  }
}

/** The analytics events for the main pages of activities. */
export const DaEvent = {
  CLICK_HOMEPAGE: 'click_homepage',
  ENTER_HOMEPAGE: 'enter_homepage',
  SIGN_IN: 'sign_in',
  COMPLETE_TASK: 'complete_task',
  GET_TASK_REWARDS: 'get_task_rewards',
  DRAW_ACTIVITY: 'draw_activity',
  PUZZLE_ACTIVITY: 'puzzle_activity',
  XY_SET: 'xy_set',
} as const;
type DaEvent = (typeof DaEvent)[keyof typeof DaEvent];

interface HomePage {
  type?: ETemplateActivity;
  /** Returns the id of the running activity. */
  id?: () => number | undefined;
  /** The page that gives the event its name. */
  page?: number;
}

/**
 * The id is a getter because it is looked up at each visit, not when the table is built. Without
 * the manager it gives undefined, which is reported as an empty text.
 */
const template = (type: ETemplateActivity): HomePage => ({
  type,
  id: () => gmgr.get(EMgr.TEMPLATEACTIVITY)?.getActivityIdByType(type),
});

/**
 * The layers whose opening is tracked. An activity with its own id registers a getter here:
 * `homePageListenConfig.lyActivityXFCB.id = …`.
 */
export const homePageListenConfig = {
  lyActivityWishCard: { id: () => gmgr.get(EMgr.WC_DATA)?.xinYuanActivityId },
  lyActivitySYXSEnter: {},
  lyActivityArtifact: template(ETemplateActivity.SHEN_QI),
  lyShenKaChallenge: template(ETemplateActivity.SHEN_KA),
  lyXiRangActivity: {},
  lyFestivalActivityMain: template(ETemplateActivity.DXJRHD),
  lyLunHuiDianMain: {},
  lyMATMain: template(ETemplateActivity.XJRHD),
  lyCZMain: { page: 1 },
  lyActivityXFCB: { id: () => 0 },
  lyActivityCeremony: template(ETemplateActivity.QING_DIAN),
} satisfies Record<string, HomePage>;
/**
 * The same object under a wider type, so any layer name can index it and a getter registered later
 * is seen here too.
 */
const pages: Readonly<Record<string, HomePage | undefined>> = homePageListenConfig;

/** Tracks visits to the main pages of activities and shops. */
export class DataAnalyseManager extends IManager {
  constructor() {
    super(EMgr.DA);
    this.on(LayerStackEvent.UI_PRE_OPEN, ({ name }) => this.checkDa(name));
  }

  checkDa(layer = ''): void {
    // The own-property check keeps a name such as `toString` from finding an inherited member.
    // Layers outside the table are ignored.
    const home = Object.hasOwn(pages, layer) ? pages[layer] : undefined;
    if (home)
      this.enterHomePage(
        home.type ?? '',
        home.id?.() ?? '',
        globalLayerInfo(layer, 'linkIds') ?? 0,
        getPageName(layer, home.page),
      );
  }

  enterHomePage(...page: HomePageFacts): void {
    report(DaEvent.ENTER_HOMEPAGE, page);
  }
  clickHomePage(...page: HomePageFacts): void {
    report(DaEvent.CLICK_HOMEPAGE, page);
  }
}

type HomePageFacts = [type: ETemplateActivity | '', id: number | '', uiId: number, name: string];

/**
 * `IN_GAME` asks for the player's details to be attached to these four fields.
 */
function report(event: DaEvent, [activity_type, activity_id, ui_id, activity_name]: HomePageFacts): void {
  const data = { activity_type, activity_id, ui_id, activity_name };
  glog(event, data);
  sdk.onMsg(SdkMsg.TRACK_EVENT, { event, IN_GAME: true, data });
}

export const DaMgr = new DataAnalyseManager();
