import { NODE_BASE, nodesOf, type Tile } from '@/ui/frame/press/tile';
import type { Component, ComponentClass } from '@/engine/component';
import { Renderer } from '@/engine/draw/renderer';
import type { Point } from '@/engine/math';
import { Node } from '@/engine/node';
import { copyNode } from '@/engine/prefab/copy';
import type { PrefabElement } from '@/engine/prefab/element';
import { instantiate } from '@/engine/prefab/instantiate';

/** A part of a tile and where it stands in it. */
export interface TilePart {
  readonly node: Node;
  readonly x: number;
  readonly y: number;
  readonly sx: number;
  readonly sy: number;
  readonly active: boolean;
}

/**
 * A cell of a list or panel, whose parts are looked up by name. The parts are the base, which is the cell's own node
 * with its size, background and touch handling, and that node's children.
 */
export class TileNode implements Tile {
  /** The path of the base. */
  static readonly BASE = NODE_BASE;

  private constructor(readonly node: Node) {}

  /** Returns the tile for an existing node. A higher priority draws it above its neighbours. */
  static tile(node: Node, priority = node.priority): TileNode {
    node.priority = priority;
    return new TileNode(node);
  }

  /** Creates a tile from a template. It is shown once it has a parent. */
  static creat(template: Node | PrefabElement): TileNode {
    const node = template instanceof Node ? copyNode(template) : instantiate(template);
    node.active = true;
    node.setPosition(0, 0);
    return new TileNode(node);
  }

  // --- Parts

  /** The base, followed by the other parts from back to front. */
  get list(): readonly TilePart[] {
    const base: TilePart = { node: this.node, x: 0, y: 0, sx: 1, sy: 1, active: true };
    return [
      base,
      ...this.node.children.map((node) => ({
        node,
        x: node.x,
        y: node.y,
        sx: node.scaleX,
        sy: node.scaleY,
        active: node.active,
      })),
    ];
  }

  /** Inserts a part at an index of `list`, where 1 is the lowest above the base. By default it goes on top. */
  add(part: Node | TileNode, index = -1): void {
    const { node } = this;
    node.addChild(
      part instanceof TileNode ? part.node : part,
      index < 0 ? undefined : Math.min(Math.max(0, index - 1), node.children.length),
    );
  }

  /** A part, or a node inside one ("icon/frame"), or its component. */
  link(path: string): Node | null;
  link<T extends Component>(path: string, type: ComponentClass<T>): T | null;
  link(path: string, type?: ComponentClass): Node | Component | null {
    const node = path === NODE_BASE ? this.node : this.node.find(path);
    return type && node ? node.getComponent(type) : node;
  }

  /** The component of a part, which is added when it has none. */
  attach<T extends Component>(path: string, type: new () => T): T | null {
    return this.link(path)?.getOrAddComponent(type) ?? null;
  }

  find(name: string): Node | null {
    return this.node.childByName(name);
  }

  getItemByKey(name: string): Node | null {
    return this.link(name);
  }

  getComponentsInChildren<T extends Component>(type: ComponentClass<T>): T[] {
    return this.node.getComponentsInChildren(type);
  }

  /** Shows or hides a part or the whole tile. For the base it affects only the base's own renderers. */
  setActive(active: boolean, path?: string): void {
    if (path === NODE_BASE) {
      for (const picture of this.node.getComponents(Renderer)) picture.enabled = active;
      return;
    }
    const node = path === undefined ? this.node : this.link(path);
    if (node) node.active = active;
  }

  /** Positions a part relative to the base's anchor point. An omitted coordinate is unchanged. */
  setChildPosition(name: string, { x, y }: Partial<Point>): void {
    const part = this.find(name);
    part?.setPosition(x ?? part.x, y ?? part.y);
  }

  /** Tints all parts but those named. */
  color(color: string, except: readonly string[] = []): void {
    for (const node of nodesOf(this)) {
      if (except.includes(node.name)) continue;
      for (const picture of node.getComponents(Renderer)) picture.color = color;
    }
  }

  /** Does nothing, because a tile always shows the current state of its nodes. */
  apply(): void {}

  // --- The whole

  setPriority(priority: number): void {
    this.node.priority = priority;
  }

  get name(): string {
    return this.node.name;
  }
  set name(value: string) {
    this.node.name = value;
  }
  get parent(): Node | null {
    return this.node.parent;
  }
  set parent(value: Node | null) {
    this.node.parent = value;
  }
  get active(): boolean {
    return this.node.active;
  }
  set active(value: boolean) {
    this.node.active = value;
  }
  get opacity(): number {
    return this.node.opacity;
  }
  set opacity(value: number) {
    this.node.opacity = value;
  }
  get x(): number {
    return this.node.x;
  }
  set x(value: number) {
    this.node.x = value;
  }
  get y(): number {
    return this.node.y;
  }
  set y(value: number) {
    this.node.y = value;
  }
  get position(): Point {
    return this.node.position;
  }
  set position(value: Point) {
    this.node.position = value;
  }
  setPosition(x: number, y: number): void {
    this.node.setPosition(x, y);
  }
  get scale(): Point {
    return this.node.scale;
  }
  set scale(value: Point | number) {
    this.node.scale = value;
  }
  get width(): number {
    return this.node.width;
  }
  set width(value: number) {
    this.node.width = value;
  }
  get height(): number {
    return this.node.height;
  }
  set height(value: number) {
    this.node.height = value;
  }
  get anchorX(): number {
    return this.node.anchorX;
  }
  get anchorY(): number {
    return this.node.anchorY;
  }

  get isValid(): boolean {
    return this.node.isValid;
  }
  get destroyRequested(): boolean {
    return this.node.destroyRequested;
  }
  destroy(): void {
    this.node.destroy();
  }
}
