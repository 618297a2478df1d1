import { isZMAdmini } from '../sectHelpers';
import { EJmZhiWeiId, type SectMember } from '../sectTypes';

/** What can be done with another member, in the order of the menu's texts. */
export enum EMemberAction {
  HAND_OVER,
  MAKE_VICE_LEADER,
  MAKE_PROTECTOR,
  MAKE_MEMBER,
  REMOVE,
}

const { MENG_ZHU, FU_MENG_ZHU, HU_FA, MEMBER } = EJmZhiWeiId;
const { HAND_OVER, MAKE_VICE_LEADER, MAKE_PROTECTOR, MAKE_MEMBER, REMOVE } = EMemberAction;

/** The position that an action gives. */
export const positionOf: Partial<Record<EMemberAction, EJmZhiWeiId>> = {
  [HAND_OVER]: MENG_ZHU,
  [MAKE_VICE_LEADER]: FU_MENG_ZHU,
  [MAKE_PROTECTOR]: HU_FA,
  [MAKE_MEMBER]: MEMBER,
};

const onMembers: Record<number, EMemberAction[]> = {
  [MENG_ZHU]: [HAND_OVER, MAKE_VICE_LEADER, MAKE_PROTECTOR, REMOVE],
  [FU_MENG_ZHU]: [MAKE_PROTECTOR, REMOVE],
  [HU_FA]: [REMOVE],
};
const onOfficers: Record<number, EMemberAction[]> = {
  [MENG_ZHU]: [HAND_OVER, MAKE_MEMBER, REMOVE],
  [FU_MENG_ZHU]: [MAKE_MEMBER, REMOVE],
};

/** What somebody in the position `own` may do with a member in the position `other`. */
export function actionsOn(own: number, other: number | undefined): EMemberAction[] {
  if (other === MENG_ZHU) return [];
  return (isZMAdmini(other) ? onOfficers : onMembers)[own] ?? [];
}

/** The order of member lists: by position, and within a position whoever is online first. */
export const membersInOrder = (members: readonly SectMember[]): SectMember[] =>
  [MENG_ZHU, FU_MENG_ZHU, HU_FA, MEMBER].flatMap((position) => {
    const holders = members.filter(({ zhiWeiId }) => zhiWeiId === position);
    return [...holders.filter(({ isOnline }) => isOnline), ...holders.filter(({ isOnline }) => !isOnline)];
  });
