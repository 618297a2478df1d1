/*
 * Connects the template activities to the realm's counting, sales, prizes, daily refresh and
 * client requests. A request that earns a reward goes through `openPart`, which finds the part or
 * refuses, and then through `serve`, which runs the matching member of `templateKinds` and sends
 * the new record. The imported modules enter their kinds in that table while they load, and the
 * one for shops is imported for this effect alone.
 */
import { ETemplateSubActivity } from '@/activities/tables/activityRows';
import { TemplateActivityProto } from '@/activities/template/templateProto';
import { contentsOf, partsOf } from '@/activities/template/templateRules';
import { EStatusCode } from '@/core/constants/statusCode';
import type { RewardItem } from '@/net/proto/messages';
import { isCount } from '../../server/goods';
import type { Player } from '../../server/player';
import { Refusal, refuse, system } from '../../server/system';
import {
  countInTemplates,
  notifyTemplate,
  openPart,
  type Part,
  templateDataOf,
  type TemplateKind,
  templateKinds,
} from './template';
import { drawLogOf } from './lottery';
import { templatePacks } from './packs';
import { templateTasks } from './pointTasks';
import './shops';

/**
 * The members of a kind that return a reward. `setWish` returns none and so has its own handling
 * in its route.
 */
type Deed = 'draw' | 'claim' | 'buy' | 'takeGift' | 'drawWish';

/** Lets the part do what a request asks, and sends the activity's new record. */
export function serve<Name extends Deed>(
  player: Player,
  part: Part | Refusal,
  deed: Name,
  request: Parameters<NonNullable<TemplateKind[Name]>>[2],
): { reward: RewardItem[] } | Refusal {
  // Routes pass on the result of `openPart` unchecked, so its refusal is answered here.
  if (part instanceof Refusal) return part;
  const kind = templateKinds[part.row.type];
  // The cast drops the request's type, which the signature has already tied to the deed's name for
  // each caller.
  const run = kind?.[deed] as ((player: Player, part: Part, request: unknown) => RewardItem[] | Refusal) | undefined;
  if (!run) return refuse(EStatusCode.INVALID_PARAM);
  // `call` keeps the kind as `this`, since the function was taken off its object.
  const reward = run.call(kind, player, part, request);
  if (reward instanceof Refusal) return reward;
  // Reached only on success, so a refused deed sends no record.
  notifyTemplate(player, part.activityId);
  return { reward };
}

export default system({
  onCount: countInTemplates,
  products: templatePacks,
  // All activities have been registered when the realm reads this.
  get prizes() {
    return templateTasks();
  },
  // Daily counts start over, so players who are online get all records afresh; for others there is
  // nothing to send.
  newDay: (player) =>
    player.realm.isOnline(player.uid) ? { refreshActivity: { template: templateDataOf(player) } } : undefined,

  routes: {
    [TemplateActivityProto.GETTEMPLATEACTIVITY]: templateDataOf,

    [TemplateActivityProto.LOTTERY]: (player, { activityId = 0, subActivityId = 0, num = 0, spendType = 0 }) =>
      serve(player, openPart(player, activityId, { id: subActivityId }), 'draw', { num, spendType }),

    // A missing task id becomes 0, which claims all tasks that are due.
    [TemplateActivityProto.RECEIVEDPOINTTASK]: (player, { activityId = 0, subActivityId = 0, taskId = 0 }) =>
      serve(player, openPart(player, activityId, { id: subActivityId }), 'claim', taskId),

    [TemplateActivityProto.BUYSHOPITEM](
      player,
      { activityId = 0, subActivityId = 0, shopId = 0, shopItemId = 0, num = 0 },
    ) {
      return serve(player, openPart(player, activityId, { id: subActivityId }), 'buy', { shopId, shopItemId, num });
    },

    [TemplateActivityProto.RECEIVEFREEREWARD](player, { shopId = 0 }) {
      // The request names only the shop, so its activity is searched among those the client knows.
      // These include activities in preview, which `openPart` then refuses.
      const owner = templateDataOf(player).infos.find(({ activityId }) => shopPartOf(activityId, shopId));
      const part = owner && openPart(player, owner.activityId, { id: shopPartOf(owner.activityId, shopId)!.id });
      return serve(player, part ?? refuse(EStatusCode.NOT_OPEN), 'takeGift', shopId);
    },

    [TemplateActivityProto.GETLOTTERYLOGS](player, { activityId = 0, subActivityId = 0, page = 1, pageSize = 10 }) {
      const part = openPart(player, activityId, { id: subActivityId });
      if (part instanceof Refusal) return part;
      if (!isCount(page, 100) || !isCount(pageSize, 100)) return refuse(EStatusCode.INVALID_PARAM);
      const log = drawLogOf(player, part);
      // Pages start at 1: page 2 of size 10 takes entries 10 to 19. `total` counts the whole log,
      // and a page past its end is empty.
      const list = log.slice((page - 1) * pageSize, page * pageSize);
      return { total: log.length, list: list.map(({ params, ts }) => ({ params: params as number[], ts })) };
    },

    [TemplateActivityProto.SET_XINYUAN](player, { activityId = 0, itemId = 0 }) {
      // The request has no part id, so the activity's first part of this kind is used.
      const part = openPart(player, activityId, { kind: ETemplateSubActivity.XIN_YUAN });
      if (part instanceof Refusal) return part;
      const set = templateKinds[part.row.type]?.setWish;
      const refusal = set ? set(player, part, itemId) : refuse(EStatusCode.INVALID_PARAM);
      if (refusal) return refusal;
      // Sends only the member that the wish changes, not the whole record.
      notifyTemplate(player, activityId, 'xinYuan');
    },

    [TemplateActivityProto.XINYUAN_DRAW]: (player, { activityId = 0, num = 0, spendType = 0 }) =>
      serve(player, openPart(player, activityId, { kind: ETemplateSubActivity.XIN_YUAN }), 'drawWish', {
        num,
        spendType,
      }),
  },
});

/**
 * The routes above can use this constant because they run only after the module has loaded.
 */
const shopPartOf = (activityId: number, shopId: number) =>
  partsOf(activityId, ETemplateSubActivity.SHOPS).find((row) => contentsOf(row).includes(shopId));
