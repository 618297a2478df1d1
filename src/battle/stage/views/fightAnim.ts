/*
 * Creates each view of the battle panel under a fresh number and keeps it in one map until it is
 * removed. `card`, `role`, `board` and `effect` build a view and pass it to `add`, which registers
 * it, gives it the current speed and puts its node on the panel. Effects are handed out as plain
 * ids, to be given back to `active`, `soc`, `pos` and the like. An id without a view is no error:
 * such a call does nothing or returns undefined.
 */
import type { Point } from '@/engine/math';
import { Node } from '@/engine/node';
import { instantiate } from '@/engine/prefab/instantiate';
import { actorPriority, FightPriority, formatPos } from '../layout';
import type { RoleInfo } from '../parser/roles';
import { fightAssets, FightAssetsRemote } from '../services/fightAssets';
import { ECardSimpleType } from '../../flow/flowTypes';
import { CampType } from '../stageTypes';
import { type Activation, AnimType } from './activation';
import type { Anim } from './anim';
import { AnimSocket, SocketType } from './animSocket';
import { CardAnim } from './cardAnim';
import type { CombatantAnim, CombatantInfo } from './combatantAnim';
import { EffectAnim, type EffectInfo } from './effectAnim';
import { BossAnim, LiHuiBossAnim } from './figureAnim';
import { BoardAnim, RoleAnim } from './roleAnim';

/**
 * The template must contain the parts that its class looks up by name: `BossAnim` needs "cloud"
 * and "shadow", `LiHuiBossAnim` needs "stance".
 */
const cardViews = {
  [ECardSimpleType.CARD]: ['card', CardAnim],
  [ECardSimpleType.BOSS]: ['boss', BossAnim],
  [ECardSimpleType.LI_HUI]: ['liHui', LiHuiBossAnim],
} as const;

/** The enemy's role stands further away. */
const roleScale = (camp: CampType) => (camp === CampType.RIGHT ? 0.78 : 1);

function fromTemplate(name: string, pos: Point, priority: number, scale = 1): Node {
  const template = fightAssets.model(name);
  // A live node is refused like a missing name, because the template is built anew for every view.
  if (!template || template instanceof Node) throw new Error(`The battle has no template "${name}"`);
  const node = instantiate(template);
  node.position = pos;
  node.priority = priority;
  node.scale = scale;
  return node;
}

/** Creates the views of the battle panel and finds them by id. Ids start at 1, so 0 stands for no view. */
export class FightAnim {
  private readonly _views = new Map<number, Anim>();
  /**
   * Only ever counts up, even across `clear`, so a stale id can't reach a later view.
   */
  private _lastId = 0;
  private _rate = 1;

  card(info: CombatantInfo): CombatantAnim {
    const { slot, camp, simple } = info;
    const [template, View] = cardViews[simple];
    const node = fromTemplate(template, formatPos(slot, camp, simple), actorPriority(slot, camp));
    return this.add(new View(node, ++this._lastId, info));
  }

  role({ spine, pos, camp }: RoleInfo): RoleAnim {
    const node = fromTemplate('role', pos, FightPriority.ROLE, roleScale(camp));
    return this.add(new RoleAnim(node, ++this._lastId, FightAssetsRemote.ROLE_LI_HUI + spine, camp));
  }

  board({ board, plat, pos, camp }: RoleInfo): BoardAnim {
    const node = fromTemplate('board', pos, FightPriority.BOARD, roleScale(camp));
    // Without a `plat` the board gets null for its picture, not a path that ends at the folder.
    const picture = plat ? FightAssetsRemote.BOARD + plat : null;
    return this.add(new BoardAnim(node, ++this._lastId, FightAssetsRemote.ROLE_BOARD + board, picture, camp));
  }

  effect(info: EffectInfo, pos: Point): number {
    const view = new EffectAnim(++this._lastId);
    view.setUp(info, pos);
    return this.add(view).id;
  }

  /** Plays an effect that no track waits for, and removes it afterwards. */
  playOnce(info: EffectInfo, pos: Point): void {
    const anim = 'animation';
    const id = this.effect(info, pos);
    // The socket waits for the same name that is played next, and is in place before the animation
    // starts.
    this.soc(id, [new AnimSocket({ event: () => (this.remove(id), true) }, SocketType.ANIM, [anim])]);
    this.active(id, { type: AnimType.DEFAULT, data: { anim } });
  }

  /** Reuses an effect view for another effect. */
  setEffect(info: EffectInfo, id: number, pos: Point): number {
    const view = this._views.get(id);
    // The returned id differs from the given one when that view is gone or is no effect, so the
    // caller must keep the result.
    if (!(view instanceof EffectAnim)) return this.effect(info, pos);
    view.setUp(info, pos);
    return id;
  }

  /** Parks a finished effect view for `setEffect`. */
  reduce(id: number): void {
    const view = this._views.get(id);
    // The view keeps its id and its place in the map, and `setUp` activates its node again. Only
    // `remove` or `clear` lets go of it.
    if (view) view.node.active = false;
  }

  /** Creates a second effect view like the given one, at the same position. */
  copy(id: number): number | undefined {
    const view = this._views.get(id);
    // `setUp` keeps the info without its sockets, so the copy starts with none and nothing is
    // waited for twice.
    return view instanceof EffectAnim ? this.effect(view.info, view.pos) : undefined;
  }

  anim(id: number): Anim | undefined {
    return this._views.get(id);
  }

  active(id: number, activation: Activation): void {
    this._views.get(id)?.active(activation);
  }

  soc(id: number, sockets: readonly AnimSocket[]): void {
    this._views.get(id)?.socket(sockets);
  }

  child(parentId: number, childId: number): void {
    const child = this._views.get(childId);
    if (child) this._views.get(parentId)?.child(child.node);
  }

  pos(id: number): Point | undefined {
    return this._views.get(id)?.pos;
  }

  remove(id: number): void {
    this._views.get(id)?.destroy();
    this._views.delete(id);
  }

  /** Sets the speed of all views, present and future. */
  speed(rate: number): void {
    // Kept for `add`, which gives it to views that are created later.
    this._rate = rate;
    for (const view of this._views.values()) view.speed(rate);
  }

  /** Fires every socket that waits on any view. */
  flush(): void {
    // Loops over a snapshot, since a socket may change the map: the one from `playOnce` removes
    // its own view.
    for (const view of Array.from(this._views.values())) view.hangUpEmitSoc();
  }

  clear(): void {
    // A Map allows the current key to be deleted while its keys are iterated.
    for (const id of this._views.keys()) this.remove(id);
  }

  private add<View extends Anim>(view: View): View {
    this._views.set(view.id, view);
    view.speed(this._rate);
    fightAssets.node('panel_fight')?.addChild(view.node);
    return view;
  }
}

export const fightAnim = new FightAnim();
