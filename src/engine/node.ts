import { type Component, type ComponentClass } from './component';
import { NodeView } from './draw/nodeView';
import { Emitter } from './emitter';
import { frame } from './frame';
import { apply, applyInverse, combine, containsPoint, type Point, type Rect, type Size, type Transform } from './math';
import { reportError } from './report';

/** What can be heard on a node. Other engine files add theirs (touches, scrolling) by declaration merging. */
export interface NodeEvents {
  'active-changed': [active: boolean];
  'size-changed': [];
  'child-added': [child: Node];
  'child-removed': [child: Node];
  'order-changed': [];
  destroyed: [];
}

const registered = new Map<string, ComponentClass>();

/** Lets `getComponent('name')` find a class whose own name is another, or is shortened by the build. */
export function registerComponent(name: string, type: ComponentClass): void {
  registered.set(name, type);
}

let created = 0;

/**
 * A place in the tree, with a size, an opacity and components.
 *
 * Positions are those of the node's anchor point in its parent's space, whose origin is the parent's anchor point;
 * y grows upwards, angles are degrees against the clock.
 */
export class Node {
  /** How many there are that were not destroyed. */
  static count = 0;

  readonly id = ++created;
  name: string;
  /** What the renderer draws and the components of the engine hang their pictures on. Game code leaves it alone. */
  readonly view = new NodeView();

  private _parent: Node | null = null;
  private readonly _children: Node[] = [];
  private readonly _components: Component[] = [];
  private readonly _events = new Emitter<NodeEvents>();
  private _active = true;
  private _activeInHierarchy = false;
  private _destroyState: 'alive' | 'requested' | 'gone' = 'alive';
  private _width = 0;
  private _height = 0;
  private _anchorX = 0.5;
  private _anchorY = 0.5;
  private _angle = 0;
  private _opacity = 255;
  private _priority = 0;

  constructor(name = 'node') {
    this.name = name;
    Node.count++;
  }

  // --- Tree

  get parent(): Node | null {
    return this._parent;
  }
  set parent(parent: Node | null) {
    if (parent) parent.addChild(this);
    else this.remove();
  }

  /** In sibling order, the first drawn lowest. Not to be changed by hand. */
  get children(): readonly Node[] {
    return this._children;
  }

  /** Moves the node here from wherever it is; without an index it comes last. */
  addChild(child: Node, index = this._children.length): void {
    if (child === this || child.isAncestorOf(this)) throw new Error(`"${child.name}" can't become a child of "${this.name}", which it holds`);
    if (child._parent === this) {
      child.siblingIndex = index;
      return;
    }
    child._parent?._detach(child);
    child._parent = this;
    this._children.splice(index, 0, child);
    this.view.addChild(child.view);
    if (index < this._children.length - 1 || this.view.sortableChildren || child._priority) this._orderChanged();
    child._refreshActive();
    this._events.emit('child-added', child);
  }

  /** Takes the node out of its parent without destroying it. */
  remove(): void {
    const parent = this._parent;
    if (!parent) return;
    parent._detach(this);
    this._refreshActive();
    parent._events.emit('child-removed', this);
  }

  /** To another parent, staying where it is on the screen. */
  moveTo(parent: Node): void {
    const place = this.toWorld({ x: 0, y: 0 });
    parent.addChild(this);
    this.position = parent.toLocal(place);
  }

  private _detach(child: Node): void {
    this._children.splice(this._children.indexOf(child), 1);
    this.view.removeChild(child.view);
    child._parent = null;
  }

  isAncestorOf(node: Node): boolean {
    for (let up = node._parent; up; up = up._parent) if (up === this) return true;
    return false;
  }

  get siblingIndex(): number {
    return this._parent ? this._parent._children.indexOf(this) : 0;
  }
  set siblingIndex(index: number) {
    const siblings = this._parent?._children;
    if (!siblings) return;
    const from = siblings.indexOf(this);
    const to = Math.max(0, Math.min(index, siblings.length - 1));
    if (from === to) return;
    siblings.splice(from, 1);
    siblings.splice(to, 0, this);
    this._parent!._orderChanged();
  }

  /** Among its siblings, a node with a higher priority is drawn over those with a lower one, whatever their order. */
  get priority(): number {
    return this._priority;
  }
  set priority(value: number) {
    if (value === this._priority) return;
    this._priority = value;
    this._parent?._orderChanged();
  }

  private _orderChanged(): void {
    frame.unsorted.add(this);
    this._events.emit('order-changed');
  }

  /** The children as they are drawn, the lowest first. */
  drawOrder(): readonly Node[] {
    if (this._children.every((child) => !child._priority)) return this._children;
    return this._children.toSorted((a, b) => a._priority - b._priority);
  }

  /** @internal Brings the pictures into drawing order, once before a frame is drawn. */
  _sortViews(): void {
    // Pictures that belong to this node itself keep the index 0 and so stay beneath its children.
    this.drawOrder().forEach((child, index) => (child.view.zIndex = index + 1));
  }

  childByName(name: string): Node | null {
    return this._children.find((child) => child.name === name) ?? null;
  }

  /** A descendant by its path, "panel/list/empty". */
  find(path: string): Node | null {
    let node: Node | null = this;
    for (const name of path.split('/')) node = node?.childByName(name) ?? null;
    return node;
  }

  /** The first descendant of that name, level by level. */
  search(name: string): Node | null {
    let level: readonly Node[] = this._children;
    while (level.length) {
      const found = level.find((node) => node.name === name);
      if (found) return found;
      level = level.flatMap((node) => node._children);
    }
    return null;
  }

  removeAllChildren(): void {
    for (const child of [...this._children]) child.remove();
  }

  destroyAllChildren(): void {
    for (const child of [...this._children]) child.destroy();
  }

  // --- Activity and end

  get active(): boolean {
    return this._active;
  }
  set active(value: boolean) {
    if (value === this._active) return;
    this._active = value;
    this.view.visible = value;
    this._refreshActive();
  }

  /** Active itself, as are all its parents up to a scene that is being shown. */
  get activeInHierarchy(): boolean {
    return this._activeInHierarchy;
  }

  /** @internal */
  _refreshActive(isRoot = false): void {
    const value = this._active && this._destroyState !== 'gone' && (isRoot || (this._parent?._activeInHierarchy ?? false));
    if (value === this._activeInHierarchy) return;
    this._activeInHierarchy = value;
    for (const component of [...this._components]) this._refreshComponent(component);
    for (const child of [...this._children]) child._refreshActive();
    this._events.emit('active-changed', value);
  }

  /** @internal */
  _refreshComponent(component: Component): void {
    const running = component.enabled && this._activeInHierarchy && component.isValid;
    if (this._activeInHierarchy && !component._loaded) {
      component._loaded = true;
      this._hook(component, 'onLoad');
    }
    if (running === component._running) return;
    component._running = running;
    if (running) {
      frame.join(component);
      this._hook(component, 'onEnable');
    } else {
      frame.leave(component);
      this._hook(component, 'onDisable');
    }
  }

  private _hook(component: Component, hook: 'onLoad' | 'onEnable' | 'onDisable' | 'onDestroy'): void {
    try {
      component[hook]?.();
    } catch (error) {
      reportError(`${component.constructor.name}.${hook} on "${this.name}"`, error);
    }
  }

  /** False once the end of the frame has taken it away. */
  get isValid(): boolean {
    return this._destroyState !== 'gone';
  }

  get destroyRequested(): boolean {
    return this._destroyState !== 'alive' || (this._parent?.destroyRequested ?? false);
  }

  /** The node, its children and its components go at the end of the frame. */
  destroy(): void {
    if (this._destroyState !== 'alive') return;
    this._destroyState = 'requested';
    frame.doomed.push(() => this._destroyNow());
  }

  /** @internal */
  _requestDestroy(component: Component): void {
    if (component._destroyState !== 'alive') return;
    component._destroyState = 'requested';
    frame.doomed.push(() => this._destroyComponent(component));
  }

  private _destroyComponent(component: Component): void {
    if (component._destroyState === 'gone') return;
    component._destroyState = 'gone';
    this._refreshComponent(component);
    if (component._loaded) this._hook(component, 'onDestroy');
    component.unscheduleAll();
    component._release?.();
    this._components.splice(this._components.indexOf(component), 1);
  }

  private _destroyNow(): void {
    if (this._destroyState === 'gone') return;
    this.remove();
    for (const child of [...this._children]) child._destroyNow();
    this._destroyState = 'gone';
    Node.count--;
    for (const component of [...this._components]) this._destroyComponent(component);
    this._events.emit('destroyed');
    this.view.destroy();
  }

  // --- Components

  get components(): readonly Component[] {
    return this._components;
  }

  /** `fields` are set before any hook runs. */
  addComponent<T extends Component>(type: new () => T, fields?: Partial<T>): T {
    const component = new type();
    Object.defineProperty(component, 'node', { value: this, enumerable: false });
    component._attached?.();
    if (fields) Object.assign(component, fields);
    this._components.push(component);
    if (this._activeInHierarchy) this._refreshComponent(component);
    return component;
  }

  /** By class, subclasses included, or by the name of the class. */
  getComponent<T extends Component>(type: ComponentClass<T> | string): T | null {
    if (typeof type === 'string') {
      const known = registered.get(type);
      return (this._components.find((part) => part.constructor.name === type || (known && part instanceof known)) as T) ?? null;
    }
    return (this._components.find((part) => part instanceof type) as T) ?? null;
  }

  getComponents<T extends Component>(type: ComponentClass<T>): T[] {
    return this._components.filter((part): part is T => part instanceof type);
  }

  getOrAddComponent<T extends Component>(type: new () => T): T {
    return this.getComponent(type as unknown as ComponentClass<T>) ?? this.addComponent(type);
  }

  /** Of this node and all below it, parents first. */
  getComponentsInChildren<T extends Component>(type: ComponentClass<T>, found: T[] = []): T[] {
    found.push(...this.getComponents(type));
    for (const child of this._children) child.getComponentsInChildren(type, found);
    return found;
  }

  getComponentInChildren<T extends Component>(type: ComponentClass<T>): T | null {
    const own = this.getComponent(type);
    if (own) return own;
    for (const child of this._children) {
      const found = child.getComponentInChildren(type);
      if (found) return found;
    }
    return null;
  }

  // --- Events

  on<Name extends keyof NodeEvents>(name: Name, listener: (...args: NodeEvents[Name]) => void, owner?: object): void {
    this._events.on(name, listener, owner);
  }
  once<Name extends keyof NodeEvents>(name: Name, listener: (...args: NodeEvents[Name]) => void, owner?: object): void {
    this._events.once(name, listener, owner);
  }
  /** Without a listener: all of this name, whoever added them. */
  off<Name extends keyof NodeEvents>(name: Name, listener?: (...args: NodeEvents[Name]) => void, owner?: object): void {
    this._events.off(name, listener, owner);
  }
  emit<Name extends keyof NodeEvents>(name: Name, ...args: NodeEvents[Name]): void {
    this._events.emit(name, ...args);
  }
  hears(name: keyof NodeEvents): boolean {
    return this._events.has(name);
  }

  // --- Place, size and looks

  get x(): number {
    return this.view.x;
  }
  set x(value: number) {
    this.view.x = value;
  }
  get y(): number {
    return 0 - this.view.y;
  }
  set y(value: number) {
    this.view.y = -value;
  }
  get position(): Point {
    return { x: this.x, y: this.y };
  }
  set position({ x, y }: Point) {
    this.view.position.set(x, -y);
  }
  setPosition(x: number, y: number): void {
    this.view.position.set(x, -y);
  }

  /** Negative values mirror. */
  get scaleX(): number {
    return this.view.scale.x;
  }
  set scaleX(value: number) {
    this.view.scale.x = value;
  }
  get scaleY(): number {
    return this.view.scale.y;
  }
  set scaleY(value: number) {
    this.view.scale.y = value;
  }
  get scale(): Point {
    return { x: this.scaleX, y: this.scaleY };
  }
  set scale(value: Point | number) {
    if (typeof value === 'number') this.view.scale.set(value);
    else this.view.scale.set(value.x, value.y);
  }

  get angle(): number {
    return this._angle;
  }
  set angle(value: number) {
    this._angle = value;
    this.view.angle = -value;
  }

  get width(): number {
    return this._width;
  }
  set width(value: number) {
    this.setSize(value, this._height);
  }
  get height(): number {
    return this._height;
  }
  set height(value: number) {
    this.setSize(this._width, value);
  }
  get size(): Size {
    return { width: this._width, height: this._height };
  }
  set size({ width, height }: Size) {
    this.setSize(width, height);
  }
  setSize(width: number, height: number): void {
    if (width === this._width && height === this._height) return;
    this._width = width;
    this._height = height;
    this._events.emit('size-changed');
  }

  get anchorX(): number {
    return this._anchorX;
  }
  set anchorX(value: number) {
    this.setAnchor(value, this._anchorY);
  }
  get anchorY(): number {
    return this._anchorY;
  }
  set anchorY(value: number) {
    this.setAnchor(this._anchorX, value);
  }
  /** The point of the node that its position names: 0 is left or bottom, 1 is right or top. */
  setAnchor(x: number, y: number): void {
    if (x === this._anchorX && y === this._anchorY) return;
    this._anchorX = x;
    this._anchorY = y;
    this._events.emit('size-changed');
  }

  /** 0 to 255, of the node with all below it; a renderer's own alpha is apart. */
  get opacity(): number {
    return this._opacity;
  }
  set opacity(value: number) {
    this._opacity = Math.max(0, Math.min(255, value));
    this.view.alpha = this._opacity / 255;
  }

  // --- Spaces

  /** From this node's space to its parent's. */
  localTransform(): Transform {
    const turn = (this._angle * Math.PI) / 180;
    const cos = Math.cos(turn);
    const sin = Math.sin(turn);
    const { scaleX, scaleY } = this;
    return { a: cos * scaleX, b: sin * scaleX, c: -sin * scaleY, d: cos * scaleY, tx: this.x, ty: this.y };
  }

  worldTransform(): Transform {
    let transform = this.localTransform();
    for (let up = this._parent; up; up = up._parent) transform = combine(up.localTransform(), transform);
    return transform;
  }

  toWorld(point: Point): Point {
    return apply(this.worldTransform(), point);
  }
  /** Relative to the anchor point, as the children's positions are. */
  toLocal(world: Point): Point {
    return applyInverse(this.worldTransform(), world);
  }

  get worldPosition(): Point {
    return this.toWorld({ x: 0, y: 0 });
  }
  set worldPosition(world: Point) {
    this.position = this._parent ? this._parent.toLocal(world) : world;
  }

  /** The node's own rectangle, in its own space. */
  rect(): Rect {
    return { x: 0 - this._anchorX * this._width, y: 0 - this._anchorY * this._height, width: this._width, height: this._height };
  }

  /** The upright rectangle around the node in its parent's space. */
  bounds(): Rect {
    return boundsOf(this.rect(), this.localTransform());
  }

  /** The upright rectangle around the node on the screen. */
  worldBounds(): Rect {
    return boundsOf(this.rect(), this.worldTransform());
  }

  /** Whether a point of the screen lies on the node. */
  contains(world: Point): boolean {
    return containsPoint(this.rect(), this.toLocal(world));
  }
}

function boundsOf({ x, y, width, height }: Rect, transform: Transform): Rect {
  const corners = [apply(transform, { x, y }), apply(transform, { x: x + width, y }), apply(transform, { x, y: y + height }), apply(transform, { x: x + width, y: y + height })];
  const xs = corners.map((corner) => corner.x);
  const ys = corners.map((corner) => corner.y);
  const left = Math.min(...xs);
  const bottom = Math.min(...ys);
  return { x: left, y: bottom, width: Math.max(...xs) - left, height: Math.max(...ys) - bottom };
}
