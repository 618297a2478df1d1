import { EMgr, EXlsName, gd, gmgr, gxls, rowsOf } from '@/game';
import { uiLink } from '@/shell/links/uiLink';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { activityNormal } from '../normal/activityNormal';
import { refreshCrazyDraw, refreshOnlineReward, refreshSXSLRedPoint } from '../normal/claimRules';
import { type ActiveShowRow, EHubPage } from './hubRows';

/** The dynamic parts of a hub card, which its table row can't supply. */
export interface ActivityCard {
  /** With this rule, the card is also hidden while its link is locked. Without it, the card always shows. */
  isShown?(): boolean;
  /** Makes the card's text a countdown. */
  endTs?(): number;
  /** Without it, the card shows the red dot that is named after its layer, below the page's own. */
  hasDot?(): boolean;
  isCrossServer?(): boolean;
}

const activities = () => gmgr.get(EMgr.ACTIVITY);

/** By the id of the ACTIVE_SHOW row. An activity adds its own beside its manager. */
export const activityCards: Partial<Record<number, ActivityCard>> = {
  101: {
    isShown: () => !!gxls.getter.getByIdAndName(EXlsName.CRAZY_DRAW, activityNormal.crazyDraw().round),
    hasDot: refreshCrazyDraw,
  },
  102: {
    isShown: () =>
      activities().hasInit &&
      rowsOf(EXlsName.ONLINE_REWARD).some(({ id }) => !activityNormal.onlineReward().receivedIds.includes(id)),
    hasDot: refreshOnlineReward,
  },
  103: {
    isShown: () => activities().getNewServerRotateInfo() > gd.sysTs,
    endTs: () => activities().getNewServerRotateInfo(),
  },
  105: {
    isShown: () => !!activityNormal.getSXSLData() && activities().getSXSLRotateInfo().startTs <= gd.sysTs,
    endTs: () => activities().getSXSLRotateInfo().endTs,
    hasDot: refreshSXSLRedPoint,
  },
  106: { isShown: () => true, hasDot: () => gmgr.get(EMgr.CHONG_ZHI).refreshFundRedPoint() },
};

export type ListedCard = ActiveShowRow & { link: number; allowLink: boolean };

const layerOf = (link: number) => gxls.getter.getByIdAndName(EXlsName.LINK_TABLE, link)?.key;

export function hasCardDot({ id, type, link }: ListedCard): boolean {
  const page = type === EHubPage.DAILY ? 'pfActivitiesDaily' : 'pfActivitiesFuYuan';
  const { hasDot } = activityCards[id] ?? {};
  return hasDot ? hasDot() : redPointMgr.getIsShow(`lyDFMain_lyActivities_${page}_${layerOf(link)}`);
}

/** The cards of a page whose screens exist, the unlocked ones first. */
export function cardsOf(page: EHubPage): ListedCard[] {
  return rowsOf(EXlsName.ACTIVE_SHOW)
    .flatMap(({ link = 0, ...row }) => {
      const layer = layerOf(link);
      if (row.type !== page || !layer || !uiLink.isOffered(layer)) return [];
      const allowLink = uiLink.check(link);
      const { isShown } = activityCards[row.id] ?? {};
      return !isShown || (allowLink && isShown()) ? [{ ...row, link, allowLink }] : [];
    })
    .sort((a, b) => Number(b.allowLink) - Number(a.allowLink));
}

/**
 * A row with three texts shows the first on Monday, Wednesday and Friday, the second on Tuesday, Thursday and Saturday,
 * and the third on Sunday.
 */
export function textIdOf({ txtDesc }: ActiveShowRow): number | undefined {
  if (typeof txtDesc === 'number') return txtDesc;
  const weekday = new Date(gd.sysTs).getDay();
  return txtDesc[0]?.[weekday ? (weekday + 1) % 2 : 2];
}
