import {
  EMgr,
  EStatusCode,
  EXlsName,
  gnet,
  gui,
  gutil_char,
  gxls,
  IManager,
  type PendingRequest,
  showReward,
  sprintf_g,
} from '@/game';
import type { RequestOf } from '@/core/events/reply';
import { addBattleMode } from '@/battle/flow/battleModes';
import type { BuffText } from '@/battle/screen/buffs/buffCard';
import { FightProto } from '@/battle/sim/kinds/fightProto';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { EFormationAssistType } from '@/cards/cardTypes';
import { CardUtil } from '@/cards/cardUtil';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { cardStorage } from '@/cards/store/cardStorage';
import type { SMCard } from '@/cards/store/smCard';
import { mixins, setValueByKey } from '@/core/data/objects';
import { sortByKeys } from '@/cards/sortCard';
import type { ShopItemRow } from '@/items/shop/shopTypes';
import { goodRowOf } from '@/items/shop/shopTerms';
import { watchLinks } from '@/shell/openings/linkTableTriggerMgr';
import { LinkTableEvent } from '@/shell/openings/openingEvents';
import { pointMgr } from '@/shell/points/pointMgr';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { addRedPointRules } from '@/shell/redPoints/redPointRules';
import { AccountEvent } from '@/startup/account/accountEvents';
import { trialEntries } from '../trials/hub/trialEntries';
import type { FuBenData } from '../trials/trialTypes';
import { QiuXianEvent, QiuXianProto, StepProto } from './qiuXianProto';
import { dueBoxes, nextRowOf } from './qiuXianRules';
import type { QiuXianRecord, RoadBoxRow } from './qiuXianTypes';

declare module '@/core/registry' {
  interface Managers {
    qiuXian: QiuXianManager;
  }
}

export const ROAD_DOT = 'lyLLMain_lyQXMain';
const LINK = 1005;

const { SELF, ROBOT } = EFormationAssistType;

/** A card with the share of its hit points that is left. */
export interface RunCard {
  uid: string;
  progress: number;
  star: number;
  lv: number;
}

export interface RelicEntry {
  buffId: number;
  name?: string;
  desc?: string;
  icon?: string;
  quality?: number;
  camp?: number;
}

export interface MarketGood extends Omit<ShopItemRow, 'discount'> {
  /** Sold out. */
  bMask: boolean;
  /** Tenths of the full price. */
  discount: string;
}

/** The rows of a relic; empty ones where they are missing. */
function relicRows(id: number) {
  const relic = gxls.getter.getByIdAndName(EXlsName.TRICKS_SKILLS, id);
  const text: BuffText = gxls.getter.getByIdAndName(EXlsName.TXT_SKILL, relic?.txtSkill) ?? {};
  return { relic, text, camp: relic?.targetType?.[0]?.[2] };
}

/** Keeps the record of the run. Only the login, pushes and the refresh reply change it. */
export class QiuXianManager extends IManager {
  qXInfo: QiuXianRecord | undefined = {};
  readonly buffItems: BuffText[] = [];
  /** Whether the player has been on the road in this session, so that the dot needn't tell of the fight ahead. */
  qXFlag = false;
  /** The hired cards in the card store, which other events lend to as well. */
  private lent: string[] = [];
  /** The step onto a finished row. */
  private _step: PendingRequest | undefined;

  constructor() {
    super(EMgr.QIU_XIAN);
    this.onLoginData((isNew, { fuBen }) => {
      if (isNew) this.qXFlag = false;
      this.setQuiXianData(fuBen?.qiuXian);
    });
    this.onPush('fuBen', this.notify);
    this.onPush('refreshFuBen', (route, record) => this.notify(route, record, true));
    const { BAO_XIANG, QING_QIU_SHU_JU, CHOOSE_DIFFICULTY } = QiuXianProto;
    this.follow(StepProto, { XUAN_ZE: showReward, QIAN_JIN: () => gui.closeLayer('lyBuffSelect') }, ({ body }) => body);
    this.follow(
      { BAO_XIANG, QING_QIU_SHU_JU, CHOOSE_DIFFICULTY },
      {
        BAO_XIANG(reply) {
          showReward(reply);
          redPointMgr.refresh(ROAD_DOT);
        },
        QING_QIU_SHU_JU: ({ data }) => this.setQuiXianData(data.qiuXian as QiuXianRecord | undefined),
      },
    );
    // Before the road opens, a login brings no run.
    watchLinks(LINK);
    this.on(LinkTableEvent.TRIGGER, (links) => {
      if (links.includes(LINK)) gnet.query(QiuXianProto.QING_QIU_SHU_JU, {});
    });
    // After a reconnection the screens may show what was before it.
    this.on(AccountEvent.LOGIN, () => this.emit(QiuXianEvent.QING_QIU_SHU_JU));
    this.onSuccess(FightProto.RESULT, () => redPointMgr.refresh(ROAD_DOT));
  }

  // --- The record

  setQuiXianData(record: QiuXianRecord | undefined): void {
    this.qXInfo = record;
    this.syncHired();
  }

  getQuiXianInfo(): QiuXianRecord | undefined {
    return this.qXInfo;
  }

  /** A push is merged in depth. A reset replaces what it carries. */
  notify(_route: string, data: FuBenData | null | undefined, replace = false): void {
    if (!data?.qiuXian) return;
    const run = (this.qXInfo ??= {});
    if (replace) setValueByKey(data.qiuXian, run);
    else mixins(data.qiuXian, run);
    this.syncHired();
    if (!replace) return;
    redPointMgr.refresh(ROAD_DOT);
    this.emit(QiuXianEvent.NOTIFY);
  }

  /** Lends the run's hired cards to the card store, and takes back those of earlier runs. */
  private syncHired(): void {
    const hired = this.qXInfo?.assistList ?? [];
    const ids = hired.map(({ uniqueId }) => String(uniqueId));
    const gone = this.lent.filter((uniqueId) => !ids.includes(uniqueId));
    if (gone.length) cardStorage.del(ROBOT, gone);
    for (const card of hired) cardStorage.add(ROBOT, card);
    this.lent = ids;
  }

  // --- Queries

  existUniqueID(uid: string): boolean {
    return !!this.qXInfo?.assistList?.some(({ uniqueId }) => uniqueId === uid);
  }

  getBuff(): number[] {
    return this.qXInfo?.buffs ?? [];
  }

  /** The relics on offer, in the order of `optionalBuffs`. */
  getBuffItems(): BuffText[] {
    const offered = (this.qXInfo?.optionalBuffs ?? []).map((id) => {
      const { text, camp } = relicRows(id);
      return { ...text, camp };
    });
    this.buffItems.splice(0, Infinity, ...offered);
    return this.buffItems;
  }

  getShengYiWuItems(): RelicEntry[] {
    return this.getBuff().map((buffId) => {
      const { relic, text, camp } = relicRows(buffId);
      return { buffId, name: text.name, desc: text._desc, icon: text.icon, quality: relic?.quality, camp };
    });
  }

  /** All own and hired cards, the most hurt first. */
  getCardItems(): RunCard[] {
    const cards = [SELF, ROBOT].flatMap((type) => cardStorage.getCardMap(type).filter(() => true));
    const entries = cards.map((card) => {
      const { uniqueId: uid, star, lv } = card;
      return { uid, progress: this.shareOf(card), star, lv };
    });
    return sortByKeys(entries, ({ progress, star, lv }) => [progress, -star, -lv]);
  }

  /** The share of its hit points that a card has left. */
  private shareOf(card: SMCard): number {
    const state = this.qXInfo?.cardHpMpList?.find(({ uniqueId }) => uniqueId === card.uniqueId);
    if (!state) return 1;
    const full = CardUtil.getCard(card.cardItem, undefined, state).baseAttr.hp || 1;
    return Math.min(1, Math.max(state.curHp ?? full, 0) / full);
  }

  getFangShitems({ row, idx }: { row: number; idx: number }): MarketGood[] {
    const { shopItems = [], shopBuyItems = [] } = this.qXInfo?.rowList?.[row]?.events[idx] ?? {};
    return shopItems.flatMap((id) => {
      const good = goodRowOf(id);
      if (!good) return [];
      const bought = shopBuyItems.find((entry) => entry.id === id);
      const [price = 0, full = price] = [good.price?.[0]?.[1], good.originPrice?.[0]?.[1]];
      const tenths = full ? Math.ceil((price / full) * 10) : 10;
      const bMask = !!bought && !!good.maxNum && bought.num >= good.maxNum;
      return { ...good, bMask, discount: `${tenths}${gutil_char('LYQXFANGSHI_2')}` };
    });
  }

  /** Whether the player has to choose a relic. */
  checkBuff(): boolean {
    const row = nextRowOf(this.qXInfo ?? {});
    return !!this.qXInfo?.optionalBuffs?.length && !!row?.isFinish && !row.selectedBuff;
  }

  getSelIdx(): number {
    return nextRowOf(this.qXInfo ?? {})?.eventIdx ?? -1;
  }

  /** Whether the map may be built. */
  checkHArd(): boolean {
    return true;
  }

  /** Whether the hard way is open. */
  checkHardEnable(): boolean {
    return pointMgr.check(gxls.getter.getGlobalParamById('qiuXianOpen') ?? 0);
  }

  /** A fight ahead lights the dot until the road is opened; the other reasons last until they are dealt with. */
  getQXRedPoint(): boolean {
    const run = this.qXInfo;
    if (!run) return false;
    if (run.difficulty === 0 || dueBoxes(run).length) return true;
    return !this.qXFlag && !!nextRowOf(run)?.events.some(({ monsterTeam }) => monsterTeam?.length);
  }

  // --- Steps

  /** Sends a step of the run. After a refusal that tells of another state, the run is asked for anew. */
  ask<R extends (typeof QiuXianProto)[keyof typeof QiuXianProto]>(route: R, request: RequestOf<R>): PendingRequest<R> {
    const pending = gnet.request(route, request);
    pending.onEnd(
      () => {},
      (rc) => {
        if (rc === EStatusCode.DATA_CHANGE) gnet.request(QiuXianProto.QING_QIU_SHU_JU, {});
      },
    );
    return pending;
  }

  /** Steps onto the next row if nothing is left to do there. Several screens may notice it at once. */
  checkEvent(): void {
    if (this._step?.isOpen || !nextRowOf(this.qXInfo ?? {})?.isFinish) return;
    this._step = this.ask(QiuXianProto.QIAN_JIN, {});
  }

  takeRelic(index: number) {
    const { optionalBuffs = [], curRow = 0 } = this.qXInfo ?? {};
    return this.ask(QiuXianProto.QIAN_JIN, { buff: optionalBuffs[index], curRow });
  }

  showBuffSelect(): void {
    let step: PendingRequest | undefined;
    const offer = {
      type: EFightType.QIU_XIAN,
      tipTop: gutil_char('LYBUFFSELECT_1'),
      buffs: [...this.getBuffItems()],
      onSelect: (index: number) => {
        if (!step?.isOpen) step = this.takeRelic(index);
      },
    };
    // The reward of the row may be on screen already.
    gui.openLayer('lyBuffSelect', offer, () => gui.topLayer('lyShowReward'));
  }
}

export const qiuXianMgr = new QiuXianManager();

/** A star chest's state. */
export const boxStatusOf = ({ id, boxStar }: RoadBoxRow): EReceiveStatus => {
  const { starNum = 0, starRewardIds = [] } = qiuXianMgr.getQuiXianInfo() ?? {};
  if (starRewardIds.includes(id)) return EReceiveStatus.RECEIVED;
  return boxStar <= starNum ? EReceiveStatus.FINISHED : EReceiveStatus.UNFINISHED;
};

addBattleMode(EFightType.QIU_XIAN, { cardHpMpList: () => qiuXianMgr.getQuiXianInfo()?.cardHpMpList });
trialEntries.lyQXMain = {
  order: 110,
  art: 'trial-seekers',
  color: '#ffe0a0',
  status: () => sprintf_g('QX_ON_FLOOR', qiuXianMgr.getQuiXianInfo()?.curFloor ?? 1),
  events: [QiuXianEvent.NOTIFY, QiuXianEvent.QIAN_JIN],
};
addRedPointRules({ [ROAD_DOT]: () => qiuXianMgr.getQXRedPoint() });
