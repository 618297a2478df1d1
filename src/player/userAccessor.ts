import { registerAccessor, TableAccessor } from '@/config/accessor';
import type { BigLevelRow } from './playerRows';
import { EXlsName } from '@/config/xlsName';
import { EGender } from '@/core/constants/gameCodes';
import { getRandomItems } from '@/core/math/random';

declare module '@/config/tables' {
  interface GlobalParams {
    chatLvLimit: [chatType: number, level: number][];
  }
}

/** Looks up the values that depend on the player's level, and names for new players. */
export class User extends TableAccessor {
  /** The realm that a level belongs to; the highest for those beyond. */
  getLvBreakInfo(level: number): BigLevelRow | undefined {
    const realms = Object.values(this.xlsMethod.getConfigByName(EXlsName.BIG_LEVEL) ?? {});
    return realms.find(({ id }) => id >= level) ?? realms.at(-1);
  }

  /** Cultivation pills a day. */
  getXiuWeiDanLimit(level: number): number {
    return Number(this.xlsMethod.getLvBreakInfo(level)?.xiuWeiDanLimit);
  }

  /** Whether a realm allows the value; one that names no limit does. */
  isMatchLvLimit(level: number, field: keyof BigLevelRow, value: number): boolean {
    const realm = this.xlsMethod.getLvBreakInfo(level);
    return !!realm && (!realm[field] || Number(realm[field]) >= value);
  }

  /** Returns the level from which the player may speak in a channel. */
  getChatLimitLv(chatType: number): number {
    return this.xlsMethod.getGlobalParamById('chatLvLimit')?.find(([type]) => type === chatType)?.[1] ?? 1;
  }

  getRandomName(gender = EGender.MALE): string {
    const parts = ['xing', gender === EGender.MALE ? 'nanMing' : 'nvMing'];
    return parts
      .map((part) => getRandomItems(this.xlsMethod.getByIdAndName(EXlsName.RANDOM_NAME, part)?.value ?? [], 1)[0] ?? '')
      .join('');
  }
}

registerAccessor('User', User);

declare module '@/config/accessor' {
  interface Accessors extends User {}
}
