import { EXlsName, gui, gxls } from '@/game';
import { isAlive, type Node } from '@/ui';
import { resourceUrl } from '@/core/constants/assetNames';
import { sceneName } from '@/core/start/scenes';
import { childrenInRowOrder } from '@/ui/controls/list/core/listWindow';
import { game } from '@/engine/game';
import { hasTweens } from '@/engine/tween';

export interface LocateError {
  error: string;
  buttonID?: number;
}
type Located = (error: LocateError | null, node?: Node) => void;

const { lyUIRootrUrl: SCENE_ROOT, lyNormalUrl: LAYERS } = resourceUrl;
/** Selects among children with the same name: "/&2/" is the second and "/&-1/" the last. */
const MARKER = /\/&(-?\d+)\//;
/** Milliseconds of game time, so that a device that stalls doesn't use up the patience. */
const STEP = 250;
const PATIENCE = 2000;
/** The timeout of a path check in milliseconds, long enough for a layer to open first. */
const CHECK_PATIENCE = 5000;

/**
 * Finds what a guide points at, by the path that GUIDE_PATH has for it:
 *
 *     Canvas/uiroot/…                           in the main scene
 *     CommonUI/panel_ui/lyBag/grid/&2/pfItem    in an open layer; may begin with the layer's name
 */
class Locator {
  /** Runs after each frame until the next attempt is due. */
  private waiting: (() => void) | null = null;

  getPathByButtonName(id: number): string {
    return gxls.getter.getByIdAndName(EXlsName.GUIDE_PATH, id)?._path ?? '';
  }

  // --- By path

  seekNodeByName(path: string): Node | null {
    const { root, relative, isLayer } = rootOf(path);
    if (isLayer && !isSettled(root, relative)) return null;
    return root && this.resolve(root, relative);
  }

  /** The lookup for path checks. It opens a missing layer, so that the next attempt can succeed. */
  seekNodeByNameForCheck(path: string): Node | null {
    const { root, relative, isLayer } = rootOf(path);
    const layer = relative.split('/')[0]!;
    if (isLayer && layer.startsWith('ly') && !gui.getLayer(layer)) {
      gui.openLayer(layer);
      return null;
    }
    return root && this.resolve(root, relative);
  }

  /** Resolves each segment of the path below the node that the previous marker selected. */
  private resolve(root: Node, path: string): Node | null {
    const [first = '', ...marked] = `/${path}`.split(MARKER);
    let node: Node | null = below(root, first);
    for (let index = 0; node && index < marked.length; index += 2) {
      const choice = Number(marked[index]);
      const rest = marked[index + 1]!;
      if (!choice) node = below(node, rest);
      else
        node =
          choice > 0
            ? this.locateSameNameNodeByParent(node, rest, choice)
            : this.locateSameNameNodeByParentLast(node, rest, -choice);
    }
    return node;
  }

  locateSameNameNodeByParent(parent: Node, path: string, n: number): Node | null {
    const [name, ...rest] = path.split('/');
    const child = childrenInRowOrder(parent).filter((one) => one.active && one.name === name)[n - 1];
    return child ? below(child, rest.join('/')) : null;
  }

  locateSameNameNodeByParentLast(parent: Node, path: string, n: number): Node | null {
    const [name, ...rest] = path.split('/');
    const child = childrenInRowOrder(parent)
      .filter((one) => one.active && one.name === name)
      .at(-n);
    return child ? below(child, rest.join('/')) : null;
  }

  /** Finds the first node with this name, depth first, including the root. */
  locateSameNameNodeEachChildren(root: Node, name: string): Node | null {
    if (root.name === name) return root;
    for (const child of root.children) {
      const found = this.locateSameNameNodeEachChildren(child, name);
      if (found) return found;
    }
    return null;
  }

  /** Returns a node's path in the format of GUIDE_PATH. */
  getNodeFullPath(node: Node): string {
    const names: string[] = [];
    for (let up: Node | null = node; up && up !== game.root && up.name !== sceneName(); up = up.parent)
      names.unshift(up.name);
    return names.join('/');
  }

  // --- With patience

  /** Calls back once: with the node as soon as it is visible, or with an error after a timeout. */
  locateNode(id: number, done: Located): Node | null {
    const seek = () => this.seekNodeByName(this.getPathByButtonName(id));
    return this.search(seek, { error: 'find btn timeout', buttonID: id }, PATIENCE, done);
  }

  locateNodeForCheck(id: number, done: Located): Node | null {
    const seek = () => this.seekNodeByNameForCheck(this.getPathByButtonName(id));
    return this.search(seek, { error: `invaild ID:${id}` }, CHECK_PATIENCE, done);
  }

  private search(seek: () => Node | null, error: LocateError, timeLeft: number, done: Located): Node | null {
    this.stopLocating();
    const node = seek();
    if (isAlive(node) && node.activeInHierarchy) done(null, node);
    else if (timeLeft <= 0) done(error);
    else {
      const nextAttempt = game.time + STEP / 1000;
      this.waiting = () => {
        if (game.time >= nextAttempt) this.search(seek, error, timeLeft - STEP, done);
      };
      game.on('after-update', this.waiting);
    }
    return node;
  }

  stopLocating(): void {
    if (this.waiting) game.off('after-update', this.waiting);
    this.waiting = null;
  }
}

const below = (node: Node, path: string): Node | null => {
  const names = path.split('/').filter(Boolean).join('/');
  return names ? node.find(names) : node;
};

function rootOf(path: string): { root: Node | null; relative: string; isLayer: boolean } {
  const isLayer = !path.includes(SCENE_ROOT);
  const url = isLayer ? LAYERS : SCENE_ROOT;
  const relative = path.includes(url) ? path.slice(path.indexOf(url) + url.length + 1) : path;
  return { root: game.scene?.find(url) ?? game.root.find(url), relative, isLayer };
}

/** A layer that is still animating in has no stable position to point at. */
function isSettled(panel: Node | null, path: string): boolean {
  const name = path.split('/')[0]!;
  if (!name.startsWith('ly')) return true;
  const layer = panel?.childByName(name);
  return !!layer && !hasTweens(layer);
}

export const guiLocate = new Locator();
