import { gxls } from '@/config/gxls';

/** The settings of the player's figure in the shooter. Times are in seconds. */
export function sqCreatePlayerData() {
  const { getter } = gxls;
  return {
    ordinaryattack: getter.getGlobalParamById('ordinaryAttack') ?? 1,
    skillattack: getter.getGlobalParamById('skillAttack') ?? 1,
    skillBulletNum: getter.getGlobalParamById('skillBulletNum') ?? 1,
    ordinaryColdTime: getter.getGlobalParamById('ordinaryColdTime') ?? 1,
    skillColdTime: getter.getGlobalParamById('skillColdTime') ?? Infinity,
    joystickSpeed: getter.getGlobalParamById('joystickSpeed') || 5,
  };
}
