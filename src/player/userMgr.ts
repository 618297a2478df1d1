import { EMgr, EXlsName, gd, gmgr, gnet, gui, gxls, IManager, showReward } from '@/game';
import { BEFORE_OTHERS } from '@/core/events/serverData';
import type { CardShow } from '@/cards/showcase/cardShow';
import { joinGrowth } from '@/battle/attributes/playerGrowth';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { EFormationType } from '@/cards/formation/formationTypes';
import { EPassiveSkillType } from '@/config/accessors/passiveSkillAccessor';
import type { OtherPlayer } from './otherPlayer';
import type { BigLevelRow } from './playerRows';
import type { EGender } from '@/core/constants/gameCodes';
import { holdings } from '@/ui/frame/helpers/holdings';
import { mixins } from '@/core/data/objects';
import { DEFAULT_CLOTHES, setShowSelfRole } from '@/config/lookups/figure';
import { EWordType } from '@/sdk/messages/sdkMsg';
import { allowText } from '@/sdk/sdk';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { EPointCycleType, EPointKey } from '@/shell/points/pointKeys';
import { pointMgr } from '@/shell/points/pointMgr';
import { addPointSources } from '@/shell/points/pointSources';
import { AccountEvent } from '@/startup/account/accountEvents';
import './userAccessor';
import { EditProto, ProfileProto, UserEvent, UserProto } from './userEvents';
import { EUserDataType, UP_GRADE_UNLOCK_KEYS, type UserInfo } from './userRecord';
import { dotsOfUserData } from './userRedPoints';

declare module '@/core/registry' {
  interface Managers {
    user: UserManager;
  }
}

/** Levels of cards, artifacts and treasures when the realm's row names no limit. */
const NO_LIMIT = 99;

/** The player's own record: name, level, looks, currencies. Only the server's pushes change it. */
export class UserManager extends IManager {
  private _userInfo: UserInfo | undefined;
  private _lastLv = 0;
  private _limitLv = 0;
  private _kuafuGroup = new Map<number, number[]>();
  /** The members that changed while the connection was down. */
  private _missedKeys: string[] = [];

  constructor() {
    super(EMgr.USER);
    this.onLoginData((isNew, { userInfo }) => this.setUserData(userInfo, isNew), BEFORE_OTHERS);
    this.onPush('userInfo', this.notify, BEFORE_OTHERS);
    this.followReplies();
    // Listeners read other managers too, so they are notified once all have their login data.
    this.on(AccountEvent.LOGIN, () => {
      const keys = this._missedKeys.splice(0);
      if (keys.length) this.emit(UserEvent.USERINFO_CHANGE, keys);
      if (keys.includes(EUserDataType.LV)) this.announceLevel();
    });
  }

  /** Runs at each login. */
  setUserData(info: UserInfo, isNew: boolean): void {
    this._missedKeys = isNew ? [] : changedKeys(this._userInfo, info);
    if (isNew) this._lastLv = info.lv ?? 0;
    else this.noteLevel(info.lv);
    this._userInfo = info;
    if (isNew) this._kuafuGroup.clear();
  }

  getUserData(): UserInfo | undefined {
    return this._userInfo;
  }
  getUserDataByKey<Key extends keyof UserInfo>(key: Key): UserInfo[Key] | undefined {
    return this._userInfo?.[key];
  }

  get uid(): string {
    return this._userInfo?.uid || '';
  }
  get name(): string {
    return this._userInfo?.name || '';
  }
  get lv(): number {
    return this._userInfo?.lv || 1;
  }
  get ce(): number {
    return this._userInfo?.ce || 0;
  }
  get xiuWei(): number {
    return this._userInfo?.xiuWei || 0;
  }
  get shenTong(): number {
    return this._userInfo?.shenTongDian || 0;
  }
  get gender(): EGender {
    return this._userInfo?.gender || 0;
  }
  get genderFreeChange(): number {
    return this._userInfo?.genderFreeChange || 0;
  }

  /** The last level of the player's realm. */
  get bigLv(): number {
    return 10 * Math.ceil(this.lv / 10);
  }
  /** The level before the last change, or the level at login if it hasn't changed since. */
  get lastLv(): number {
    return this._lastLv;
  }
  /** The highest level there is. */
  get limitLv(): number {
    return (this._limitLv ||= Number(Object.keys(gxls.getter.getConfigByName(EXlsName.ACTOR_LEVEL) ?? {}).at(-1) ?? 0));
  }

  get cardLimitLv(): number {
    return this.limitOf('cardLimit');
  }
  get shenQiLimitLv(): number {
    return this.limitOf('shenQiLimit');
  }
  get lingBaoLimitLv(): number {
    return this.limitOf('lingBaoLimit');
  }
  private limitOf(field: (typeof UP_GRADE_UNLOCK_KEYS)[number] & keyof BigLevelRow): number {
    return Number(gxls.getter.getByIdAndName(EXlsName.BIG_LEVEL, this.bigLv)?.[field]) || NO_LIMIT;
  }

  /** Cultivation pills a day. */
  getXiuWeiDanLimit(): number {
    const spells = gmgr.get(EMgr.XIAN_SHU);
    return (
      gxls.getter.getXiuWeiDanLimit(this.lv) +
        (spells?.getTalentEffectToType(EPassiveSkillType.XIU_WEI_DAN_NUM) ?? 0) || 0
    );
  }

  /** Time spent online, in all and since the login. */
  get onlineMs(): number {
    return (this._userInfo?.onlineMs ?? 0) + this.onlineTs;
  }
  get onlineTs(): number {
    const since = this._userInfo?.loginTs;
    return since ? gd.sysTs - since : 0;
  }

  // --- Changes that the server pushes

  notify(_route: string, change: Partial<UserInfo> | undefined): void {
    if (!change || !this._userInfo) return;
    this.noteLevel(change.lv);
    mixins(change, this._userInfo);
    const keys = Object.keys(change) as EUserDataType[];
    this.emit(UserEvent.USERINFO_CHANGE, keys);
    if (change.lv) this.announceLevel();
    redPointMgr.refreshAfterwards(dotsOfUserData(keys));
  }

  /** Called before the new level replaces the old one. */
  private noteLevel(lv: number | undefined): void {
    if (lv !== undefined && lv !== this.lv) this._lastLv = this.lv;
  }

  private announceLevel(): void {
    pointMgr.notify_ext([gxls.getter.getPointType(EPointKey.ACTOR_LEVEL, EPointCycleType.FOREVER)]);
  }

  // --- Edits; the server pushes what they change

  reName(name: string): void {
    if (name !== this.name) allowText(EWordType.ROLE, name, () => gnet.send(UserProto.RENAME, { name }));
  }
  setDeclaration(declaration: string): void {
    if (declaration !== this._userInfo?.declaration)
      allowText(EWordType.ROLE, declaration, () => gnet.send(UserProto.SET_DECLARATION, { declaration }));
  }
  setIcon(icon: number) {
    return icon === this._userInfo?.icon ? undefined : gnet.request(UserProto.SET_ICON, { icon });
  }
  setHeadIconFrame(id: number) {
    return id === this._userInfo?.headIconFrame?.id ? undefined : gnet.request(UserProto.SET_HEADICONFRAME, { id });
  }
  setBubbleFrame(id: number) {
    return id === this._userInfo?.bubbleFrame?.id ? undefined : gnet.request(UserProto.SET_BUBBLEFRAME, { id });
  }
  setClothes(id: number): void {
    if (id !== this._userInfo?.clothes) gnet.send(UserProto.SETCLOTHES, { id });
  }
  setPlat(id: number): void {
    if (id !== this._userInfo?.plat) gnet.send(UserProto.SETPLAT, { id });
  }
  setGender(request: { gender: EGender }): void {
    gnet.send(UserProto.SETGENDER, request);
  }

  // --- Other players

  /** Opens another player's profile. Without `isShow`, the reply raises `GET_USER_INFO` instead. */
  requestOtherUser(
    uid: string,
    type: number = EFormationType.DEFAULT,
    isShow = true,
    showMonster = false,
    funId?: number,
  ): void {
    if (uid) gnet.query(UserProto.GET_USER_INFO, { uid, type, isShow, showMonster, funId });
  }

  getCardDetailInfo(uid: string, type: number, position: number, isShow = true): void {
    gnet.query(UserProto.GET_ONE_CARD_INFO, { uid, type, position, isShow });
  }

  /** The servers that share a mode; if they aren't cached, it requests them and `GETKUAFUGROUP` follows. */
  getKuaFuGroup(id: number): number[] | undefined {
    const servers = this._kuafuGroup.get(id);
    if (!servers) gnet.query(UserProto.GETKUAFUGROUP, { id });
    return servers;
  }
  resetKuaFuGroup(id: number): void {
    this._kuafuGroup.delete(id);
    this.getKuaFuGroup(id);
  }

  // --- Replies

  private followReplies(): void {
    this.followAll(EditProto);
    this.follow(ProfileProto, {
      GET_CODEREWARD(reply) {
        if (reply.data.reward?.length) showReward(reply);
        else gui.tidTip('LYSETTINGDUIHUAN_2');
      },
      GETKUAFUGROUP({ body, data }) {
        if (body.id) this._kuafuGroup.set(body.id, data.sids ?? []);
      },
    });
    this.onproto(UserProto.LV_BREAK, (reply) => this.emit(UserEvent.LV_BREAK, reply));
    this.onproto(UserProto.GET_USER_INFO, ({ data = {}, body }) => {
      const other = data as OtherPlayer;
      const { userInfo, cardItems = [], ce } = other;
      if (!userInfo?.uid) gui.tidTip('sameless_44');
      else if (body?.showMonster)
        gui.openLayer('lyMonsterInfo', {
          cardItems,
          cb: false,
          userInfo,
          monsterCe: ce,
          fightType: EFightType.SYMY_EVENT,
        });
      else if (body?.isShow) gui.openLayer('lyOtherUserInfoNew', { ...other, type: body.type ?? 0 });
      else this.emit(UserEvent.GET_USER_INFO, data);
    });
    this.onproto(UserProto.GET_ONE_CARD_INFO, ({ data, body }) => {
      const cardShow = data?.cardShow as CardShow | undefined;
      if (!cardShow?.id) gui.tidTip('sameless_143');
      else if (body?.isShow) gui.openLayer('lyShenMoInfo', { data: cardShow });
      else this.emit(UserEvent.GET_ONE_CARD_INFO, cardShow);
    });
  }
}

const changedKeys = (before: UserInfo | undefined, after: UserInfo) =>
  Object.values(EUserDataType).filter((key) => JSON.stringify(before?.[key]) !== JSON.stringify(after[key]));

export const userMgr = new UserManager();

holdings.currency = (key) => Number(userMgr.getUserDataByKey(key as EUserDataType) ?? 0);
setShowSelfRole(() => ({
  gender: userMgr.gender,
  clothes: userMgr.getUserDataByKey('clothes') || DEFAULT_CLOTHES,
  name: userMgr.name,
}));
joinGrowth('roleLv', () => userMgr.lv);
addPointSources({ [EPointKey.ACTOR_LEVEL]: () => userMgr.lv });
