/*
 * Decides which activity windows are queued by themselves. Several data events lead to the same
 * check, because the parts of the login data arrive in no fixed order. Each pass looks at the
 * pop-ups not yet decided, skips those whose data is still missing, and settles the others for
 * good in one shared set. Condition gift offers take a separate path and are queued whenever one
 * is announced.
 */
import { EMgr, gd, gmgr } from '@/game';
import { uiLink } from '@/shell/links/uiLink';
import { PointEvent, pointMgr } from '@/shell/points/pointMgr';
import {
  sequenceLayerMgr,
  SequenceLayerPriority as Priority,
  SequenceLayerType,
} from '@/shell/popUps/sequenceLayerMgr';
import { ETaskType } from '@/social/tasks/taskTypes';
import { NormalActivityEvent } from '../activityEvents';
import { IActivityOperator } from '../activityOperator';
import { activityNormal } from './activityNormal';
import { refreshLimitDraw, refreshNewGift, refreshSevenLogin } from './claimRules';
import { type ConditionGift, DrawType } from './normalData';

interface LoginPopUp {
  layer: string;
  priority: Priority;
  parm?: object;
  /** Whether its data has arrived. From then on it is decided once. */
  isReady(): boolean;
  isDue(): boolean;
}

const LOGIN_POP_UPS: readonly LoginPopUp[] = [
  {
    layer: 'lyXSSevenLogin',
    priority: Priority.LOGIN_XS_SEVEN_LOGIN,
    isReady: () => !!activityNormal.data.sevenLogin,
    isDue: refreshSevenLogin,
  },
  {
    layer: 'lyActivityNewServerGift',
    priority: Priority.LOGIN_ACTIVITY_NEW_SERVER_GIFT,
    isReady: () => !!activityNormal.getServerGift() && !!gmgr.get(EMgr.REN_WU).getTaskData(ETaskType.DAILY),
    isDue: refreshNewGift,
  },
  {
    layer: 'lyXSCrazyDraw',
    priority: Priority.LOGIN_XS_CRAZY_DRAW,
    parm: { type: DrawType.limit },
    // It waits for its round's condition, however late that is met.
    isReady: () => !!activityNormal.data.limitDraw && refreshLimitDraw(),
    isDue: () => true,
  },
  {
    layer: 'lyGuildFightOnline',
    priority: Priority.LOGIN_GUILD_FIGHT_ONLINE,
    // Needs both the battle's time window and the list of sids, so it is passed over until both
    // are there.
    isReady: () => !!activityNormal.getActivityTimeByKey('guildBattle') && !!gmgr.get(EMgr.GuildFight).sids.length,
    isDue: () => gmgr.get(EMgr.GuildFight).isActivityShow(),
  },
];

/** Until this level a login shows only the first pop-up that is due, since the story waits behind them. */
const BEGINNERS_UNTIL = 20;

const canOpen = (layer: string) => uiLink.isOffered(layer) && uiLink.check(layer);

/** Queues the pop-ups of the normal activities; those of the login at most once. */
class NormalPopUps extends IActivityOperator {
  private readonly _sequenceLayerAdded = new Set<LoginPopUp>();

  constructor() {
    super();
    this.on(
      [NormalActivityEvent.DATA, PointEvent.DATA, 'renwu-update-all', 'activity-guildBattleHandler-getInfo'],
      this._checkForSequenceLayer,
    );
    this.on(NormalActivityEvent.CONDITION_GIFT_OFFERED, this.offer);
  }

  clear(): void {
    this._sequenceLayerAdded.clear();
  }

  private _checkForSequenceLayer(): void {
    // Nothing is marked as decided while this test fails, so a later event can still queue the
    // pop-ups.
    if (!pointMgr.inited || !sequenceLayerMgr.loginCheckValid()) return;
    for (const popUp of LOGIN_POP_UPS) {
      if (this._sequenceLayerAdded.has(popUp) || !popUp.isReady()) continue;
      // Marked before the tests below, so a pop-up that is locked or not due now is not tried
      // again when that changes later. Only clear() makes it possible again.
      this._sequenceLayerAdded.add(popUp);
      const { layer, priority, parm } = popUp;
      if (!canOpen(layer) || !popUp.isDue()) continue;
      sequenceLayerMgr.add({ layerName: layer, popType: SequenceLayerType.Login, priority, parm });
      // Marking the whole list makes the rest of this loop and later passes skip it. At level 19
      // the first due pop-up is therefore the only one; at level 20 the others can follow.
      if (gmgr.get(EMgr.USER).lv < BEGINNERS_UNTIL)
        for (const other of LOGIN_POP_UPS) this._sequenceLayerAdded.add(other);
    }
  }

  private offer(gift: ConditionGift): void {
    const layer = 'lyXSTH';
    // Offers are not entered in the set, so each new one can be queued. One that has expired, or
    // has no refreshTs, is left out.
    if (canOpen(layer) && (gift.refreshTs ?? 0) > gd.sysTs)
      sequenceLayerMgr.add({ layerName: layer, priority: Priority.LOGIN_XSTH, parm: gift });
  }
}

export const normalPopUps = new NormalPopUps();
