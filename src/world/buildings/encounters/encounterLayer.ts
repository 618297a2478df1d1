import { gui } from '@/game';
import { UIBase, UIType } from '@/ui';
import type { RewardItem } from '@/net/proto/messages';
import { buildingEventMgr } from '../buildingEventMgr';
import { BuildingEventEvent } from '../buildingProto';
import type { EncounterData } from '../buildingTypes';

/** Without a building, or without the state of that event's game, the layer closes itself. */
export interface EncounterOptions {
  buildingId?: number;
  eventId?: number;
}

/** The base of the mini-games that are played inside a building. */
export abstract class EncounterLayer extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  protected _buildingId = 0;
  protected _eventId = 0;

  /** Gone once the server has ended the game. */
  protected get state(): EncounterData | undefined {
    return buildingEventMgr.getEventData(this._buildingId, this._eventId);
  }

  protected abstract begin(state: EncounterData): void;

  override init({ buildingId = 0, eventId = 0 }: EncounterOptions = {}): void {
    this._buildingId = buildingId;
    this._eventId = eventId;
    const { state } = this;
    if (state) this.begin(state);
    else this.scheduleOnce(() => gui.closeLayer(this));
  }

  protected play(...eventParas: (string | number)[]): ReturnType<typeof buildingEventMgr.doQiYuEvent> {
    return buildingEventMgr.doQiYuEvent(this._buildingId, this._eventId, eventParas.map(String));
  }

  /** The run's screen shows the reward once this layer has closed. */
  protected reportOver(rwd: RewardItem[] = []): void {
    this.emit(BuildingEventEvent.QI_YU_EVENT_OVER, { buildingId: this._buildingId, eventId: this._eventId, rwd });
  }
}
