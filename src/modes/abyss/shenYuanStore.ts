import { EXlsName, gd, gxls, IManager } from '@/game';
import type { CardOptions } from '@/cards/formulas/cardAccessor';
import { assign } from '@/core/data/objects';
import { addDays, HOUR_MS } from '@/core/time/days';
import { getTimeInterval } from '@/core/time/timeSpans';
import { spiritBonus } from './explore/exploreRules';
import { type AbyssTimes, floorOf, phaseAt } from './shenYuanRules';
import type { EShenYuanOpenState, SymyApplication, SymyAssist, SymyRecord, SymyTeam } from './shenYuanTypes';

const NO_TIMES: AbyssTimes = { startTs: 0, endTs: 0, startTeamTs: 0, endTeamTs: 0, startExploreTs: 0, endExploreTs: 0 };

/** What belongs to the player's character. Another one begins with a fresh state. */
const fresh = () => ({
  record: {} as SymyRecord,
  times: NO_TIMES,
  /** Without an `id`, the player has no team. */
  team: {} as SymyTeam,
  applications: [] as readonly SymyApplication[],
  /** The events for which the team-mates and the player have asked help, one for each finder. */
  assists: [] as readonly SymyAssist[],
  /** Whether the announcement has been considered since the login. */
  isAnnounced: false,
});

/** The player's state in the abyss and the queries on it: the base of `ShenYuanManager`. */
export abstract class ShenYuanStore extends IManager {
  protected state = fresh();

  protected reset(): void {
    this.state = fresh();
  }

  getSYMYData(): SymyRecord {
    return this.state.record;
  }

  // --- The season

  get openTs(): AbyssTimes {
    return this.state.times;
  }

  /** The season's times, with the hours of exploration that are running at `now` or come next. */
  getSYMYOpenTs(now = gd.sysTs): AbyssTimes {
    const { startTs = 0, endTs = 0 } = this.state.record;
    const { symyBeginTime, symyTeamTime = 0, symyExploreTime } = gxls.getter.getYyzcBaseConfig();
    if (!startTs || !symyBeginTime || !symyExploreTime) return NO_TIMES;
    const [hour, minute] = symyBeginTime[1];
    const startTeamTs = new Date(startTs).setHours(hour, minute, 0, 0);
    const atSeconds = now - (now % 1000);
    const today = getTimeInterval(symyExploreTime, atSeconds);
    const hours = now < today.endTs ? today : getTimeInterval(symyExploreTime, addDays(atSeconds, 1));
    return {
      startTs,
      endTs,
      startTeamTs,
      endTeamTs: startTeamTs + symyTeamTime * HOUR_MS,
      startExploreTs: hours.startTs,
      endExploreTs: hours.endTs,
    };
  }

  getCurState(): EShenYuanOpenState {
    return phaseAt(this.state.times, gd.sysTs);
  }

  // --- The team and its requests for help

  get teamSelf(): SymyTeam {
    return this.state.team;
  }
  get sqList(): readonly SymyApplication[] {
    return this.state.applications;
  }
  get assistEvents(): readonly SymyAssist[] {
    return this.state.assists;
  }
  clearAssistEvents(): void {
    this.state.assists = [];
  }

  // --- Exploring

  /** How often an event has been finished in this season. */
  getPointNum(event: number): number {
    return this.state.record.eventCounts?.[event] ?? 0;
  }

  /** The stamina that an exploration of the current floor costs. */
  get exploreCost(): number {
    return gxls.getter.getByIdAndName(EXlsName.SYMY_MAP, floorOf(this.state.record))?.stamina ?? Infinity;
  }

  /** Fills in what the spirits add to the cards that fight in the abyss. */
  getFormationCardOpts(opts: CardOptions = {}): CardOptions {
    return assign(opts, spiritBonus(this.state.record.attrBag));
  }

  /** For silver and gold chests: the key's item id, and how many keys open one chest. */
  get boxKeys(): [key: number, num: number][] {
    return gxls.getter.getYyzcBaseConfig().symyBoxOpen ?? [];
  }
}
