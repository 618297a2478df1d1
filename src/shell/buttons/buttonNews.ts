import { ETemplateActivity } from '@/core/constants/activities';
import { UIEvent } from '@/core/events/uiEvent';
import { EMgr, gmgr } from '@/core/registry';
import { ExternalEvent } from '@/activities/external/externalData';
import { PointEvent } from '@/shell/points/pointMgr';
import type { EventData, EventName } from '@/core/events/gameEvents';
import { ActivityEvent, NormalActivityEvent } from '@/activities/activityEvents';
import { TemplateActivityEvent } from '@/activities/template/templateEvents';
import { EActivityNormalType as Normal, EActivityType } from '@/activities/activityTypes';

const byActivity: Partial<Record<number, string>> = { [EActivityType.XKRQ]: 'lyActivityXKRQ' };
const byNormalActivity: Partial<Record<Normal, string>> = {
  [Normal.SEVEN_LOGIN]: 'lyXSSevenLogin',
  [Normal.ONLINE_REWARD]: 'lyXSOnlineReward',
  [Normal.CRAZY_DRAW]: 'lyXSCrazyDraw',
  [Normal.KFCB]: 'lyActivityXFCB',
  [Normal.XSHD]: 'lyActivityXSDH',
  [Normal.SYXS]: 'lyActivitySYXSEnter',
  [Normal.XIN_YUAN]: 'lyActivityWishCard',
};
const byTask: Partial<Record<string, string>> = { newFuLi: 'lyActivityBeginners', upStar: 'lyActivityUpStar' };
const byTemplate: [ETemplateActivity, ...string[]][] = [
  [ETemplateActivity.XJRHD, 'lyMATMain', 'lyLunHuiDianMain', 'lyYunShiMain'],
  [ETemplateActivity.SHEN_KA, 'lyShenKaChallenge'],
  [ETemplateActivity.DXJRHD, 'lyFestivalActivityMain'],
  [ETemplateActivity.YFDZ, 'lyFestivalActivityEverTree'],
  [ETemplateActivity.JRZX, 'lyOptionalGift'],
  [ETemplateActivity.QING_DIAN, 'lyActivityCeremony'],
  [ETemplateActivity.SHEN_QI, 'lyActivityArtifact'],
  [ETemplateActivity.LDHD, 'lyIPLinkMain'],
];

const named = (list: readonly (string | undefined)[]) => list.filter((name) => name !== undefined);

/** Whether the running template activity of a type is one of these. */
export function isTemplateAmong(type: ETemplateActivity, ids: readonly number[]): boolean {
  const activities = gmgr.get(EMgr.TEMPLATEACTIVITY);
  return !!activities && ids.includes(activities.getActivityIdByType(type));
}

const byRunningTemplate = ({ ids }: { ids: number[] }): string[] =>
  byTemplate.flatMap(([type, ...names]) => (isTemplateAmong(type, ids) ? names : []));

const byPoint = [
  'lyActivityBeginners',
  'lyActivityUpStar',
  'lyActivityMRSC',
  'lyActivityXRSC',
  'lyActivitySubjectGift',
  // A new level opens them, too.
  'lyFestivalActivityMain',
  'lyFestivalActivityEverTree',
];

type ButtonNews = { [Name in EventName]?: readonly string[] | ((data: EventData<Name>) => readonly string[]) };

/** For each event, the buttons whose visibility the main screen checks again. */
const buttonNews: ButtonNews = {
  [ActivityEvent.GET_MIANFEI_COST]: ['lyMiaoShaMain'],
  [ActivityEvent.GET_DAILY_DEAL]: ['lyDailyDeal'],
  [ActivityEvent.CHANGE]: (changed) => named(changed.map(({ type }) => byActivity[type])),
  [ActivityEvent.CHANGE_ROTATEINFO]: (types) => [
    'lyLunHuiDianMain',
    'lyYunShiMain',
    'lyXiRangActivity',
    ...named(types.map((type) => byNormalActivity[type])),
  ],
  [NormalActivityEvent.DATA]: [...Object.values(byNormalActivity), 'lyActivityQMSY', 'lyNewSeverGift'],
  [NormalActivityEvent.CHANGE]: (types) => named(types.map((type) => byNormalActivity[type])),
  [NormalActivityEvent.LUN_HUI_REFRESH]: ['lyLunHuiDianMain'],
  [NormalActivityEvent.YUN_SHI_REFRESH]: ['lyYunShiMain'],
  [NormalActivityEvent.REFRESH_QMSY]: ['lyActivityQMSY'],
  [NormalActivityEvent.CONDITION_GIFT_REFRESH]: ['lyXSTH'],
  [NormalActivityEvent.GET_XFCB_CURRENTINFO]: ['lyActivityXFCB'],
  [TemplateActivityEvent.CHANGE_INFO]: byRunningTemplate,
  'renwu-update-all': (tasks) => named(tasks.map((task) => byTask[task])),
  'new-seven-gift-close': ['lyNewSeverGift'],
  'main-rechargeHandler-getFirstChargeReward': ['lyActivityXRSC'],
  refresh_recordInfo: ['lyActivityXRSC', 'lyActivityMRSC', 'lyActivitySubjectGift', 'lyXSTH'],
  'activity.ldhdHandler.ready': ['lyIPLinkMain'],
  'activity.yfdzHandler.ready': ['lyFestivalActivityEverTree'],
  'activity.dxjrhdHandler.ready': ['lyFestivalActivityMain'],
  [ExternalEvent.EXTERNAL_NOTIFY_RES_FIND_BACK]: ['lyResourceRecovery'],
  [ExternalEvent.EXTERNAL_NOTIFY_ADD_TO_DESKTOP_REWARD]: ['lyAddDesktopIcon'],
  [ExternalEvent.EXTERNAL_NOTIFY_VIP_ENTER_REWARD]: ['lyVipEnterReward'],
  [ExternalEvent.EXTERNAL_NOTIFY_DROP_DOWN_REWARD]: ['lyDropDownReward'],
  'main-inviteHandler-data-change': ['lySdkInvite'],
  [UIEvent.GLOBAL_MSG_STATE]: byPoint,
  [PointEvent.CHANGE]: byPoint,
};

export const BUTTON_EVENTS = Object.keys(buttonNews) as EventName[];

/** The buttons that an event may have changed. */
export function buttonsAfter<Name extends EventName>(name: Name, data: EventData<Name>): readonly string[] {
  const buttons = buttonNews[name] as readonly string[] | ((data: EventData<Name>) => readonly string[]) | undefined;
  return typeof buttons === 'function' ? buttons(data) : (buttons ?? []);
}
