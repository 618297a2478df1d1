import { FightController } from './fightController';

/** A single two-step battle: the seed comes first, the rewards after the playback. */
export class CommonFightController extends FightController {}
