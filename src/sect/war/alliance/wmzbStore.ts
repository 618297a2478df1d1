import { gd, gui, IManager } from '@/game';
import { uiLink } from '@/shell/links/uiLink';
import { type CityLevel, cityLevelOf } from './cityLevels';
import { endOf, type Phase, phasesFrom, startOf, stateAt } from './warPhases';
import { WmzbCityWar } from './wmzbCityWar';
import { type CityInfo, type EIsWindowStatus, EWMZBState, type WmzbData } from './wmzbTypes';

export const WAR_LINK = 1088;

/** What belongs to the player's character. Another one begins with a fresh state. */
const fresh = () => ({
  record: {} as WmzbData,
  /** The phase that was seen last. */
  phase: EWMZBState.NotOpen,
  /** The player's sect when the record was requested last. */
  sectId: 0,
  /** The settlement that waits for the sects' ranking; 0 for none. */
  settlement: 0 as EIsWindowStatus | 0,
  /** Until then no settlement is asked for, because the latest request has failed. */
  settleRetryTs: 0,
  /** Whether the announcement has been queued since the login. */
  isAnnounced: false,
});

/** The record of the alliance war, its phases, and the queries on both: the base of `WmzbManager`. */
export abstract class WmzbStore extends IManager {
  protected state = fresh();
  readonly wmzbCityWar = new WmzbCityWar(() => this.state.record);

  protected reset(): void {
    this.state = fresh();
  }

  get data(): WmzbData {
    return this.state.record;
  }

  // --- Times and phases

  getStartTs(): number {
    return this.data.startTs ?? 0;
  }
  getEndTs(): number {
    return this.data.endTs ?? 0;
  }
  protected get isRunning(): boolean {
    return gd.sysTs >= this.getStartTs() && gd.sysTs < this.getEndTs();
  }

  /** Whether the player can take part now. With `showTip` the player is told why not. */
  isOpen(showTip = false): boolean {
    if (!uiLink.checkLink(WAR_LINK, showTip)) return false;
    if (!this.isRunning && showTip) gui.tidTip('LYWMZB_80');
    return this.isRunning;
  }

  getStateTimeStamp(): Phase[] {
    return phasesFrom(this.getStartTs());
  }
  getCurrentState(): EWMZBState {
    return stateAt(this.getStateTimeStamp(), { startTs: this.getStartTs(), endTs: this.getEndTs() }, gd.sysTs);
  }
  getStartStampByState(state: EWMZBState): number {
    return startOf(this.getStateTimeStamp(), state, gd.sysTs, this.getStartTs());
  }
  getEndStampByState(state: EWMZBState): number {
    return endOf(this.getStateTimeStamp(), state, gd.sysTs);
  }
  /** The whole seconds until a phase ends. */
  secondsLeft(state: EWMZBState): number {
    return Math.max(0, Math.floor((this.getEndStampByState(state) - gd.sysTs) / 1000));
  }

  // --- The cities

  getJoinServerIds(): number[] {
    return this.data.gids ?? [];
  }
  /** 0 while the player's sect takes no part. */
  getMyCityId(): number {
    return this.data.myCityId ?? 0;
  }
  getSelfCityInfo(): CityInfo | null {
    return this.wmzbCityWar.myCityInfo;
  }
  getJmCityInfoList(): CityInfo[] | undefined {
    return this.data.jmCityList;
  }
  getGuildMasterClothes(cityId: number, uid: string): { clothes?: number; gender?: number } | undefined {
    const member = this.wmzbCityWar.getCityInfoByCityID(cityId)?.list?.find((each) => each.uid === uid);
    return member && { clothes: member.clothes, gender: member.gender };
  }
  getWMZBChengChiInfoById(level: number): CityLevel | undefined {
    return cityLevelOf(level);
  }

  // --- The player's preparations

  getYuPuTiData(): Pick<WmzbData, 'layer' | 'receiveList'> {
    const { layer, receiveList } = this.data;
    return { layer, receiveList };
  }
  /** Whether the floor's special cell is open, so that the next floor is due. */
  getSpecialStatus(): boolean {
    return !!this.data.receiveList?.some(({ specialStatus }) => specialStatus);
  }
  getReceiveTaskIds(): number[] {
    return this.data.receiveTaskIds ?? [];
  }
  getPointValueByPoint(point: string): number {
    return this.data.point?.[point] ?? 0;
  }
  getChengChiDonateInfo(): { lowerNum: number; higherNum: number } {
    const { lowerNum = 0, higherNum = 0 } = this.data;
    return { lowerNum, higherNum };
  }
  getPrepareUsers(): string[] {
    return this.data.prepareUsers ?? [];
  }
  getPrepareList(): NonNullable<WmzbData['prepareList']> {
    return this.data.prepareList ?? [];
  }
  getMyGuessIds(): number[] {
    return this.data.guessIds ?? [];
  }
  isReceiveQuizReward(): boolean {
    return !!this.data.isGuessReceived;
  }
}
