import { NormalActivityProto } from '@/activities/activityProto';
import type { ElementDraw } from '@/activities/normal/normalData';
import { DRAW_LINK, isComplete, TILES } from '@/activities/opening/draws/drawTiles';
import { cardOfItem } from '@/cards/recruit/wish/wishRules';
import { FIRST_ALTAR, poolOf } from '@/cards/recruit/drawRules';
import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { EBagType } from '@/core/constants/bagTypes';
import { ELogId } from '@/core/constants/logIds';
import { EStatusCode } from '@/core/constants/statusCode';
import { checkRoom } from '../../cards/ownCards';
import { drawRewards } from '../../cards/recruit/lottery';
import { give, kindOf } from '../../server/goods';
import { isLinkOpen } from '../../server/links';
import type { Player } from '../../server/player';
import { isReached } from '../../server/points';
import { refuse, system } from '../../server/system';
import { sendMail } from '../../social/mail.system';
import { notifyNormal } from '../activities';

const CARDS = 10;

/** Here the tiles hold the cards' items. */
interface PlayerDraws {
  crazyDraw: ElementDraw;
  limitDraw: ElementDraw;
}

declare module '../../server/system' {
  interface PlayerRecord {
    drawTiles: PlayerDraws;
  }
}

const tables = { crazyDraw: EXlsName.CRAZY_DRAW, limitDraw: EXlsName.LIMIT_DRAW } as const;
type Kind = keyof typeof tables;

const roundOf = (round: number): ElementDraw => ({ round, soil: [], water: [], fire: [], wind: [] });

/** The crazy draw follows when a new server's limited draw is over. */
function isRunning({ realm, sid }: Player, kind: Kind): boolean {
  const isNew = realm.openDay(sid) <= (gxls.getter.getActivityParam().limitDrawContinue ?? 0);
  return isNew === (kind === 'limitDraw');
}

const rowOf = (player: Player, kind: Kind) =>
  gxls.getter.getByIdAndName(tables[kind], player.view.drawTiles[kind].round);

function recordOf(player: Player, kind: Kind): ElementDraw {
  if (!isRunning(player, kind)) return roundOf(0);
  const draw = player.view.drawTiles[kind];
  const cards = TILES.map((tile) => [tile, draw[tile].map((item) => gxls.getter.getEffectPara(item))]);
  return { ...draw, ...Object.fromEntries(cards) };
}

/** Ten cards of the camp whose altar stands at this position. */
function drawCards(position: number): number[] {
  const { rewards = [], luckyRewards } = poolOf(FIRST_ALTAR + position)!;
  const cards = rewards.filter((entry: Goods) => kindOf(entry[0]) === EBagType.CARD);
  const drawn = drawRewards({ rewards: cards, luckyRewards }, CARDS, 0).drawn.map(([item]) => item);
  // The last card is the tile's face.
  return drawn.sort((one, other) => starsOf([one]) - starsOf([other]));
}

const open =
  (kind: Kind) =>
  (player: Player, { idx = 0 }: { idx?: number }) => {
    const row = rowOf(player, kind);
    const tile = TILES[idx];
    if (!isRunning(player, kind) || !isLinkOpen(player, DRAW_LINK)) return refuse(EStatusCode.NOT_OPEN);
    if (!row || !tile) return refuse(EStatusCode.INVALID_PARAM);
    if (player.view.drawTiles[kind][tile].length) return refuse(EStatusCode.ALREADY_RECEIVED);
    if (!isReached(player, row.point, row.para)) return refuse(EStatusCode.CONDITION_NOT_MET);
    player.data.drawTiles[kind][tile] = drawCards(idx);
    notifyNormal(player, kind);
    return { idxs: [idx] };
  };

const choose =
  (kind: Kind) =>
  (player: Player, { idx = 0 }: { idx?: number }) => {
    const draw = player.view.drawTiles[kind];
    const tile = TILES[idx];
    if (!isRunning(player, kind)) return refuse(EStatusCode.NOT_OPEN);
    if (!tile) return refuse(EStatusCode.INVALID_PARAM);
    if (!isComplete(draw)) return refuse(EStatusCode.CONDITION_NOT_MET);
    const refusal = checkRoom(player, CARDS);
    if (refusal) return refusal;
    const chosen = draw[tile].map((item): Goods => [item, 1]);
    player.data.drawTiles[kind] = roundOf(draw.round + 1);
    const { items } = give(player, gxls.getter.addXlsGoods(chosen));
    notifyNormal(player, kind);
    return { reward: items };
  };

const starsOf = (items: readonly number[]) => items.reduce((sum, item) => sum + (cardOfItem(item)?.star ?? 0), 0);

/** Sends the best tile of a round that the end of the limited draw has cut short. */
function sendBestTile(player: Player): void {
  const { limitDraw } = player.view.drawTiles;
  const [best] = TILES.map((tile) => limitDraw[tile]).toSorted((one, other) => starsOf(other) - starsOf(one));
  if (isRunning(player, 'limitDraw') || !best?.length) return;
  sendMail(
    player,
    ELogId.MAIL_LIMIT_DRAW,
    [],
    best.map((item) => [item, 1]),
  );
  player.data.drawTiles.limitDraw = roundOf(limitDraw.round + 1);
}

export default system({
  start: () => ({ drawTiles: { crazyDraw: roundOf(1), limitDraw: roundOf(1) } }),

  newDay: sendBestTile,

  normalRecords: {
    crazyDraw: (player) => recordOf(player, 'crazyDraw'),
    limitDraw: (player) => recordOf(player, 'limitDraw'),
  },

  routes: {
    [NormalActivityProto.CRAZY_DRAW]: open('crazyDraw'),
    [NormalActivityProto.LIMIT_DRAW]: open('limitDraw'),
    [NormalActivityProto.CRAZY_DRAW_CHOOSE]: choose('crazyDraw'),
    [NormalActivityProto.LIMIT_DRAW_CHOOSE]: choose('limitDraw'),
  },
});
