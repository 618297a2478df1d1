import { gui, gutil_char } from '@/game';
import { createDialog, type ETileListView, fill, ink, type Layers, part, type TileNode, UIBase } from '@/ui';
import { input } from '@/engine/input/input';
import { CAMPTYPE } from '@/cards/cardTypes';
import { littleCardNodeShow, setInfoLittleCard } from '@/cards/cells';
import type { CampTabsView } from '@/cards/kit';
import type { SMCard } from '@/cards/store/smCard';
import type { DispatchRecord } from '../tasks/records/dispatches';
import { RenWuEvent } from '../tasks/taskEvents';
import { renWuMgr } from '../tasks/renWuMgr';
import { getRightShenMo, isDispatchStarSuit, isDispatchTaskSuit } from './dispatchRules';
import { dispatch, getIdleCards } from './missions';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** The mission's `_id`. */
    lyMissionsShenMo: { taskId: string };
  }
}

/** Chooses the party for one mission. */
export class LyMissionsShenMo extends UIBase {
  tabSV!: ETileListView<SMCard>;
  btnCampParent!: CampTabsView;

  private _mission!: DispatchRecord;
  private _idle: SMCard[] = [];
  private _party: SMCard[] = [];

  override onInit(): void {
    createDialog({ content: part(this, 'content'), host: this, tid: 'LYMISSIONSSHENMO_0' });
    fill(this, { btnQuickDispatch: () => this.setQuickDispatch(), btnDispatch: () => this.send() });
  }

  override init({ taskId }: Layers['lyMissionsShenMo']): void {
    const mission = renWuMgr.getDispatchTaskList().find(({ _id }) => _id === taskId);
    if (!mission) return gui.closeLayer('lyMissionsShenMo');
    this._mission = mission;
    // A new day brings other missions.
    this.on(RenWuEvent.UPDATE_ALL, () => {
      if (!renWuMgr.getDispatchTaskList().some(({ _id }) => _id === taskId)) gui.closeLayer(this);
    });
    this._idle = getIdleCards();
    this.btnCampParent.show(() => this.draw(false));
    this.draw(false);
  }

  private draw(keepPos = true): void {
    const { _mission: mission, _party: party } = this;
    const { camp: filter } = this.btnCampParent;
    const cards = this._idle.filter(({ camp }) => !filter || camp === filter);
    this.tabSV.setRows(cards, this.drawCard, { keepPos, effect: !keepPos });
    const starColor = isDispatchStarSuit(mission, party) ? ink.darkGood : ink.darkFaint;
    fill(this, { starNeed: { text: `${mission.star ?? 0}${gutil_char('sameless_117')}`, color: starColor } });

    part(this, 'camps').children.forEach((icon, index) => {
      const camp = mission.camps[index];
      const frame = camp ? `ui:camp-${CAMPTYPE[camp]!.toLowerCase()}` : null;
      fill(icon, { '.': { show: !!camp, frame, grey: !party.some((card) => card.camp === camp) } });
    });
    part(this, 'party').children.forEach((place, index) => {
      const card = party[index];
      if (card) setInfoLittleCard(place, card);
      else littleCardNodeShow(place, false);
      fill(place, { '.': { show: index < mission.cardLimit, click: () => card && this.selectHander(card) } });
    });
  }

  private drawCard(cell: TileNode, card: SMCard): void {
    const isChosen = this._party.includes(card);
    setInfoLittleCard(cell, card);
    fill(cell, { '.': () => this.selectHander(card), mask: isChosen, iconSelect: isChosen });
  }

  private selectHander(card: SMCard): void {
    // A double click doesn't take its choice back.
    input.cover();
    if (this._party.includes(card)) this._party = this._party.filter((other) => other !== card);
    else if (this._party.length < this._mission.cardLimit) this._party.push(card);
    else return gui.tidTip('LYMISSIONSMAIN_4');
    this.draw();
  }

  private setQuickDispatch(): void {
    this._party = getRightShenMo(this._mission, this._idle);
    if (!isDispatchTaskSuit(this._mission, this._party)) gui.tidTip('LYMISSIONSSHENMO_5');
    this.draw();
  }

  private send(): void {
    const request = !this.isWaiting && dispatch(this._mission, this._party);
    if (request) this.waitFor(request, () => gui.closeLayer('lyMissionsShenMo'));
  }
}
