import { eventDispatcher } from '@/game';
import type { FightData } from '../flow/fightData';
import type { Playback } from '../flow/playback';
import type { PlayedReports } from '../flow/reportWalk';
import { FightEvent } from '../sim/kinds/fightProto';

/** Holds the battle that is shown. It has no playback yet: a battle ends only when it is skipped. */
export class FightDirector implements Playback {
  fightData: FightData | undefined;
  isReplay = false;
  isFinish = false;
  roundIdx = 0;
  roundSubIdx = 0;

  get isPlaying(): boolean {
    return !!this.fightData;
  }

  get playingKey(): string {
    return this.fightData?.typeStr ?? '';
  }

  install(record: FightData): void {
    this.fightData = record;
    this.roundIdx = record.operation?.round ?? 0;
    this.roundSubIdx = record.operation?.subRound ?? 0;
  }

  installReport(_reports: PlayedReports, record: FightData): void {
    this.install(record);
  }

  unshiftFightReports(): void {}

  over(force = false): void {
    if (!this.isPlaying || this.isFinish) return;
    this.isFinish = true;
    eventDispatcher.dispatchEvent(FightEvent.FIGHT_FINISH, { force, typeStr: this.playingKey });
  }

  replay(): void {
    this.isReplay = true;
    this.isFinish = false;
  }

  clear(): void {
    this.fightData = undefined;
    this.isReplay = this.isFinish = false;
  }
}

export const fightDirector = new FightDirector();
