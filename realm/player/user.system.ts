import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { EGender } from '@/core/constants/gameCodes';
import { EStatusCode } from '@/core/constants/statusCode';
import { EditMaxLen } from '@/core/constants/texts';
import { UserProto } from '@/player/userEvents';
import { EUserDataType, type UserInfo } from '@/player/userRecord';
import { groupOf } from '../server/gameServers';
import { give, pay } from '../server/goods';
import type { Player } from '../server/player';
import { type Refusal, refuse, system } from '../server/system';
import { flawOfPlayerName } from '../startup/account.system';
import { firstLooks, standInLooks } from './standInLooks';

declare module '../server/system' {
  interface PlayerRecord {
    userInfo: UserInfo;
    /** Gift codes that the player has redeemed. */
    codes: string[];
  }
}
declare module '@/net/loginData' {
  interface LoginData {
    userInfo: UserInfo;
  }
}

const { XIAN_SHI, XIAN_YU, XIU_WEI, HU_FA_EXP, YOU_QING, CARD_RESOLVE_COIN, GONG_FA_BI, QIU_XIAN_BI, YUN_YOU_BI } =
  EUserDataType;
const { JING_LI, GONG_DE, SHEN_TONG_DIAN, HUN_SHI, GONG_XUN, YOULI, XIN_YUAN_BI, SERVEROPENFEN, YUN_FU_LU } =
  EUserDataType;
const CURRENCIES = [
  XIAN_SHI, XIAN_YU, XIU_WEI, HU_FA_EXP, YOU_QING, CARD_RESOLVE_COIN, GONG_FA_BI, QIU_XIAN_BI, YUN_YOU_BI,
  GONG_DE, SHEN_TONG_DIAN, HUN_SHI, GONG_XUN, XIN_YUAN_BI, SERVEROPENFEN, YUN_FU_LU,
] as const; // prettier-ignore
const RICH_TRAVEL_POINTS = 4200;

const gifts: Record<string, Goods[]> = {
  VELMORA: [
    [202, 200],
    [201, 20000],
  ],
};

/** A change that is free so many times, and then has its price. */
function charge(
  player: Player,
  free: 'freeChange' | 'genderFreeChange',
  price: 'nameChangeSpend' | 'sexChange',
): Refusal | undefined {
  const { userInfo } = player.data;
  if (!userInfo[free]) return pay(player, gxls.getter.getGlobalParamById(price) ?? []);
  userInfo[free]--;
  player.notify({ userInfo: { [free]: userInfo[free] } });
  return undefined;
}

export default system({
  pointReaders: {
    actorLevel: ({ view }) => view.userInfo.lv,
    ce: ({ view }) => view.userInfo.ce,
  },

  start: ({ uid, sid, name, gender, createTs, rich, standIn }) => ({
    codes: [],
    userInfo: {
      uid,
      name,
      gender,
      createTs,
      lv: rich ? 100 : (standIn?.lv ?? 1),
      ...firstLooks(gender),
      freeChange: 1,
      genderFreeChange: 1,
      declaration: '',
      ce: 0,
      ...(Object.fromEntries(CURRENCIES.map((key) => [key, rich ? 100_000_000 : 0])) as Record<
        (typeof CURRENCIES)[number],
        number
      >),
      // Vigour and travel points have upper limits. `energy.system.ts` fills a new character's vigour.
      [JING_LI]: 0,
      [YOULI]: rich ? RICH_TRAVEL_POINTS : 0,
      ...(standIn && standInLooks(standIn, gender, sid)),
    },
  }),
  login: ({ data, realm }) => ({ userInfo: { ...data.userInfo, loginTs: realm.now() } }),

  routes: {
    [UserProto.RENAME](player, { name = '' }) {
      const flaw = flawOfPlayerName(player.realm, name.trim(), player.view.sid);
      if (flaw) return refuse(flaw);
      const refusal = charge(player, 'freeChange', 'nameChangeSpend');
      if (refusal) return refusal;
      player.data.name = player.data.userInfo.name = name.trim();
      player.notify({ userInfo: { name: player.data.name } });
    },

    [UserProto.SET_DECLARATION](player, { declaration = '' }) {
      if (declaration.length > EditMaxLen.DECLARATION) return refuse(EStatusCode.INVALID_PARAM);
      player.data.userInfo.declaration = declaration;
      player.notify({ userInfo: { declaration } });
    },

    [UserProto.SET_ICON](player, { icon = 0 }) {
      const row = gxls.getter.getByIdAndName(EXlsName.HEAD_ICON, icon);
      if (!row) return refuse(EStatusCode.INVALID_PARAM);
      if (row.para && !player.view.looks.icons.includes(icon)) return refuse(EStatusCode.NOT_OPEN);
      player.data.userInfo.icon = icon;
      player.notify({ userInfo: { icon } });
    },

    [UserProto.SETGENDER](player, { gender = EGender.SECRET }) {
      const isOther = [EGender.MALE, EGender.FEMALE].includes(gender) && gender !== player.view.userInfo.gender;
      if (!isOther) return refuse(EStatusCode.INVALID_PARAM);
      const refusal = charge(player, 'genderFreeChange', 'sexChange');
      if (refusal) return refusal;
      player.data.gender = player.data.userInfo.gender = gender;
      player.notify({ userInfo: { gender } });
    },

    /** Every cross-server mode has the same groups. */
    [UserProto.GETKUAFUGROUP]: ({ sid }) => ({ sids: groupOf(sid) }),

    [UserProto.GET_CODEREWARD](player, { code: typed = '' }) {
      // A phone's keyboard adds a blank to a word that it has suggested.
      const code = typed.trim();
      const goods = Object.hasOwn(gifts, code) ? gifts[code] : undefined;
      if (!goods) return refuse(EStatusCode.UNKNOWN_GIFT_CODE);
      if (player.data.codes.includes(code)) return refuse(EStatusCode.ALREADY_RECEIVED);
      player.data.codes.push(code);
      return { reward: give(player, goods).items };
    },
  },
});
