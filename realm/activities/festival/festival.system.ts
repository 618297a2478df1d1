/** The festival: its pass, its letter and the wall of blessings. The day's walks are in `walks.system.ts`. */
import { tiersOfDayPass } from '@/activities/kit/dayPassRules';
import {
  FestivalActivityAlertProto,
  FestivalActivityBarrageProto,
  FestivalActivityBPProto,
} from '@/activities/festival/festivalProto';
import { EPassTrack, EPrize, type FestivalAlertRow } from '@/activities/festival/festivalTypes';
import { ETemplateSubActivity } from '@/activities/tables/activityRows';
import { contentsOf, partsOf } from '@/activities/template/templateRules';
import { gxls } from '@/config/gxls';
import { hasForbiddenWord } from '@/config/lookups/sensitiveWords';
import type { Goods } from '@/config/tables';
import { ETemplateActivityId } from '@/core/constants/activities';
import { EResourceId } from '@/core/constants/goods';
import { EStatusCode } from '@/core/constants/statusCode';
import { amountOf, give } from '../../server/goods';
import { addCount, claimedIds } from '../../server/limits';
import type { Player } from '../../server/player';
import { Refusal, refuse, system } from '../../server/system';
import { claimTiers, openPaidTrack, passTracks, tokenOf } from '../template/dayPass';
import { notifyTemplate, openPart, type Part, partTally, templateActivity, templateKinds } from '../template/template';
import { festivalRankings, ranking } from './festivalRankings';
import { mailLeftovers } from './roadLevels';
import { wallOf, writeOn } from './wall';

declare module '../../server/system' {
  interface PlayerRecord {
    /** What the player wrote on the wall, and in which round. */
    blessing: { round: number; text: string };
  }
}

const FESTIVAL = ETemplateActivityId.DXJRHD;
const { POINT_TOKENS, ALERTS } = ETemplateSubActivity;

// --- The pass

templateKinds[POINT_TOKENS] = {
  record: (player, part) => ({ pointTokens: [{ tokenId: part.row.preCondition ?? 0, ...tokenOf(player, part) }] }),
  sold: openPaidTrack,
};

function claimTier(player: Player, tokenId: number, id: number, track: EPassTrack) {
  const part = openPart(player, FESTIVAL, { kind: POINT_TOKENS });
  if (part instanceof Refusal) return part;
  const tier = tiersOfDayPass(contentsOf(part.row)).find((row) => row.id === id);
  if (!tier || part.row.preCondition !== tokenId || !(track in EPassTrack)) return refuse(EStatusCode.INVALID_PARAM);
  const reward = claimTiers(player, part, [tier], track === EPassTrack.PAID);
  if (reward instanceof Refusal) return reward;
  notifyTemplate(player, FESTIVAL, 'pointTokens');
  return { reward };
}

// --- The letter and the wall

const ANSWERED = 1;
const answers = (player: Player, part: Part) => partTally(player, part, 'answer');
const blessingOf = ({ view }: Player, { turn }: Part) => (view.blessing.round === turn.round ? view.blessing.text : '');

templateKinds[ALERTS] = {
  record: (player, part) => ({
    alerts: contentsOf(part.row).map((alertId) => ({
      alertId,
      isAlert: claimedIds(player, answers(player, part)).includes(ANSWERED),
      content: isWall(alertId) ? blessingOf(player, part) : '',
    })),
  }),
};

const alertRow = (id: number) => gxls.getter.getByIdAndName('greatFestiAlert', id);
const isWall = (alertId: number) => !!alertRow(alertId)?.isBlessing;

/** What the letter gives in place of a frame or a bubble that the player has already. */
const INSTEAD: Goods = [EResourceId.XIAN_YU, 100];

function prizesFor(player: Player, { encourageNormal = [], encourageSpecial = [] }: FestivalAlertRow): Goods[] {
  const { bubbleFrames, headIconFrames } = player.view.looks;
  const owned = { [EPrize.BUBBLE]: bubbleFrames, [EPrize.HEAD_FRAME]: headIconFrames, [EPrize.ITEM]: [] };
  const special = encourageSpecial.map(([kind, look, item, num]): Goods => {
    const isOwned = owned[kind].some(({ id }) => id === look);
    return isOwned || (kind !== EPrize.ITEM && amountOf(player, item) > 0) ? INSTEAD : [item, num];
  });
  return gxls.getter.addXlsGoods([...special, ...encourageNormal]);
}

/** A blessing is one line of plain text. */
const cleaned = (text: string) => text.replace(/\s+/g, ' ').trim();

function answer(player: Player, alertId: number, content: string) {
  const row = alertRow(alertId);
  const partRow = partsOf(FESTIVAL, ALERTS).find((part) => contentsOf(part).includes(alertId));
  if (!row || !partRow) return refuse(EStatusCode.INVALID_PARAM);
  const part = openPart(player, FESTIVAL, partRow);
  if (part instanceof Refusal) return part;
  if (claimedIds(player, answers(player, part)).includes(ANSWERED)) return refuse(EStatusCode.ALREADY_RECEIVED);
  if (row.isBlessing) {
    const text = cleaned(content);
    const [[, most]] = gxls.getter.getGreatFestiBase().barrageNum;
    if (!text || [...text].length > most || hasForbiddenWord(text)) return refuse(EStatusCode.BLESSING_NOT_ALLOWED);
    player.data.blessing = { round: part.turn.round, text };
    writeOn(player, text);
  }
  addCount(player, answers(player, part), ANSWERED, 1);
  const { items } = give(player, prizesFor(player, row));
  notifyTemplate(player, FESTIVAL, 'alerts');
  return { reward: items };
}

export default system({
  rankings: festivalRankings,
  start: () => ({ blessing: { round: 0, text: '' } }),
  prizes: passTracks(FESTIVAL, POINT_TOKENS, { layer: 'lyFestivalActivityBattlePass', activity: 'dxjrhd' }),
  events: {
    dxjrhd: templateActivity('dxjrhd', FESTIVAL, {
      begin: ranking.begin,
      end(on, turn) {
        mailLeftovers(on, turn);
        ranking.end(on, turn);
      },
    }),
  },

  routes: {
    [FestivalActivityBPProto.GET_BATTLE_PASS_REWARD]: (player, { tokenId = 0, id = 0, _type = 0 }) =>
      claimTier(player, tokenId, id, _type),

    [FestivalActivityAlertProto.GET_ALERT_STATUS]: (player, { alertId = 0, content = '' }) =>
      answer(player, alertId, content),

    [FestivalActivityBarrageProto.BARRAGE](player) {
      const part = openPart(player, FESTIVAL, { kind: ALERTS });
      return part instanceof Refusal ? part : { list: [...wallOf(player)] };
    },
  },
});
