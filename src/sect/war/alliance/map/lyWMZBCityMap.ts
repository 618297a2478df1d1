import { convertSecondToTime7, gd, gui, gxls, sprintf_g, thisHour } from '@/game';
import { copyNode, fill, type Node, part, type ScrollView, Skeleton, UIBase, UIType } from '@/ui';
import { showSpoils, type Spoils } from '../fight/spoils';
import { openSectCard } from '../sectCard';
import { isFight } from '../warPhases';
import { wmzbMgr } from '../wmzbMgr';
import { WmzbEvent } from '../wmzbProto';
import { EWMZBCityWarStage, EWMZBState, type FightNotice } from '../wmzbTypes';
import { drawCity, fillCityPlate, shakeCity } from './cityTower';
import { EWMZBCityState, type MapCity, mapCitiesOf, mapCityOf, ownGroupOf } from './mapCities';
import type { StrikeShowView } from './strikeShow';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyWMZBCityMap: void;
  }
}

/** The cities stand in two rows, so that a finger's way shows many. */
const [FIRST_X, STEP, ROW] = [164, 186, 200];
const HALF_CITY = 140;
/** How long a city burns after an attack. */
const ATTACK_MS = 10_000;

/** The cities of a group, and the attacks on them while the player watches. */
export class LyWMZBCityMap extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  strip!: ScrollView;
  map!: Node;
  template!: Node;
  strikes!: StrikeShowView;

  private _group = 1;
  private _myGroup = -1;
  private _stage = EWMZBCityWarStage.Low;
  private _war = EWMZBState.NotOpen;
  private _endTs = 0;
  private _cities: MapCity[] = [];
  private readonly _slots: Node[] = [];
  /** What the player's strike has brought, until it has been seen. */
  private _spoils: Spoils | undefined;
  /** When the fire in a city goes out, by the city's id. */
  private readonly _fires = new Map<number, number>();

  override onInit(): void {
    this.on([WmzbEvent.GET_CURRENT_INFO, WmzbEvent.REFRESH_INFO, WmzbEvent.STATE_CHANGE], this.refresh);
    this.on(WmzbEvent.NOTIFY_FIGHT, (notice) => {
      this.showAttack(notice);
      this.strikes.showSkill(notice);
    });
    this.on(WmzbEvent.FIGHT_JM_CITY, (spoils) => {
      if (gui.checkLayer('lyWMZBFight')) return;
      this._spoils = spoils;
      if (!this.strikes.isShowing) this.showSpoils();
    });
    this.on(WmzbEvent.FIGHT_ROUND_END, this.clearAnimations);
    this.strip.node.on('scrolling', this.showVisible, this);
    fill(this, {
      btnTLZH: () => this.openStrike(),
      btnGroup: () => this.chooseGroup(),
      btnRecord: () => gui.openLayer('lyWMZBFightRecord'),
      btnRank: () => gui.openLayer('lyWMZBSchedule', { tapType: 1 }),
      btnOwn: () => openSectCard(this, wmzbMgr.getMyCityId()),
    });
  }

  override init(): void {
    this.strikes.init({ strikeCities: (ids) => this.strikeCities(ids), onIdle: () => this.showSpoils() });
    this.readStage();
    if (this._myGroup > 0) this._group = this._myGroup;
    this.refresh();
    this.followTime(thisHour, () => wmzbMgr.sendGetInfoRequest());
    this.schedule(this.tick, 1);
  }

  // --- The state

  private readStage(): void {
    const { cityWarStage, myCityInfo } = wmzbMgr.wmzbCityWar;
    this._stage = cityWarStage;
    this._myGroup = ownGroupOf(myCityInfo, cityWarStage);
    this._war = wmzbMgr.getCurrentState();
    this._endTs = wmzbMgr.getEndStampByState(this._war);
  }

  private refresh(): void {
    const before = this._stage;
    this.readStage();
    // After the last round the winners stand on the main screen.
    if (this._war === EWMZBState.Award) return gui.closeLayer(this);
    if (this._stage !== before) this._group = Math.max(1, this._myGroup);
    const { wmzbCityWar: cityWar } = wmzbMgr;
    const group = cityWar.getCityInfosByGroupIDAndStage(this._stage, this._group);
    this._cities = mapCitiesOf(group, this._stage, this._war, wmzbMgr.getMyCityId());
    this.map.width = FIRST_X * 2 + STEP * (this._cities.length - 1);
    this.buildSlots();
    this.showOwn();
    this.tick();
  }

  /** One city node a frame, so that the map opens without a hitch. */
  private buildSlots(): void {
    this._cities.slice(0, this._slots.length).forEach((_, index) => this.drawSlot(index));
    for (let index = this._cities.length; index < this._slots.length; index++) this._slots[index]!.active = false;
    if (this._slots.length < this._cities.length) this.schedule(this.buildNext);
    else this.showVisible();
  }

  private buildNext(): void {
    const index = this._slots.length;
    if (index >= this._cities.length) {
      this.unschedule(this.buildNext);
      return this.showVisible();
    }
    const slot = copyNode(this.template);
    slot.setPosition(FIRST_X + STEP * index, index % 2 ? -ROW : ROW);
    this.map.addChild(slot);
    this._slots.push(slot);
    this.drawSlot(index);
  }

  private drawSlot(index: number): void {
    const [slot, city] = [this._slots[index]!, this._cities[index]!];
    slot.active = true;
    drawCity(slot, city, () => this.attack(city));
    fill(slot, { attack: (this._fires.get(city.cityID) ?? 0) > gd.sysTs });
  }

  private showVisible(): void {
    const { x } = this.strip.offset;
    const width = this.strip.view.width;
    this._slots.forEach((slot, index) => {
      slot.active = index < this._cities.length && slot.x > x - HALF_CITY && slot.x < x + width + HALF_CITY;
    });
  }

  private showOwn(): void {
    const { myCityInfo } = wmzbMgr.wmzbCityWar;
    fill(this, { own: !!myCityInfo });
    if (!myCityInfo) return;
    const own = this._cities.find(({ cityID }) => cityID === myCityInfo.id);
    fillCityPlate(part(this, 'own'), own ?? mapCityOf(myCityInfo, this._war, -1));
    fill(this, { 'own/place': own ? sprintf_g('WMZB_MAP_PLACE', this._group, own.rank) : '' });
  }

  // --- The round

  private tick(): void {
    if (this._endTs && gd.sysTs >= this._endTs) return this.refresh();
    const time = convertSecondToTime7(Math.max(0, Math.floor((this._endTs - gd.sysTs) / 1000)), true);
    const rising = gxls.getter.getYyzcBaseConfig().wmzbRiseCill?.[this._stage - 1]?.[2] ?? 0;
    fill(this, {
      lbRise: sprintf_g('LYWMZBCITYMAP_2', rising),
      lbTime: isFight(this._war)
        ? sprintf_g('LYWMZBCITYMAP_3', this._stage, time)
        : sprintf_g('LYWMZBCITYMAP_26', time),
    });
    this.checkFires();
  }

  private attack(city: MapCity): void {
    const { cityID, isBoss, state } = city;
    if (cityID === wmzbMgr.getMyCityId()) gui.tidTip('LYWMZBCITYMAP_24');
    else if (state === EWMZBCityState.Invincible) gui.tidTip('LYWMZBCITYMAP_25');
    else if (this._group !== this._myGroup) gui.tidTip('LYWMZBCITYMAP_30');
    else if (state === EWMZBCityState.Dead) gui.tidTip('LYWMZBCITYMAP_32');
    else {
      gui.openLayer('lyWMZBFight', { cityID, isBoss });
      this.clearAnimations();
    }
  }

  private chooseGroup(): void {
    gui.openLayer('lyWMZBSelectGroup', {
      stage: this._stage,
      curGroupID: this._group,
      myGroupID: this._myGroup,
      cb: (group) => {
        this._group = group;
        this.strip.scrollToLeft(0.3);
        this.refresh();
      },
    });
  }

  private openStrike(): void {
    if (!isFight(this._war)) gui.tidTip('LYWMZBCITYMAP_25');
    else if (this._myGroup < 0) gui.tidTip('WMZB_OWN_OUT');
    else gui.openLayer('lyWMZBTLZH');
  }

  // --- Attacks and strikes

  private cellOf(id: number): Node | undefined {
    return this._slots[this._cities.findIndex(({ cityID }) => cityID === id)];
  }

  private showAttack({ guardIds }: FightNotice): void {
    for (const id of guardIds) {
      const cell = this.cellOf(id);
      if (!cell) continue;
      this._fires.set(id, gd.sysTs + ATTACK_MS);
      fill(cell, { attack: true });
    }
  }

  private checkFires(): void {
    for (const [id, endTs] of this._fires) {
      if (endTs > gd.sysTs) continue;
      this._fires.delete(id);
      const cell = this.cellOf(id);
      if (cell) fill(cell, { attack: false });
    }
  }

  private strikeCities(ids: readonly number[]): void {
    for (const id of ids) {
      const cell = this.cellOf(id);
      if (!cell) continue;
      const strike = part(cell, 'strike', Skeleton);
      strike.node.active = true;
      strike.play('animation', false, () => (strike.node.active = false));
      shakeCity(cell);
    }
  }

  private showSpoils(): void {
    if (this._spoils) showSpoils(this._spoils);
    this._spoils = undefined;
  }

  private clearAnimations(): void {
    this._fires.clear();
    for (const cell of this._slots) fill(cell, { attack: false, strike: false });
    this.strikes.clear();
    this.showSpoils();
  }
}
