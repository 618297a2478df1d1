// A player's squirrels: where they are, and where he sends them.
import { EStatusCode } from '@/core/constants/statusCode';
import { mostAtTree, mostTired, speedAt, treeRow } from '@/modes/veins/veinRules';
import { isCount } from '../../server/goods';
import type { Player } from '../../server/player';
import { type Refusal, refuse } from '../../server/system';
import { changePull, pullAt, type SavedMountain, type Side } from './mountains';
import { changingMountain, hasMountain, mountainOf, tellOwner } from './neighbours';

/** The player's side of a pull. */
const sideOf = (owner: Player, player: Player) => (owner.uid === player.uid ? 'self' : 'target');

const holds = (mountain: Readonly<SavedMountain>, uid: string) =>
  mountain.pulls.some(({ target }) => target?.uid === uid);

/** The player's pulls on other mountains. All of them are brought up to date. */
export function plundersOf(player: Player) {
  const { realm, uid, view } = player;
  const owners = view.mountain.away.flatMap((each) => realm.character(each) ?? []);
  const held = owners.filter((owner) => holds(mountainOf(owner), uid));
  if (held.length < view.mountain.away.length) player.data.mountain.away = held.map((owner) => owner.uid);
  return held.flatMap((owner) => {
    const { pulls, trees } = mountainOf(owner);
    return pulls.filter(({ target }) => target?.uid === uid).map((pull) => ({ owner, pull, tree: trees[pull.idx]! }));
  });
}

function freeSquirrels(player: Player): number {
  const own = mountainOf(player).pulls.map(({ self }) => self);
  const away = plundersOf(player).map(({ pull }) => pull.target);
  return player.view.mountain.squirrels - [...own, ...away].reduce((sum, side) => sum + (side?.count ?? 0), 0);
}

/** Lets everybody else at the tree know, because it takes longer now, or less long. */
function tellOthers(player: Player, owner: Player, ...sides: (Side | undefined)[]): void {
  const uids = new Set([owner.uid, ...sides.map((side) => side?.uid)]);
  for (const uid of uids) {
    const other = uid === player.uid ? undefined : player.realm.players.get(uid ?? '');
    if (other) tellOwner(other);
  }
}

/** Whose mountain a request is about, if the player may go there. */
export function ownerOf(player: Player, uid: string | undefined): Player | undefined {
  const owner = player.realm.character(uid ?? '');
  return owner && hasMountain(owner) ? owner : undefined;
}

/** Lets `count` squirrels pull at a tree in all. */
export function send(player: Player, owner: Player, idx: number, count: number): Refusal | undefined {
  const { realm, uid } = player;
  const free = freeSquirrels(player);
  const mountain = changingMountain(owner);
  const tree = mountain.trees[idx];
  const row = treeRow(tree?.id);
  if (!tree || !row) return refuse(EStatusCode.DATA_CHANGE);
  const key = sideOf(owner, player);
  const pull = pullAt(mountain, idx);
  const side = pull?.[key];
  if (key === 'target' && tree.expireTs) return refuse(EStatusCode.CONDITION_NOT_MET);
  if (side && side.uid !== uid) return refuse(EStatusCode.DATA_CHANGE);

  const { squirrels, tired } = player.view.mountain;
  const before = side?.count ?? 0;
  if (!isCount(count) || count <= before || count > mostAtTree(row, squirrels))
    return refuse(EStatusCode.INVALID_PARAM);
  if (count - before > free) return refuse(EStatusCode.NO_TIMES_LEFT);
  if (mostTired() - tired < row.tired) return refuse(EStatusCode.CONDITION_NOT_MET);

  const { mountain: own } = player.data;
  changePull(mountain, idx, realm.now(), { [key]: { uid, count, speed: side?.speed ?? speedAt(tired) } });
  own.tired += row.tired;
  if (key === 'target') {
    own.away = [...new Set([...own.away, owner.uid])];
    if (!owner.standIn)
      mountain.robbers = [{ uid, ts: realm.now() }, ...mountain.robbers.filter((each) => each.uid !== uid)];
  }
  tellOthers(player, owner, pull?.target);
}

/** Calls all of the player's squirrels home from a tree. */
export function recall(player: Player, owner: Player, idx: number): Refusal | undefined {
  const mountain = changingMountain(owner);
  const key = sideOf(owner, player);
  const pull = pullAt(mountain, idx);
  if (pull?.[key]?.uid !== player.uid) return refuse(EStatusCode.DATA_CHANGE);
  const { target } = pull;
  changePull(mountain, idx, player.realm.now(), { [key]: null });
  tellOthers(player, owner, target);
}
