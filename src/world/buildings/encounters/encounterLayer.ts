import { type Goods, gui } from '@/game';
import { UIBase, UIType } from '@/ui';
import type { PendingRequest } from '@/core/events/pendingRequest';
import type { RewardItem } from '@/net/proto/messages';
import { buildingEventMgr } from '../buildingEventMgr';
import { BuildingEventEvent, type BuildingEventProto } from '../buildingProto';
import type { EncounterData } from '../buildingTypes';

/** The keeper of a mini-game, who sends its moves and shows what it pays. */
export interface EncounterSource {
  /** Gone once the server has ended the game. */
  state(this: void): EncounterData | undefined;
  pay(this: void, reward: RewardItem[]): void;
}

/** The base of the mini-games. Without a game the layer closes itself. */
export abstract class EncounterLayer<Source extends EncounterSource, Options extends object> extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  protected source!: Source;

  protected get state(): EncounterData | undefined {
    return this.source.state();
  }

  protected abstract sourceOf(options: Partial<Options>): Source;
  protected abstract begin(state: EncounterData): void;

  override init(options: Partial<Options> = {}): void {
    this.source = this.sourceOf(options);
    const { state } = this;
    if (state) this.begin(state);
    else this.scheduleOnce(() => gui.closeLayer(this));
  }
}

/** A game that is played inside a building. */
export interface EncounterOptions {
  buildingId?: number;
  eventId?: number;
}

interface BuildingGame extends EncounterSource {
  prizes: Goods[];
  play(this: void, ...moves: (string | number)[]): PendingRequest<typeof BuildingEventProto.DO_QI_YU_EVENT>;
}

export const buildingGame = ({ buildingId = 0, eventId = 0 }: EncounterOptions): BuildingGame => ({
  state: () => buildingEventMgr.getEventData(buildingId, eventId),
  prizes: buildingEventMgr.getEventDataToId(eventId, buildingId)?.reward ?? [],
  play: (...moves) => buildingEventMgr.doQiYuEvent(buildingId, eventId, moves.map(String)),
  // The run's screen shows the reward once the game has closed.
  pay: (rwd) => buildingEventMgr.emit(BuildingEventEvent.QI_YU_EVENT_OVER, { buildingId, eventId, rwd }),
});
