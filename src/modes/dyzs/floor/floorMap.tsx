import { gui } from '@/game';
import { fill, part, UIBase } from '@/ui';
import { type Place, ref, ScrollFade, ScrollView } from '@/ui/kit';
import { liLianMgr } from '../../trials/liLianMgr';
import { DaYuZhiShuiEvent } from '../../trials/liLianProto';
import { type DyzsEvent, type DyzsRecord, EDYZSType } from '../../trials/trialTypes';
import { canBeFought, eventRowOf, FLOOR_BOSS, MONSTERS } from '../dyzsRules';
import { enterNextFloor, visitEvent } from './floorActions';
import { CELL_PLACES, cellDataOf, type CellPlace, type DyzsCellData, takenTextOf } from './floorModel';
import { FloorCell, PfDYZSItem } from './pfDYZSItem';

const nameOf = ({ row, index }: CellPlace) => `cell${row}_${index}`;

/** The stones of the current floor. It follows the record, and fades out the events that the server removes. */
export class FloorMapView extends UIBase {
  bgSv!: ScrollView;

  private _onMonster!: (monster: number) => void;
  /** The floor's events as the map last knew them. */
  private _present: readonly DyzsEvent[] = [];
  /** Removed events whose fade-out has not begun. They wait while a battle hides the map. */
  private _delEvents: DyzsEvent[] = [];
  private _floorKey = '';
  private _scrolledTo = -1;

  show(onMonster: (monster: number) => void): void {
    this._onMonster = onMonster;
    this.on(DaYuZhiShuiEvent.DYZS_REFLASH_ANI, this.onRemoved);
    this.onRemoved({ delEvents: [] });
  }

  override update(): void {
    if (!this._delEvents.length || gui.checkLayer('lyFight') || gui.checkLayer('lyFightSuccess')) return;
    const removed = this._delEvents.splice(0);
    this._updateCeilsData(removed);
    for (const text of removed.map(({ id }) => takenTextOf(eventRowOf(id)))) if (text) gui.showTips(text);
  }

  private onRemoved({ delEvents }: { delEvents: string[] }): void {
    const { curFloor, refreshTs, events = [] } = liLianMgr.getDaYuZhiShui() ?? {};
    const floorKey = `${refreshTs} ${curFloor}`;
    const left = events.filter(({ _id }) => !delEvents.includes(_id));
    // The events that are lost with a floor don't fade, since they would do so on the next one.
    if (floorKey !== this._floorKey) this._delEvents = [];
    // After a reconnection, the record lacks what was removed meanwhile, and `delEvents` doesn't name it.
    else this._delEvents.push(...this._present.filter(({ _id }) => !left.some((event) => event._id === _id)));
    this._present = left;
    this._floorKey = floorKey;
    this._updateCeilsData([], delEvents);
    this.scheduleOnce(this.moveScreen);
  }

  private _updateCeilsData(fading: readonly DyzsEvent[], goneIds: readonly string[] = []): void {
    const record = liLianMgr.getDaYuZhiShui() ?? {};
    const run = { ...record, events: record.events?.filter(({ _id }) => !goneIds.includes(_id)) };
    for (const place of CELL_PLACES) {
      const data = cellDataOf(run, place, fading);
      part(this, nameOf(place), PfDYZSItem).init(data);
      fill(this, { [nameOf(place)]: () => this.onTap(run, data) });
    }
  }

  /** On a short screen, scrolls towards the lowest living monster when that changes. */
  private moveScreen(): void {
    const hps = liLianMgr.getDaYuZhiShui()?.monsterHps ?? [];
    const monster = MONSTERS.find((index) => canBeFought(hps, index)) ?? FLOOR_BOSS;
    if (monster === this._scrolledTo) return;
    this._scrolledTo = monster;
    if (monster > 2) this.bgSv.scrollToTop(0.3);
    else this.bgSv.scrollToBottom(0.3);
  }

  private onTap(run: DyzsRecord, data: DyzsCellData): void {
    if (data.type === EDYZSType.BOSS) {
      if (data.monsterHp > 0) this._onMonster(data.posIdx);
    } else if (data.type === EDYZSType.TRANFOR) {
      if (data.isFinish) enterNextFloor(run);
      else gui.tidTip('LYDYZSMAIN_9');
    } else if (data.isFinish && data.event && !data.isShowAni && !this.isWaiting) {
      const request = visitEvent(data.event);
      if (request) this.waitFor(request);
    }
  }
}

export const FloorMap = (place: Place) => (
  <node name="map" width={720} {...place}>
    <FloorMapView bgSv={ref('./bgSv', ScrollView)} />
    <node name="bgSv" top={0} bottom={0} width={720}>
      <ScrollView content={ref('./nBg')} />
      <ScrollFade />
      <node name="nBg" anchorY={1} width={720} height={1050}>
        {CELL_PLACES.map((cell, index) => (
          <FloorCell name={nameOf(cell)} x={cell.x} y={cell.y - 610} seconds={2.2 + 0.17 * (index % 7)} />
        ))}
      </node>
    </node>
  </node>
);
