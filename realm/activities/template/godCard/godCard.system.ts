import { ETemplateSubActivity as Kind } from '@/activities/tables/activityRows';
import {
  assistanceLevel,
  boxesOf,
  boxStatus,
  dailyGifts,
  fitsLevel,
  GIFTS_A_DAY,
  isChapterOpen,
  isLentFormation,
  lentRole,
  lentTeam,
  levelRow,
  levelsOf,
  loanedCard,
  nextLevelOf,
  tiersOf,
  trialCardOptions,
} from '@/activities/template/godCard/godCardRules';
import type { ShenKaChapterRow } from '@/activities/template/godCard/godCardRows';
import { ShenKaActivityProto } from '@/activities/template/templateProto';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { EFormationAssistType } from '@/cards/cardTypes';
import { EFormationType, type FormationEntry, FormationLength } from '@/cards/formation/formationTypes';
import type { CardItem } from '@/cards/store/cardItem';
import { packItem, tranTryoutData } from '@/cards/store/trialCard';
import { gxls } from '@/config/gxls';
import { goodsOf } from '@/config/lookups/tableRows';
import type { Turn } from '@/activities/tables/activityTurns';
import { ETemplateActivityId } from '@/core/constants/activities';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { ELogId } from '@/core/constants/logIds';
import { ERankingType } from '@/core/constants/rankings';
import { EStatusCode } from '@/core/constants/statusCode';
import { assign, clone } from '@/core/data/objects';
import { getDayStartTime } from '@/core/time/days';
import { inRound } from '@/core/time/rounds';
import { battleOnTerms, type FightRequest, monsterSideOf } from '../../../battle/fight.system';
import { keepBattle } from '../../../battle/fightRecords.system';
import { simulate } from '../../../battle/simulate';
import { cardAt, looksOf, refreshPower, type Side, strongestTeam } from '../../../cards/formation.system';
import { harmOf } from '../../../modes/bosses/bosses';
import { seatMainTeam } from '../../../modes/trials/runs';
import { dayNumber } from '../../../server/days';
import { parseRecord } from '../../../server/json';
import { claimedIds, claimReply, type Tries, triesOf } from '../../../server/limits';
import type { Player } from '../../../server/player';
import { isReached } from '../../../server/points';
import { Refusal, refuse, system } from '../../../server/system';
import { sendMail } from '../../../social/mail.system';
import { claimPrizes, type Prizes } from '../../../social/prizes';
import { sharedLines } from '../../../social/chat.system';
import { clearRanking, type OnServer, payByRank, setScore } from '../../../social/rankings';
import { openTurnOf, turnOf } from '../../activities';
import { letRivalsGain } from '../../rivals';
import { notifyTemplate, openPart, partsIn, partTally, templateActivity, templateKinds } from '../template';

declare module '../../../server/system' {
  interface PlayerRecord {
    /** What the player has reached in the latest turn. */
    godCard: {
      round: number;
      /** The last fight won on the path. */
      level: number;
      /** The best score of the trial. */
      score: number;
      /** The own card that the god on loan mirrors. */
      source: string;
      /** The gifts that were wished for on a day, by their place in the list. */
      wish?: { day: number; gifts: number[] };
    };
  }
}

const KEY = 'shenKa';
const GODCARD = ETemplateActivityId.SHEN_KA;
const BOARD = ERankingType.SHEN_KA_TRIAL;
const { SELF, ROBOT, TRYOUT } = EFormationAssistType;

const fresh = { level: 0, score: 0, source: '' };
const stateOf = (player: Player) => inRound(player.view.godCard, turnOf(player, KEY)?.round ?? 0, fresh);
const changeState = (player: Player) =>
  (player.data.godCard = inRound(player.data.godCard, turnOf(player, KEY)?.round ?? 0, fresh));

// --- The path

const pathOf = (player: Player, boxes: readonly number[] = []) => ({
  id: stateOf(player).level,
  receivedIds: [...boxes],
});

/** The boxes of the chapters that are cleared. */
const boxes: Prizes = {
  layer: 'lyShenKaChallenge',
  until: { activity: KEY },
  tally: (player) => partTally(player, partsIn(player, GODCARD, Kind.CHAPTER)[0]!, 'boxes'),
  all: (player) =>
    boxesOf().map(({ id, reward }) => ({
      id,
      isEarned: boxStatus(id, pathOf(player)) === EReceiveStatus.FINISHED,
      goods: goodsOf(reward),
    })),
  unclaimed: 'mailed',
};

templateKinds[Kind.CHAPTER] = {
  record: (player, part) => ({ chapter: pathOf(player, claimedIds(player, partTally(player, part, 'boxes'))) }),
};

/** The fight that a request names, with the lent cards that the player has chosen. */
function lentFight(player: Player, { id, ext }: FightRequest) {
  const part = openPart(player, GODCARD, { kind: Kind.CHAPTER });
  if (part instanceof Refusal) return part;
  const row = levelRow(id);
  const { formation } = parseRecord(ext);
  if (!row || !Array.isArray(formation)) return refuse(EStatusCode.INVALID_PARAM);
  if (row.id !== nextLevelOf(pathOf(player))?.id) return refuse(EStatusCode.DATA_CHANGE);
  if (!isChapterOpen(row.chapter, part.turn.startTs, player.realm.now())) return refuse(EStatusCode.NOT_OPEN);
  const team = formation.map((entry: unknown) => ({ ...(entry as FormationEntry) }));
  return fitsLevel(row, team) ? { row, team, round: part.turn.round } : refuse(EStatusCode.INVALID_PARAM);
}

function lentSide(player: Player, row: ShenKaChapterRow, team: readonly FormationEntry[]): Side {
  const cards = lentTeam(row, team);
  return { role: { ...looksOf(player), ...lentRole(cards) }, cards };
}

/** A player can share a chapter's battle. The last parameter links to it. */
sharedLines[ELogId.LOG_SKTZ_FIGHT_RECORD] = (player, params) => {
  const [name, , , , link = ''] = params;
  const [kind, fight, level] = link.split('&');
  const isOwn = !!fight?.startsWith(`${player.uid}-`);
  return (
    params.length === 5 && name === player.view.userInfo.name && kind === 'shenKa' && isOwn && !!levelRow(Number(level))
  );
};

// --- The trial

const tries = (): Tries => ({
  key: `${KEY}.trial`,
  per: 'day',
  free: gxls.getter.getShenKaChallengeParam().fightMax ?? 0,
});

templateKinds[Kind.TRIAL] = {
  record(player) {
    const { score } = stateOf(player);
    return {
      trial: {
        score,
        buffLv: assistanceLevel(score),
        fightNum: triesOf(player, tries()).left,
        formation: player.view.formations[EFormationType.SHEN_KA_TRIAL] ?? [],
      },
    };
  },
};

/** What the most eager stand-in gains in a day, by its level: in a week, somewhat more than such a player's best fight. */
const gainADay = (lv: number) => Math.round(3.5 * lv ** 3);

/** The strongest stand-ins are also the most eager ones. */
function letOthersGain(on: OnServer, turn: Turn): void {
  const rivals = [...on.realm.standInsOf(on.sid)].sort((one, other) => other.standIn!.lv - one.standIn!.lv);
  letRivalsGain(on, KEY, turn, BOARD, gainADay(rivals[0]?.standIn!.lv ?? 0), rivals);
}

// --- The god on loan

const LOAN = 'loan';

/** The god with the growth of the card that he mirrors. */
function loanOf(player: Player): CardItem | undefined {
  const turn = turnOf(player, KEY);
  const { source } = stateOf(player);
  const own = turn?.isActive && source ? cardAt(player, { uniqueId: source, type: SELF, position: 1 }) : undefined;
  if (!own) return undefined;
  const loan = {
    id: loanedCard(),
    uniqueId: LOAN,
    resonateCard: source,
    expiredTs: turn!.endTs,
    fightNum: 1,
    lv: 1,
    star: 1,
  };
  return tranTryoutData(packItem(clone(own), loan), loan);
}

/** Once the god has left, the card that he mirrored takes his place in every formation. */
function sendLoanHome(player: Player): void {
  const { formations } = player.data;
  const joined = Object.entries(formations).filter(([, entries]) => entries.some((entry) => entry.type === TRYOUT));
  if (!joined.length || loanOf(player)) return;
  const { source } = stateOf(player);
  for (const [type, entries] of joined) {
    const own = entries.filter((entry) => entry.type !== TRYOUT);
    const idOf = (entry: FormationEntry) => cardAt(player, entry)?.id;
    const kept = entries.flatMap((entry) => {
      if (entry.type !== TRYOUT) return [entry];
      const heir = { ...entry, uniqueId: source, type: SELF };
      return idOf(heir) && !own.some((each) => idOf(each) === idOf(heir)) ? [heir] : [];
    });
    const isMain = Number(type) === EFormationType.DEFAULT;
    formations[type] = isMain && !kept.length ? strongestTeam(player.view.cards) : kept;
    player.notify({ card: { cardFormation: { [type]: formations[type] } } });
  }
  refreshPower(player);
}

// --- The gifts

const today = (player: Player) => getDayStartTime(player.realm.now());

function wishOfToday(player: Player) {
  const { wish } = player.view.godCard;
  return wish && dayNumber(wish.day) === dayNumber(today(player)) ? wish : undefined;
}

templateKinds[Kind.WISH] = {
  record(player) {
    return { wish: { idxArr: wishOfToday(player)?.gifts ?? [] } };
  },
};

/** Sends the gifts of a day that is over. */
function sendGifts(player: Player): void {
  const { wish } = player.view.godCard;
  if (!wish || wishOfToday(player)) return;
  const gifts = dailyGifts();
  sendMail(
    player,
    ELogId.MAIL_SHEN_KA_GIFT,
    [],
    wish.gifts.flatMap((index) => (gifts[index] ? [[gifts[index].id, gifts[index].num]] : [])),
  );
  player.data.godCard.wish = undefined;
}

/** A rich account is about to finish the first chapter. */
const RICH = { level: 2, score: 1_700_000, source: 'first-3202' };

/** A battle for the rich account's list of records. Its id ends with the fight's. */
function keepExample(player: Player, row: ShenKaChapterRow): void {
  const team = row.playerTeam.slice(0, FormationLength).map((id, index): FormationEntry => {
    return { position: index + 1, uniqueId: String(id), type: ROBOT };
  });
  const own = { ...lentSide(player, row, team), extEffects: [row.law] };
  const battle = simulate(EFightType.SHEN_KA_CHAPTER, own, monsterSideOf(row.monsterTeam), { seeds: GODCARD + row.id });
  keepBattle(player.realm, player.uid, battle, { ext: { id: row.id } });
}

export default system({
  start: () => ({ godCard: { round: 0, ...fresh } }),
  prizes: [boxes],
  cardSources: { [TRYOUT]: (player) => [loanOf(player) ?? []].flat() },
  created(player) {
    if (!player.view.rich || !openTurnOf(player, KEY)) return;
    assign(changeState(player), RICH);
    seatMainTeam(player, EFormationType.SHEN_KA_TRIAL);
    setScore(player, BOARD, RICH.score);
    for (const row of levelsOf().slice(0, RICH.level)) keepExample(player, row);
  },
  newDay(player) {
    sendGifts(player);
    sendLoanHome(player);
  },
  events: {
    [KEY]: templateActivity(KEY, GODCARD, {
      begin: (on) => clearRanking(on, BOARD),
      end(on, turn) {
        letOthersGain(on, turn);
        payByRank(on, BOARD, ELogId.MAIL_SHEN_KA_TRIAL);
      },
    }),
  },
  cardTies: (player, uniqueId) => stateOf(player).source === uniqueId && !!openTurnOf(player, KEY),

  battles: {
    [EFightType.SHEN_KA_CHAPTER]: battleOnTerms({
      isKept: true,
      meet(player, request) {
        const fight = lentFight(player, request);
        if (fight instanceof Refusal) return fight;
        const { row, team, round } = fight;
        const side = lentSide(player, row, team);
        return { enemy: row.monsterTeam, team, side, extEffects: [row.law], terms: { round } };
      },
      settle(player, { request, result }, { round }) {
        const row = levelRow(request.id)!;
        const notes = { ext: { id: row.id } };
        if (!result.win) return { notes };
        // The path begins anew in each turn.
        if (openTurnOf(player, KEY)?.round === round) {
          changeState(player).level = row.id;
          notifyTemplate(player, GODCARD, 'chapter');
        }
        return { reward: goodsOf(row.levelReward), notes };
      },
    }),
    [EFightType.SHEN_KA_TRIAL]: battleOnTerms({
      meet(player) {
        const part = openPart(player, GODCARD, { kind: Kind.TRIAL });
        if (part instanceof Refusal) return part;
        const best = stateOf(player).score;
        const lv = assistanceLevel(best);
        return {
          enemy: gxls.getter.getShenKaChallengeParam().fightBoss!,
          own: { optionsOf: (card) => trialCardOptions(card, lv) },
          price: { tries: tries() },
          terms: { round: part.turn.round, best },
        };
      },
      settle(player, battle, { round, best }) {
        const score = harmOf(battle);
        const reached = tiersOf().filter((tier) => tier.score > best && tier.score <= score);
        const reward = reached.flatMap((tier) => goodsOf(tier.reward));
        // The turn has ended during the fight, and its ranking with it.
        if (openTurnOf(player, KEY)?.round !== round) return { reward, ext: JSON.stringify({ score, isLate: true }) };
        if (score > best) {
          changeState(player).score = score;
          setScore(player, BOARD, score);
        }
        notifyTemplate(player, GODCARD, 'trial');
        return { reward, ext: JSON.stringify({ score }) };
      },
    }),
  },

  rankings: {
    [BOARD]: {
      onRead(player) {
        const turn = turnOf(player, KEY);
        if (turn?.isActive) letOthersGain(player, turn);
      },
    },
  },

  formationChecks: {
    [EFormationType.SHEN_KA_CHAPTER]: (_player, entries) =>
      isLentFormation(
        entries,
        levelsOf().flatMap(({ playerTeam }) => playerTeam),
      ),
  },

  routes: {
    [ShenKaActivityProto.RECEIVE_CHAPTER_BOX](player, { id = 0 }) {
      const part = openPart(player, GODCARD, { kind: Kind.CHAPTER });
      if (part instanceof Refusal) return part;
      return claimReply(claimPrizes(player, boxes, [id]), () => notifyTemplate(player, GODCARD, 'chapter'));
    },

    [ShenKaActivityProto.TRYOUT_CARD](player, { uniqueId = '' }) {
      const part = openPart(player, GODCARD, { kind: Kind.TRYOUT_CARD });
      if (part instanceof Refusal) return part;
      if (!player.view.cards.some((card) => card.uniqueId === uniqueId)) return refuse(EStatusCode.INVALID_PARAM);
      const meets = Object.values(player.view.formations).some(
        (entries) =>
          entries.some(({ type }) => type === TRYOUT) &&
          entries.some((entry) => !entry.type && entry.uniqueId === uniqueId),
      );
      if (meets) return refuse(EStatusCode.CARD_PROTECTED);
      changeState(player).source = uniqueId;
      player.notify({ card: { cardItems: [loanOf(player)!] } });
      refreshPower(player);
    },

    [ShenKaActivityProto.DAILYGIFT](player, { idxArr = [] }) {
      const part = openPart(player, GODCARD, { kind: Kind.WISH });
      if (part instanceof Refusal) return part;
      const gifts = dailyGifts();
      const picked = [...new Set(idxArr)].flatMap((index) => gifts[index] ?? []);
      if (picked.length !== GIFTS_A_DAY || idxArr.length !== GIFTS_A_DAY) return refuse(EStatusCode.INVALID_PARAM);
      if (wishOfToday(player)) return refuse(EStatusCode.ALREADY_RECEIVED);
      if (!picked.every(({ point, value }) => !point || isReached(player, point, value ?? 0)))
        return refuse(EStatusCode.CONDITION_NOT_MET);
      changeState(player).wish = { day: today(player), gifts: [...idxArr] };
      notifyTemplate(player, GODCARD, 'wish');
    },
  },
});
