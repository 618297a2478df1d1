import { gxls } from '@/config/gxls';
import { EStatusCode } from '@/core/constants/statusCode';
import { DAY_MS, getDayStartTime } from '@/core/time/days';
import { squirrelPrice } from '@/modes/veins/veinRules';
import { DongTianProto as Proto, type MountainData, SLOTS, VEINS_LINK } from '@/modes/veins/veinTypes';
import { briefOf } from '../../player/brief';
import { give, pay } from '../../server/goods';
import { drawFor } from '../../server/life';
import { isLinkOpen } from '../../server/links';
import { groupLogOf } from '../../server/logs';
import type { Player } from '../../server/player';
import type { Realm } from '../../server/realm';
import { Refusal, refuse, system } from '../../server/system';
import { logOf, plant, type Pull, pullAt } from './mountains';
import { changingMountain, guardOf, mountainOf, neighboursOf } from './neighbours';
import { ownerOf, plundersOf, recall, send } from './squirrels';

const params = () => gxls.getter.getMountainParam();
const briefAt = (realm: Realm, uid: string | undefined) => {
  const character = realm.character(uid ?? '');
  return character && briefOf(character);
};

const pullRecord =
  (realm: Realm) =>
  ({ selfWin: _selfWin, ...pull }: Pull) => ({
    ...pull,
    selfUserInfo: briefAt(realm, pull.self?.uid),
    targetUserInfo: briefAt(realm, pull.target?.uid),
  });

function stateOf(player: Player) {
  const { realm } = player;
  const { trees, pulls } = mountainOf(player);
  // Their owner is named even if he has no squirrel there.
  const plunder = plundersOf(player).map(({ owner, pull, tree }) => ({
    pull: { ...pullRecord(realm)(pull), selfUserInfo: briefOf(owner) },
    tree,
  }));
  const { squirrels, tired } = player.view.mountain;
  return { squirrelNum: squirrels, tired, trees: [...trees], pull: pulls.map(pullRecord(realm)), plunder };
}

const logsOf = ({ realm, uid }: Player) =>
  groupLogOf(realm, logOf(uid))
    .slice(0, params().maxJournal)
    .map(({ id, params: values, ext }) => ({
      id,
      params: values,
      userInfo: briefAt(realm, (ext as { uid?: string } | undefined)?.uid),
    }));

/** Friends first, then strangers of about the player's level: others after each search. */
function neighboursFor(player: Player): Player[] {
  const { realm, view } = player;
  const friends = view.friends.list.flatMap((uid) => ownerOf(player, uid) ?? []);
  const draw = drawFor(view.mountain.searches * 31 + getDayStartTime(realm.now()) / DAY_MS);
  const strangers = neighboursOf(player)
    .filter((each) => !friends.includes(each))
    .map((each) => ({ each, order: draw() }))
    .sort((a, b) => a.order - b.order);
  return [...friends, ...strangers.slice(0, params().adjoin).map(({ each }) => each)];
}

function robbersOf(player: Player): Player[] {
  const since = player.realm.now() - (params().enemy ?? 0) * DAY_MS;
  const recent = mountainOf(player).robbers.filter(({ ts }) => ts > since);
  return recent.flatMap(({ uid }) => ownerOf(player, uid) ?? []).filter(({ isDeleted }) => !isDeleted);
}

const refuseIfClosed = (player: Player): Refusal | undefined =>
  isLinkOpen(player, VEINS_LINK) ? undefined : refuse(EStatusCode.NOT_OPEN);

export default system({
  start: ({ standIn }) =>
    standIn
      ? {}
      : {
          mountain: {
            squirrels: params().initialSeparation ?? 1,
            tired: 0,
            away: [],
            harvest: [],
            tier: 1,
            points: 0,
            searches: 0,
          },
        },
  login: (player) =>
    isLinkOpen(player, VEINS_LINK) ? { mountain: stateOf(player) satisfies Partial<MountainData> } : {},
  newDay(player) {
    if (player.view.mountain.tired) player.data.mountain.tired = 0;
  },
  /** The trees that his squirrels are dragging away stay with their owners. */
  onDeleted(player) {
    for (const { owner, pull } of plundersOf(player)) recall(player, owner, pull.idx);
  },
  /** A neighbour may have come to rob, or to defend his own trees. */
  hourlyVisit(player) {
    if (!isLinkOpen(player, VEINS_LINK)) return;
    mountainOf(player);
    plundersOf(player);
  },

  routes: {
    [Proto.GETINFO](player) {
      const closed = refuseIfClosed(player);
      if (closed) return closed;
      const state = stateOf(player);
      const { harvest } = player.view.mountain;
      const rewards = harvest.length ? give(player, gxls.getter.addXlsGoods(harvest)).items : [];
      if (harvest.length) player.data.mountain.harvest = [];
      return { ...state, rewards, logs: logsOf(player) };
    },

    [Proto.BUY](player) {
      const closed = refuseIfClosed(player);
      if (closed) return closed;
      const price = squirrelPrice(player.view.mountain.squirrels);
      if (!price) return refuse(EStatusCode.NO_TIMES_LEFT);
      const refusal = pay(player, [price]);
      if (refusal) return refusal;
      const squirrelNum = ++player.data.mountain.squirrels;
      player.notify({ mountain: { squirrelNum } });
    },

    [Proto.GET_LISTS](player, { isForced }) {
      const closed = refuseIfClosed(player);
      if (closed) return closed;
      if (isForced) player.data.mountain.searches++;
      return { friend: neighboursFor(player).map(guardOf), enemy: robbersOf(player).map(guardOf) };
    },

    [Proto.GET_ONE_INFO](player, { uid }) {
      const closed = refuseIfClosed(player);
      if (closed) return closed;
      const owner = ownerOf(player, uid);
      if (!owner || owner === player) return refuse(EStatusCode.INVALID_PARAM);
      const { trees, pulls } = mountainOf(owner);
      return { info: { userInfo: briefOf(owner), trees: [...trees], pull: pulls.map(pullRecord(player.realm)) } };
    },

    [Proto.PULL](player, { idx = [], count = [], targetUid = [] }) {
      const closed = refuseIfClosed(player);
      if (closed) return closed;
      if (!idx.length || idx.length > SLOTS || count.length !== idx.length || targetUid.length !== idx.length)
        return refuse(EStatusCode.INVALID_PARAM);
      for (const [index, slot] of idx.entries()) {
        const owner = ownerOf(player, targetUid[index]);
        const refusal = owner ? send(player, owner, slot, count[index]!) : refuse(EStatusCode.INVALID_PARAM);
        if (refusal) return refusal;
      }
    },

    [Proto.CALLBACK](player, { idx = -1, targetUid }) {
      const closed = refuseIfClosed(player);
      if (closed) return closed;
      const owner = ownerOf(player, targetUid);
      return owner ? recall(player, owner, idx) : refuse(EStatusCode.INVALID_PARAM);
    },

    [Proto.REFRESH](player, { ad }) {
      const closed = refuseIfClosed(player);
      if (closed) return closed;
      if (ad) return refuse(EStatusCode.INVALID_PARAM);
      const mountain = changingMountain(player);
      const idle = mountain.trees.filter(({ idx }) => !pullAt(mountain, idx));
      if (!idle.length) return refuse(EStatusCode.CONDITION_NOT_MET);
      const refusal = pay(player, params().handResetSpent ?? []);
      if (refusal) return refusal;
      for (const { idx } of idle) plant(mountain, idx, player.realm.now());
      return { trees: [...mountain.trees] };
    },
  },
});
