/** One cell of a path search. It has nothing to do with the engine's scene nodes. */
export class Node {
  walkable = true;
  /** Multiplies the cost of a step into this cell. */
  costMultiplier = 1;
  /** The cost of the best known way here, the estimate for the rest, and their sum. */
  g = 0;
  h = 0;
  f = 0;
  parent?: Node;

  constructor(
    readonly x: number,
    readonly y: number,
  ) {}
}

/** It must answer "not walkable" outside the playable area, because the grid has no bounds. */
export type NodeFunc = (x: number, y: number) => { walkable: boolean; costMultiplier?: number };

/** Creates the nodes of a search on demand. */
export class Grid {
  startNode?: Node;
  endNode?: Node;
  private readonly _nodes = new Map<number, Map<number, Node>>();

  constructor(private readonly _nodeFunc: NodeFunc) {}

  getNode(x: number, y: number): Node {
    let column = this._nodes.get(x);
    if (!column) this._nodes.set(x, (column = new Map()));
    let node = column.get(y);
    if (!node) {
      const { walkable, costMultiplier } = this._nodeFunc(x, y);
      node = new Node(x, y);
      node.walkable = walkable;
      node.costMultiplier = costMultiplier || 1;
      column.set(y, node);
    }
    return node;
  }

  setStartNode(x: number, y: number): void {
    this.startNode = this.getNode(x, y);
  }

  setEndNode(x: number, y: number): void {
    this.endNode = this.getNode(x, y);
  }

  clear(): void {
    this._nodes.clear();
    this.startNode = this.endNode = undefined;
  }
}

export const NO_PATH = 'AStar >> no path found';

function diagonalDistance(from: Node, to: Node): number {
  const dx = Math.abs(from.x - to.x);
  const dy = Math.abs(from.y - to.y);
  const diagonal = Math.min(dx, dy);
  return Math.SQRT2 * diagonal + (dx + dy - 2 * diagonal);
}

/** This sort is not stable, and its order decides between equally short paths. A heap would yield other paths. */
function exchangeSort(nodes: Node[]): void {
  for (let i = 0; i < nodes.length; i++) {
    let least = nodes[i]!;
    for (let j = i + 1; j < nodes.length; j++) {
      const other = nodes[j]!;
      if (least.f <= other.f) continue;
      nodes[j] = least;
      least = other;
    }
    nodes[i] = least;
  }
}

/** An A* search in eight directions that never cuts a blocked corner. */
export class AStar {
  /** The result of the last successful search, from start to end. */
  path: Node[] = [];
  private _open: Node[] = [];
  private _closed: Node[] = [];

  get visited(): Node[] {
    return [...this._closed, ...this._open];
  }

  findPath(grid: Grid): boolean {
    const { startNode: start, endNode: end } = grid;
    if (!start || !end) return false;
    this._open = [];
    this._closed = [];
    start.g = 0;
    start.f = start.h = diagonalDistance(start, end);
    const seen = new Set([start]);

    for (let current = start; current !== end; current = this._open.shift()!) {
      this.expand(grid, current, end, seen);
      this._closed.push(current);
      if (!this._open.length) {
        console.log(NO_PATH);
        return false;
      }
      exchangeSort(this._open);
    }

    const path = [end];
    for (let node = end; node !== start; node = node.parent!) path.push(node.parent!);
    this.path = path.reverse();
    return true;
  }

  destroy(): void {
    this.path = [];
    this._open = [];
    this._closed = [];
  }

  private expand(grid: Grid, current: Node, end: Node, seen: Set<Node>): void {
    for (let x = current.x - 1; x <= current.x + 1; x++) {
      for (let y = current.y - 1; y <= current.y + 1; y++) {
        const next = grid.getNode(x, y);
        if (next === current || !next.walkable) continue;
        if (!grid.getNode(current.x, y).walkable || !grid.getNode(x, current.y).walkable) continue;
        const g = current.g + (x === current.x || y === current.y ? 1 : Math.SQRT2) * next.costMultiplier;
        const h = diagonalDistance(next, end);
        if (!seen.has(next)) {
          seen.add(next);
          this._open.push(next);
        } else if (next.f <= g + h) continue;
        next.f = g + h;
        next.g = g;
        next.h = h;
        next.parent = current;
      }
    }
  }
}
