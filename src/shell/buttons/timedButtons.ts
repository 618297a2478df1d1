import { EMgr, gmgr, EXlsName, gd, gui, gxls, isShowActiv, rowsOf } from '@/game';
import { ETemplateActivity } from '@/core/constants/activities';
import { activityNormal } from '@/activities/normal/activityNormal';
import { checkHasConditionGift } from '@/activities/normal/claimRules';
import { userMgr } from '@/player/userMgr';
import type { Span } from '@/core/time/timeSpans';
import { uiLink } from '../links/uiLink';
import { countDown, refreshBtnState, showNoTimeLeft } from './countdown';
import { PfChangeActivityBtns } from './pfChangeActivityBtns';
import { addRefreshers, type Refresher } from './refreshers';

const NEVER: Span = { startTs: 0, endTs: 0 };
const WORLD_TAB = 2;
/** The layers to close when their activity ends. */
const SYXS_LAYERS = [
  'lyActivitySYXSChallenge',
  'lyActivitySYXSClaim',
  'lyActivitySYXSDrawLots',
  'lyActivitySYXSEnter',
  'lyActivitySYXSGift',
  'lyActivitySYXSRank',
  'lyActivitySYXSRewardsYuLan',
  'lyActivitySYXSTask',
];

const rotation =
  (span: () => Span | undefined, link: number): Refresher =>
  (button, panel) =>
    refreshBtnState(button, panel, span() ?? NEVER, link);

export const refreshActivityLunHuiDian = rotation(() => gmgr.get(EMgr.ACTIVITY)?.getLunHuiDianRotateInfo(), 3063);
export const refreshActivityYunShi = rotation(() => gmgr.get(EMgr.ACTIVITY)?.getYunShiRotateInfo(), 3167);
const refreshActivityWishCard = rotation(() => gmgr.get(EMgr.ACTIVITY)?.getWishCardRotateInfo(), 3060);
export const refreshXiRangActivity = rotation(() => gmgr.get(EMgr.ACTIVITY)?.getXiRangRotateInfo(), 3099);

const templateActivity =
  (type: ETemplateActivity, link: number): Refresher =>
  (button, panel) =>
    refreshBtnState(button, panel, gmgr.get(EMgr.TEMPLATEACTIVITY)?.getInfoByType(type) ?? NEVER, link);

/** The icon shows the card that the challenge awards. */
export const refreshShenKaChallenge: Refresher = (button, panel) => {
  const activities = gmgr.get(EMgr.TEMPLATEACTIVITY);
  const id = activities?.getActivityIdByType(ETemplateActivity.SHEN_KA) ?? 0;
  refreshBtnState(button, panel, (id > 0 && activities?.getActivityInfoByActivityId(id)) || NEVER, 3115);
  if (!button.active) return;
  const { subId } = activities!.getActivityIdsByName(ETemplateActivity.SHEN_KA, 'pfXinYuanZhaoHuan');
  const { bg } = (gxls.getter.getByIdAndName(EXlsName.TEMPLATE_SUB_ACTIVITY, subId) ?? {}) as { bg?: number };
  if (bg) button.getComponent(PfChangeActivityBtns)?.setBtns({ idx: bg - 1 });
};

/** The button shows on the world tab until all of its rewards are bought. */
export const refreshQMSY: Refresher = (button, panel) => {
  const { endTs, payedIds } = activityNormal.getQMSYData();
  const total = Object.keys(gxls.getter.getConfigByName(EXlsName.QUAN_MIN_SHEN_YOU) ?? {}).length;
  const isOn = gd.sysTs < endTs && payedIds.length < total;
  button.active = isOn && panel.holdType === WORLD_TAB && uiLink.check(button.name);
  if (isOn) countDown(button, endTs, () => panel.refreshBtnShowByName([button.name]));
};

/** The online-time reward's button counts down to the next reward. */
export const _refreshOnlineReward: Refresher = (button, panel) => {
  const rows = rowsOf(EXlsName.ONLINE_REWARD);
  const received = activityNormal.onlineReward().receivedIds;
  const isWaiting = !!gmgr.get(EMgr.ACTIVITY)?.hasInit && rows.some(({ id }) => !received.includes(Number(id)));
  button.active = isWaiting && uiLink.check(button.name);
  if (!button.active) return;
  const online = userMgr.onlineMs / 1000;
  const next = rows.find(({ time }) => 60 * time > online);
  if (next)
    countDown(button, gd.sysTs + (60 * next.time - online) * 1000, () => panel.refreshBtnShowByName([button.name]));
  else showNoTimeLeft(button);
};

export const refreshConditionGift: Refresher = (button, panel) => {
  const { nextTs } = activityNormal.getConditionGiftNextTs();
  button.active = isShowActiv(button.name) && nextTs > gd.sysTs && checkHasConditionGift();
  if (button.active) countDown(button, nextTs, () => panel.refreshBtnShowByName([button.name]));
};

export const _checkActivitySYXSStatue: Refresher = (button, panel) => {
  const { endTs } = activityNormal.getTurnTableData();
  const isRunning = endTs > gd.sysTs;
  button.active = isRunning && uiLink.check(button.name);
  if (button.active) countDown(button, endTs, () => panel.refreshBtnShowByName([button.name]));
  else for (const layer of SYXS_LAYERS) if (gui.getLayer(layer)) gui.closeLayer(layer);
};

addRefreshers({
  lyLunHuiDianMain: refreshActivityLunHuiDian,
  lyYunShiMain: refreshActivityYunShi,
  lyActivityWishCard: refreshActivityWishCard,
  lyXiRangActivity: refreshXiRangActivity,
  lyShenKaChallenge: refreshShenKaChallenge,
  lyActivityCeremony: templateActivity(ETemplateActivity.QING_DIAN, 8701),
  lyActivityArtifact: templateActivity(ETemplateActivity.SHEN_QI, 3122),
  lyOptionalGift: templateActivity(ETemplateActivity.JRZX, 3173),
  lyMATMain: templateActivity(ETemplateActivity.XJRHD, 8902),
  lyIPLinkMain: templateActivity(ETemplateActivity.LDHD, 8802),
  lyActivityQMSY: refreshQMSY,
  lyXSOnlineReward: _refreshOnlineReward,
  lyXSTH: refreshConditionGift,
  lyActivitySYXSEnter: _checkActivitySYXSStatue,
});
