import { type Component, type ComponentClass } from './component';
import { frame } from './frame';
import { NodePlace } from './nodePlace';
import { reportError } from './report';

/** The events of a node. Other engine files add theirs (touches, scrolling) by declaration merging. */
export interface NodeEvents {
  'active-changed': [active: boolean];
  'size-changed': [];
  /** The node was moved directly from one parent to another. */
  'parent-changed': [];
  'child-added': [child: Node];
  'child-removed': [child: Node];
  'order-changed': [];
  destroyed: [];
}

let created = 0;

/** A node of the scene tree. Its components give it its look and behaviour. */
export class Node extends NodePlace {
  /** The number of live nodes. */
  static count = 0;

  readonly id = ++created;
  name: string;

  private _parent: Node | null = null;
  private readonly _children: Node[] = [];
  private readonly _components: Component[] = [];
  private _active = true;
  private _activeInHierarchy = false;
  private _destroyState: 'alive' | 'requested' | 'gone' = 'alive';
  private _priority = 0;

  constructor(name = 'node') {
    super();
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

  /** The children in sibling order; the first is drawn at the back. Don't modify the array. */
  get children(): readonly Node[] {
    return this._children;
  }

  /** Adds a child, removing it from its old parent. By default it becomes the last child. */
  addChild(child: Node, index = this._children.length): void {
    if (child === this || child.isAncestorOf(this))
      throw new Error(`"${child.name}" can't become a child of "${this.name}", which it holds`);
    if (child._parent === this) {
      child.siblingIndex = index;
      return;
    }
    const before = child._parent;
    before?._detach(child);
    child._parent = this;
    this._children.splice(index, 0, child);
    this.view.addChild(child.view);
    if (index < this._children.length - 1 || this.view.sortableChildren || child._priority) this._orderChanged();
    child._refreshActive();
    this.emit('child-added', child);
    if (!before) return;
    before.emit('child-removed', child);
    child.emit('parent-changed');
  }

  /** Takes the node out of its parent without destroying it. */
  remove(): void {
    const parent = this._parent;
    if (!parent) return;
    parent._detach(this);
    this._refreshActive();
    parent.emit('child-removed', this);
  }

  /** Reparents the node and keeps its position on screen. */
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
    this.emit('order-changed');
  }

  /** The children in draw order, back to front. */
  drawOrder(): readonly Node[] {
    if (this._children.every((child) => !child._priority)) return this._children;
    return this._children.toSorted((a, b) => a._priority - b._priority);
  }

  /** @internal Sorts the child views into draw order, once before a frame is drawn. */
  _sortViews(): void {
    // The node's own display objects keep index 0 and so stay below its children.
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

  /** Finds the first descendant with this name, breadth first. */
  search(name: string): Node | null {
    let level: readonly Node[] = this._children;
    while (level.length) {
      const found = level.find((node) => node.name === name);
      if (found) return found;
      level = level.flatMap((node) => node._children);
    }
    return null;
  }

  destroyAllChildren(): void {
    for (const child of this._children.slice()) child.destroy();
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

  /** Whether the node and all its ancestors are active and in the running scene. */
  get activeInHierarchy(): boolean {
    return this._activeInHierarchy;
  }

  /** @internal */
  _refreshActive(isRoot = false): void {
    const value =
      this._active && this._destroyState !== 'gone' && (isRoot || (this._parent?._activeInHierarchy ?? false));
    if (value === this._activeInHierarchy) return;
    this._activeInHierarchy = value;
    for (const component of this._components.slice()) this._refreshComponent(component);
    for (const child of this._children.slice()) child._refreshActive();
    // A hook or listener may have changed the state again.
    if (value === this._activeInHierarchy) this.emit('active-changed', value);
  }

  /** @internal */
  _refreshComponent(component: Component): void {
    if (this._activeInHierarchy && !component._loaded) {
      component._loaded = true;
      this._hook(component, 'onLoad');
    }
    const running = component.enabled && this._activeInHierarchy && component.isValid;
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

  /** False once the node has been destroyed, which happens at the end of the frame. */
  get isValid(): boolean {
    return this._destroyState !== 'gone';
  }

  get destroyRequested(): boolean {
    return this._destroyState !== 'alive' || (this._parent?.destroyRequested ?? false);
  }

  /** Destroys the node, its children and its components at the end of the frame. */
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
    for (const child of this._children.slice()) child._destroyNow();
    this._destroyState = 'gone';
    Node.count--;
    for (const component of this._components.slice()) this._destroyComponent(component);
    this.emit('destroyed');
  }

  // --- Components

  get components(): readonly Component[] {
    return this._components;
  }

  /** `fields` are set before any hook runs. */
  addComponent<T extends Component>(type: new () => T, fields?: Partial<T>): T {
    const component = new type();
    (component as { node: Node }).node = this;
    component._attached?.();
    if (fields) Object.assign(component, fields);
    this._components.push(component);
    if (this._activeInHierarchy) this._refreshComponent(component);
    return component;
  }

  /** Finds a component by its class, including subclasses, or by its class name. */
  getComponent<T extends Component>(type: ComponentClass<T> | string): T | null {
    if (typeof type === 'string') return (this._components.find((part) => part.constructor.name === type) as T) ?? null;
    return (this._components.find((part) => part instanceof type) as T) ?? null;
  }

  getComponents<T extends Component>(type: ComponentClass<T>): T[] {
    return this._components.filter((part): part is T => part instanceof type);
  }

  getOrAddComponent<T extends Component>(type: new () => T): T {
    return this.getComponent(type as unknown as ComponentClass<T>) ?? this.addComponent(type);
  }

  /** Searches this node and all its descendants, parents first. */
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
}
