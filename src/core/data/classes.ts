type Class<T = object> = new (...args: never[]) => T;
type Combined<Classes> = Classes extends [Class<infer First>, ...infer Rest] ? First & Combined<Rest> : unknown;

/** Creates a class with the members of all the given classes. On a name clash, the last class wins. */
export function mixinsClass<Classes extends [Class, ...Class[]]>(
  ...classes: Classes
): new (...args: ConstructorParameters<Classes[0]>) => Combined<Classes> {
  // oxlint-disable-next-line typescript/no-extraneous-class -- its members are copied in below
  class Mixed {
    constructor(...args: never[]) {
      for (const type of classes) copyProperties(this, new type(...args));
    }
  }
  for (const type of classes) {
    copyProperties(Mixed, type);
    copyProperties(Mixed.prototype, type.prototype);
  }
  return Mixed as unknown as new (...args: ConstructorParameters<Classes[0]>) => Combined<Classes>;
}

/** Copies all own properties, including non-enumerable ones and accessors. A class keeps its own name. */
export function copyProperties(target: object, source: object): void {
  const leftOut: readonly (string | symbol)[] =
    typeof source === 'function' ? ['prototype', 'name', 'length'] : ['constructor'];
  for (const key of Reflect.ownKeys(source)) {
    if (!leftOut.includes(key)) Object.defineProperty(target, key, Object.getOwnPropertyDescriptor(source, key)!);
  }
}

/** Creates an instance of the class and copies the data onto it. */
export const transformToClassT = <T extends object>(type: new () => T, data: Partial<T>, extra: Partial<T> = {}): T =>
  Object.assign(new type(), data, extra);
