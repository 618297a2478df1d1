import { BASE_VALUE } from '../constants/numbers';

/** The four base attributes, in the order in which screens show them. */
export const BaseAttrNames = { HP: 'hp', ATTACK: 'attack', DEF: 'def', M_DEF: 'mDef' } as const;

/** The ids of the base attributes in the equipment tables. */
export const equipAttrIds: readonly number[] = [1, 2, 3, 4];

/** Attribute amounts by name, or their changes in parts of the base ("hpPer"). */
export type Attributes = Record<string, number>;

// The server sums attributes in the same steps. Don't reorder the operations below, because that changes the rounding.

/** Adds each attribute, times the factor, rounded up. */
export function addBaseAttr(target: Attributes, added: Readonly<Attributes>, factor = 1): void {
  for (const [name, value] of Object.entries(added)) {
    if (value) target[name] = (target[name] || 0) + Math.ceil(Number(value) * factor);
  }
}

export function addBaseAttrByArray(list: readonly Readonly<Attributes>[]): Attributes {
  const sum: Attributes = {};
  for (const attributes of list) addBaseAttr(sum, attributes);
  return sum;
}

/** Raises the attributes that the target has: "attackPer" 500 makes attack 5 % higher, rounded up. */
export function multiBaseAttr(target: Attributes, percents: Readonly<Attributes>, base = BASE_VALUE, factor = 1): void {
  for (const [key, value] of Object.entries(percents)) {
    const name = key.split('Per')[0]!;
    const amount = target[name];
    if (value && amount) target[name] = Math.ceil(amount * (1 + (value / base) * factor));
  }
}

/** The attributes of a player's level, by attribute id or key. */
export const parseData5 = (effect: readonly (readonly [attribute: number | string, value: number])[]): Attributes =>
  Object.fromEntries(effect);
