import { getRoleOpts } from '@/battle/attributes/playerGrowth';
import type { AttributeMap } from '@/config/accessors/attributeAccessor';
import { gxls } from '@/config/gxls';

/** The attributes of the player's own figure, from all that the player has raised. */
export const getUserFinalAttr = (): AttributeMap => gxls.getter.calcRoleAttr(getRoleOpts());
