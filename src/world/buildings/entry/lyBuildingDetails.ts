/*
 * Shows one level of a building's buttons and leads each tap to its goal: deeper buttons, a
 * payment, a run, an altar or a store. `groupId` holds the level on show, and `refresh` redraws
 * everything from it and from the managers' current data, so listeners need only call `refresh`.
 * Locked buttons pass through the cost dialog first, and the unlock event then continues as if the
 * open button had been tapped. Entering is left to `preEnterFuBen`, and the door closes only when
 * the entry event arrives.
 */
import { convertNum, EXlsName, getTxt, gui, gutil_char, gxls, sprintf_g } from '@/game';
import { createDialog, fill, ink, type Layers, type Node, part, showRows, UIBase } from '@/ui';
import { EWorldBuildingType } from '@/battle/sim/kinds/fightTypes';
import { FormationEvent } from '@/cards/formation/formationTypes';
import type { BuildingButtonRow } from '@/config/rows/world';
import { input } from '@/engine/input/input';
import { BagEvent } from '@/items/bag/bagData';
import { shopRowOf } from '@/items/shop/shopTerms';
import { ESHANGHUIENTER, ShangHuiEvent } from '@/items/shop/shopTypes';
import { UserEvent } from '@/player/userEvents';
import { ChongZhiEvent } from '@/recharge/rechargeProto';
import { uiLink } from '@/shell/links/uiLink';
import { wanJieMgr } from '../../wanJieMgr';
import { WanJieEvent, WorldEvent } from '../../worldEvents';
import { buildingRow } from '../../worldRules';
import { EWorldNpcBtnType } from '../../worldTypes';
import { buildingEventMgr } from '../buildingEventMgr';
import { dailyEntries } from '../buildingMarks';
import { BuildingEvent, BuildingEventEvent } from '../buildingProto';
import { buildingEventRow, childButtons, entryOf, graphFrom, isButtonLocked, jumpRow } from '../buildingRules';
import { numberOf, rootButtonOf, stagesOf, unlockCostOf } from '../buildingRules';
import { exploreText } from '../runParts';
import { buildingName, noFreeTime, preEnterFuBen } from './enterBuilding';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyBuildingDetails: { npcId: number };
  }
}

const { NORMAL, LINK, BUILDING, FU_LING, TRANSMISSION } = EWorldNpcBtnType;

const SCENES: Record<EWorldBuildingType, string> = {
  [EWorldBuildingType.MAINLINE]: 'buildingHall',
  [EWorldBuildingType.WU_TA]: 'buildingTower',
  [EWorldBuildingType.DONG_TIAN]: 'buildingCave',
  [EWorldBuildingType.TRANSMISSION]: 'buildingGate',
};

const ICONS: Record<EWorldNpcBtnType, string> = {
  [NORMAL]: 'ui:icon-stairs',
  [LINK]: 'ui:icon-shop',
  [BUILDING]: 'ui:icon-boot-prints',
  [FU_LING]: 'ui:icon-star-altar',
  [TRANSMISSION]: 'ui:icon-magic-portal',
};

/** The monster team that a button leads to: a run's last battle, or the altar's open stage. */
function enemyOf(row: BuildingButtonRow): number | undefined {
  // A count of 0 is read as 1, so the index never falls below 0: counts 0 and 1 both give the
  // first stage, and 3 gives the third. Past the last stage there is no team, and so no power is
  // shown.
  if (row.type === FU_LING) return stagesOf(row)[(buildingEventMgr.countPointNum(row.buildId) || 1) - 1]?.monsterTeam;
  // The last event of the graph stands for the whole run. For a button of another type this is
  // `false`, and the result is undefined.
  const last = row.type === BUILDING && buildingEventRow(graphFrom(entryOf(row).startId).at(-1)?.id);
  return last ? numberOf(last) : undefined;
}

/** The door of a hall, tower or cave, with one level of its buttons. */
export class LyBuildingDetails extends UIBase {
  content!: Node;

  private buildingId = 0;
  /** The button whose children are shown. */
  private groupId: number | undefined;

  override init({ npcId }: Layers['lyBuildingDetails']): void {
    this.buildingId = npcId;
    createDialog({ content: this.content, host: this, tid: 'TIP' }).setTitle(buildingName(npcId));
    fill(this, {
      picture: { frame: `sprite/landscape/${SCENES[buildingRow(npcId)?.type ?? EWorldBuildingType.MAINLINE]}` },
      // The way up leads straight to the root level, however deep the shown level is.
      btnUp: () => this.updateBtnsByConfig(rootButtonOf(npcId)),
      btnSweep: () => this.sweep(),
    });

    // The door waits for this event and does not close on the tap, so a player who cancels the
    // team or a warning is still at the door.
    this.on(BuildingEvent.SELECT_BUILDING_BTN, () => gui.closeLayer(this));
    // The redraw takes the lock off the button, and then its action follows without a second tap.
    // The row is looked up again because the event carries only the id.
    this.on(BuildingEvent.UNLOCK_NPC_BTN, ({ btnId }) => {
      gui.tidTip('LYBUILDINGDETAILS_3');
      this.refresh();
      this.setBtnEventByType(jumpRow(btnId));
    });
    // These events can change the entries left, the best haul or the locks. A bought token, for
    // example, raises the day's total from 2 to 3.
    this.on([BuildingEventEvent.SAO_DANG_DONG_TIAN, ChongZhiEvent.CHANGE, WanJieEvent.WORLD_DATA], this.refresh);
    this.on([FormationEvent.SET, BagEvent.BAG_CHANGE, UserEvent.USERINFO_CHANGE, ShangHuiEvent.BUY], this.refresh);
    this.updateBtnsByConfig(rootButtonOf(npcId));
    // Comes last, when the listeners are in place and the buttons have been drawn once.
    wanJieMgr.openRewardHanler(npcId);
  }

  /** A sweep or a purchase in the store may have put out the building's marks on the map. */
  override onClose(): void {
    this.emit(WorldEvent.NPC_REFRESH, { ids: [this.buildingId] });
  }

  private updateBtnsByConfig(id: number | undefined): void {
    // Other doors come under the finger, and a double click must not enter one of them.
    input.cover();
    this.groupId = id;
    this.refresh();
  }

  private refresh(): void {
    const { buildingId, groupId } = this;
    // An id without a row drops out here, so the rows below are complete.
    const buttons = childButtons(groupId).flatMap((id) => jumpRow(id) ?? []);
    const isCave = buildingRow(buildingId)?.type === EWorldBuildingType.DONG_TIAN;
    // Only the first reward of the best haul is shown. Without one, or with an amount of 0, the
    // text leaves the haul out and the sweep turns grey.
    const best = buildingEventMgr.getDTDataByBuildId(buildingId)?.bestRewards[0]?.num;
    // The sweep is shown only on a level whose first button starts a run, so not where that button
    // merely opens further ones. Grey does not stop its click, which then answers with a tip.
    fill(this, {
      lbDesc: getTxt(EXlsName.TXT_BUILD_EVENT, groupId, 'desc'),
      lbState: isCave ? this.entriesText(best) : exploreText(buildingId),
      btnUp: groupId !== rootButtonOf(buildingId),
      btnSweep: { show: isCave && buttons[0]?.type === BUILDING, grey: !best },
    });
    // The first button counts as the main one and is drawn in gold.
    showRows(part(this, 'buttons'), buttons, (cell, row, index) => this._setBtnInfo(cell, row, index === 0));
  }

  private entriesText(best: number | undefined): string {
    const { time, left } = dailyEntries(this.buildingId);
    const entries = sprintf_g('LYBUILDINGDETAILS_0', left ? ink.darkGood : ink.darkBad, left, time);
    const haul = best ? `    ${sprintf_g('LYBUILDINGDETAILS_10', convertNum(best))}` : '';
    // An equal total means that no extra entry has been bought. With 2 in the row, a total of 2
    // shows the offer and a total of 3 hides it.
    const isCanBuy = time === buildingRow(this.buildingId)?.time;
    const offer = isCanBuy ? `\n<color=${ink.darkFaint}>${gutil_char('LYBUILDINGDETAILS_13')}</color>` : '';
    return entries + haul + offer;
  }

  private _setBtnInfo(cell: Node, row: BuildingButtonRow, isMain: boolean): void {
    const isLocked = isButtonLocked(row, wanJieMgr.getNpcInfo(row.buildId));
    const enemy = enemyOf(row);
    const power = enemy ? sprintf_g('BUILDING_POWER', convertNum(gxls.getter.calcMonsterTeamCE(enemy))) : '';
    // A run that was started with this very button shows the word for resuming in place of the
    // enemy's power.
    const isRunning = buildingEventMgr.getBuildingData(row.buildId)?.btnId === row.id;
    const color = isMain ? ink.onGold : ink.onJade;
    fill(cell, {
      '.': {
        // The click keeps the lock state of this drawing, so a change of the lock needs a
        // `refresh` to reach it.
        click: () => this._onBtnClick(row, isLocked),
        dot: buildingEventMgr.getBuildingBtnRed(row.buildId, row.id),
      },
      ground: { frame: isMain ? 'ui:button-gold' : 'ui:button-jade', grey: isLocked },
      icon: { frame: isLocked ? 'ui:sign-lock' : ICONS[row.type ?? NORMAL], color: isMain ? color : undefined },
      label: { text: getTxt(EXlsName.TXT_BUILD_EVENT, row.txtBuildEvent, 'button'), color },
      power: { text: isRunning ? gutil_char('BUILDING_RESUME') : power, color },
    });
  }

  private _onBtnClick(row: BuildingButtonRow, isLocked: boolean): void {
    // This comes before the lock check, so a button with children shows them even while it is
    // locked itself.
    if (row.showButton) return this.updateBtnsByConfig(row.id);
    if (!isLocked) return this.setBtnEventByType(row);
    // Only handed over here: the dialog calls it on payment. What follows the unlock happens in
    // the listener in `init`.
    const cb = () => buildingEventMgr.unLockNpcBtn(row.buildId, row.id);
    gui.openLayer('lyBuildingSpendTips', { buildLockSpend: unlockCostOf(row), cb });
  }

  /**
   * Does nothing for an undefined row or for a type without a branch here, so callers may pass the
   * result of a lookup directly.
   */
  private setBtnEventByType(row: BuildingButtonRow | undefined): void {
    if (row?.type === BUILDING) preEnterFuBen(row);
    if (row?.type === FU_LING) gui.openLayer('lyFLJTMain', { btnId: row.id });
    if (row?.type !== LINK) return;
    const shopID = Number(row.btnPara);
    // Below the store's level the check fails and the layer stays shut. A shop without a row or
    // link is checked as link 0.
    if (uiLink.checkLink(shopRowOf(shopID)?.linkId ?? 0, true))
      gui.openLayer('lyFDShop', { idx: 0, data: { shopID, type: ESHANGHUIENTER.FUDI } });
  }

  private sweep(): void {
    const { buildingId } = this;
    // The missing haul is reported before the missing entries, since a sweep repeats the best haul
    // and has nothing to give without one.
    if (!buildingEventMgr.getDTDataByBuildId(buildingId)?.bestRewards.length) return gui.tidTip('LYBUILDINGDETAILS_11');
    if (noFreeTime(buildingId)) return gui.tidTip('LYLLZIYUANFUBTN_3');
    // While a sweep is under way, another tap must not ask for a second one.
    if (this.isWaiting) return;
    gui.confirm(
      gutil_char('LYBUILDINGDETAILS_12'),
      () => this.waitFor(buildingEventMgr.cleanDongTian({ buildingId })),
      'LYBUILDINGDETAILS_DONGTIAN',
    );
  }
}
