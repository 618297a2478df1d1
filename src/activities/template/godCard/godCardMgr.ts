/** What the godcard's event adds to the managers of activities, battles, formations and red dots. */
import { EMgr, EXlsName, gd, getTxt, gmgr, gui, today } from '@/game';
import { addBattleMode } from '@/battle/flow/battleModes';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { EFormationAssistType } from '@/cards/cardTypes';
import { modeCardIds } from '@/cards/formation/formationKinds';
import { formationMgr } from '@/cards/formation/formationMgr';
import { addFormationMode } from '@/cards/formation/formationModes';
import { EFormationType, type FormationEntry, FormationLength } from '@/cards/formation/formationTypes';
import type { CardOptions } from '@/cards/formulas/cardAccessor';
import { cardStorage } from '@/cards/store/cardStorage';
import { ETemplateActivity } from '@/core/constants/activities';
import { uiLink } from '@/shell/links/uiLink';
import { SequenceLayerPriority } from '@/shell/popUps/popUp';
import { addRedPointRules } from '@/shell/redPoints/redPointRules';
import { textLinks } from '@/social/chat/textLinks';
import { ETemplateSubActivity } from '../../tables/activityRows';
import { joinTemplate } from '../templateJoins';
import { hasFreePack } from '../templateLists';
import { partRow, partsOf } from '../templateRules';
import type { TemplateParts } from '../templateTypes';
import {
  boundCards,
  boxesOf,
  boxStatus,
  fitsLevel,
  isFavoured,
  lentCards,
  nextLevelOf,
  trialCardOptions,
  trialOptions,
} from './godCardRules';
import type { ShenKaChapterRow } from './godCardRows';
import { EReceiveStatus } from '@/core/constants/gameCodes';

declare module '@/shell/redPoints/redPointTreePlan' {
  interface MoreRedPoints {
    /** Fights of the trial are left today. */
    lyShenKaChallenge_pfShenKaShiLian: true;
    /** A free pack waits. */
    lyShenKaChallenge_pfShenKaShop: true;
  }
}

const { SHEN_KA } = ETemplateActivity;
const { ROBOT } = EFormationAssistType;
const { SHEN_KA_CHAPTER, SHEN_KA_TRIAL } = EFightType;

export const LOAN_LINK = 3115;
export const WISH_LINK = 3120;

/** Device storage: the days on which the announcement was shown and the gifts were looked at. */
const ANNOUNCED = 'shenKaOnLine';
export const GIFTS_SEEN = 'shenKaDailyGift';

export const godCardInfo = () => gmgr.get(EMgr.TEMPLATEACTIVITY).getInfoByType(SHEN_KA);
const isRunning = () => gmgr.get(EMgr.TEMPLATEACTIVITY).isRunning(SHEN_KA);

/** The row of the event's part that a page shows. */
export const godCardPart = (page: string) =>
  partRow(gmgr.get(EMgr.TEMPLATEACTIVITY).getActivityIdsByName(SHEN_KA, page).subId);

/** Whether the event lends a god. */
export const hasShenKaTryOut = (): boolean =>
  partsOf(godCardInfo().activityId, ETemplateSubActivity.TRYOUT_CARD).length > 0;

// --- The path

/** The fight to win next, as far as the event's record is there. */
export function getChapterCurXlsItem(): ShenKaChapterRow | undefined {
  const { activityId, chapter } = godCardInfo();
  return chapter && nextLevelOf(chapter, activityId);
}

/** The cards that the next fight lends. */
export const getAllChapterFormationIds = (): number[] => getChapterCurXlsItem()?.playerTeam ?? [];

let lent: string[] = [];

/** Takes the lent cards back, since other modes lend cards as well. */
export function returnLentCards(): void {
  if (lent.length) cardStorage.del(ROBOT, lent);
  lent = [];
}

/** Lends the cards of the next fight. Its formation begins as the player last had it, or with those that must fight. */
export function preSetChaterInitFormations(): void {
  returnLentCards();
  const row = getChapterCurXlsItem();
  if (!row) return;
  const cards = lentCards(row);
  for (const card of cards) cardStorage.add(ROBOT, card);
  lent = cards.map(({ uniqueId }) => String(uniqueId));
  const type = EFormationType.SHEN_KA_CHAPTER;
  if (fitsLevel(row, formationMgr.get(type))) return;
  const bound = boundCards(row).map((id, index): FormationEntry => {
    return { position: FormationLength - index, uniqueId: String(id), type: ROBOT };
  });
  formationMgr.setOneFormationData(type, bound);
}

/** The unique ids on the positions 1 to 6; empty where nobody stands. */
export function getChaterInitFormations(): string[] {
  const entries = formationMgr.get(EFormationType.SHEN_KA_CHAPTER);
  return Array.from(
    { length: FormationLength },
    (_, index) => entries.find(({ position }) => position === index + 1)?.uniqueId ?? '',
  );
}

modeCardIds[SHEN_KA_CHAPTER] = getAllChapterFormationIds;
addFormationMode(EFormationType.SHEN_KA_CHAPTER, {
  initialCards: getChaterInitFormations,
  lockIds: () => boundCards(getChapterCurXlsItem() ?? {}),
  law: () => getTxt(EXlsName.TXT_SKILL, getChapterCurXlsItem()?.law, '_desc'),
  favours({ id }) {
    const row = getChapterCurXlsItem();
    return !!row && isFavoured(row, id);
  },
});

const nameOfPart = (kind: ETemplateSubActivity) => () =>
  getTxt(EXlsName.TXT_DESC, partsOf(godCardInfo().activityId, kind)[0]?.txtDesc) || undefined;

addBattleMode(SHEN_KA_CHAPTER, {
  controller: async () => (await import('./shenKaChapterFightController')).ShenKaChapterFightController,
  failurePanel: 'pfFightFailureShenKa',
  nameOf: nameOfPart(ETemplateSubActivity.CHAPTER),
});

// --- The trial

const aid = () => godCardInfo().trial?.buffLv ?? 0;

export const getFormationCardOpts = (): CardOptions => trialOptions(aid());

export const getFormationSpecialOneCardOpts = (
  card: { id: number; star: number },
  options?: CardOptions,
): CardOptions => trialCardOptions(card, aid(), options);

addBattleMode(SHEN_KA_TRIAL, {
  cardOpts: getFormationCardOpts,
  oneCardOpts: getFormationSpecialOneCardOpts,
  nameOf: nameOfPart(ETemplateSubActivity.TRIAL),
});

/** A shared battle in the chat. */
textLinks.shenKa = (fightId, chaterId) => gui.openLayer('lyShenKaChallengeRecordShared', { fightId, chaterId });

// --- Announcement and red dots

/** Whether a login announces the event. While a god is on loan, only the first of the day does. */
export const isShenKaActivityShow = (): boolean =>
  isRunning() && uiLink.check(LOAN_LINK) && (!hasShenKaTryOut() || gd.user.get(ANNOUNCED, '') !== today());

/** Called by the announcement itself, since it may wait behind others until the next login. */
export const noteAnnouncement = (): void => gd.user.set(ANNOUNCED, today());

/** Hands the formation of the trial to the formation manager. */
function takeFormation({ trial }: TemplateParts): void {
  if (trial?.formation) formationMgr.setOneFormationData(EFormationType.SHEN_KA_TRIAL, trial.formation);
}

joinTemplate({
  type: SHEN_KA,
  dots: [
    [['chapter'], 'lyShenKaChallenge_pfLevelChallenge'],
    [['trial'], 'lyShenKaChallenge_pfShenKaShiLian'],
    [['wish'], 'lyShenKaChallenge_pfShenKaDailyGift'],
    [['recharge'], 'lyShenKaChallenge_pfShenKaShop'],
  ],
  layers: [
    'lyActivityRewardTask',
    'lyShenKaTryOutResonate',
    'lyShenKaWSZH',
    'lyShenKaZhuLiLV',
    'lyShenKaZhuLiLVUP',
    'lyShenKaOnLine',
    'lyShenKaChallenge',
  ],
  popUp: {
    layerName: 'lyShenKaOnLine',
    priority: SequenceLayerPriority.LOGIN_SHEN_KA_ONLINE,
    isDue: isShenKaActivityShow,
  },
  onArrival: () => takeFormation(godCardInfo()),
  onChange: takeFormation,
});

/** A chapter's box waits. */
export function refreshLevelChallenge(): boolean {
  const { activityId, chapter } = godCardInfo();
  return isRunning() && boxesOf(activityId).some(({ id }) => boxStatus(id, chapter) === EReceiveStatus.FINISHED);
}

addRedPointRules({
  lyShenKaChallenge_pfLevelChallenge: refreshLevelChallenge,
  lyShenKaChallenge_pfShenKaShiLian: () => isRunning() && !!godCardInfo().trial?.fightNum,
  lyShenKaChallenge_pfShenKaDailyGift: () =>
    isRunning() && !godCardInfo().wish?.idxArr?.length && gd.user.get(GIFTS_SEEN, '') !== today(),
  lyShenKaChallenge_pfShenKaShop: () =>
    isRunning() && hasFreePack(godCardInfo().activityId, godCardPart('pfShenKaShop')?.id ?? 0),
});
