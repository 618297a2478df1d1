/** The four base attributes, in the order in which screens show them. */
export const BaseAttrNames = { HP: 'hp', ATTACK: 'attack', DEF: 'def', M_DEF: 'mDef' } as const;

/** Their ids in the tables of equipment. */
export const equipAttrIds: readonly number[] = [1, 2, 3, 4];
