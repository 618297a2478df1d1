import { isAlive } from '../component';
import { Emitter } from '../emitter';
import { game } from '../game';
import { distance, type Point } from '../math';
import type { Node } from '../node';
import { nodesAt } from './hitTest';
import { Finger, NodeTouch, NodeWheel, type TouchContext, type TouchKind } from './touch';

/** Delivers an event along a path of nodes that starts with the touched one. */
export type Dispatch = (touch: NodeTouch, path: readonly Node[]) => void;

export interface KeyPress {
  /** The key's value ("a", "Escape") and its physical code ("KeyA"). */
  key: string;
  code: string;
}

interface InputEvents {
  'key-down': [press: KeyPress];
  'key-up': [press: KeyPress];
  /** The phone's Back button. */
  back: [];
}

/** The most seconds and units between the two presses of a double click. */
const DOUBLE_CLICK = { time: 0.3, reach: 40 };
/** Seconds in which nobody can react to what has appeared. */
const REACTION = 0.2;
/** Seconds without an event after which the wheel rests. A touchpad goes on for a while when the fingers have left it. */
const WHEEL_PAUSE = 0.2;

const captureNames = {
  'touch-start': 'capture-touch-start',
  'touch-move': 'capture-touch-move',
  'touch-end': 'capture-touch-end',
  'touch-cancel': 'capture-touch-cancel',
} as const;

/** Runs the capture phase from the outermost node inwards, then bubbles from the touched node outwards. */
const deliver: Dispatch = (touch, path) => {
  const kind = touch.kind as TouchKind;
  for (const node of path.toReversed()) tell(node, captureNames[kind], touch);
  for (const node of path) tell(node, kind, touch);
};

function tell(node: Node, name: TouchKind | `capture-${TouchKind}`, touch: NodeTouch): void {
  if (touch._stopped || (touch._owner && touch._owner !== node)) return;
  touch.currentTarget = node;
  node.emit(name, touch);
}

const pathOf = (target: Node): Node[] => {
  const path: Node[] = [];
  for (let node: Node | null = target; node; node = node.parent) path.push(node);
  return path;
};

/** One finger and the nodes that receive its events until it is lifted: those it hit and their ancestors. */
class Contact implements TouchContext {
  /** The finger's latest position, not yet dispatched. */
  next: Point | null = null;
  /** Whether what it pressed has changed meanwhile, so that lifting the finger no longer counts. */
  isVoid = false;
  private paths: Node[][] = [];

  constructor(
    readonly finger: Finger,
    readonly isSecondClick: boolean,
  ) {}

  press(targets: readonly Node[]): void {
    const heard = new Set<Node>();
    const passedBy = new Set<Node>();
    for (const target of targets) {
      // Skip a node that already got the event by bubbling.
      if (heard.has(target)) {
        if (passedBy.has(target)) continue;
        return;
      }
      const path = pathOf(target).filter((node) => !heard.has(node));
      this.paths.push(path);
      const touch = new NodeTouch('touch-start', target, this.finger, this);
      input.dispatch(touch, path);
      for (const node of path) heard.add(node);
      for (const node of touch._passedBy) passedBy.add(node);
      if (!touch._passedBy.length) return;
    }
  }

  step(): void {
    if (!this.next) return;
    this.finger.moveTo(this.next);
    this.next = null;
    this.send('touch-move');
    // Reset the delta, so that another finger's event in this frame doesn't count the movement again.
    this.finger.moveTo(this.finger.location);
  }

  send(kind: 'touch-move' | 'touch-end' | 'touch-cancel'): void {
    this.forgetGone();
    const { paths } = this;
    for (const path of paths) {
      if (this.paths !== paths) return;
      const target = path[0]!;
      const lifted = kind === 'touch-end' && !target.contains(this.finger.location) ? 'touch-cancel' : kind;
      input.dispatch(new NodeTouch(lifted, target, this.finger, this), path);
    }
  }

  /** Ends the touch for nodes that became inactive under the finger. Their ancestors keep receiving it. */
  private forgetGone(): void {
    for (const path of this.paths) {
      for (const node of path.filter((one) => !one.activeInHierarchy)) {
        path.splice(path.indexOf(node), 1);
        if (node.isValid) input.dispatch(new NodeTouch('touch-cancel', node, this.finger, this), [node]);
      }
    }
    this.paths = this.paths.filter((path) => path.length);
  }

  takeOver({ currentTarget }: NodeTouch): void {
    const others = this.paths.map((path) => path.filter((node) => node !== currentTarget));
    this.paths = [[currentTarget]];
    for (const path of others) {
      if (path.length) input.dispatch(new NodeTouch('touch-cancel', path[0]!, this.finger, this), path);
    }
    // What a resting thumb has pressed moves away under it.
    for (const other of input.contacts) if (other !== this && other.isOn(currentTarget)) other.isVoid = true;
  }

  isOn(node: Node): boolean {
    return this.paths.some((path) => path.includes(node));
  }

  fingersOn(node: Node): Finger[] {
    return input.contacts.filter((contact) => contact.isOn(node)).map((contact) => contact.finger);
  }
}

/**
 * The entry point for touch, mouse and keyboard input, from the browser or a test. Points are in world units and times
 * in seconds.
 */
class Input extends Emitter<InputEvents> {
  /** Replace this to intercept all touches, as a recorder does, and restore it afterwards. */
  dispatch: Dispatch = deliver;

  private readonly byId = new Map<number, Contact>();
  /** Seconds since the start, whatever the game's speed. Events without a timestamp get this time. */
  clock = 0;
  /** When a finger last came down or was lifted. */
  touchedAt = -Infinity;
  /** The first frame that shows what `cover` has announced; infinite until then, however long a frame takes. */
  coveredAt = -Infinity;
  /** The latest press with the name of what it hit, and whether a screen has closed since. */
  private last = { point: { x: Infinity, y: Infinity }, time: -Infinity, hit: '', isBared: false };
  private wheeledAt = -Infinity;
  /** Whether the wheel has been turned for a screen that is gone or covered. It is ignored until it rests. */
  private isWheelVoid = false;
  private mouse: Point | null = null;
  private hovered: Node[] = [];

  /** The seconds for which no finger has been on the screen. */
  get restTime(): number {
    return this.byId.size ? 0 : this.clock - this.touchedAt;
  }

  /** @internal */
  get contacts(): Contact[] {
    return [...this.byId.values()];
  }

  press(point: Point, id = 0, time = this.clock): void {
    this.cancel(id);
    this.touchedAt = this.clock;
    const targets = nodesAt(game.root, point.x, point.y);
    const hit = targets[0]?.name ?? '';
    const isNear = distance(this.last.point, point) <= DOUBLE_CLICK.reach;
    const isSecondClick = isNear && time - this.last.time < DOUBLE_CLICK.time;
    // A press that was meant for what had been there until now.
    const isMistaken =
      (isNear && this.clock - this.coveredAt < REACTION) ||
      (isSecondClick && this.last.isBared && hit !== this.last.hit);
    this.last = { point, time, hit, isBared: false };
    if (isMistaken) return;
    const contact = new Contact(new Finger(id, point, time), isSecondClick);
    this.byId.set(id, contact);
    contact.press(targets);
  }

  /**
   * Call this when something else has come under the finger: another question, the next row, a new meaning of the same
   * button. A press at the same place is then ignored until the player can have seen it, so the second click of a double
   * click does nothing. Layers and alerts call it when they open.
   */
  cover(): void {
    this.coveredAt = Infinity;
    this.isWheelVoid = true;
    // With a usual delay, a reply arrives between the second press and its release.
    for (const contact of this.contacts) contact.isVoid ||= contact.isSecondClick;
  }

  /**
   * Layers and alerts call this when they close, so that the second click of a double click doesn't press what lay below.
   * It may hit the same again, such as the next screen's back button, so that several screens close quickly.
   */
  bare(): void {
    this.last.isBared = this.isWheelVoid = true;
  }

  /** Moves are coalesced and dispatched at the next frame. */
  move(point: Point, id = 0, time = this.clock): void {
    const contact = this.byId.get(id);
    if (!contact) return;
    contact.next = point;
    contact.finger.record(point, time);
  }

  release(point?: Point, id = 0, time = this.clock): void {
    const contact = this.byId.get(id);
    if (point) this.move(point, id, time);
    else contact?.finger.record(contact.next ?? contact.finger.location, time);
    this.end(id, 'touch-end');
  }

  cancel(id = 0): void {
    this.end(id, 'touch-cancel');
  }

  cancelAll(): void {
    for (const id of Array.from(this.byId.keys())) this.cancel(id);
  }

  private end(id: number, kind: 'touch-end' | 'touch-cancel'): void {
    const contact = this.byId.get(id);
    if (!contact) return;
    this.touchedAt = this.clock;
    contact.step();
    this.byId.delete(id);
    contact.finger.isLifted = kind === 'touch-end' && !contact.isVoid;
    contact.send(contact.finger.isLifted ? 'touch-end' : 'touch-cancel');
  }

  /** Where the mouse is while no button is down; null when it has left the screen. */
  hover(point: Point | null): void {
    this.mouse = point;
  }

  wheel(point: Point, scrollX: number, scrollY: number, time = this.clock): void {
    if (time - this.wheeledAt > WHEEL_PAUSE) this.isWheelVoid = false;
    this.wheeledAt = time;
    const [target] = this.isWheelVoid ? [] : nodesAt(game.root, point.x, point.y);
    if (!target) return;
    const wheel = new NodeWheel(target, new Finger(0, point), scrollX, scrollY);
    for (const node of pathOf(target)) {
      if (wheel._stopped) return;
      wheel.currentTarget = node;
      node.emit('mouse-wheel', wheel);
    }
  }

  /** Sends a synthetic touch to this node's listeners only. The point defaults to the node's centre. */
  send(node: Node, kind: TouchKind, at?: Point): void {
    const { x, y, width, height } = node.worldBounds();
    deliver(new NodeTouch(kind, node, new Finger(-1, at ?? { x: x + width / 2, y: y + height / 2 })), [node]);
  }

  /** @internal Called once a frame. */
  step(dt: number): void {
    this.clock += dt;
    if (this.coveredAt === Infinity) this.coveredAt = this.clock;
    for (const contact of this.contacts) contact.step();
    this.stepHover();
  }

  private stepHover(): void {
    if (!this.mouse && !this.hovered.length) return;
    const [target] = this.mouse ? nodesAt(game.root, this.mouse.x, this.mouse.y) : [];
    if (target === this.hovered[0]) return;
    const before = this.hovered;
    const now = target ? pathOf(target) : [];
    this.hovered = now;
    const finger = new Finger(0, this.mouse ?? { x: 0, y: 0 });
    const tell = (kind: 'mouse-enter' | 'mouse-leave', nodes: Node[]) => {
      for (const node of nodes) if (isAlive(node)) node.emit(kind, new NodeTouch(kind, node, finger));
    };
    tell(
      'mouse-leave',
      before.filter((node) => !now.includes(node)),
    );
    tell(
      'mouse-enter',
      now.filter((node) => !before.includes(node)),
    );
  }
}

export const input = new Input();
game.before.push((dt) => input.step(dt));
// On a slow device, frames account for a part of the time only.
game.on('time-skipped', (seconds) => (input.coveredAt -= seconds));
