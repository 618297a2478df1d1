import type { Component } from './component';
import type { Node } from './node';
import { reportError } from './report';

/**
 * Components in execution order. One removed during an iteration is skipped; one added waits for the next iteration.
 */
class Runners {
  private list: Component[] = [];
  /** Components removed since the last iteration. The next iteration drops them from the list. */
  private readonly left = new Set<Component>();
  private walked: Component[] | null = null;

  constructor(private readonly hook: 'update' | 'lateUpdate') {}

  add(component: Component): void {
    // The component was re-added before it was dropped from the list.
    if (this.left.delete(component)) return;
    if (this.list === this.walked) this.list = [...this.list];
    let index = this.list.length;
    while (index > 0 && orderOf(this.list[index - 1]!) > orderOf(component)) index--;
    this.list.splice(index, 0, component);
  }

  remove(component: Component): void {
    this.left.add(component);
  }

  run(dt: number): void {
    if (this.left.size) {
      this.list = this.list.filter((component) => !this.left.has(component));
      this.left.clear();
    }
    this.walked = this.list;
    for (const component of this.walked) {
      if (!component._running || !component._started) continue;
      try {
        component[this.hook]!(dt);
      } catch (error) {
        reportError(`${component.constructor.name}.${this.hook} on "${component.node.name}"`, error);
      }
    }
    this.walked = null;
  }
}

const orderOf = (component: Component) =>
  (component.constructor as unknown as { executionOrder: number }).executionOrder;

const updates = new Runners('update');
const lateUpdates = new Runners('lateUpdate');
let starting: Component[] = [];

/** The work that nodes and components queue for the frame loop. */
export const frame = {
  /** Destructions deferred to the end of the frame. */
  doomed: [] as (() => void)[],
  /** Nodes whose children are no longer drawn in the order in which they were added. */
  unsorted: new Set<Node>(),
  /** Renderers that must update their display objects before the next draw. */
  unpainted: new Set<{ _paint(): void }>(),

  join(component: Component): void {
    if (!component._started) starting.push(component);
    if (component.update) updates.add(component);
    if (component.lateUpdate) lateUpdates.add(component);
  },

  leave(component: Component): void {
    if (component.update) updates.remove(component);
    if (component.lateUpdate) lateUpdates.remove(component);
  },

  /** Calls `start` on all new components. Components that they add start in the same frame. */
  start(): void {
    while (starting.length) {
      const list = starting;
      starting = [];
      for (const component of list) {
        if (!component._running || component._started) continue;
        component._started = true;
        try {
          component.start?.();
        } catch (error) {
          reportError(`${component.constructor.name}.start on "${component.node.name}"`, error);
        }
      }
    }
  },

  update(dt: number): void {
    updates.run(dt);
    lateUpdates.run(dt);
  },

  destroyDoomed(): void {
    while (frame.doomed.length) {
      const list = frame.doomed;
      frame.doomed = [];
      for (const end of list) end();
    }
  },

  paint(): void {
    for (const one of frame.unpainted) {
      try {
        one._paint();
      } catch (error) {
        reportError('drawing', error);
      }
    }
    frame.unpainted.clear();
  },

  sort(): void {
    for (const node of frame.unsorted) if (node.isValid) node._sortViews();
    frame.unsorted.clear();
  },
};
