import { gxls } from '@/config/gxls';
import { EResourceId } from '@/core/constants/goods';
import { EStatusCode } from '@/core/constants/statusCode';
import { assign } from '@/core/data/objects';
import { FriendProto } from '@/social/friends/friendEvents';
import { friendLimit } from '@/social/friends/friendRules';
import { EFriendRcvLoveStatus, type FriendData, type FriendEntry } from '@/social/friends/friendTypes';
import { profileOf } from '../player/profile';
import { groupOf } from '../server/gameServers';
import { give } from '../server/goods';
import type { Player } from '../server/player';
import { withNamesIn } from '../server/standInNames';
import { type Refusal, refuse, system } from '../server/system';

declare module '../server/system' {
  interface PlayerRecord {
    /** Lists of uids. A stand-in's stay empty: only the player's side of such a friendship is saved. */
    friends: {
      list: string[];
      /** Applications to the player, the latest first. */
      applicants: { uid: string; ts: number }[];
      applied: string[];
      black: string[];
      /** The friends whose gifts are unclaimed, and those to and from whom gifts went today. */
      waiting: string[];
      given: string[];
      received: string[];
    };
  }
}

const SUGGESTIONS = 6;
const MOST_BLACK = 50;

const except = (uids: readonly string[], uid: string) => uids.filter((each) => each !== uid);
const isFull = ({ view }: Player) => view.friends.list.length >= friendLimit('friendNumMax');
const hasApplied = ({ uid }: Player, to: Player) => to.view.friends.applicants.some((each) => each.uid === uid);

/** Whether either has put the other on the black list. */
export const isBlocked = (a: Player, b: Player): boolean =>
  a.view.friends.black.includes(b.uid) || b.view.friends.black.includes(a.uid);

/** The other characters among these uids. These routes have no message types, so a request may hold anything. */
function othersOf({ realm, uid: own }: Player, uids: unknown): Player[] {
  if (!Array.isArray(uids)) return [];
  return [...new Set(uids)]
    .flatMap((uid) => (typeof uid === 'string' && uid !== own && realm.character(uid)) || [])
    .filter(({ isDeleted }) => !isDeleted);
}

/** How `player` sees `other`. */
function entryOf(player: Player, other: Player): FriendEntry {
  const { given, waiting, received, applicants } = player.view.friends;
  const { NONE, RECEIVE, RECEIVED } = EFriendRcvLoveStatus;
  return {
    userInfo: profileOf(other),
    isGiveLove: given.includes(other.uid),
    rcvStatus: waiting.includes(other.uid) ? RECEIVE : received.includes(other.uid) ? RECEIVED : NONE,
    sqTs: applicants.find(({ uid }) => uid === other.uid)?.ts,
  };
}

const applicantsOf = (player: Player) =>
  othersOf(
    player,
    player.view.friends.applicants.map(({ uid }) => uid),
  );
const friendsOf = (player: Player) => othersOf(player, player.view.friends.list);
const friendOf = (player: Player, uid: unknown) => friendsOf(player).find((friend) => friend.uid === uid);

function dataOf(player: Player): FriendData {
  const { applied, black, given, received } = player.view.friends;
  const entries = (others: Player[]) => others.map((other) => entryOf(player, other));
  return {
    normalList: entries(friendsOf(player)),
    sqList: entries(applicantsOf(player)),
    mySqList: applied,
    blackList: entries(othersOf(player, black)),
    giveLoveNum: given.length,
    rcvLoveNum: received.length,
  };
}

function notifyChange(player: Player, friend: Player): void {
  if (!player.standIn) player.notify({ friend: { change: [entryOf(player, friend)] } });
}

/** Ends the applications between the two, and makes or ends their friendship. */
function relate(a: Player, b: Player, areFriends: boolean): void {
  for (const [player, { uid }] of [[a, b], [b, a]] as const) {
    if (player.standIn) continue;
    const { friends } = player.data;
    friends.applicants = friends.applicants.filter((each) => each.uid !== uid);
    friends.applied = except(friends.applied, uid);
    friends.waiting = except(friends.waiting, uid);
    friends.list = [...except(friends.list, uid), ...(areFriends ? [uid] : [])];
  } // prettier-ignore
}

function part(player: Player, other: Player): void {
  relate(player, other, false);
  other.notify({ friend: { del: [player.uid] } });
}

function befriend(player: Player, other: Player): Refusal | undefined {
  if (isFull(player)) return refuse(EStatusCode.FRIENDS_FULL);
  if (isFull(other)) return refuse(EStatusCode.THEIR_FRIENDS_FULL);
  relate(player, other, true);
  notifyChange(other, player);
}

/** A stand-in returns the gift at once. */
function giveLove(player: Player, friend: Player): Refusal | undefined {
  const { given } = player.data.friends;
  if (given.includes(friend.uid) || given.length >= friendLimit('friendSendMax'))
    return refuse(EStatusCode.NO_TIMES_LEFT);
  given.push(friend.uid);
  const [from, to] = friend.standIn ? [friend, player] : [player, friend];
  to.data.friends.waiting = [...except(to.view.friends.waiting, from.uid), from.uid];
  if (to !== player) notifyChange(to, from);
}

function receiveLove(player: Player, { uid }: Player): Refusal | undefined {
  const { friends } = player.data;
  if (!friends.waiting.includes(uid)) return refuse(EStatusCode.ALREADY_RECEIVED);
  if (friends.received.length >= friendLimit('friendReceMax')) return refuse(EStatusCode.NO_TIMES_LEFT);
  friends.waiting = except(friends.waiting, uid);
  friends.received.push(uid);
  give(player, [[EResourceId.YOU_QING, gxls.getter.getGlobalParamById('friendLovePoints') ?? 0]]);
}

/** Strangers of the player's server, but for applicants: people who are online, then a random choice of the others. */
function suggestionsFor(player: Player): Player[] {
  const { realm, sid, uid, view } = player;
  const { list, black, applied, applicants } = view.friends;
  const known = new Set([uid, ...list, ...black, ...applied, ...applicants.map((each) => each.uid)]);
  return [...realm.playersOf(sid), ...realm.standInsOf(sid)]
    .filter((other) => !known.has(other.uid))
    .map((other) => ({ other, order: Math.random() - Number(realm.isOnline(other.uid)) }))
    .sort((a, b) => a.order - b.order)
    .slice(0, SUGGESTIONS)
    .map(({ other }) => other);
}

function search({ realm, sid, language }: Player, text: string): Player[] {
  const wanted = text.trim().toLowerCase();
  return [...groupOf(sid).flatMap((each) => realm.playersOf(each)), ...realm.standInsOf(sid)]
    .filter(
      ({ uid, view }) => uid === wanted || withNamesIn(language, view.userInfo.name).toLowerCase().includes(wanted),
    )
    .slice(0, 2 * SUGGESTIONS);
}

export default system({
  start: () => ({
    friends: { list: [], applicants: [], applied: [], black: [], waiting: [], given: [], received: [] },
  }),

  created({ realm, sid, view, data }) {
    if (!view.rich) return;
    const uids = realm.standInsOf(sid).map(({ uid }) => uid);
    const applicants = uids.slice(9, 11).map((uid) => ({ uid, ts: realm.now() }));
    assign(data.friends, {
      list: [...uids.slice(2, 7), uids[17], uids[22], uids[26]],
      waiting: uids.slice(4, 6),
      applicants,
      black: [uids[0]],
    });
  },

  newDay: ({ data }) => void assign(data.friends, { given: [], received: [] }),

  onDeleted(player) {
    const { list, applicants, applied } = player.view.friends;
    const uids = [...list, ...applied, ...applicants.map(({ uid }) => uid)];
    for (const other of othersOf(player, uids)) part(player, other);
  },

  routes: {
    [FriendProto.GET_FRIEND_LIST]: dataOf,

    [FriendProto.SEARCH_FRIEND]: (player, { str }) =>
      (typeof str === 'string' && str ? search(player, str) : suggestionsFor(player)).map((other) =>
        entryOf(player, other),
      ),

    [FriendProto.APPLY_FOR_FRIEND](player, { uid }) {
      const [other] = othersOf(player, [uid]);
      if (!other) return refuse(EStatusCode.DATA_CHANGE);
      if (friendOf(player, uid)) return refuse(EStatusCode.ALREADY_FRIENDS);
      if (isBlocked(player, other)) return refuse(EStatusCode.ON_BLACK_LIST);
      if (other.standIn || hasApplied(other, player)) return befriend(player, other) ?? notifyChange(player, other);
      if (isFull(player)) return refuse(EStatusCode.FRIENDS_FULL);
      if (hasApplied(player, other)) return;
      const { applicants } = other.data.friends;
      if (applicants.length >= friendLimit('friendApplyMax')) return refuse(EStatusCode.THEIR_FRIENDS_FULL);
      applicants.unshift({ uid: player.uid, ts: player.realm.now() });
      player.data.friends.applied.push(other.uid);
      player.notify({ friend: { mySqList: player.data.friends.applied } });
      other.notify({ friend: { sq: [entryOf(other, player)] } });
    },

    /** Accepts as many as there is room for. */
    [FriendProto.HANDLE_APPLICATION](player, { uid, isAccept }) {
      const answered: Player[] = [];
      let refusal: Refusal | undefined;
      for (const other of applicantsOf(player).filter((each) => !uid || each.uid === uid)) {
        if (isAccept) refusal = befriend(player, other);
        else {
          relate(player, other, false);
          other.notify({ friend: { refuse: { mySqList: other.view.friends.applied } } });
        }
        if (!refusal) answered.push(other);
      }
      if (!answered.length) return refusal ?? refuse(EStatusCode.DATA_CHANGE);
      player.notify({
        friend: isAccept
          ? { change: answered.map((other) => entryOf(player, other)) }
          : { del: answered.map((other) => other.uid) },
      });
      return undefined;
    },

    [FriendProto.GIVE_LOVE](player, { uid }) {
      const friend = friendOf(player, uid);
      if (!friend) return refuse(EStatusCode.DATA_CHANGE);
      const refusal = giveLove(player, friend);
      if (refusal) return refusal;
      player.notify({ friend: { change: [entryOf(player, friend)], giveLoveNum: player.view.friends.given.length } });
      return undefined;
    },

    [FriendProto.ACCEPT_LOVE](player, { uid }) {
      const friend = friendOf(player, uid);
      if (!friend) return refuse(EStatusCode.DATA_CHANGE);
      const refusal = receiveLove(player, friend);
      if (refusal) return refusal;
      player.notify({ friend: { change: [entryOf(player, friend)], rcvLoveNum: player.view.friends.received.length } });
      return undefined;
    },

    /** Does what is possible and skips the rest. Stand-ins come last, or they could use up the day's gifts. */
    [FriendProto.RECEIVE_AND_GIVE](player) {
      for (const friend of friendsOf(player).sort((a, b) => Number(!!a.standIn) - Number(!!b.standIn)))
        for (const step of [receiveLove, giveLove, receiveLove]) step(player, friend);
      const { normalList, giveLoveNum, rcvLoveNum } = dataOf(player);
      player.notify({ friend: { normalList, giveLoveNum, rcvLoveNum } });
    },

    [FriendProto.DELETE_FRIEND](player, { uids }) {
      const others = othersOf(player, uids);
      for (const other of others) part(player, other);
      player.notify({ friend: { del: others.map(({ uid }) => uid) } });
    },

    [FriendProto.ADD_TO_BLACK](player, { uids }) {
      const { black } = player.data.friends;
      const others = othersOf(player, uids).filter(({ uid }) => !black.includes(uid));
      if (!others.length) return refuse(EStatusCode.DATA_CHANGE);
      if (othersOf(player, black).length + others.length > MOST_BLACK) return refuse(EStatusCode.BLACK_LIST_FULL);
      for (const other of others) part(player, other);
      const added = others.map(({ uid }) => uid);
      black.push(...added);
      player.notify({ friend: { del: added, blackList: dataOf(player).blackList } });
      return others.map((other) => entryOf(player, other));
    },

    [FriendProto.DELETE_BLACK](player, { uids }) {
      const { friends } = player.data;
      for (const { uid } of othersOf(player, uids)) friends.black = except(friends.black, uid);
      player.notify({ friend: { blackList: dataOf(player).blackList } });
    },
  },
});
