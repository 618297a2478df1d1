/** The playback speed that the player has chosen. */
export class FightSpeed {
  speedRate = 1;

  /** The factor on durations: 1, 0.5 or 0.33. */
  get value(): number {
    return Math.round(100 / this.speedRate) / 100;
  }
}

export const fightSpeed = new FightSpeed();
