// What the dice board adds to the template activities: its requests, red dots and pop-up.
import { EMgr, gd, gmgr, gnet, gxls, isItemsEnough, type PendingRequest, showRewardUnlessOpen, today } from '@/game';
import { joinTemplate } from '@/activities/template/templateJoins';
import { hasFreePack, hasTaskToClaim } from '@/activities/template/templateLists';
import type { TemplateActivityInfo } from '@/activities/template/templateTypes';
import type { FigureView } from '@/cards/kit';
import { ETemplateActivity } from '@/core/constants/activities';
import { ECardSpineUrl } from '@/core/constants/assetNames';
import { EventProtoContract } from '@/core/events/eventProtoContract';
import { dataOf } from '@/core/events/replyEvents';
import { getDayStartTime } from '@/core/time/days';
import { uiLink } from '@/shell/links/uiLink';
import { SequenceLayerPriority } from '@/shell/popUps/popUp';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { addRedPointRules } from '@/shell/redPoints/redPointRules';
import { getOpenGridConsumeItem, isComplete, lastFloor } from './latticeRules';
import { XJRHDProto } from './matProto';

const TYPE = ETemplateActivity.XJRHD;
const OPEN_DOT = 'lyMATMain_playGame_openGrid';

/** The pages, which are also the names of the activity's parts. */
export const MATPart = {
  BOARD: 'pfMATPlayGame',
  BOARD_TASKS: 'boardTasks',
  SHOP: 'pfMATShop',
  TASKS: 'pfMATTask',
} as const;

const activities = () => gmgr.get(EMgr.TEMPLATEACTIVITY);

export const matInfo = (): TemplateActivityInfo => activities().getInfoByType(TYPE);
export const matPart = (name: string) => activities().getActivityIdsByName(TYPE, name);

export const shopKey = (activityId: number): string => `MATShopXY${activityId}`;
export const entranceKey = (activityId: number): string => `MATEntrance${activityId}`;

/** Shows one of the two who look after the board. */
export function showHost(figure: FigureView, name: 'storeShow' | 'taskShow'): void {
  const model = gxls.getter.getMiniFestiBaseConfig()[name];
  if (model) figure.showPath(ECardSpineUrl.BIG + model);
}

/** Whether the player holds what the next grid costs. */
function canOpenGrid(): boolean {
  const price = getOpenGridConsumeItem(matInfo().lattice?.layer ?? 1);
  return !!price && isItemsEnough([price]);
}

/** Something can be done on the board without buying anything: a grid, or the way to the next floor. */
function hasMove(): boolean {
  const { layer = 1, receivedIds = [] } = matInfo().lattice ?? {};
  return isComplete(layer, receivedIds) ? layer < lastFloor() : canOpenGrid();
}

/** After the day's first visit to the shop, only what costs nothing is an offer. */
function hasOffer(): boolean {
  const { activityId, subId } = matPart(MATPart.SHOP);
  return hasFreePack(activityId, subId, gd.user.get(shopKey(activityId), '') === today());
}

class MATManager extends EventProtoContract {
  constructor() {
    super();
    this.follow(
      XJRHDProto,
      {
        OPENLATTICE({ data: { reward = [], coreReward = [] } }) {
          redPointMgr.refresh(OPEN_DOT);
          showRewardUnlessOpen('lyMATMain')({ data: { reward: [...coreReward, ...reward] } });
        },
      },
      { TONEXT: dataOf },
    );
  }

  openLattice(isMultiOpen: boolean): PendingRequest<typeof XJRHDProto.OPENLATTICE> {
    return gnet.request(XJRHDProto.OPENLATTICE, { isMultiOpen });
  }

  toNext(): PendingRequest<typeof XJRHDProto.TONEXT> {
    return gnet.request(XJRHDProto.TONEXT, {});
  }
}

export const matMgr = new MATManager();

const during = (rule: () => boolean) => () => activities().isRunning(TYPE) && uiLink.check('lyMATMain') && rule();
const hasTask = (name: string) => () => {
  const { activityId, subId } = matPart(name);
  return hasTaskToClaim(activityId, subId);
};

addRedPointRules({
  [OPEN_DOT]: during(hasMove),
  lyMATMain_playGame_task: during(hasTask(MATPart.BOARD_TASKS)),
  lyMATMain_dailyTask: during(hasTask(MATPart.TASKS)),
  lyMATMain_shop: during(hasOffer),
});

joinTemplate({
  type: TYPE,
  dots: [
    // Packs and tasks bring dice.
    [['lattice', 'recharge', 'pointTask'], OPEN_DOT],
    [['pointTask', 'point', 'lottery'], 'lyMATMain_playGame_task', 'lyMATMain_dailyTask'],
    [['recharge'], 'lyMATMain_shop'],
  ],
  layers: ['lyMATRewardPreview', 'lyMATEntrance', 'lyMATMain'],
  popUp: {
    layerName: 'lyMATEntrance',
    priority: SequenceLayerPriority.LOGIN_MAT_ENTRANCE,
    // On the first day and, since the board then starts over, on the last. In between, the button and its dot are enough.
    isDue() {
      const { activityId, startTs = 0, endTs = 0 } = matInfo();
      const isEdge = [startTs, endTs - 1].some((ts) => getDayStartTime(ts) === getDayStartTime(gd.sysTs));
      const isCalled = isEdge && uiLink.check('lyMATMain') && (hasMove() || hasOffer());
      return isCalled && gd.user.get(entranceKey(activityId), '') !== today();
    },
  },
});
