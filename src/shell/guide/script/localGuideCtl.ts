import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { gd } from '@/core/data/gd';
import { GuideLocalSaveKey } from '../guideTypes';

/** A guide that has been triggered and isn't finished. */
export interface TriggeredGuide {
  /** The guide's first line, which identifies it. */
  id: number;
  curID: number;
  step: number;
}

const openDayOf = (id: number) => gxls.getter.getByIdAndName(EXlsName.TRIGGER_NODE, id)?.openDay ?? 0;

/** The triggered guides of this player, kept on the device. */
class LocalGuideCtl {
  /** The unfinished guides, oldest first. */
  private triggerData: TriggeredGuide[] = [];
  /** The ids of finished guides. */
  private finishTriggerData: number[] = [];
  /** Triggers that wait for their day, the latest day first. */
  private doNotDaysYets: number[] = [];

  /** Loads the saved state. Call it after the login has selected the player's storage. */
  initData(): void {
    this.triggerData = gd.user.get<TriggeredGuide[]>(GuideLocalSaveKey.triggerGuide, []);
    this.finishTriggerData = gd.user.get<number[]>(GuideLocalSaveKey.finishGuide, []);
    this.doNotDaysYets = gd.user.get<number[]>(GuideLocalSaveKey.doNotDaysYets, []);
  }

  get TriggerData(): readonly TriggeredGuide[] {
    return this.triggerData;
  }
  get FinishTriggerData(): readonly number[] {
    return this.finishTriggerData;
  }
  get DoNotDaysYets(): readonly number[] {
    return this.doNotDaysYets;
  }

  getTrigger(id: number): TriggeredGuide | undefined {
    return this.triggerData.find((guide) => guide.id === id);
  }
  /** The oldest guide that may start. */
  getTriggerForShift(mayStart: (guide: TriggeredGuide) => boolean = () => true): TriggeredGuide | undefined {
    return this.triggerData.find(mayStart);
  }
  includeFinishID(id: number): boolean {
    return this.finishTriggerData.includes(id);
  }

  addTrigger(guide: TriggeredGuide): void {
    if (this.getTrigger(guide.id)) return;
    this.triggerData.push(guide);
    this.saveTriggered();
  }

  /** Saves a guide's progress. */
  setTriGeer(guide: TriggeredGuide): void {
    const place = this.triggerData.findIndex(({ id }) => id === guide.id);
    if (place < 0) return;
    this.triggerData[place] = guide;
    this.saveTriggered();
  }

  delTriGeer(id: number): void {
    if (this.getTrigger(id)) {
      this.triggerData = this.triggerData.filter((guide) => guide.id !== id);
      this.saveTriggered();
    }
    this.finish([id]);
  }

  delAllTriGeer(): void {
    const ids = this.triggerData.map(({ id }) => id);
    this.triggerData = [];
    this.saveTriggered();
    this.finish(ids);
  }

  addWaitDayTriGeer(id: number): void {
    if (this.doNotDaysYets.includes(id)) return;
    this.doNotDaysYets.push(id);
    this.doNotDaysYets.sort((a, b) => openDayOf(b) - openDayOf(a));
    gd.user.set(GuideLocalSaveKey.doNotDaysYets, this.doNotDaysYets);
  }

  delWaitDayTriGeer(index: number): void {
    this.doNotDaysYets.splice(index, 1);
    gd.user.set(GuideLocalSaveKey.doNotDaysYets, this.doNotDaysYets);
  }

  private finish(ids: readonly number[]): void {
    const more = ids.filter((id) => !this.includeFinishID(id));
    if (!more.length) return;
    this.finishTriggerData.push(...more);
    gd.user.set(GuideLocalSaveKey.finishGuide, this.finishTriggerData);
  }

  private saveTriggered(): void {
    gd.user.set(GuideLocalSaveKey.triggerGuide, this.triggerData);
  }
}

export const localGuideCtl = new LocalGuideCtl();
