import { copyProperties } from '@/core/data/classes';
import type { DerivedMap } from './derived';
import type { RawTables } from './tables';

/**
 * All methods of `gxls.getter`. A system adds its own as a class in a file named "…Accessor.ts", which is discovered at
 * start-up, and declares the class here:
 *
 *     export class Card extends TableAccessor { getCardCamp(id: number) { … this.xlsMethod.getByIdAndName(…) … } }
 *     registerAccessor('Card', Card);
 *     declare module '@/config/accessor' { interface Accessors extends Card {} }
 */
export interface Accessors extends TableAccessor {}

/**
 * Base class of a system's accessors. Its methods are copied onto the shared accessor object and run with that object
 * as `this`, so they can call the methods of every other class. Prefer plain functions to private helpers.
 */
export abstract class TableAccessor {
  xlsConfig: RawTables;
  /** The accessor object itself. */
  xlsMethod: Accessors;
  /** The derived tables, which are filled after the accessor object is assembled. */
  tempConfig: DerivedMap;

  constructor(xlsConfig: RawTables, xlsMethod: Accessors, tempConfig: DerivedMap) {
    this.xlsConfig = xlsConfig;
    this.xlsMethod = xlsMethod;
    this.tempConfig = tempConfig;
  }
}

type AccessorClass = new (xlsConfig: RawTables, xlsMethod: Accessors, tempConfig: DerivedMap) => TableAccessor;

/** The base lookups. They are mixed first, so a domain class may replace one of their operations. */
const BASE_CLASSES = ['GoodsLists', 'Attributes', 'PassiveSkills', 'Common'];

const classes = new Map<string, AccessorClass>();
const joinListeners: (() => void)[] = [];

const operationsOf = (accessor: AccessorClass) =>
  Object.getOwnPropertyNames(accessor.prototype).filter((name) => name !== 'constructor');

/** Throws when the class would silently replace another domain's class or one of its operations. */
function checkUnique(name: string, accessor: AccessorClass): void {
  if (classes.has(name)) throw new Error(`an accessor class named "${name}" exists already; choose another name`);
  if (BASE_CLASSES.includes(name)) return;
  const own = new Set(operationsOf(accessor));
  for (const [otherName, other] of classes) {
    const doubled = !BASE_CLASSES.includes(otherName) && operationsOf(other).find((operation) => own.has(operation));
    if (doubled) throw new Error(`the accessor classes "${otherName}" and "${name}" both define ${doubled}`);
  }
}

/** Adds a domain's operations to the accessor object, also to one that is already in use. */
export function registerAccessor(name: string, accessor: AccessorClass): void {
  checkUnique(name, accessor);
  classes.set(name, accessor);
  for (const listener of joinListeners) listener();
}

export function onAccessorJoined(listener: () => void): void {
  joinListeners.push(listener);
}

const rank = (name: string) => (BASE_CLASSES.includes(name) ? BASE_CLASSES.indexOf(name) : BASE_CLASSES.length);

/** The accessor object, assembled from the classes of all domains. */
export class CusMethod {
  xlsConfig: RawTables;
  xlsMethod: Accessors;
  tempConfig: DerivedMap;

  constructor(xlsConfig: RawTables, xlsMethod: Accessors, tempConfig: DerivedMap) {
    this.xlsConfig = xlsConfig;
    this.xlsMethod = xlsMethod;
    this.tempConfig = tempConfig;
    for (const [, accessor] of [...classes].sort(([a], [b]) => rank(a) - rank(b))) {
      const domain = new accessor(xlsConfig, xlsMethod, tempConfig);
      copyProperties(xlsMethod, accessor.prototype);
      copyProperties(xlsMethod, domain);
    }
  }
}

export function initManager(xlsConfig: RawTables, tempConfig: DerivedMap): CusMethod {
  return new CusMethod(xlsConfig, {} as Accessors, tempConfig);
}
