/** The playback speed that the player has chosen. */
export class FightSpeed {
  speedRate = 1;
  /** Whether a talent or a buff takes effect, without an attack. A round can end with a dozen, so they never take longer than at double speed. */
  isAside = false;

  /** The factor on durations: 1, 0.5 or 0.33. */
  get value(): number {
    const value = Math.round(100 / this.speedRate) / 100;
    return this.isAside ? Math.min(0.5, value) : value;
  }
}

export const fightSpeed = new FightSpeed();
